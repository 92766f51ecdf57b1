using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>Falls onto an edge of the screen, wherever gravity points.</summary>
public sealed class ActionComplexFall : SideFallAction
{
    readonly IFrustumSidesService? sidesService;
    readonly float rotateSpeed;

    /// <param name="sidesServie">Tells to which edge he falls; this may change during the fall. Null means the floor.</param>
    public ActionComplexFall(CharacterAnimationController character, IFrustumSidesService? sidesServie, Action? onComplete = null) : base(character, onComplete)
    {
        sidesService = sidesServie;
        // A quarter turn lasts as long as the clip.
        rotateSpeed = 90 / MathF.Max(character.GetClip(AnimatorNames.ComplexFallStartClipName)?.Length ?? 0.5f, 1e-3f);
        character.AddActionToChanels(this);
    }

    FrustumSide fallDirection => sidesService.Alive()?.CurrentFrustumSide ?? FrustumSide.Bottom;

    public override void Start()
    {
        base.Start();
        LetFall();
        fallState = FallState.Prepare;
        character.BaseAnimationState = BaseCharacterAnimationState.ComplexFall;
        character.Animator.Unfire(AnimatorNames.FallTrigger);
        character.Animator.Set(AnimatorNames.ComplexFallDirectionLeft, FallsToHisLeft());
        character.Animator.Set(AnimatorNames.IsComplexFalling, true);
        character.Animator.Fire(AnimatorNames.ComplexFallTrigger);
    }

    bool FallsToHisLeft() => (FrustumHelper.GetFrustumSideFromAngle(FrustumHelper.ConvertAngle(character.Object.Angles.Z)), fallDirection) is
        (FrustumSide.Left, FrustumSide.Bottom) or (FrustumSide.Top, FrustumSide.Left) or (FrustumSide.Right, FrustumSide.Top) or (FrustumSide.Bottom, FrustumSide.Right);

    public override void Update()
    {
        if (!IsActive || !TurnToChild()) return;
        if (fallState == FallState.Falling) FallTo(fallDirection, rotateSpeed);
        else if (fallState == FallState.Prepare) fallState = FallState.Falling;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is ComplexFallSlideAnimatorStateBehaviour) LetFall();
        base.OnAnimatorStateExit(state);
    }

    protected override void Land()
    {
        base.Land();
        character.Animator.Set(AnimatorNames.IsComplexFalling, false);
    }

    public override void Stop()
    {
        base.Stop();
        character.Animator.Set(AnimatorNames.IsComplexFalling, false);
    }
}
