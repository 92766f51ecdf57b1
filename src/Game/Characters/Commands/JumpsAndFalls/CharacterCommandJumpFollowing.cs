namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps after something that moves.</summary>
public sealed class CharacterCommandJumpFollowing : CharacterCommandBase
{
    public CharacterCommandJumpFollowing(
        CharacterBehaviorController behaviorController, SceneObject target, Action? onComplete = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto,
        bool landAfterJumping = true, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
