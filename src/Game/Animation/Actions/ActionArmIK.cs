namespace Game.Animation.Actions;

/// <summary>One arm reaches for a thing.</summary>
public sealed class ActionArmIK : CharacterActionBase
{
    public ActionArmIK(
        CharacterAnimationController character, SceneObject? ikTarget, Action? onComplete = null, Action? onCancel = null, bool left = false, float time = 0)
        : base(character) => throw new NotImplementedException();
}
