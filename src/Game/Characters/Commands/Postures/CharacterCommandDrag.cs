using Game.Effects.Cameras;

namespace Game.Characters.Commands.Postures;

/// <summary>The friend hangs from the child's finger.</summary>
public sealed class CharacterCommandDrag : CharacterCommandBase
{
    public CharacterCommandDrag(
        CharacterBehaviorController behaviorController, DragType dragType, Action? onComplete = null, float angleToCamera = 180, float addDist = 0,
        SceneObject? anchor = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Drag;
        // The picture doesn't move under the child's finger. When the friend is back, it does again.
        VirtualCamera.Instance?.SetState(CameraType.StaticSwitchOff, needSave: false, time: 0.5f);
        _ = new ActionDragCharacter(animationController, dragType, OnActionComplete, OnActionCancel, angleToCamera, anchor, addDist);
        // He no longer looks at what he looked at before.
        _ = new ActionLookAt(animationController, null);
    }

    public override void OnActionComplete() => ReportComplete();
}
