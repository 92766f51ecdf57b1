using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>Puts down what he carries.</summary>
public sealed class ActionPutItem : ReleasingAction
{
    readonly TakeTypeEnum takeType;

    /// <param name="takeType">With a hidden one the thing disappears.</param>
    /// <param name="instant">The thing disappears in the constructor, without a clip and without a callback.</param>
    public ActionPutItem(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, TakeTypeEnum takeType = TakeTypeEnum.None, bool instant = false)
        : base(character, onComplete, onCancel)
    {
        this.takeType = takeType;
        if (instant)
        {
            target = character.CarryingItem;
            UnbindObject(hide: true);
            character.Animator.Set(AnimatorNames.IsCarrying, false);
        }
        else character.AddActionToChanels(this);
    }

    public override void Start() => StartPutting(takeType);

    public override void AnimatorEvent(string message)
    {
        if (message is AnimatorNames.PutItemMessage or AnimatorNames.PutItemHiddenMessage) UnbindObject(hide: message == AnimatorNames.PutItemHiddenMessage);
    }

    void UnbindObject(bool hide)
    {
        if (target.Alive() is not { } item) return;
        if (hide) item.Object.Active = false;
        item.Object.Get<InteractPositionBall>()?.Put();
        Grip.LetGo(character, item);
    }
}
