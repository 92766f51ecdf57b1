namespace Game.Characters.Commands.Bubbles;

/// <summary>In his name, a script takes the touches of all friends in the scene, or gives them back. Nobody waits for it: it tells no end.</summary>
public sealed class CharacterCommandEnableInputLayer : CharacterCommandBase
{
    public CharacterCommandEnableInputLayer(
        CharacterBehaviorController behaviorController, bool enable, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => InteractionsEnabler.EnableNodeInteractionLayerForAllCharacters(behaviorController, enable);
}
