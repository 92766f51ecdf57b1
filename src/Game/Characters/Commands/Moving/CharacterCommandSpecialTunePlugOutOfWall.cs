/*
 * Plays the action that frees the friend from the wall, and saves a repeat under the same id.
 */
namespace Game.Characters.Commands.Moving;

/// <summary>Gets out of the wall.</summary>
public sealed class CharacterCommandSpecialTunePlugOutOfWall : CharacterCommandBase
{
    public CharacterCommandSpecialTunePlugOutOfWall(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        // To code that checks Type this counts as a gesture, not as one of the runs.
        Type = ActiveObjectCommandEnum.Gesture;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSpecialTunePlugOutOfWall(behaviorController, onComplete, needSave: false, id: GetId()));
        _ = new ActionSpecialTunePlugOutOfWall(animationController, OnActionComplete, OnActionCancel);
    }
}
