namespace Game.Animation.Actions;

/// <summary>Sticks in the floor in one mood or another.</summary>
public sealed class ActionIdleInsideFloor : CharacterActionBase
{
    public ActionIdleInsideFloor(
        CharacterAnimationController character, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, FallInsideFloorIdleState idleState = FallInsideFloorIdleState.None, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
