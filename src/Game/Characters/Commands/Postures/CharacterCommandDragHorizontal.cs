/*
 * Starts the drag over the floor, with zBorder handed to the action, and then clears what he looks
 * at. It shares its Type with the drag in which he hangs from the finger.
 */
namespace Game.Characters.Commands.Postures;

/// <summary>The finger pulls the friend over the floor.</summary>
public sealed class CharacterCommandDragHorizontal : CharacterCommandBase
{
    public CharacterCommandDragHorizontal(
        CharacterBehaviorController behaviorController, SceneObject zBorder, Action? onComplete = null, float angleToCamera = 180, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Drag;
        _ = new ActionDragCharacterHorizontal(animationController, zBorder, OnActionComplete, OnActionCancel, angleToCamera);
        _ = new ActionLookAt(animationController, null);
    }

    /// <summary>
    /// Replaces the base completion, so the end is only reported.
    /// </summary>
    public override void OnActionComplete() => ReportComplete();
}
