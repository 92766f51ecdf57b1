namespace Game.Animation.Actions;

/// <summary>Laughs as long as he is tickled.</summary>
public sealed class ActionTickling : CharacterActionBase
{
    public ActionTickling(
        CharacterAnimationController character, TicklingType type, Action? onComplete = null, Action? onCancel = null, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
