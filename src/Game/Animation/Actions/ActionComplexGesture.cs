namespace Game.Animation.Actions;

/// <summary>A gesture of several parts, chosen by number.</summary>
public sealed class ActionComplexGesture : CharacterActionBase
{
    public ActionComplexGesture(
        CharacterAnimationController character, ComplexGestureTypeEnum gesture, int gestureInnerIndex, Action? onComplete = null, Action? onCancel = null, float time = 0, bool needDropItem = true, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
