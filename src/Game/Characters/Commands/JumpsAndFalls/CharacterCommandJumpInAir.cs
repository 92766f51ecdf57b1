namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps along a route without landing between.</summary>
public sealed class CharacterCommandJumpInAir : CharacterCommandBase
{
    public CharacterCommandJumpInAir(
        CharacterBehaviorController behaviorController, List<Vector3> route, Action? onComplete = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto,
        bool landAfterJumping = true, float maxHeight = 0, float rotateSpeed = 0, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id) => throw new NotImplementedException();
}
