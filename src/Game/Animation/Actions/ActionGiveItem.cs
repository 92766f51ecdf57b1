namespace Game.Animation.Actions;

/// <summary>Lets go of what he carries, for somebody else to catch: its creator hears of the moment in which it leaves the hand.</summary>
public sealed class ActionGiveItem : ReleasingAction
{
    readonly TakeTypeEnum takeType;

    /// <param name="instant">It has left his hand at once; nothing runs.</param>
    public ActionGiveItem(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, TakeTypeEnum takeType = TakeTypeEnum.None, bool instant = false)
        : base(character, onComplete, onCancel)
    {
        this.takeType = takeType;
        if (instant)
        {
            target = character.CarryingItem;
            LeaveBehind();
            character.Animator.Set(AnimatorNames.IsCarrying, false);
        }
        else character.AddActionToChanels(this);
    }

    public override void Start() => StartPutting(takeType);

    public override void AnimatorEvent(string message)
    {
        if (message != AnimatorNames.PutItemMessage) return;
        LeaveBehind();
        OnComplete?.Invoke();
    }

    protected override void Done() { }
}
