using Game.Input.Dragging;

namespace Game.Animation.Actions;

/// <summary>Has a word in being dragged: a can that spills, a rope that is fixed.</summary>
public interface IDraggable
{
    /// <summary>False, and it stays where it is.</summary>
    bool StartDrag();
    void StopDrag();
}

/// <summary>Pulls a body after the finger. It stays a body all the while: it bumps into others, and flies on when it is let go.</summary>
public sealed class ActionDragSimple : ActionBase
{
    /// <summary>Metres a second for each metre that is left.</summary>
    const float Haste = 10;
    const float maximumDragSpeed = 100, rotateToCameraSpeed = 180;

    readonly Body? rigidBody;
    readonly Plane plane;
    readonly float angleToCamera;
    ICoordinatesGetter? coordinatesGetter;
    IDraggable? draggable;

    /// <param name="angleToCamera">To where it turns about its upright axis meanwhile.</param>
    /// <param name="anchor">How far away it moves; by itself as far as it is.</param>
    public ActionDragSimple(
        ActiveObjectAnimationController activeObject, Action? onComplete = null, Action? onCancel = null, float angleToCamera = 180, SceneObject? anchor = null) : base(activeObject)
    {
        (OnComplete, OnCancel, this.angleToCamera) = (onComplete, onCancel, angleToCamera);
        rigidBody = activeObject.Object.Get<Body>();
        plane = DragPlane.Through((anchor.Alive() ?? activeObject.Object).Position);
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        activeObject.InAir = true;
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        draggable = activeObject.Object.Get<IDraggable>();
        IsActive = draggable?.StartDrag() ?? true;
        if (!IsActive || rigidBody.Alive() is not { } body) return;
        (body.Kind, body.Gravity) = (BodyKind.Dynamic, true);
    }

    public override void FixedUpdate()
    {
        if (!IsActive || coordinatesGetter is null || rigidBody.Alive() is not { } body) return;
        var thing = activeObject.Object;
        var way = coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen) - thing.Position;
        body.Velocity = Calc.Normal(way) * MathF.Min(way.Length() * Haste, maximumDragSpeed);
        thing.Angles = new(0, Calc.MoveTowards(thing.Angles.Y, angleToCamera, rotateToCameraSpeed * Clock.StepTime), 0);
    }

    public override void Stop()
    {
        if (IsActive) draggable.Alive()?.StopDrag();
        IsActive = false;
    }
}
