/*
 * Plays one note gesture per command, started at construction and saved beforehand so that it can
 * be repeated after an interruption.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Plays a note.</summary>
public sealed class CharacterCommandNoteStickGesture : CharacterCommandBase
{
    public CharacterCommandNoteStickGesture(
        CharacterBehaviorController behaviorController, NoteStickGestureTypeEnum gestureType, Action? onComplete = null, bool enableReplics = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.NoteStickGesture;
        // The repeat gets the same onComplete, so a script that waits for the note is still called
        // when the interrupted one is played again.
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandNoteStickGesture(behaviorController, gestureType, onComplete, enableReplics,
                needSave: false, id: GetId()));
        _ = new ActionNoteStickGesture(animationController, gestureType, OnActionComplete, OnActionCancel, enableReplics: enableReplics);
    }
}
