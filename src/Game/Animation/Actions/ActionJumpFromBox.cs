namespace Game.Animation.Actions;

/// <summary>Jumps out of a box.</summary>
public sealed class ActionJumpFromBox : CharacterActionBase
{
    public ActionJumpFromBox(
        CharacterAnimationController character, SceneObject box, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
