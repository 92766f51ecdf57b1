/*
 * Starts the run with its run-up on the spot, and saves a repeat with the same place, side and
 * stop setting. The action's end goes to CompleteHere, not straight to OnActionComplete.
 */
namespace Game.Characters.Commands.Moving;

/// <summary>Runs on the spot for a moment, then to a place, where he brakes.</summary>
public sealed class CharacterCommandSpecialTuneFluterRun : CharacterCommandBase
{
    public CharacterCommandSpecialTuneFluterRun(
        CharacterBehaviorController behaviorController, Vector3 position, Action? onComplete = null, bool orientedLeft = true, bool needStop = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        // The braking run has this Type too, so code that checks Type treats both alike.
        Type = ActiveObjectCommandEnum.SpecialTuneWithBreaking;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSpecialTuneFluterRun(behaviorController, position, onComplete, orientedLeft, needStop, needSave: false, id: GetId()));
        _ = new ActionSpecialTuneFluterRun(animationController, position, CompleteHere, OnActionCancel, orientedLeft, needStop);
    }
}
