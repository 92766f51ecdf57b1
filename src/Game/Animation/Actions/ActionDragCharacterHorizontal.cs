namespace Game.Animation.Actions;

/// <summary>Is pulled over the floor by the finger, up to a border.</summary>
public sealed class ActionDragCharacterHorizontal : CharacterActionBase
{
    public ActionDragCharacterHorizontal(
        CharacterAnimationController character, SceneObject zBorder, Action? onComplete = null, Action? onCancel = null, float angleToCamera = 180)
        : base(character) => throw new NotImplementedException();
}
