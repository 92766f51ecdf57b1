namespace Game.Animation.Actions;

/// <summary>Lets a thing fall.</summary>
public sealed class ActionDropItem : CharacterActionBase
{
    public ActionDropItem(
        CharacterAnimationController character, SceneObject? item, Action? onComplete = null, Action? onCancel = null)
        : base(character) => throw new NotImplementedException();
}
