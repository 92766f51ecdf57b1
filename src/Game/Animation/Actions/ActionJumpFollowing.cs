namespace Game.Animation.Actions;

/// <summary>Jumps after something that moves.</summary>
public sealed class ActionJumpFollowing : CharacterActionBase
{
    public ActionJumpFollowing(
        CharacterAnimationController character, SceneObject followingTarget, Vector3 offset, Action? onComplete = null, Action? onCancel = null, float jumpTime = 1, JumpTypeEnum jumpType = JumpTypeEnum.Salto, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
