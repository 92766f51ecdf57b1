namespace Game.Animation.Actions;

/// <summary>Falls to the floor after a hand has let go, and gets up.</summary>
public sealed class ActionFallCharacter : CharacterActionBase
{
    public ActionFallCharacter(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, bool waitForReaction = true, bool useHardFall = true, SceneObject? rotateTo = null, CharacterFallTypeEnum fallType = CharacterFallTypeEnum.Default)
        : base(character) => throw new NotImplementedException();
}
