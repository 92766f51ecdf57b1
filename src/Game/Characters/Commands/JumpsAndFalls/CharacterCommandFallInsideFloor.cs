using Game.Effects;

namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Turns to the child and sinks into the floor.</summary>
public sealed class CharacterCommandFallInsideFloor : CharacterCommandBase
{
    const float TurnSpeed = 360;

    readonly bool instant, enableReplics;
    readonly Vector3 targetPoint;

    /// <param name="targetPoint">Its y is how deep he sinks, its z how far from the child. Its x isn't used: he sinks where he stands.</param>
    public CharacterCommandFallInsideFloor(
        CharacterBehaviorController behaviorController, Vector3 targetPoint, Action? onComplete = null, bool instant = false, bool enableReplics = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        (Type, this.targetPoint, this.instant, this.enableReplics) = (ActiveObjectCommandEnum.FallInsideFloor, targetPoint, instant, enableReplics);
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandFallInsideFloor(behaviorController, targetPoint, onComplete, instant, enableReplics, needSave: false, id: GetId()));
        // If he sticks in the floor already, he can't turn.
        if (animationController.BaseAnimationState == BaseCharacterAnimationState.FallInsideFloor)
        {
            OnRotateComplete();
            return;
        }
        var toChild = -(CameraTransformService.MainCameraTransform.Alive()?.Forward ?? Vector3.UnitZ);
        _ = new ActionRotateSimple(animationController, Calc.SignedAngle(behaviorController.Object.Forward, toChild with { Y = 0 }, Vector3.UnitY), OnRotateComplete, TurnSpeed)
        {
            OnCancel = OnActionCancel
        };
    }

    void OnRotateComplete() => _ = new ActionFallInsideFloor(
        animationController, targetPoint with { X = behaviorController.Object.Position.X }, OnActionComplete, OnActionCancel, instant, enableReplics);
}
