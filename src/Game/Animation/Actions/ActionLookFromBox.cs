namespace Game.Animation.Actions;

/// <summary>Peeks out of a box.</summary>
public sealed class ActionLookFromBox : CharacterActionBase
{
    public ActionLookFromBox(
        CharacterAnimationController character, SceneObject box, Action? onComplete = null, Action? onCancel = null, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
