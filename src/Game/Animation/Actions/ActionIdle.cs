namespace Game.Animation.Actions;

/// <summary>Does nothing, and so ends whatever held the whole body: a ball that is let go, a figure that stops following.</summary>
public sealed class ActionIdle : ActionBase
{
    public ActionIdle(ActiveObjectAnimationController activeObject, Action? onComplete = null, Action? onCancel = null) : base(activeObject)
    {
        (OnComplete, OnCancel) = (onComplete, onCancel);
        activeObject.AddActionToChanels(this);
    }

    public override void Start() => IsActive = true;
    public override void Stop() => IsActive = false;
    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;
}
