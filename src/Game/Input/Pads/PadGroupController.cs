namespace Game.Input.Pads;

/// <summary>
/// A row of pads, or two staggered ones, that come and go together and scroll when they are too many:
/// <code>
/// group.CreatePadWithIconNames(icons: ["Duck", "Cow"]);
/// group.ShowAll(PadGroupAnimationType.Line);
/// group.OnPadClicked += click => Say(animals[click.Index]);
/// </code>
/// </summary>
public sealed partial class PadGroupController : Component
{
    /// <summary>For the move of the whole group.</summary>
    const int All = -1;

    int moveEffectPadIndex = All, moveCompletePadsCount;
    bool answered;

    /// <summary>In their order. A group without a template has pads that its scene has placed.</summary>
    public PadController[] padControllers { get; set; } = [];

    /// <summary>Seconds from pad to pad in a line.</summary>
    public float apearTime { get; set; } = 0.05f;
    /// <summary>Within so many seconds they come by chance.</summary>
    public float randomApearTime { get; set; } = 0.5f;

    /// <summary>
    /// Only the first click counts, however many fingers tap: after it the group reports none until the game calls <see cref="Ask"/>.
    /// For questions; menus want every tap.
    /// </summary>
    public bool OneAnswer { get; set; }

    public Signal<(int Index, PadController Pad)> OnPadClicked { get; set; } = new();
    /// <summary>The child has pulled the row along.</summary>
    public Signal OnPadScrolled { get; set; } = new();
    // The pad's index, or -1 for all.
    public Signal<int> OnShowEffectComplete { get; set; } = new();
    public Signal<int> OnHideEffectComplete { get; set; } = new();

    public override void OnStart()
    {
        if (padTemplate is null) Init();
    }

    /// <summary>Subscribes to the pads. Further calls do nothing.</summary>
    public void Init()
    {
        if (padControllers.Length == 0) return;
        if (scrollRect.Alive() is { } scroll)
        {
            scroll.Changed -= OnScroll;
            scroll.Changed += OnScroll;
        }
        foreach (var pad in padControllers)
        {
            Leave(pad);
            pad.OnPadClicked += OnPadClick;
            pad.OnMoveEffectComplete += OnMoveComplete;
            if (answered) pad.Listens = false;
        }
    }

    void Leave(PadController pad)
    {
        pad.OnPadClicked -= OnPadClick;
        pad.OnMoveEffectComplete -= OnMoveComplete;
    }

    public override void OnDestroyed() => Clean();

    /// <summary>Takes all pads away.</summary>
    public void Clean()
    {
        if (scrollRect.Alive() is { } scroll) scroll.Changed -= OnScroll;
        foreach (var pad in padControllers)
        {
            if (pad.Alive() is null) continue;
            Leave(pad);
            pad.Object.DestroyNow();
        }
        padControllers = [];
    }

    bool CheckControllers() => padControllers.Length > 0 && Array.TrueForAll(padControllers, pad => pad.Alive() is not null);

    // ---- coming and going ----

    public void ShowAll(PadGroupAnimationType type)
    {
        SnapToLeftIfNeed();
        MoveAll(type, PadMoveType.ZoomIn);
    }

    public void HideAll(PadGroupAnimationType type) => MoveAll(type, PadMoveType.ZoomOut);

    public void MoveAll(PadGroupAnimationType type, PadMoveType moveType)
    {
        if (!CheckControllers()) return;
        (moveEffectPadIndex, moveCompletePadsCount) = (All, 0);
        for (var i = 0; i < padControllers.Length; i++)
            padControllers[i].Move(moveType, type switch
            {
                PadGroupAnimationType.Line => apearTime * i,
                PadGroupAnimationType.Random => World.Looks.Float(0, randomApearTime),
                PadGroupAnimationType.Simultaneously => apearTime,
                _ => 0
            });
    }

    public void ShowByIndex(int index)
    {
        if (CheckControllers()) MoveOne(index, PadMoveType.ZoomIn);
    }

    public void HideByIndex(int index) => MoveOne(index, PadMoveType.ZoomOut);

    void MoveOne(int index, PadMoveType moveType)
    {
        if (PadByIndex(index) is not { } pad) return;
        moveEffectPadIndex = index;
        pad.moveType = moveType;
        pad.Move();
    }

    void OnMoveComplete((PadController Pad, PadMoveType Move) moved)
    {
        if (moveEffectPadIndex == All && ++moveCompletePadsCount < padControllers.Length) return;
        if (moved.Move == PadMoveType.ZoomOut) OnHideEffectComplete.Send(moveEffectPadIndex);
        if (moved.Move == PadMoveType.ZoomIn) OnShowEffectComplete.Send(moveEffectPadIndex);
    }

    // ---- single pads ----

    public PadController? PadByIndex(int index)
    {
        if (index < padControllers.Length) return padControllers[index];
        Log.Error($"wrong index {index}");
        return null;
    }

    public void SetSkin(int index, PadInteractType type) => PadByIndex(index)?.SetSkinType(type);
    public Vector3 GetPadPosition(int index) => padControllers[index].Object.Position;

    public void SetShowPushEffect(bool show)
    {
        foreach (var pad in padControllers) pad.showPushEffect = show;
    }

    void OnPadClick(PadController pad)
    {
        if (OneAnswer) Listen(false);
        OnPadClicked.Send((Array.IndexOf(padControllers, pad), pad));
    }

    /// <summary>With <see cref="OneAnswer"/>: the next click counts again.</summary>
    public void Ask() => Listen(true);

    void Listen(bool on)
    {
        answered = !on;
        foreach (var pad in padControllers) pad.Alive()?.Listens = on;
    }
}
