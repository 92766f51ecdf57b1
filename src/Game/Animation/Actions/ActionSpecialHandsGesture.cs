namespace Game.Animation.Actions;

/// <summary>Reaches for a thing with arms that stretch.</summary>
public sealed class ActionSpecialHandsGesture : CharacterActionBase
{
    public ActionSpecialHandsGesture(
        CharacterAnimationController character, TargetedGestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, Action? onTargetReached = null, bool needDropItem = true, bool enableReplics = true, float handsLength = 3, float time = 0, SceneObject? ikTarget = null)
        : base(character) => throw new NotImplementedException();
}
