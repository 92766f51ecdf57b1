namespace Game.Characters.Commands.Postures;

/// <summary>Sits down.</summary>
public sealed class CharacterCommandSitStart : CharacterCommandBase
{
    public CharacterCommandSitStart(
        CharacterBehaviorController behaviorController, Action? onComplete = null, SitDownTypeEnum sitDownType = SitDownTypeEnum.Left,
        bool immediate = false, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Sit;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSitStart(behaviorController, onComplete, sitDownType, immediate, needSave: false, id: GetId()));
        _ = new ActionSitDown(animationController, OnActionComplete, OnActionCancel, sitDownType, immediate);
    }
}
