namespace Game.Animation.Actions;

/// <summary>Lets go of the thing he carries, so that somebody else can catch it. <see cref="ActionBase.OnComplete"/> is called when the thing leaves his hand.</summary>
public sealed class ActionGiveItem : ReleasingAction
{
    readonly TakeTypeEnum takeType;

    /// <param name="instant">The thing leaves his hand in the constructor, without a clip and without a callback.</param>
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
