namespace Game.Animation.Actions;

/// <summary>A thing falls to the floor after a hand has let go.</summary>
public sealed class ActionFallSimple : ActionBase
{
    public ActionFallSimple(
        ActiveObjectAnimationController activeObject, Action? onComplete = null, Action? onCancel = null, bool waitForReaction = true)
        : base(activeObject) => throw new NotImplementedException();
}
