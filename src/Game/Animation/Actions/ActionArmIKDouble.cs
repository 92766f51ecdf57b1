namespace Game.Animation.Actions;

/// <summary>Both arms reach, each for its own thing.</summary>
public sealed class ActionArmIKDouble : CharacterActionBase
{
    public ActionArmIKDouble(
        CharacterAnimationController character, SceneObject ikTargetRight, SceneObject ikTargetLeft, Action? onComplete = null, Action? onCancel = null, float time = 0)
        : base(character) => throw new NotImplementedException();
}
