namespace Game.Animation.Actions;

/// <summary>Sticks in the floor while the child pulls.</summary>
public sealed class ActionStartPullFromInsideFloor : CharacterActionBase
{
    public ActionStartPullFromInsideFloor(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null)
        : base(character) => throw new NotImplementedException();
}
