/*
 * Turns the friend with an animated action and records where he should look afterwards. A fixed
 * point is saved as a direction, an object as the object itself.
 */
namespace Game.Characters.Commands.Moving;

/// <summary>Turns towards something, with steps.</summary>
public sealed class CharacterCommandRotateTo : CharacterCommandBase
{
    public CharacterCommandRotateTo(
        CharacterBehaviorController behaviorController, Vector3 target, Action? onComplete = null, float speed = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.RotateTo;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandRotateTo(behaviorController, target, onComplete, speed, needSave: false, GetId()));
        Turn(target, speed);
        // This is a direction, not a place: from (1, 0, 1) to (1, 0, 5) the difference is (0, 0,
        // 4) before Calc.Normal.
        behaviorController.SavedState.ForwardLook = Calc.Normal(target - behaviorController.Object.Position);
    }

    /// <summary>After an interruption he turns to where the target is by then.</summary>
    public CharacterCommandRotateTo(
        CharacterBehaviorController behaviorController, SceneObject target, Action? onComplete = null, float speed = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.RotateTo;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandRotateTo(behaviorController, target, onComplete, speed, needSave: false, GetId()));
        // The position is read once, so this turn doesn't follow a moving target. A repeat runs
        // the constructor again and reads it anew.
        Turn(target.Position, speed);
        behaviorController.SavedState.RotateTarget = target;
    }

    void Turn(Vector3 target, float speed) =>
        _ = new ActionRotateAnimated(animationController, target, OnActionComplete, OnActionCancel, DebugSettings.Instance.Hurry(speed));
}
