namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps out of a box.</summary>
public sealed class CharacterCommandJumpFromBox : CharacterCommandBase
{
    public CharacterCommandJumpFromBox(
        CharacterBehaviorController behaviorController, SceneObject box, Vector3 target, Action? onComplete = null, bool enableReplics = true,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
