namespace Game.Animation.Actions;

/// <summary>A friend who peeks hides again. Afterwards he stands far outside the picture until the game places him anew.</summary>
public sealed class ActionHideOutOfScreen : PeekAction
{
    public ActionHideOutOfScreen(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null)
        : base(character, onComplete, onCancel) => character.AddActionToChanels(this);

    public override void Start()
    {
        IsActive = true;
        character.Animator.Set(AnimatorNames.IsLookingOutOfScreen, false);
        // Without a peek there is no clip to wait for.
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
