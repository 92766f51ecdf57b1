namespace Game.Animation.Actions;

/// <summary>Who peeks hides again. He waits far outside the picture until somebody brings him back.</summary>
public sealed class ActionHideOutOfScreen : PeekAction
{
    public ActionHideOutOfScreen(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null)
        : base(character, onComplete, onCancel) => character.AddActionToChanels(this);

    public override void Start()
    {
        IsActive = true;
        character.Animator.Set(AnimatorNames.IsLookingOutOfScreen, false);
        // Who wasn't peeking has no clip to end.
        if (!Peeks) Go();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is LookFromBottomExitStateBehaviour) Go();
    }

    void Go()
    {
        (character.Object.Position, character.Object.Turn) = (Backstage, Quaternion.Identity);
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        Stop();
        OnComplete?.Invoke();
    }
}
