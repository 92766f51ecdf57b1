namespace Game.Animation.Actions;

/// <summary>A thrown thing flies in an arc to whoever catches it.</summary>
public sealed class ActionParabolaFly : ActionBase
{
    public ActionParabolaFly(
        ActiveObjectAnimationController activeObject, SceneObject aim, float speed, float maxHeightAdd, Action? onComplete = null, Action? onCancel = null, bool setKinematicOnEnd = false, bool setParentOnEnd = false)
        : base(activeObject) => throw new NotImplementedException();
}
