namespace Game.Ui;

/// <summary>Knows all windows: <c>ServiceLocator.Resolve&lt;UIService&gt;()?.GetWindow&lt;UILoadingWindow&gt;()</c>.</summary>
public sealed class UIService : ComponentService
{
    /// <summary>The canvas with the ordinary windows.</summary>
    public Canvas? MainCanvas { get; set; }

    readonly List<UIWindow> windows = [];

    /// <summary>Finds all windows below this object or its canvas, also those that are switched off.</summary>
    public override void OnWake()
    {
        base.OnWake();
        windows.AddRange(Object.AllBelow<UIWindow>(sleeping: true));
        if (MainCanvas is not null) windows.AddRange(MainCanvas.Object.AllBelow<UIWindow>(sleeping: true).Except(windows));
    }

    /// <summary>The window of this type; null when the game has none.</summary>
    public T? GetWindow<T>() where T : UIWindow
    {
        foreach (var window in windows) if (window is T found) return found.Alive();
        return null;
    }

    /// <summary>0 scales with the screen's width, 1 with its height.</summary>
    public void SetMatchFactor(float match)
    {
        if (MainCanvas is not null) MainCanvas.Match = match;
    }
}
