using Game.Characters.Commands;
using Game.Script;

namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>Flies to a place. If a hand interrupts him, he sets off again afterwards.</summary>
public sealed class CharacterCommandFlyHeroDragToPoint : CharacterCommandBase
{
    public CharacterCommandFlyHeroDragToPoint(CharacterBehaviorController behaviorController, SceneObject target, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.FlyHeroDragToPoint;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandFlyHeroDragToPoint(behaviorController, target, onComplete, needSave: false, GetId()));
        _ = new ActionFlyHeroGameDragToPoint(animationController, target, OnActionComplete);
    }
}

public sealed class CharacterTaskFlyHeroDragToPoint(Thing target) : CharacterTaskWithTimeout(t => new CharacterCommandFlyHeroDragToPoint(t.Who, target.Of(t), t.Done));
