using Game.Input.Dragging;

namespace Places.Garden.Building;

/// <summary>
/// Lets a part of a house follow the finger. It slides over the ground or rises before the house; near its place it grows to its full size and finds its height by itself.
/// </summary>
public sealed class ActionBuildingGameDrag : ActionBase
{
    const float maximumDragSpeed = 15, TurnSpeed = 180, Nearest = -14.8f;

    readonly Body? rigidBody;
    readonly SceneObject transform, verticalPosition;
    readonly float minY, farthest;
    readonly BuildHouseGameUnit settings;
    ICoordinatesGetter? coordinatesGetter;

    /// <param name="verticalPosition">The upright pane of glass goes through it, and the part turns as it is turned.</param>
    /// <param name="minY">The height at which the part lay.</param>
    public ActionBuildingGameDrag(
        ActiveObjectAnimationController activeObject, BuildHouseGameUnit settings, SceneObject verticalPosition, float minY, Action? onComplete = null, Action? onCancel = null)
        : base(activeObject)
    {
        (transform, rigidBody) = (activeObject.Object, activeObject.Object.Get<Body>());
        this.settings = settings;
        this.verticalPosition = verticalPosition;
        this.minY = minY;
        OnComplete = onComplete;
        OnCancel = onCancel;
        farthest = MathF.Max(transform.Position.Z, verticalPosition.Position.Z);
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        if (rigidBody.Alive() is { } body) (body.Kind, body.Gravity) = (BodyKind.Kinematic, false);
    }

    public override void FixedUpdate()
    {
        if (!IsActive || coordinatesGetter is null || settings.ReadyPart.Alive() is not { } ready || verticalPosition.Alive() is null) return;
        var (here, anchor) = (transform.Position, verticalPosition.Position);
        var upright = Planes.Through(anchor, anchor + verticalPosition.Right, anchor + Vector3.UnitY);
        var finger = settings.MoveType == BuildHouseGameUnitMoveType.Horizontal ? OnGround(here) : At(upright);
        var goal = settings.MoveType == BuildHouseGameUnitMoveType.HorizontalAndVertical && finger.Y < minY ? OnGround(here with { Y = minY }) : finger;

        transform.LocalScale = Away(here) < settings.scaleRangeMax
            ? Calc.Lerp(settings.DraggablePartStartScale, settings.DraggablePartFullScale, Nearness(Away(here), settings.scaleRangeMin, settings.scaleRangeMax))
            : settings.DraggablePartStartScale;
        // What still lies far before the house stays on the ground: up there, below a low finger, it would hang before the child's nose.
        if (settings.HeightOrientire.Alive() is { } height && Away(goal) < settings.heightOrientationRangeMax)
            goal.Y = Calc.Lerp(goal.Y, height.Position.Y, Nearness(Away(goal), settings.heightOrientationRangeMin, settings.heightOrientationRangeMax));
        if (settings.MoveType == BuildHouseGameUnitMoveType.Vertical) goal.Y = MathF.Max(goal.Y, settings.DraggablePartStartPosition.Y);
        goal.Z = MathF.Max(goal.Z, Nearest);

        transform.Position = Calc.MoveTowards(here, goal, maximumDragSpeed * Clock.StepTime);
        transform.Turn = Turns.Towards(transform.Turn, verticalPosition.Turn, TurnSpeed * Clock.StepTime);

        float Away(Vector3 place) => Vector2.Distance(new(place.X, place.Z), new(ready.Position.X, ready.Position.Z));
    }

    Vector3 At(Plane plane) => coordinatesGetter!.GetCoordinates(plane, DragPlane.WholeScreen);

    /// <summary>A finger near the horizon points far away, and one above it to a place behind the camera. The part stays on the site, below the finger.</summary>
    Vector3 OnGround(Vector3 part)
    {
        var eye = Camera.Main;
        var place = At(Planes.Through(part, part + (eye?.Object.Right ?? Vector3.UnitX), part + Vector3.UnitZ));
        var behind = eye is not null && Vector3.Dot(place - eye.Object.Position, eye.Object.Forward) <= 0;
        return behind || place.Z > farthest ? At(Planes.Through(new(0, 0, farthest), Vector3.UnitZ)) with { Y = part.Y } : place;
    }

    /// <summary>1 at the nearer bound, 0 at the farther one.</summary>
    static float Nearness(float away, float min, float max) => max > min ? Calc.Clamp01(1 - (away - min) / (max - min)) : 1;

    public override void Stop() => IsActive = false;
}
