using Game.Input.Dragging;

namespace Game.Animation.Actions;

/// <summary>On what a dragged thing slides: an upright pane of glass, a table, or the pane that faces the child.</summary>
public enum EduDragType { None, Vertical, Horizontal }

/// <summary>Lets a thing follow the finger at a limited speed, inside bounds, until another action takes over.</summary>
public sealed class ActionEduGamesDrag : ActionBase
{
    const float UsualSpeed = 15;

    readonly Body? rigidBody;
    readonly SceneObject? anchor, yMinAnchor, yMaxAnchor, zMaxAnchor, zMinAnchor, xMaxAnchor, xMinAnchor;
    readonly EduDragType dragType;
    readonly Camera? camera;
    readonly Vector3 dragOffcet;
    readonly float maximumDragSpeed;
    ICoordinatesGetter? coordinatesGetter;
    Plane plane;

    /// <param name="anchor">The pane or table goes through this object; without it, through the dragged thing.</param>
    /// <param name="yMinAnchor">Of each bound only its own coordinate counts. Where a bound is missing, the thing may go on.</param>
    public ActionEduGamesDrag(
        ActiveObjectAnimationController activeObject, SceneObject? anchor, SceneObject? yMinAnchor, Action? onComplete, Action? onCancel, EduDragType dragType,
        Camera? camera, Vector3 dragOffcet, float speed, SceneObject? zMaxAnchor, SceneObject? zMinAnchor, SceneObject? xMaxAnchor, SceneObject? xMinAnchor,
        SceneObject? yMaxAnchor) : base(activeObject)
    {
        rigidBody = activeObject.Object.Get<Body>();
        (this.anchor, this.dragType, this.camera, this.dragOffcet) = (anchor, dragType, camera, dragOffcet);
        this.xMinAnchor = xMinAnchor;
        this.xMaxAnchor = xMaxAnchor;
        this.yMinAnchor = yMinAnchor;
        this.yMaxAnchor = yMaxAnchor;
        this.zMinAnchor = zMinAnchor;
        this.zMaxAnchor = zMaxAnchor;
        maximumDragSpeed = speed > 0 ? speed : UsualSpeed;
        (OnComplete, OnCancel) = (onComplete, onCancel);
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        IsActive = true;
        if (rigidBody.Alive() is { } body) (body.Kind, body.Gravity) = (BodyKind.Kinematic, false);
        var through = (anchor.Alive() ?? activeObject.Object).Position;
        plane = dragType switch
        {
            EduDragType.Vertical => Planes.Through(through, through + Vector3.UnitX, through + Vector3.UnitY),
            EduDragType.Horizontal => Planes.Through(through, through + Vector3.UnitX, through + Vector3.UnitZ),
            _ => DragPlane.Through(through)
        };
    }

    public override void FixedUpdate()
    {
        if (!IsActive || coordinatesGetter is null) return;
        var finger = camera.Alive() is { } eye
            ? coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen, eye)
            : coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen);
        var goal = finger + dragOffcet;
        if (xMinAnchor.Alive() is { } left) goal.X = MathF.Max(goal.X, left.Position.X);
        if (xMaxAnchor.Alive() is { } right) goal.X = MathF.Min(goal.X, right.Position.X);
        if (yMinAnchor.Alive() is { } bottom) goal.Y = MathF.Max(goal.Y, bottom.Position.Y);
        if (yMaxAnchor.Alive() is { } top) goal.Y = MathF.Min(goal.Y, top.Position.Y);
        if (zMinAnchor.Alive() is { } near) goal.Z = MathF.Max(goal.Z, near.Position.Z);
        if (zMaxAnchor.Alive() is { } far) goal.Z = MathF.Min(goal.Z, far.Position.Z);
        activeObject.Object.Position = Calc.MoveTowards(activeObject.Object.Position, goal, maximumDragSpeed * Clock.StepTime);
    }

    public override void Stop() => IsActive = false;
}
