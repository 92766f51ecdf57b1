namespace Game.Characters.Commands.Postures;

/// <summary>Hops onto a seat.</summary>
public sealed class CharacterCommandSitStartWithJump : CharacterCommandBase
{
    public CharacterCommandSitStartWithJump(
        CharacterBehaviorController behaviorController, Vector3 to, Action? onComplete = null, float height = 0.2f, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Sit;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSitStartWithJump(behaviorController, to, onComplete, height, needSave: false, id: GetId()));
        _ = new ActionSitDownWithJump(animationController, to, height: height, onComplete: OnActionComplete, onCancel: OnActionCancel);
    }
}
