namespace Game.Animation.Actions;

/// <summary>Sits down hard, and the world stops with him.</summary>
public sealed class ActionScrollerFallBack : ScrollerFallAction
{
    public ActionScrollerFallBack(CharacterAnimationController character, IScrollerGameController gameController, Action? onComplete = null, Action? onCancel = null)
        : base(character, gameController, onComplete, onCancel, runSpeed: 0) => character.AddActionToChanels(this);

    protected override string Trigger => AnimatorNames.ScrollerGameFallBackTrigger;
}
