namespace Game.Characters.Commands.Gestures;

/// <summary>Looks at something and goes on doing so.</summary>
public sealed class CharacterCommandLookAt : CharacterCommandBase
{
    public CharacterCommandLookAt(
        CharacterBehaviorController behaviorController, SceneObject? target, Action? onComplete = null, bool enableHead = true, bool enableEyes = true,
        bool enableEyelids = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.LookAt;
        _ = new ActionLookAt(animationController, target, OnActionComplete, OnActionCancel, enableHead, enableEyes, enableEyelids);
        // After an interruption he looks there again.
        behaviorController.SavedState.LookTarget = target;
    }
}
