using Game.Characters.Walls;

namespace Game.Unplayed;

/// <summary>A friend who peeks in from an edge falls down.</summary>
public sealed class ActionFallFromLookOutOfScreen : SideFallAction
{
    const float rotateSpeed = 360;

    public ActionFallFromLookOutOfScreen(CharacterAnimationController character, Action? onComplete = null) : base(character, onComplete) =>
        character.AddActionToChanels(this);

    public override void Start()
    {
        base.Start();
        character.BaseAnimationState = BaseCharacterAnimationState.LookOutOfScreenFall;
        character.Animator.Fire(AnimatorNames.LookOutOfScreenFallTrigger);
    }

    public override void Update()
    {
        if (IsActive && fallState == FallState.Falling && TurnToChild()) FallTo(FrustumSide.Bottom, rotateSpeed);
    }

    /// <summary>He loses his hold first, then he falls.</summary>
    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is ComplexFallStartFallAnimatorStateBehaviour) LetFall();
        base.OnAnimatorStateExit(state);
    }

    protected override void Land()
    {
        base.Land();
        character.Animator.Fire(AnimatorNames.LookOutOfScreenHitGroundTrigger);
    }
}
