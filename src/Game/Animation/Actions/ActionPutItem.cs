namespace Game.Animation.Actions;

/// <summary>Puts down what he carries.</summary>
public sealed class ActionPutItem : CharacterActionBase
{
    public ActionPutItem(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, TakeTypeEnum takeType = TakeTypeEnum.None, bool instant = false)
        : base(character) => throw new NotImplementedException();
}
