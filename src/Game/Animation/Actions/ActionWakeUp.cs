namespace Game.Animation.Actions;

/// <summary>Wakes up.</summary>
public sealed class ActionWakeUp : CharacterActionBase
{
    public ActionWakeUp(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character) => throw new NotImplementedException();
}
