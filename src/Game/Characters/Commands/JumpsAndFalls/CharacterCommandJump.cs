namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps to a place.</summary>
public sealed class CharacterCommandJump : CharacterCommandBase
{
    public CharacterCommandJump(
        CharacterBehaviorController behaviorController, Vector3 target, Action? onComplete = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto,
        bool landAfterJumping = true, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
