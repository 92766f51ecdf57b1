namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps after something that moves, always with a somersault: the way of jumping that is asked for isn't heard.</summary>
public sealed class CharacterCommandJumpFollowing : CharacterCommandBase
{
    public CharacterCommandJumpFollowing(
        CharacterBehaviorController behaviorController, SceneObject target, Action? onComplete = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto,
        bool landAfterJumping = true, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.JumpFollowing;
        // His creator hears it from the jump itself; nobody else does.
        _ = new ActionJumpFollowing(animationController, target, new(0.5f, 0, 1), onComplete);
    }
}
