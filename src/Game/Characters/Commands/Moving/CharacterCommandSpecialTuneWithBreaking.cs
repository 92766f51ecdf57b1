/*
 * Starts a run to a place that ends in braking, and saves a repeat with the same settings and id.
 * The repeat is given the same position but starts from wherever he is by then. The end of the
 * action goes to CompleteHere.
 */
namespace Game.Characters.Commands.Moving;

/// <summary>Runs there and brakes hard.</summary>
public sealed class CharacterCommandSpecialTuneWithBreaking : CharacterCommandBase
{
    public CharacterCommandSpecialTuneWithBreaking(
        CharacterBehaviorController behaviorController, Vector3 position, Action? onComplete = null, bool orientedLeft = true, bool needStop = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.SpecialTuneWithBreaking;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSpecialTuneWithBreaking(behaviorController, position, onComplete, orientedLeft, needStop, needSave: false, id: GetId()));
        _ = new ActionSpecialTuneWithBreaking(animationController, position, CompleteHere, OnActionCancel, orientedLeft, needStop);
    }
}
