namespace Game.Unplayed;

/// <summary>A thing gets smaller on its way to where it belongs, and is gone when it arrives.</summary>
public sealed class ActionEduGamesMoveAndDisappear : ActionEduGamesFlight
{
    /// <summary>How much the size, taken as an arrow, gets shorter in a second.</summary>
    const float ScaleSpeed = 2;

    readonly SceneObject to;

    public ActionEduGamesMoveAndDisappear(ActiveObjectAnimationController activeObject, SceneObject to, Action? onComplete, Action? onCancel) : base(activeObject, 2, onComplete, onCancel)
    {
        this.to = to;
        activeObject.AddActionToChanels(this);
    }

    /// <summary>When the goal is gone, the thing has arrived.</summary>
    protected override Vector3 Goal => (to.Alive() ?? activeObject.Object).Position;

    public override void FixedUpdate()
    {
        if (IsActive) activeObject.Object.LocalScale = Calc.MoveTowards(activeObject.Object.LocalScale, Vector3.Zero, ScaleSpeed * Clock.StepTime);
        base.FixedUpdate();
    }

    protected override void Arrive()
    {
        base.Arrive();
        activeObject.Object.Active = false;
    }
}
