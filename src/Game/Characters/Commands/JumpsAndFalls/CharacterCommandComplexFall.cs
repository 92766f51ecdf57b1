/*
 * Runs a fall and, once he is up, puts him into an idle action before it reports completion.
 */
using Game.Characters.Walls;

namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Falls onto an edge of the screen.</summary>
public sealed class CharacterCommandComplexFall : CharacterCommandBase
{
    public CharacterCommandComplexFall(
        CharacterBehaviorController behaviorController, IFrustumSidesService? sidesServie, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.ComplexFall;
        _ = new ActionComplexFall(animationController, sidesServie, OnGetUp);
    }

    void OnGetUp()
    {
        // Idle comes before the report, so that an action started by onComplete follows it and
        // isn't displaced by it. Its callbacks are null because the command doesn't wait for its
        // end.
        _ = new CharacterActionIdle(animationController, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        OnActionComplete();
    }
}
