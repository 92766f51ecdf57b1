namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Leans towards the finger until it has pulled him out of the floor.</summary>
public sealed class CharacterCommandPullFromInsideFloor : CharacterCommandBase
{
    public CharacterCommandPullFromInsideFloor(
        CharacterBehaviorController behaviorController, Action? onComplete = null, Action? onFail = null, Guid id = default)
        : base(behaviorController, onComplete, onFail, newId: id)
    {
        Type = ActiveObjectCommandEnum.PullFromInsideFloor;
        _ = new ActionStartPullFromInsideFloor(animationController, OnActionComplete, OnActionCancel);
    }

    public override void OnActionComplete() => ReportComplete();
}
