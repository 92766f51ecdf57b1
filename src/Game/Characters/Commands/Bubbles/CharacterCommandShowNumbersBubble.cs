namespace Game.Characters.Commands.Bubbles;

/// <summary>Shows or hides a bubble with a number on one side of him. The one on his other side goes.</summary>
public sealed class CharacterCommandShowNumbersBubble : CharacterCommandBase
{
    /// <param name="targetRight">The bubble for his right side; there may be none.</param>
    /// <param name="time">Seconds until it goes by itself.</param>
    public CharacterCommandShowNumbersBubble(
        CharacterBehaviorController behaviorController, SceneObject? targetRight, SceneObject? targetLeft, bool rightSide, bool show, int number, float time,
        Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.RotateTo;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandShowNumbersBubble(
            behaviorController, targetRight, targetLeft, rightSide, show, number, time, OnActionComplete, needSave: false, id: GetId()));
        var (chosen, other) = rightSide ? (targetRight, targetLeft) : (targetLeft, targetRight);
        Bubbles.On(other)?.Hide();
        if (Bubbles.On(chosen) is { } bubble)
        {
            bubble.SetNumber(number);
            bubble.ShowBeside(behaviorController, show, time);
        }
        OnActionComplete();
    }
}
