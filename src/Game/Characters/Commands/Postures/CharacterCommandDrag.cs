namespace Game.Characters.Commands.Postures;

/// <summary>Hangs from the child's finger.</summary>
public sealed class CharacterCommandDrag : CharacterCommandBase
{
    public CharacterCommandDrag(
        CharacterBehaviorController behaviorController, DragType dragType, Action? onComplete = null, float angleToCamera = 180, float addDist = 0,
        SceneObject? anchor = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Drag;
        _ = new ActionDragCharacter(animationController, dragType, OnActionComplete, OnActionCancel, angleToCamera, anchor, addDist);
        // Whatever he looked at stays behind.
        _ = new ActionLookAt(animationController, null);
    }

    public override void OnActionComplete() => ReportComplete();
}
