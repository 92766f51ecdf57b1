namespace Game.Input.Dragging;

/// <summary>
/// A tile of the interface that can be dragged into a <see cref="DraggablePadTarget"/>. A tap counts as a drag that ends at once. It follows the first
/// finger; others on it are not heard.
/// </summary>
public sealed class DraggablePad : Component, IPress, IDrag
{
    Canvas? canvas;
    Box rectTransform = null!;
    Group canvasGroup = null!;
    bool waitingUp;
    int? leader;

    public Signal<DraggablePad> PointerDown { get; set; } = new();
    public Signal<DraggablePad> BeginDrag { get; set; } = new();
    public Signal<DraggablePad> EndDrag { get; set; } = new();

    /// <summary>Where it stood at the start, in the world.</summary>
    [NotCloned] public Vector3 OriginalPosition { get; private set; }

    // For the game that owns it.
    public SceneObject? OriginalPositionTransform { get; set; }
    public bool WasAddedToSlot { get; set; }

    public override void OnWake()
    {
        rectTransform = Object.Get<Box>() ?? Object.Add<Box>();
        canvasGroup = Object.Get<Group>() ?? Object.Add<Group>();
    }

    public override void OnStart()
    {
        canvas ??= Canvas.Of(Object);
        OriginalPosition = Object.Position;
    }

    public void SetCanvas(Canvas canvas) => this.canvas = canvas;

    /// <summary>Off: fingers reach what lies below it.</summary>
    public void EnableCanvasGroup(bool enable) => canvasGroup.TakesTouches = enable;

    internal bool Follows(Touch touch) => leader == touch.Finger;

    public void OnPress(Touch touch)
    {
        if (leader is not null) return;
        (leader, waitingUp) = (touch.Finger, true);
        PointerDown.Send(this);
    }

    public void OnRelease(Touch touch)
    {
        if (!waitingUp || !Follows(touch)) return;
        (waitingUp, leader) = (false, null);
        EndDrag.Send(this);
    }

    public void OnDragStart(Touch touch)
    {
        if (!Follows(touch)) return;
        waitingUp = false;
        EnableCanvasGroup(false);
        BeginDrag.Send(this);
    }

    public void OnDragMove(Touch touch)
    {
        if (Follows(touch)) rectTransform.Anchored += touch.Delta.Flat() / (canvas.Alive()?.ScaleFactor ?? 1);
    }

    public void OnDragEnd(Touch touch)
    {
        if (!Follows(touch)) return;
        leader = null;
        EnableCanvasGroup(true);
        EndDrag.Send(this);
    }
}

/// <summary>A slot of the interface: a pad that is dropped on it snaps into its middle. A list or a slider that is let go over it stays where it is.</summary>
public sealed class DraggablePadTarget : Component, IDropTarget
{
    /// <summary>The slot and the pad; null when something else was dropped.</summary>
    public Signal<(DraggablePadTarget Target, DraggablePad? Pad)> Dropped { get; set; } = new();

    public void OnDropped(Touch touch, SceneObject dragged)
    {
        var pad = dragged.Get<DraggablePad>();
        if (pad is not null)
        {
            if (!pad.Follows(touch)) return;
            dragged.Position = Object.Position;
        }
        Dropped.Send((this, pad));
    }
}
