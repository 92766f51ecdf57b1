namespace Game.Animation.Actions;

/// <summary>One arm reaches for a thing and follows it. <see cref="ActionBase.OnComplete"/> is called at once, and again when the arm comes back.</summary>
public sealed class ActionArmIK : ReachingAction
{
    /// <param name="ikTarget">Null takes both arms back.</param>
    public ActionArmIK(CharacterAnimationController character, SceneObject? ikTarget, Action? onComplete = null, Action? onCancel = null, bool left = false, float time = 0)
        : base(character, left ? null : ikTarget, left ? ikTarget : null, onComplete, onCancel, time) { }
}

/// <summary>Both arms reach, each for its own thing.</summary>
public sealed class ActionArmIKDouble : ReachingAction
{
    public ActionArmIKDouble(
        CharacterAnimationController character, SceneObject ikTargetRight, SceneObject ikTargetLeft, Action? onComplete = null, Action? onCancel = null, float time = 0)
        : base(character, ikTargetRight, ikTargetLeft, onComplete, onCancel, time) { }
}
