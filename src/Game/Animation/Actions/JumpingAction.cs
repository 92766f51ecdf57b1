using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>
/// A jump in one of the friend's own ways. The animator plays the take-off and the landing. Between the two the derived action moves him and
/// decides when he lands.
/// </summary>
public abstract class JumpingAction : CharacterActionBase
{
    protected enum JumpState { None, Starting, Moving, Ending }

    const float Slowest = 0.5f, Fastest = 3;

    /// <summary>For a way of jumping for which he has no settings.</summary>
    static readonly JumpSettings Plain = new(JumpTypeEnum.Salto, (int)JumpTypeEnum.Salto, 2, 0, 0, 0, EffectName.None);

    readonly JumpTypeEnum jumpType;
    readonly bool landAfterJumping;
    bool landEffectPlayed;

    /// <summary>Before this, the animator may still end the landing of an earlier jump that was interrupted.</summary>
    protected bool tookOff { get; private set; }

    protected JumpSettings jumpSettings { get; }
    protected JumpState jumpState { get; set; }
    /// <summary>Seconds since the jump, or the present part of it, began.</summary>
    protected float jumpTime { get; set; }

    /// <param name="landAfterJumping">False skips the landing on bent knees.</param>
    protected JumpingAction(CharacterAnimationController character, Action? onComplete, Action? onCancel, JumpTypeEnum jumpType, bool landAfterJumping, bool enableReplics) : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.jumpType = jumpType;
        this.landAfterJumping = landAfterJumping;
        this.enableReplics = enableReplics;
        jumpSettings = character.Object.Get<CharacterPivot>()?.JumpSettings.Find(s => s.JumpType == jumpType) ?? Plain;
    }

    /// <summary>A jump onto a seat leaves his arms alone, so he can keep what he holds.</summary>
    public override BodyChanelEnum GetChanels() => jumpType == JumpTypeEnum.ForwardWithSitDown ? BodyChanelEnum.Base : BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void Start()
    {
        // If this interrupts another jump in the air, he flies on and doesn't take off again.
        var flies = character.BaseAnimationState == BaseCharacterAnimationState.Jumping && !character.FrustumSidesContacts.Contains(FrustumSide.Bottom);
        (IsActive, jumpState, jumpTime) = (true, flies ? JumpState.Moving : JumpState.Starting, 0);
        character.BaseAnimationState = BaseCharacterAnimationState.Jumping;
        character.Animator.Set(AnimatorNames.IsJumping, true);
        character.Animator.Set(AnimatorNames.LandAfterJumping, landAfterJumping);
        character.Animator.Set(AnimatorNames.JumpIndex, jumpSettings.AnimationIndex);
        character.Animator.Fire(AnimatorNames.JumpTrigger);
    }

    public override void AnimatorEvent(string message)
    {
        if (message == "Jump") TakeOff();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (state is JumpStartAnimatorStateBehaviour) TakeOff();
        else if (IsActive && tookOff && state is JumpEndAnimatorStateBehaviour) Finish();
    }

    void TakeOff()
    {
        tookOff = true;
        if (jumpState == JumpState.Starting) jumpState = JumpState.Moving;
    }

    /// <summary>What he does in the air lasts as long as his flight: nobody lands in the middle of a somersault.</summary>
    protected void PlayFor(float seconds)
    {
        var clip = character.GetClip($"Jump{(JumpTypeEnum)jumpSettings.AnimationIndex}")?.Length ?? 0;
        if (clip > 0 && seconds > 0) character.Animator.Set(AnimatorNames.JumpMultiplier, Math.Clamp(clip / seconds, Slowest, Fastest));
    }

    protected void ReachForGround() => character.Animator.Set(AnimatorNames.IsJumping, false);

    protected void Land()
    {
        ReachForGround();
        if (landEffectPlayed || jumpSettings.LandEffect == EffectName.None) return;
        landEffectPlayed = true;
        character.Object.Get<CharacterEffectsPlayer>()?.PlayEffect(jumpSettings.LandEffect);
    }

    protected void Finish()
    {
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        IsActive = false;
        ReachForGround();
    }
}
