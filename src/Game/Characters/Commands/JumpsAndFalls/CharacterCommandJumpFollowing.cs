namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps after something that moves, always with a somersault: <c>jumpType</c> has no effect.</summary>
public sealed class CharacterCommandJumpFollowing : CharacterCommandBase
{
    public CharacterCommandJumpFollowing(
        CharacterBehaviorController behaviorController, SceneObject target, Action? onComplete = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto,
        bool landAfterJumping = true, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.JumpFollowing;
        // Only the creator is told of the end, and by the action itself.
        _ = new ActionJumpFollowing(animationController, target, new(0.5f, 0, 1), onComplete);
    }
}
