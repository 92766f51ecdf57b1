namespace Game.Animation.Actions;

/// <summary>Who peeks hides again.</summary>
public sealed class ActionHideOutOfScreen : CharacterActionBase
{
    public ActionHideOutOfScreen(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character) => throw new NotImplementedException();
}
