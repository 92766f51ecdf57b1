using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>Falls onto an edge of the screen, wherever gravity points.</summary>
public sealed class ActionComplexFall : CharacterActionBase
{
    public ActionComplexFall(CharacterAnimationController character, IFrustumSidesService? sidesServie, Action? onComplete = null) : base(character) => throw new NotImplementedException();
}
