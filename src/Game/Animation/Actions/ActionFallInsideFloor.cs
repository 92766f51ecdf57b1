namespace Game.Animation.Actions;

/// <summary>Sinks into the floor and sticks there.</summary>
public sealed class ActionFallInsideFloor : CharacterActionBase
{
    public ActionFallInsideFloor(
        CharacterAnimationController character, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, bool instant = false, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
