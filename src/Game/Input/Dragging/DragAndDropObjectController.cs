namespace Game.Input.Dragging;

/// <summary>
/// Lets an object follow the finger and return to its place afterwards. <see cref="OnDrop"/> reports what it was dropped on. Switch the component off there when the
/// object shall not return.
/// </summary>
public sealed class DragAndDropObjectController : Component
{
    const float SmoothTime = 0.02f, Reach = 100;
    /// <summary>What the child holds covers everything else.</summary>
    const int OrderInHand = 100;
    /// <summary>The part of the picture in which it can be dragged.</summary>
    static readonly Rect Table = new(0.03f, 0.2f, 0.94f, 0.77f);
    static readonly Hit[] Hits = new Hit[16];

    Vector3 basePosition, velocity;
    Plane plane;
    ICoordinatesGetter? coordinatesGetter;
    InteractableObject? interactableObject;
    bool drag;

    public Signal<InteractableObject> OnDrop { get; set; } = new();

    public override void OnStart()
    {
        (basePosition, plane) = (Object.Position, DragPlane.Through(Object.Position));
        (coordinatesGetter, interactableObject) = (ServiceLocator.Resolve<ICoordinatesGetter>(), Object.Get<InteractableObject>());
        if (interactableObject is not null) interactableObject.OnInteractableInput += OnInput;
    }

    void OnInput(InputType type, InteractableObject target)
    {
        if (type == InputType.StartDrag && Enabled) Hold(true);
        if (type != InputType.StopDrag || !drag) return;
        Hold(false);
        if (Below() is not { } place) return;
        Log.Info(place.Object.Name);
        OnDrop.Send(place);
    }

    void Hold(bool now)
    {
        if (drag == now) return;
        (velocity, drag) = (default, now);
        foreach (var visual in Object.AllBelow<Visual>(sleeping: true)) visual.Order += now ? OrderInHand : -OrderInHand;
    }

    public override void OnDisabled() => Hold(false);

    /// <summary>The first touchable thing behind it, as the child sees it.</summary>
    InteractableObject? Below()
    {
        if (Camera.Main is not { } eye) return null;
        var count = Picking.RayAll(eye.RayAt(eye.ToScreen(Object.Position)), Hits, length: Reach);
        for (var i = 0; i < count; i++) if (Hits[i].Object.Get<InteractableObject>() is { } other && other != interactableObject) return other;
        return null;
    }

    public override void OnFrame()
    {
        var goal = drag && coordinatesGetter is not null ? coordinatesGetter.GetCoordinates(plane, Table) : basePosition;
        Object.Position = Calc.SmoothDamp(Object.Position, goal, ref velocity, SmoothTime, Clock.Delta);
    }

    public override void OnDestroyed()
    {
        if (interactableObject is not null) interactableObject.OnInteractableInput -= OnInput;
    }
}
