namespace Game.Ui;

public enum HintTypeEnum { None, Tap, Drag, Recording, TapFast, DragMultiple, TapScreen, RecordingBigLeft }

/// <summary>One kind of hint.</summary>
public sealed class UIHintData
{
    public HintTypeEnum Type { get; init; }
    public required UIHint Hint { get; init; }
    public Sound? ShowSound { get; init; }
    public Sound? HideSound { get; init; }
    public bool Show { get; set; }
}

/// <summary>
/// A hand over everything else that shows a child what to do: <c>window.Show(HintTypeEnum.Drag, true, null, null, null, cart, cart + right);</c>
/// There is only one hint of each kind at a time. Another one is ignored until the first is hidden.
/// </summary>
public sealed class UIHintWindow : UIWindow
{
    const float Visible = 3, Invisible = 4;

    public List<UIHintData> hints { get; set; } = [];
    public Speaker? audioSource { get; set; }

    public override void OnWake()
    {
        foreach (var data in hints) data.Hint.Object.Active = false;
    }

    public void Show(HintTypeEnum type, bool convertCoordinates, Action<float>? move, Action? complete, Camera? camera, params HintPlace[] targets) =>
        Show(type, Visible, Invisible, convertCoordinates, 0, move, complete, camera, targets);

    /// <param name="convertCoordinates">True when the targets are places in the world that the camera shows, false when they are pixels.</param>
    /// <param name="move">Called with the progress of a dragging hand, 0 to 1.</param>
    public void Show(
        HintTypeEnum type, float visibleDelay, float invisibleDelay, bool convertCoordinates, float initialDelay,
        Action<float>? move, Action? complete, Camera? camera, params HintPlace[] targets)
    {
        if (Data(type) is not { Show: false } data) return;
        data.Show = true;
        data.Hint.Show(targets, visibleDelay, invisibleDelay, convertCoordinates, initialDelay, move, complete, camera);
        audioSource.Alive()?.PlayOnce(data.ShowSound);
    }

    public void Hide(HintTypeEnum type)
    {
        if (Data(type) is not { Show: true } data) return;
        data.Show = false;
        data.Hint.Hide();
        audioSource.Alive()?.PlayOnce(data.HideSound);
    }

    public bool IsShowing(HintTypeEnum type) => Data(type)?.Show ?? false;

    UIHintData? Data(HintTypeEnum type) => hints.Find(h => h.Type == type);
}
