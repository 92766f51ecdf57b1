namespace Game.Unplayed;

/// <summary>A thing that the child has let go flies straight to its goal. Nothing holds it up and it doesn't fall.</summary>
public abstract class ActionEduGamesFlight : ActionBase
{
    readonly float dragSpeed;

    protected ActionEduGamesFlight(ActiveObjectAnimationController activeObject, float dragSpeed, Action? onComplete, Action? onCancel) : base(activeObject)
    {
        this.dragSpeed = dragSpeed;
        (OnComplete, OnCancel) = (onComplete, onCancel);
    }

    protected abstract Vector3 Goal { get; }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        if (activeObject.Object.Get<Body>() is { } body) (body.Kind, body.Gravity) = (BodyKind.Kinematic, false);
    }

    public override void FixedUpdate()
    {
        if (!IsActive) return;
        var thing = activeObject.Object;
        thing.Position = Calc.MoveTowards(thing.Position, Goal, dragSpeed * Clock.StepTime);
        if (thing.Position == Goal) Arrive();
    }

    protected virtual void Arrive()
    {
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
