/*
 * Starts a change of the blend shape to endValue over changeTime and completes when the action
 * calls back.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>His belly grows or shrinks.</summary>
public sealed class CharacterCommandChangeBlendShape : CharacterCommandBase
{
    public CharacterCommandChangeBlendShape(
        CharacterBehaviorController behaviorController, float endValue, float changeTime, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.ChangeBlendShape;
        // Completion is the one callback handed over, and this constructor saves no repeat.
        _ = new ActionChangeBlendShape(animationController, OnActionComplete, endValue, changeTime);
    }
}
