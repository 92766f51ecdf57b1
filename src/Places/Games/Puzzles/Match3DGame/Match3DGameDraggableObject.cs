namespace Places.Games.Puzzles.Match3DGame;

/// <summary>A thing of the heap. The child pulls it out, holds it in the air above the others and lets it fall.</summary>
public sealed class Match3DGameDraggableObject : Component
{
    const float Binding = 12, Lowest = -0.5f;
    /// <summary>Higher than the heap, and lower than what the child holds.</summary>
    const float AboveAll = 3;
    /// <summary>Seconds that it flies when it is thrown back.</summary>
    const float Flight = 0.7f;
    /// <summary>A finger that has moved less than so many pixels has only tapped.</summary>
    const float Tap = 40;
    static readonly Rect Everywhere = new(0, 0, 1, 1);

    readonly List<Match3DPlace> touchingPlaces = [];
    Body rigidBody = null!;
    ICoordinatesGetter? coordinatesGetter;
    Match3DGameController controller = null!;
    Match3DPlace? connectedPlace;
    Plane plane;
    Vector3 targetPoint, pressedAt;
    bool boundToPoint;

    /// <summary>Things of the same type are a pair.</summary>
    public int Type { get; set; }
    /// <summary>What the child sees of it.</summary>
    public SceneObject Look { get; set; } = null!;
    public float maximumDragSpeed { get; set; } = 100;
    /// <summary>Degrees per second.</summary>
    public float rotateToCameraSpeed { get; set; } = 360;

    /// <summary>True while the child holds it.</summary>
    public bool Held { get; private set; }
    /// <summary>True once its partner was found. Nothing can part them any more.</summary>
    public bool Paired { get; set; }
    /// <summary>True when the child could take it out of the heap.</summary>
    public bool Loose => !Held && !boundToPoint;

    public void SetController(Match3DGameController game, Plane dragPlane) => (controller, plane) = (game, dragPlane);

    public override void OnStart()
    {
        rigidBody = Object.Get<Body>()!;
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        Object.Get<InteractableObject>()!.OnInteractableInput += Touched;
        if (Object.Get<BoxShape>() is not null) rigidBody.MassCenter = new(0, -0.2f, 0);
    }

    public override void OnDestroyed() => Object.Get<InteractableObject>()?.OnInteractableInput -= Touched;

    void Touched(InputType type, InteractableObject thing)
    {
        if (controller.TimeEnded() || Paired) return;
        if (!controller.GameIsActive()) controller.StartGameInstant();
        if (type == InputType.MouseDownOnTarget) Take();
        else if (type == InputType.MouseUp) Release();
    }

    void Take()
    {
        (boundToPoint, Held, pressedAt) = (false, true, Hands.Pointer);
        rigidBody.Kind = BodyKind.Dynamic;
        rigidBody.LockedTurns = Axes.All;
        controller.RemoveTempWall();
        connectedPlace?.RemoveObject(this);
        connectedPlace = null;
        Look.ScaleTo(1.15f, 0.15f);
        controller.ElementDrag();
    }

    void Release()
    {
        var wasHeld = Held;
        LetGo();
        if (GetClosestPlace() is { } place) place.PlaceObject(this);
        else if (wasHeld)
        {
            controller.ElementDrop();
            if ((Hands.Pointer - pressedAt).Length() < Tap) controller.ShowDrag(this);
        }
    }

    /// <summary>It falls from where it is. With the speed at which it follows a finger, it would fly out of the room.</summary>
    void LetGo()
    {
        if (!Held) return;
        Held = false;
        rigidBody.LockedTurns = Axes.None;
        var speed = rigidBody.Velocity;
        rigidBody.Velocity = Calc.MoveTowards(Vector3.Zero, speed with { Y = 0 }, 4) with { Y = -4 };
        Look.ScaleTo(1, 0.3f);
    }

    public Match3DPlace? GetClosestPlace() => touchingPlaces.MinBy(place => Vector3.DistanceSquared(place.Object.Position, Object.Position));

    public void BindToPoint(Match3DPlace place, Vector3 point)
    {
        LetGo();
        (connectedPlace, targetPoint, boundToPoint) = (place, point, true);
        rigidBody.Kind = BodyKind.Kinematic;
        rigidBody.Velocity = rigidBody.Spin = Vector3.Zero;
    }

    /// <summary>The place refuses it and throws it back into the heap.</summary>
    public void ReleaseObject()
    {
        (connectedPlace, boundToPoint) = (null, false);
        (rigidBody.Kind, rigidBody.LockedTurns) = (BodyKind.Dynamic, Axes.None);
        rigidBody.Velocity = (controller.SomewhereInHeap() - Object.Position) / Flight + BodyWorld.Gravity * (-Flight / 2);
        Look.Punch(0.3f, Flight);
    }

    /// <summary>It crawls out from under the others and drops on top of them.</summary>
    public void ComeUp()
    {
        Object.Position = Object.Position with { Y = controller.Down.Position.Y + AboveAll };
        Look.Punch(0.25f, 0.5f);
    }

    public override void OnStep()
    {
        if (Held && controller.TimeEnded()) LetGo();
        if (Held)
        {
            var way = coordinatesGetter!.GetCoordinates(plane, Everywhere, controller.MainCamera) - Object.Position;
            rigidBody.Velocity = Calc.MoveTowards(Vector3.Zero, way * 10, maximumDragSpeed);
        }
        if (boundToPoint) Object.Position = Calc.MoveTowards(Object.Position, targetPoint, Binding * Clock.StepTime);
        if (Held || boundToPoint) Object.Turn = Turns.Towards(Object.Turn, Quaternion.Identity, rotateToCameraSpeed * Clock.StepTime);
        if (Object.Position.Y < controller.Down.Position.Y + Lowest) ComeBack();
    }

    /// <summary>It has fallen out of the room.</summary>
    void ComeBack()
    {
        Object.Position = controller.SomewhereInHeap() + Vector3.UnitY;
        rigidBody.Velocity = Vector3.Zero;
    }

    public override void OnTriggerStart(Collider other)
    {
        if (other.Object.Get<Match3DPlace>() is not { } place) return;
        if (!touchingPlaces.Contains(place)) touchingPlaces.Add(place);
        // Something that was pushed or thrown there is taken, too.
        if (Loose && !controller.TimeEnded()) place.PlaceObject(this);
    }

    public override void OnTriggerEnd(Collider other)
    {
        if (other.Object.Get<Match3DPlace>() is { } place) touchingPlaces.Remove(place);
    }
}
