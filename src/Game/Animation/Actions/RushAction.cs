namespace Game.Animation.Actions;

/// <summary>Base of the fast straight runs, which differ in how they begin and end. He turns towards the goal while he already runs.</summary>
public abstract class RushAction : CharacterActionBase
{
    const float moveAnimationMinimumRange = 0.05f, TurnSpeed = 540;

    readonly Vector3 target;
    readonly int animationIndex;
    bool moveAnimationStarted, moveComplete;

    protected CharacterPivot pivot { get; }
    /// <summary>Metres a second.</summary>
    protected float speed { get; set; }

    protected RushAction(CharacterAnimationController character, Vector3 standPosition, Action? onComplete, Action? onCancel, int animationIndex) : base(character)
    {
        target = standPosition;
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.animationIndex = animationIndex;
        pivot = character.Object.Get<CharacterPivot>()!;
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    /// <summary>True while he still runs on the spot.</summary>
    protected virtual bool Prepares => false;

    public override void Start()
    {
        IsActive = true;
        character.Object.Get<Body>()?.Kind = BodyKind.Kinematic;
        pivot.EnableNavMeshAgent(false);
        character.ResetTriggers();
        if (Vector3.Distance(character.Object.Position, target) < moveAnimationMinimumRange) return;
        moveAnimationStarted = true;
        character.BaseAnimationState = BaseCharacterAnimationState.SpecialMove;
        character.Animator.Fire(AnimatorNames.SpecialMoveTrigger);
        character.Animator.Set(AnimatorNames.IsSpecialMoving, true);
        character.Animator.Set(AnimatorNames.IsSpecialMoveStaying, false);
        character.Animator.Set(AnimatorNames.SpecialMoveIndex, animationIndex);
    }

    public override void Update()
    {
        if (!IsActive) return;
        if (moveAnimationStarted) Turn();
        if (!moveComplete && !(Prepares && moveAnimationStarted)) MoveOnce();
    }

    void Turn()
    {
        var most = TurnSpeed * Clock.Delta;
        var left = moveComplete ? 0 : character.Object.AngleTo(target with { Y = character.Object.Position.Y });
        character.Object.LocalTurn *= Turns.Of(0, Math.Clamp(left, -most, most), 0);
    }

    void MoveOnce()
    {
        var left = Vector3.Distance(character.Object.Position, target);
        if (moveAnimationStarted) Near(left);
        if (!IsActive) return;
        var step = speed * Clock.Delta;
        moveComplete = step >= left || Stands(left);
        character.Object.Position = Calc.MoveTowards(character.Object.Position, target, step);
        // Over the last few centimetres he slides, and there is no clip to wait for.
        if (moveComplete && !moveAnimationStarted) Finish();
    }

    /// <param name="left">Metres to the goal.</param>
    protected abstract void Near(float left);
    protected virtual bool Stands(float left) => false;

    protected void Finish()
    {
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        IsActive = false;
        character.Animator.Set(AnimatorNames.IsSpecialMoving, false);
    }
}
