namespace Game.Characters.Commands.Postures;

/// <summary>Gets up from his seat.</summary>
public sealed class CharacterCommandSitEnd : CharacterCommandBase
{
    public CharacterCommandSitEnd(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
