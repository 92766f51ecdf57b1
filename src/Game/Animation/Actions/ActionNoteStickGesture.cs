namespace Game.Animation.Actions;

/// <summary>Plays one note with the stick in the hand.</summary>
public sealed class ActionNoteStickGesture : CharacterActionBase
{
    public ActionNoteStickGesture(
        CharacterAnimationController character, NoteStickGestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, bool needDropItem = true, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
