namespace Game.Characters.Commands.Bubbles;

/// <summary>Scripts take the friends' touches, or give them back.</summary>
public sealed class CharacterCommandEnableInputLayer : CharacterCommandBase
{
    public CharacterCommandEnableInputLayer(
        CharacterBehaviorController behaviorController, bool enable, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
