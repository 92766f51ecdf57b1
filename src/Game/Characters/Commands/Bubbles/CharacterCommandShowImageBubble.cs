namespace Game.Characters.Commands.Bubbles;

/// <summary>Shows or hides a bubble with a picture beside him.</summary>
public sealed class CharacterCommandShowImageBubble : CharacterCommandBase
{
    /// <param name="targetPad">The bubble, which has its picture already.</param>
    /// <param name="time">Seconds until it goes by itself.</param>
    public CharacterCommandShowImageBubble(
        CharacterBehaviorController behaviorController, SceneObject targetPad, bool show, float time, Action? onComplete = null, bool needSave = true,
        Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.RotateTo;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandShowImageBubble(behaviorController, targetPad, show, time, OnActionComplete, needSave: false, id: GetId()));
        Bubbles.On(targetPad)?.ShowBeside(behaviorController, show, time);
        OnActionComplete();
    }
}
