using Game.Input.Dragging;

namespace Game.Animation.Actions;

/// <summary>A component that reacts to being dragged, like a can that spills, or refuses it, like a rope that is fixed.</summary>
public interface IDraggable
{
    /// <summary>Returns false when the thing must stay where it is.</summary>
    bool StartDrag();
    void StopDrag();
}

/// <summary>Pulls a thing after the finger until another action takes over.</summary>
public sealed class ActionDragSimple : ActionBase
{
    readonly Body? rigidBody;
    readonly Plane plane;
    readonly float angleToCamera;
    ICoordinatesGetter? coordinatesGetter;
    IDraggable? draggable;

    /// <param name="angleToCamera">The direction to which it turns while it is dragged, in degrees about the upright axis.</param>
    /// <param name="anchor">It is dragged at the distance of this object; null keeps its own.</param>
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
