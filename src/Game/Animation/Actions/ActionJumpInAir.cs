namespace Game.Animation.Actions;

/// <summary>Jumps from point to point of a route without landing between.</summary>
public sealed class ActionJumpInAir : CharacterActionBase
{
    public ActionJumpInAir(
        CharacterAnimationController character, List<Vector3> route, Action? onComplete = null, Action? onCancel = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto, bool landAfterJumping = true, float maxH = 0, float rotateSpeed = 0, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
