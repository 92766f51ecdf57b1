/*
 * Saves and starts an idle action of the given type and completes when that action reports its
 * end.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Stands about.</summary>
public sealed class CharacterCommandIdle : CharacterCommandBase
{
    public CharacterCommandIdle(
        CharacterBehaviorController behaviorController, Action? onComplete = null, BaseIdleTypeEnum idleType = BaseIdleTypeEnum.None, bool needSave = true,
        Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Idle;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandIdle(behaviorController, onComplete, idleType, needSave: false, id: GetId()));
        // The callback after OnActionComplete is left null, so the command gets no second signal
        // from this action.
        _ = new CharacterActionIdle(animationController, idleType, OnActionComplete, null, setKinematicImmediately: true);
    }
}
