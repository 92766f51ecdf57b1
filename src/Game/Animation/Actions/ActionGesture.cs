namespace Game.Animation.Actions;

/// <summary>Waves, points, claps: one clip of arms and hands over whatever the legs do.</summary>
public sealed class ActionGesture : CharacterActionBase
{
    public ActionGesture(
        CharacterAnimationController character, GestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, float time = 0, bool needDropItem = true, bool enableReplics = true, float speedMultiplier = 1)
        : base(character) => throw new NotImplementedException();
}
