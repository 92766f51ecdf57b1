namespace Game.Animation.Actions;

/// <summary>Takes any object to a place at an even speed.</summary>
public sealed class ActionMoveTo : ActionBase
{
    readonly Vector3 destination;
    readonly float speed;

    public ActionMoveTo(ActiveObjectAnimationController activeObject, Vector3 destination, float speed, Action? onComplete = null, Action? onCancel = null) : base(activeObject)
    {
        (OnComplete, OnCancel, this.destination, this.speed) = (onComplete, onCancel, destination, speed);
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;
    public override void Start() => IsActive = true;
    public override void Stop() => IsActive = false;

    public override void Update()
    {
        if (!IsActive) return;
        if (!Calc.Near(activeObject.Object.Position, destination))
        {
            activeObject.Object.Position = Calc.MoveTowards(activeObject.Object.Position, destination, speed * Clock.Delta);
            return;
        }
        IsActive = false;
        OnComplete?.Invoke();
    }
}
