namespace Game.Animation.Actions;

/// <summary>Kicks a ball. Run-up and kick can be two actions, so that the child can aim between them, or one action does both.</summary>
public sealed class ActionKickBall : CharacterActionBase
{
    /// <summary>Seconds from the run-up to the kick when one action does both.</summary>
    const float RunUpTime = 1;

    readonly KickBallStage type;
    readonly Action? onKick;
    float waitTime;
    bool completeInvoked;

    /// <param name="onKick">Called when the foot meets the ball.</param>
    public ActionKickBall(
        CharacterAnimationController character, KickBallStage type, Action? onComplete = null, Action? onCancel = null, Action? onKick = null, bool enableReplics = true) : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.type = type;
        this.onKick = onKick;
        this.enableReplics = enableReplics;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        if (type != KickBallStage.Kick) character.Animator.Fire(AnimatorNames.ActionKickTrigger);
        character.Animator.Set(AnimatorNames.ActionKickIndex, type == KickBallStage.Kick ? 1 : 0);
        if (type == KickBallStage.Complete) waitTime = RunUpTime;
    }

    public override void Update()
    {
        if (IsActive && waitTime > 0 && (waitTime -= Clock.Delta) <= 0) character.Animator.Set(AnimatorNames.ActionKickIndex, 1);
    }

    public override void AnimatorEvent(string message)
    {
        if (message == AnimatorNames.ActionKickTargetReachedMessage) onKick?.Invoke();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        // During the run-up only an earlier motion can end.
        if (!IsActive || waitTime > 0 || state is not ActionOnceAnimatorStateBehaviour) return;
        Stop();
        if (completeInvoked) return;
        completeInvoked = true;
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
