namespace Places.House.Bathroom;

/// <summary>
/// Base of what the child takes in the bathroom: it follows the finger on a plane, and flies back to its place when it is let go. Give it a trigger as a shape, so
/// that it glides over the friend, and a <see cref="Body"/>.
/// </summary>
public abstract class WashingTool : Component
{
    const float Pull = 10;

    InteractableObject hands = null!;
    ICoordinatesGetter? coordinates;
    Plane dragPlane;
    Vector3 startPosition;

    public float maximumDragSpeed { get; set; } = 100;
    public virtual bool IsDragging { get; set; }

    protected Body Body { get; private set; } = null!;
    /// <summary>It lies in its place.</summary>
    protected bool Parked => Body.Kind == BodyKind.Kinematic;

    /// <summary>The plane on which it is moved. It contains the camera's right, so that left and right are as on the screen.</summary>
    protected abstract Plane DragPlane();
    protected abstract void Hear(InputType type);
    /// <summary>Keeps it where it can be of use.</summary>
    protected abstract Vector3 Limit(Vector3 target);
    /// <summary>Called in each frame in which it is held, before it moves.</summary>
    protected virtual void Use() { }
    /// <summary>Called in each frame in which it isn't held.</summary>
    protected virtual void Rest() { }
    protected virtual void Moved(Vector3 velocity) { }

    protected static Vector3 CameraRight => CameraTransformService.MainCameraTransform.Alive()?.Right ?? Vector3.UnitX;

    public override void OnStart()
    {
        (startPosition, Body, hands) = (Object.Position, Object.Get<Body>()!, Object.Get<InteractableObject>()!);
        hands.OnInteractableInput -= Heard;
        hands.OnInteractableInput += Heard;
    }

    public override void OnDestroyed()
    {
        if (hands is not null) hands.OnInteractableInput -= Heard;
    }

    void Heard(InputType type, InteractableObject sender) => Hear(type);

    protected virtual void StartDrag()
    {
        Body.Kind = BodyKind.Dynamic;
        coordinates = ServiceLocator.Resolve<ICoordinatesGetter>();
        dragPlane = DragPlane();
        IsDragging = true;
    }

    protected Vector3 OnPlane(Vector3 place) => dragPlane.Nearest(place);

    public override void OnFrame()
    {
        var target = startPosition;
        if (IsDragging && coordinates is not null)
        {
            target = Limit(coordinates.GetCoordinates(dragPlane, Game.Input.Dragging.DragPlane.WholeScreen));
            Use();
        }
        else Rest();
        if (Parked) return;
        var way = target - Object.Position;
        var distance = way.Length();
        Body.Velocity = distance > 0 ? way / distance * MathF.Min(distance * Pull, maximumDragSpeed) : default;
        Moved(Body.Velocity);
        if (!IsDragging && distance < Clock.Delta) Body.Kind = BodyKind.Kinematic;
    }
}
