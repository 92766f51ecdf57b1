namespace Game.Animation.Actions;

/// <summary>A friend who peeks comes further into the picture.</summary>
public sealed class ActionLookOutOfScreenSecondStage : PeekAction
{
    public ActionLookOutOfScreenSecondStage(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null)
        : base(character, onComplete, onCancel) => character.AddActionToChanels(this);

    public override void Start()
    {
        IsActive = true;
        character.Animator.Set(AnimatorNames.LookOutOfScreenStageIndex, 2);
        if (Peeks) return;
        IsActive = false;
        OnComplete?.Invoke();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is LookFromBottomSecondStageEnterStateBehaviour) OnComplete?.Invoke();
    }
}
