namespace Game.Animation.Actions;

/// <summary>Who peeks shows the second part of his act.</summary>
public sealed class ActionLookOutOfScreenSecondStage : CharacterActionBase
{
    public ActionLookOutOfScreenSecondStage(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null)
        : base(character) => throw new NotImplementedException();
}
