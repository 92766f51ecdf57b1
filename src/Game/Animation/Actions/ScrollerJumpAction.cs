namespace Game.Animation.Actions;

/// <summary>Jumps on the spot while the world moves on below him.</summary>
public abstract class ScrollerJumpAction : CharacterActionBase
{
    readonly Action? onLanded;
    readonly int jumpType;
    readonly bool runAfter;
    readonly float addHeight, jumpAnimationTimeTotal;
    readonly Vector3 startPos;
    float jumpTime, jumpAnimationTime;
    bool landing;

    /// <param name="jumpTime">Seconds until he reaches for the ground.</param>
    /// <param name="addHeight">How far his arc lifts him, in metres.</param>
    /// <param name="jumpAnimationTime">Seconds that the arc takes.</param>
    protected ScrollerJumpAction(
        CharacterAnimationController character, Action? onComplete, Action? onCancel, Action? onLanded, float jumpTime, int jumpType, bool runAfter, float addHeight, float jumpAnimationTime)
        : base(character)
    {
        (IsActive, OnComplete, OnCancel, this.onLanded) = (true, onComplete, onCancel, onLanded);
        (this.jumpTime, this.jumpType, this.runAfter, this.addHeight) = (jumpTime, jumpType, runAfter, addHeight);
        (this.jumpAnimationTime, jumpAnimationTimeTotal, startPos) = (jumpAnimationTime, jumpAnimationTime, character.Object.Position);
        character.AddActionToChanels(this);
    }

    bool Rises => !Calc.Near(addHeight, 0);

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        character.Animator.Fire(AnimatorNames.ScrollerGameJumpTrigger);
        character.Animator.Set(AnimatorNames.IsScrollerGameJumping, jumpTime > 0);
        character.Animator.Set(AnimatorNames.ScrollerGameJumpIndex, jumpType);
    }

    public override void Update()
    {
        if (!IsActive) return;
        if ((jumpTime -= Clock.Delta) <= 0) character.Animator.Set(AnimatorNames.IsScrollerGameJumping, false);
        if ((jumpAnimationTime -= Clock.Delta) <= 0 || !Rises) return;
        var left = jumpAnimationTime / jumpAnimationTimeTotal;
        character.Object.Position = startPos + Vector3.UnitY * Calc.Arc(left) * addHeight;
    }

    public override void AnimatorEvent(string message)
    {
        if (!IsActive || message != "Landed") return;
        onLanded?.Invoke();
        character.Object.Get<CharacterEffectsPlayer>()?.PlayEffect(EffectName.JumpOnFloor);
    }

    public override void OnAnimatorStateEnter(AnimatorStateBehaviourBase state) => landing |= state is JumpEndAnimatorStateBehaviour;

    /// <summary>Only his own landing ends the jump: he may have taken off out of an earlier one.</summary>
    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || !landing || state is not JumpEndAnimatorStateBehaviour) return;
        Stop();
        if (Rises) character.Object.Position = startPos;
        OnComplete?.Invoke();
        if (runAfter) character.Animator.Set(AnimatorNames.IsScrollerGameRunning, true);
    }

    public override void Stop() => IsActive = false;
}
