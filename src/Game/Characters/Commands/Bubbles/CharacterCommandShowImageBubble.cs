namespace Game.Characters.Commands.Bubbles;

/// <summary>Shows or hides a picture in a bubble beside him.</summary>
public sealed class CharacterCommandShowImageBubble : CharacterCommandBase
{
    public CharacterCommandShowImageBubble(
        CharacterBehaviorController behaviorController, SceneObject targetPad, bool show, float time, Action? onComplete = null, bool needSave = true,
        Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
