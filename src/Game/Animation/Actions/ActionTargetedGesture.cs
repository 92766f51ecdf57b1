namespace Game.Animation.Actions;

/// <summary>A gesture towards a thing, which the hand really reaches.</summary>
public sealed class ActionTargetedGesture : CharacterActionBase
{
    public ActionTargetedGesture(
        CharacterAnimationController character, TargetedGestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, Action? onTargetReached = null, bool needDropItem = true, bool enableReplics = true, float time = 0, SceneObject? ikTarget = null)
        : base(character) => throw new NotImplementedException();
}
