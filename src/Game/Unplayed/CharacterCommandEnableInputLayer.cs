namespace Game.Unplayed;

/// <summary>Switches touches off or on again for all friends in the scene, while a script needs them. It never calls its onComplete.</summary>
public sealed class CharacterCommandEnableInputLayer : CharacterCommandBase
{
    public CharacterCommandEnableInputLayer(
        CharacterBehaviorController behaviorController, bool enable, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => InteractionsEnabler.EnableNodeInteractionLayerForAllCharacters(behaviorController, enable);
}
