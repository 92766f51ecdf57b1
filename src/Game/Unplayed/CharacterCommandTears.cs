namespace Game.Unplayed;

/// <summary>Starts or stops crying.</summary>
public sealed class CharacterCommandTears : CharacterCommandBase
{
    public CharacterCommandTears(
        CharacterBehaviorController behaviorController, Action? onComplete = null, float value = 1, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Tears;
        _ = new ActionTears(animationController, OnActionComplete, OnActionCancel, value);
    }
}
