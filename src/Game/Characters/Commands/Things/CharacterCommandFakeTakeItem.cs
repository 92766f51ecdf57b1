namespace Game.Characters.Commands.Things;

/// <summary>Walks to a thing and pretends to take it.</summary>
public sealed class CharacterCommandFakeTakeItem : CharacterCommandBase
{
    public CharacterCommandFakeTakeItem(
        CharacterBehaviorController behaviorController, SceneObject? item, Action? onComplete = null, Action? onItemTaken = null, bool simpleAction = true,
        MoveType moveType = MoveType.Walk, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
