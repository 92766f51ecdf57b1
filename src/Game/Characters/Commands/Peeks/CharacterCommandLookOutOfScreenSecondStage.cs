namespace Game.Characters.Commands.Peeks;

/// <summary>The second part of a peek.</summary>
public sealed class CharacterCommandLookOutOfScreenSecondStage : CharacterCommandBase
{
    public CharacterCommandLookOutOfScreenSecondStage(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
