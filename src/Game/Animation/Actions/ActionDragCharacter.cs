namespace Game.Animation.Actions;

/// <summary>Hangs from the child's finger.</summary>
public sealed class ActionDragCharacter : CharacterActionBase
{
    public ActionDragCharacter(
        CharacterAnimationController character, DragType dragType, Action? onComplete = null, Action? onCancel = null, float angleToCamera = 180, SceneObject? anchor = null, float addDist = 0)
        : base(character) => throw new NotImplementedException();
}
