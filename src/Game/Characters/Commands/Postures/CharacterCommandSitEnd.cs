namespace Game.Characters.Commands.Postures;

/// <summary>Gets up from his seat.</summary>
public sealed class CharacterCommandSitEnd : CharacterCommandBase
{
    public CharacterCommandSitEnd(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.SitEnd;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSitEnd(behaviorController, onComplete, needSave: false, id: GetId()));
        if (animationController.Sits()) _ = new ActionStandUp(animationController, OnActionComplete, OnActionCancel);
        else OnActionComplete();
    }
}
