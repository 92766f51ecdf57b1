/*
 * Turns the friend by a plain rotation, and saves the command for a repeat and the final direction
 * for his state. It shares its Type with the turn that uses steps, so Type alone can't tell them
 * apart.
 */
namespace Game.Characters.Commands.Moving;

/// <summary>Turns towards something without moving his feet.</summary>
public sealed class CharacterCommandSimpleRotateTo : CharacterCommandBase
{
    /// <param name="speed">Whole turns a second.</param>
    public CharacterCommandSimpleRotateTo(
        CharacterBehaviorController behaviorController, Vector3 target, Action? onComplete = null, float speed = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.RotateTo;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSimpleRotateTo(behaviorController, target, onComplete, speed, needSave: false, GetId()));
        // The action gets degrees a second: a speed of 0.5 becomes 180.
        _ = new ActionRotateSimple(animationController, target, OnActionComplete, OnActionCancel, speed * 360);
        behaviorController.SavedState.ForwardLook = Calc.Normal(target - behaviorController.Object.Position);
    }
}
