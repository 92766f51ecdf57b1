namespace Game.Characters.Commands.Things;

/// <summary>Walks to a thing and takes it.</summary>
public sealed class CharacterCommandTakeItem : CharacterCommandBase
{
    public CharacterCommandTakeItem(
        CharacterBehaviorController behaviorController, ActiveObjectBehaviorController? carryingItem, bool needWalk = true, Action? onComplete = null,
        Action? onTakeStart = null, bool saveItem = true, TakeTypeEnum takeType = TakeTypeEnum.None, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
