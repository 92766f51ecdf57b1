namespace Game.Characters.Commands.Gestures;

/// <summary>Stands about.</summary>
public sealed class CharacterCommandIdle : CharacterCommandBase
{
    public CharacterCommandIdle(
        CharacterBehaviorController behaviorController, Action? onComplete = null, BaseIdleTypeEnum idleType = BaseIdleTypeEnum.None, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
