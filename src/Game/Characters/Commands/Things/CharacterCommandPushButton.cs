using Game.Input.Positions;

namespace Game.Characters.Commands.Things;

/// <summary>Walks to a button and presses it.</summary>
public sealed class CharacterCommandPushButton : CharacterCommandBase
{
    public CharacterCommandPushButton(
        CharacterBehaviorController behaviorController, InteractPositionBase? target, MoveType moveType = MoveType.Walk, Action? onComplete = null,
        Action? onTargetReached = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
