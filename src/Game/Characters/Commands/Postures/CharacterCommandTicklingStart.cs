namespace Game.Characters.Commands.Postures;

/// <summary>Laughs because he is tickled.</summary>
public sealed class CharacterCommandTicklingStart : CharacterCommandBase
{
    public CharacterCommandTicklingStart(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool enableReplics = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Tickling;
        _ = new ActionTickling(animationController, TicklingType.Random, OnActionComplete, OnActionCancel, enableReplics);
    }
}
