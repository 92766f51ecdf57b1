namespace Game.Ui;

/// <summary>
/// Knows all windows: <c>ServiceLocator.Resolve&lt;UIService&gt;()?.GetWindow&lt;UILoadingWindow&gt;()</c>. They are created once, when the service wakes, and live as
/// long as the app.
/// </summary>
public sealed class UIService : ComponentService
{
    /// <param name="Template">The template's name, and that of the window's object.</param>
    /// <param name="Enable">False for a window that switches itself on when it is needed.</param>
    /// <param name="InstanceSeparate">It brings a canvas of its own.</param>
    public sealed record UIWindowInfo(string Template, bool Enable, bool UseSecondCanvas, bool InstanceSeparate);

    /// <summary>The canvas with the ordinary windows.</summary>
    public Canvas? MainCanvas { get; set; }
    /// <summary>For windows that have to lie over those.</summary>
    public Canvas? SecondCanvas { get; set; }

    readonly List<UIWindowInfo> infos = [];
    readonly List<UIWindow> windows = [];

    static UIService() => WindowTemplates.List();

    /// <summary>Asks for a window; the service creates it when it wakes, unless the scene has put one of that name already.</summary>
    public void InitTemplate(string template, bool enable, bool useSecondCanvas, bool instanceSeparate)
    {
        if (useSecondCanvas && instanceSeparate) Log.Error("UIService wrong UIWindow settings, cant be set both useSecondCanvas and instanceSeparate");
        else infos.Add(new(template, enable, useSecondCanvas, instanceSeparate));
    }

    /// <summary>All windows of the game.</summary>
    public void InitTemplates()
    {
        InitTemplate("HintWindow", true, false, false);
        InitTemplate("ParentPanel", true, false, false);
        InitTemplate("LoadingWindow", true, false, false);
        InitTemplate("CustomLoaderWindow", false, false, false);
        InitTemplate("DebugScenarioPanel", true, false, false);
        InitTemplate("GameResultPanel", false, false, false);
        InitTemplate("GameResultWindow", true, false, true);
        InitTemplate("ParentGatePanelVerticalCommonUI", true, true, false);
        InitTemplate("ConfirmWindow", true, false, false);
        InitTemplate("CallToActionWindow", false, false, true);
    }

    /// <summary>Finds the windows that stand below this object or its canvas, also those that are switched off, and creates the others.</summary>
    public override void OnWake()
    {
        base.OnWake();
        windows.AddRange(Object.AllBelow<UIWindow>(sleeping: true));
        if (MainCanvas is not null) windows.AddRange(MainCanvas.Object.AllBelow<UIWindow>(sleeping: true).Except(windows));
        Log.Info("UIService Begin");
        foreach (var info in infos) if (!windows.Exists(w => w.Object.Name == info.Template)) Create(info);
        Log.Info("UIService End");
    }

    void Create(UIWindowInfo info)
    {
        if (Template.Named(info.Template) is not { } template)
        {
            Log.Error($"UIService, cant load UIWindow template: {info.Template}");
            return;
        }
        var made = template.Create(info.InstanceSeparate ? null : (info.UseSecondCanvas ? SecondCanvas : MainCanvas)?.Object);
        if (made.Get<UIWindow>() is not { } window)
        {
            Log.Error($"UIService, template not a UIWindow class: {info.Template}");
            return;
        }
        (made.Name, made.Active) = (info.Template, info.Enable && made.Active);
        // The curtain covers all others.
        if (GetWindow<UILoadingWindow>() is { } curtain && ReferenceEquals(curtain.Object.Parent, made.Parent)) made.Place = curtain.Object.Place;
        windows.Add(window);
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
        MainCanvas?.Match = match;
        SecondCanvas?.Match = match;
    }
}
