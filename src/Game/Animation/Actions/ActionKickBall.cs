namespace Game.Animation.Actions;

/// <summary>Kicks in stages, so that a game can aim first.</summary>
public sealed class ActionKickBall : CharacterActionBase
{
    public ActionKickBall(
        CharacterAnimationController character, KickBallStage type, Action? onComplete = null, Action? onCancel = null, Action? onKick = null, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
