namespace Game.Input.Dragging;

/// <summary>A tile of the interface that can be dragged into a <see cref="DraggablePadTarget"/>. A tap counts as a drag that ends at once.</summary>
public sealed class DraggablePad : Component, IPress, IDrag
{
    Canvas? canvas;
    Box rectTransform = null!;
    Group canvasGroup = null!;
    bool waitingUp;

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

    public void OnPress(Touch touch)
    {
        PointerDown.Send(this);
        waitingUp = true;
    }

    public void OnRelease(Touch touch)
    {
        if (!waitingUp) return;
        waitingUp = false;
        EndDrag.Send(this);
    }

    public void OnDragStart(Touch touch)
    {
        waitingUp = false;
        EnableCanvasGroup(false);
        BeginDrag.Send(this);
    }

    public void OnDragMove(Touch touch) => rectTransform.Anchored += touch.Delta.Flat() / (canvas.Alive()?.ScaleFactor ?? 1);

    public void OnDragEnd(Touch touch)
    {
        EnableCanvasGroup(true);
        EndDrag.Send(this);
    }
}

/// <summary>A slot of the interface: what is dropped on it snaps into its middle.</summary>
public sealed class DraggablePadTarget : Component, IDropTarget
{
    /// <summary>The slot and the pad; null when something else was dropped.</summary>
    public Signal<(DraggablePadTarget Target, DraggablePad? Pad)> Dropped { get; set; } = new();

    public void OnDropped(Touch touch, SceneObject dragged)
    {
        dragged.Position = Object.Position;
        Dropped.Send((this, dragged.Get<DraggablePad>()));
    }
}
