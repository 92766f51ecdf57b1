/*
 * Turns a seated friend towards an object and remembers that object as what he should face. The
 * action gets only the position at the start, while the saved state keeps the object, so a repeat
 * aims at its place by then.
 */
namespace Game.Characters.Commands.Moving;

/// <summary>Turns in his seat.</summary>
public sealed class CharacterCommandSitRotateTo : CharacterCommandBase
{
    public CharacterCommandSitRotateTo(
        CharacterBehaviorController behaviorController, SceneObject target, Action? onComplete = null, float speed = 1, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.SitRotateTo;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSitRotateTo(behaviorController, target, onComplete, speed, needSave: false, GetId()));
        _ = new ActionRotateSitting(animationController, target.Position, OnActionComplete, OnActionCancel,
            DebugSettings.Instance.Hurry(speed));
        behaviorController.SavedState.RotateTarget = target;
    }
}
