namespace Game.Animation.Actions;

/// <summary>Plays one clip of arms and hands, such as a wave or a clap. The legs go on with what they do.</summary>
public sealed class ActionGesture : GestureActionBase
{
    readonly GestureTypeEnum gesture;
    readonly float speedMultiplier;

    public ActionGesture(
        CharacterAnimationController character, GestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, float time = 0, bool needDropItem = true,
        bool enableReplics = true, float speedMultiplier = 1)
        : base(character, onComplete, onCancel, time, needDropItem, enableReplics)
    {
        (this.gesture, this.speedMultiplier) = (gesture, speedMultiplier);
        character.AddActionToChanels(this);
    }

    protected override bool PlaysIn(AnimatorStateBehaviourBase state) => state is GestureAnimatorStateBehaviour;

    public override void Start()
    {
        IsActive = true;
        animator.Fire(AnimatorNames.GestureActionTrigger);
        animator.Set(AnimatorNames.GestureActionIndex, (int)gesture);
        animator.Set(AnimatorNames.IsInGestureAction, continuous);
        animator.Set(AnimatorNames.GestureSpeed, speedMultiplier);
    }

    public override void AnimatorEvent(string message) => CompleteWhenArmsReturn(message);

    public override void Stop()
    {
        animator.Set(AnimatorNames.IsInGestureAction, false);
        IsActive = false;
    }
}
