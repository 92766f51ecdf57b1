namespace Game.Animation.Actions;

/// <summary>Gets ready to catch a thing that comes flying.</summary>
public sealed class ActionReciveItem : CharacterActionBase
{
    public ActionReciveItem(
        CharacterAnimationController character, ActiveObjectBehaviorController target, Action? onComplete = null, Action? onCancel = null, TakeTypeEnum takeType = TakeTypeEnum.None)
        : base(character) => throw new NotImplementedException();
}
