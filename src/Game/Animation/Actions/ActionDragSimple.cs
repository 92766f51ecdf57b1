using Game.Input.Dragging;

namespace Game.Animation.Actions;

/// <summary>Has a word in being dragged: a can that spills, a rope that is fixed.</summary>
public interface IDraggable
{
    /// <summary>False, and it stays where it is.</summary>
    bool StartDrag();
    void StopDrag();
}

/// <summary>Pulls a thing after the finger until something else takes it.</summary>
public sealed class ActionDragSimple : ActionBase
{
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
        body.PullTo(coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen), angleToCamera);
    }

    public override void Stop()
    {
        if (IsActive) draggable.Alive()?.StopDrag();
        IsActive = false;
    }
}
