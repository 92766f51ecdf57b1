namespace Game.Characters.Commands.Things;

/// <summary>Takes a brush of another colour.</summary>
public sealed class CharacterCommandChangePaintbrush : CharacterCommandBase
{
    public CharacterCommandChangePaintbrush(
        CharacterBehaviorController behaviorController, ActiveObjectBehaviorController? carryingItem, Color color, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
