namespace Game.Animation.Actions;

/// <summary>Lets go of what he carries, for somebody else to catch.</summary>
public sealed class ActionGiveItem : CharacterActionBase
{
    public ActionGiveItem(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, TakeTypeEnum takeType = TakeTypeEnum.None, bool instant = false)
        : base(character) => throw new NotImplementedException();
}
