namespace Game.Characters.Commands.Bubbles;

/// <summary>Shows or hides a number in a bubble beside him.</summary>
public sealed class CharacterCommandShowNumbersBubble : CharacterCommandBase
{
    public CharacterCommandShowNumbersBubble(
        CharacterBehaviorController behaviorController, SceneObject targetRight, SceneObject targetLeft, bool rightSide, bool show, int number, float time,
        Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
