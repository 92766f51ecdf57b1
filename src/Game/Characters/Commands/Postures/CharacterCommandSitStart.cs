namespace Game.Characters.Commands.Postures;

/// <summary>Sits down.</summary>
public sealed class CharacterCommandSitStart : CharacterCommandBase
{
    public CharacterCommandSitStart(
        CharacterBehaviorController behaviorController, Action? onComplete = null, SitDownTypeEnum sitDownType = SitDownTypeEnum.Left,
        bool immediate = false, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
