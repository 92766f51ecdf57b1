namespace Game.Animation.Actions;

/// <summary>Holds his hands as if he carried something.</summary>
public sealed class ActionTakeItemEmpty : CharacterActionBase
{
    public ActionTakeItemEmpty(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, TakeTypeEnum takeType = TakeTypeEnum.None, bool instant = false)
        : base(character) => throw new NotImplementedException();
}
