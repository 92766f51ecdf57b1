namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Climbs out of the floor.</summary>
public sealed class CharacterCommandEscapeFromInsideFloor : CharacterCommandBase
{
    public CharacterCommandEscapeFromInsideFloor(
        CharacterBehaviorController behaviorController, Vector3 targetPoint, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
