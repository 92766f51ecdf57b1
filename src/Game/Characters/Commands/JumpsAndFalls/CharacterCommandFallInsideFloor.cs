namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Turns to the child and sinks into the floor.</summary>
public sealed class CharacterCommandFallInsideFloor : CharacterCommandBase
{
    public CharacterCommandFallInsideFloor(
        CharacterBehaviorController behaviorController, Vector3 targetPoint, Action? onComplete = null, bool instant = false, bool enableReplics = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
