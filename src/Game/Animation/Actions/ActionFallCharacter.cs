namespace Game.Animation.Actions;

/// <summary>Falls to the floor after a hand has let go, and gets up.</summary>
public sealed class ActionFallCharacter : CharacterActionBase
{
    /// <summary>Metres a second; faster landings hurt a little.</summary>
    const float hardVelocity = 2;
    const float rotateSpeed = 180;
    /// <summary>Air drag after he has bumped into something.</summary>
    const float DragAfterBump = 0.3f;

    readonly FallingBody fall;
    readonly CharacterPivot? pivot;
    readonly bool waitForReaction, useHardFall;
    readonly SceneObject? rotateTo;
    readonly CharacterFallTypeEnum fallType;
    float originalDrag;
    bool hardHit, bumped, touchedGround;

    /// <param name="waitForReaction">After a hard landing it ends only when he is on his feet again.</param>
    /// <param name="useHardFall">False: he always lands softly.</param>
    /// <param name="rotateTo">He turns towards this object while he falls.</param>
    public ActionFallCharacter(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, bool waitForReaction = true, bool useHardFall = true, SceneObject? rotateTo = null, CharacterFallTypeEnum fallType = CharacterFallTypeEnum.Default)
        : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.waitForReaction = waitForReaction;
        this.useHardFall = useHardFall;
        this.rotateTo = rotateTo;
        this.fallType = fallType;
        (fall, pivot) = (new(character), character.Object.Get<CharacterPivot>());
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        if (!fall.Grounded)
        {
            pivot?.EnableNavMeshAgent(false);
            character.BaseAnimationState = BaseCharacterAnimationState.Fall;
            character.Animator.Set(AnimatorNames.FallingIndex, (int)fallType);
            character.Animator.Set(AnimatorNames.IsFalling, true);
            character.Animator.Fire(AnimatorNames.FallTrigger);
            if (fall.Body is { } falling) (falling.Kind, falling.Gravity) = (BodyKind.Dynamic, true);
        }
        if (fall.Body is not { } body) return;
        // His distance from the child stays the same while he falls.
        body.Velocity = body.Velocity with { Z = 0 };
        originalDrag = body.Drag;
        SlipOffObstacle();
    }

    public override void OnCollisionEnter(Contact collision)
    {
        if (!IsActive || touchedGround) return;
        bumped |= hardHit;
        SlipOffObstacle();
    }

    void SlipOffObstacle()
    {
        if (pivot is not { RepulsionOnFall: true } || character.LastCollisionObject.Alive() is not { } obstacle) return;
        fall.Body?.Drag = DragAfterBump;
        fall.SlipOff(obstacle);
    }

    public override void Update()
    {
        if (!IsActive || touchedGround) return;
        if (!fall.Grounded) hardHit = useHardFall && fall.Speed > hardVelocity;
        fall.Watch();
        fall.ComeDownOutside();
        if (fall.IsCarried)
        {
            // On a chair or on another friend it takes a moment to be sure that he has landed, except after a bump. Meanwhile his arms stop flailing.
            character.Animator.Set(AnimatorNames.IsFalling, false);
            hardHit |= bumped;
        }
        if (fall.Grounded || fall.LiesStill || fall.IsCarried && hardHit) Land();
        if (IsActive && !touchedGround && rotateTo.Alive() is { } target) TurnTo(target);
    }

    void Land()
    {
        character.Landed();
        character.Animator.Set(AnimatorNames.IsFalling, false);
        character.Object.Get<CharacterEffectsPlayer>()?.PlayEffect(EffectName.JumpOnFloor);
        if (waitForReaction && hardHit)
        {
            touchedGround = true;
            character.BaseAnimationState = BaseCharacterAnimationState.HitGround;
            character.Animator.Set(AnimatorNames.HardHit, true);
            character.Animator.Fire(AnimatorNames.HitGroundTrigger);
            fall.Body?.Kind = BodyKind.Kinematic;
            fall.ComeOutOfGround();
            return;
        }
        character.ResetTriggers();
        character.Animator.Fire(AnimatorNames.BaseStopTrigger);
        OnComplete?.Invoke();
        Stop();
    }

    void TurnTo(SceneObject target)
    {
        var most = rotateSpeed * Clock.StepTime;
        character.Object.LocalTurn *= Turns.Of(0, Math.Clamp(character.Object.AngleTo(target.Position with { Y = character.Object.Position.Y }), -most, most), 0);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || !touchedGround || state is not HitGroundAnimatorStateBehaviour) return;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        if (!IsActive) return;
        IsActive = false;
        character.Animator.Set(AnimatorNames.IsFalling, false);
        if (fall.Body is { } body) (body.Drag, body.Kind) = (originalDrag, BodyKind.Dynamic);
    }
}
