namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Waits in the floor until the child has pulled him out.</summary>
public sealed class CharacterCommandGetPulledFromInsideFloor : CharacterCommandBase
{
    public CharacterCommandGetPulledFromInsideFloor(
        CharacterBehaviorController behaviorController, SceneObject? dragAnchor = null, Action? onComplete = null, Action? onFail = null, Guid id = default)
        : base(behaviorController, onComplete, onFail, newId: id) => throw new NotImplementedException();
}
