namespace Game.Animation.Actions;

/// <summary>Something that the whole body does once.</summary>
public sealed class ActionOnce : CharacterActionBase
{
    public ActionOnce(
        CharacterAnimationController character, ActionOnceTypeEnum type, Action? onComplete = null, Action? onCancel = null, Action? onTargetReached = null, float time = 0, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
