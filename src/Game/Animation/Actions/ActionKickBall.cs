namespace Game.Animation.Actions;

/// <summary>Kicks in stages, so that a game can aim first: the run-up waits for a later kick, or does both in one.</summary>
public sealed class ActionKickBall : CharacterActionBase
{
    /// <summary>From the run-up to the kick when nobody aims between.</summary>
    const float RunUpTime = 1;

    readonly KickBallStage type;
    readonly Action? onKick;
    float waitTime;
    bool completeInvoked;

    /// <param name="onKick">The foot meets the ball.</param>
    public ActionKickBall(
        CharacterAnimationController character, KickBallStage type, Action? onComplete = null, Action? onCancel = null, Action? onKick = null, bool enableReplics = true) : base(character)
    {
        (OnComplete, OnCancel, this.type, this.onKick, this.enableReplics) = (onComplete, onCancel, type, onKick, enableReplics);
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
        if (!IsActive || state is not ActionOnceAnimatorStateBehaviour) return;
        Stop();
        if (completeInvoked) return;
        completeInvoked = true;
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
