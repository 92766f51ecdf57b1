namespace Game.Animation.Actions;

/// <summary>Pops out of the floor like a cork, hangs in the air for a moment and comes down beside the hole.</summary>
public sealed class ActionEscapeFromInsideFloor : FloorAction
{
    enum FlyState { Changing, FlyingUp, FlyingDown }

    const float flySpeed = 0.06f;

    readonly float flyHeight;
    FlyState currentState;

    /// <param name="targetPoint">Where he lands.</param>
    /// <param name="flyHeight">Metres above that place.</param>
    public ActionEscapeFromInsideFloor(
        CharacterAnimationController character, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, float flyHeight = 0.5f)
        : base(character, targetPoint, onComplete, onCancel)
    {
        this.flyHeight = flyHeight;
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        if (!IsInFloor)
        {
            Finish();
            return;
        }
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex, 2);
        character.AnimatorFx(Sounds.FXUnique_Adventure1_stuck_pop_full);
    }

    public override void Update()
    {
        if (!IsActive || currentState == FlyState.Changing) return;
        var rises = currentState == FlyState.FlyingUp;
        if (!StepTo(targetPoint + new Vector3(0, rises ? flyHeight : 0, 0), flySpeed)) return;
        currentState = FlyState.Changing;
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex, rises ? 3 : 4);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive) return;
        if (state is FallInsideFloorFlyingStartAnimatorStateBehaviour) currentState = FlyState.FlyingUp;
        else if (state is FallInsideFloorChangedFlyingDirectionAnimatorStateBehaviour) currentState = FlyState.FlyingDown;
        else if (state is FallInsideFloorLandBackAnimatorStateBehaviour) Finish();
    }

    void Finish()
    {
        if (IsInFloor) character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        Stop();
        OnComplete?.Invoke();
    }
}
