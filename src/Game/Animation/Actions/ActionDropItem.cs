namespace Game.Animation.Actions;

/// <summary>Lets a thing fall.</summary>
public sealed class ActionDropItem : ReleasingAction
{
    public ActionDropItem(CharacterAnimationController character, SceneObject? item, Action? onComplete = null, Action? onCancel = null) : base(character, onComplete, onCancel)
    {
        target = item.Alive()?.Get<ActiveObjectBehaviorController>();
        if (item is null) character.Animator.Set(AnimatorNames.IsCarrying, false);
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        character.Animator.Fire(AnimatorNames.DropActionTrigger);
        character.Animator.Set(AnimatorNames.DropActionIndex, 1);
        character.Animator.Set(AnimatorNames.IsCarrying, false);
        IsActive = true;
    }

    public override void AnimatorEvent(string message)
    {
        if (message == AnimatorNames.DropItemMessage) LeaveBehind();
    }
}
