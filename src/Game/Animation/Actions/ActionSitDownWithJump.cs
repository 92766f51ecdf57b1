namespace Game.Animation.Actions;

/// <summary>Hops onto a seat.</summary>
public sealed class ActionSitDownWithJump : CharacterActionBase
{
    public ActionSitDownWithJump(
        CharacterAnimationController character, Vector3 to, float yAngle = 180, SitDownTypeEnum sitDownType = SitDownTypeEnum.Left, float height = 0.3f, Action? onComplete = null, Action? onCancel = null)
        : base(character) => throw new NotImplementedException();
}
