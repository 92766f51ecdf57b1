using Game.Characters.Walls;

namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Falls onto an edge of the screen.</summary>
public sealed class CharacterCommandComplexFall : CharacterCommandBase
{
    public CharacterCommandComplexFall(
        CharacterBehaviorController behaviorController, IFrustumSidesService? sidesServie, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
