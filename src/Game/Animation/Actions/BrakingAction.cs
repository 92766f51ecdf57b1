namespace Game.Animation.Actions;

/// <summary>A run that ends in a hard stop before the goal.</summary>
public abstract class BrakingAction : RushAction
{
    readonly bool needStop;
    bool isStopping;

    protected BrakingAction(
        CharacterAnimationController character, Vector3 standPosition, Action? onComplete, Action? onCancel, int animationIndex, bool needStop)
        : base(character, standPosition, onComplete, onCancel, animationIndex) => (speed, this.needStop) = (pivot.RunWithBreakingSpeed, needStop);

    protected override void Near(float left)
    {
        if (left >= pivot.RunWithBreakingStopDistance) return;
        if (!needStop)
        {
            character.Animator.Fire(AnimatorNames.BaseStopTrigger);
            End();
            return;
        }
        if (!isStopping) character.Animator.Set(AnimatorNames.IsSpecialMoving, false);
        isStopping = true;
        speed = MathF.Max(speed - pivot.RunWithBreakingSpeedDecrease * Clock.Delta, 0);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is SpecialMoveWithBreakAnimatorStateBehaviour) End();
    }

    void End()
    {
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        Finish();
    }
}
