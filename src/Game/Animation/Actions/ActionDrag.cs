using Game.Input.Dragging;

namespace Game.Animation.Actions;

/// <summary>Keeps an object right under the finger until another action takes over.</summary>
public sealed class ActionDrag : ActionBase
{
    readonly Plane plane;
    ICoordinatesGetter? coordinatesGetter;

    /// <param name="anchor">How far away it moves; (0, 0, 0) is where it is.</param>
    public ActionDrag(ActiveObjectAnimationController activeObject, Vector3 anchor, Action? onComplete = null, Action? onCancel = null) : base(activeObject)
    {
        (OnComplete, OnCancel) = (onComplete, onCancel);
        plane = DragPlane.Through(anchor == default ? activeObject.Object.Position : anchor);
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        Update();
    }

    public override void Update()
    {
        if (IsActive && coordinatesGetter is not null) activeObject.Object.Position = coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen);
    }

    /// <summary>It is let go where the finger is lifted, however fast that came there.</summary>
    public override void Stop()
    {
        Update();
        IsActive = false;
    }
}
