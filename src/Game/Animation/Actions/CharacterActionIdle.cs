using Game.Characters.Walls;

namespace Game.Animation.Actions;

public enum BaseIdleTypeEnum
{
    /// <summary>The friend's own way.</summary>
    None,
    Speak, IdleWithBreaks, IdleWithScratch
}

/// <summary>
/// Stands about. Now and then he passes the time with something small; a dirty friend scratches himself. <see cref="ActionBase.OnComplete"/> is called at
/// once and <see cref="ActionBase.IsActive"/> stays false, so the next action displaces this one without cancelling it.
/// </summary>
public sealed class CharacterActionIdle : CharacterActionBase
{
    const int ScratchBreak = 6;

    readonly CharacterPivot? pivot;
    readonly Body? rigidbody;
    readonly BaseIdleTypeEnum type;
    readonly int breaksCount;
    readonly bool setKinematicImmediately, needScratch;
    readonly float scratchTimeMin, scratchTimeMax, scratchTimeTryMax;
    bool idleBreaking;
    FallingBody? fall;
    float timeToIdleBreak, scratchTimeTry, scratchTiming;

    public CharacterActionIdle(CharacterAnimationController character, BaseIdleTypeEnum type, Action? onComplete, Action? onCancel, bool setKinematicImmediately) : base(character)
    {
        (OnComplete, OnCancel) = (onComplete, onCancel);
        (pivot, rigidbody) = (character.Object.Get<CharacterPivot>(), character.Object.Get<Body>());
        this.setKinematicImmediately = setKinematicImmediately;
        if (type is BaseIdleTypeEnum.IdleWithBreaks or BaseIdleTypeEnum.IdleWithScratch && character.Object.Get<CharacterMaterialController>() is { DirtyStage: > 1 and var stage })
            (needScratch, (scratchTimeMin, scratchTimeMax, scratchTimeTryMax)) = (true, stage switch { 4 => (5, 12, 2), 3 => (15, 25, 5), _ => (20, 35, 5) });
        if (pivot is not null)
        {
            if (type == BaseIdleTypeEnum.None) type = pivot.DefaultIdleType;
            breaksCount = type switch { BaseIdleTypeEnum.Speak => pivot.IdleSpeakBrakesCount, BaseIdleTypeEnum.IdleWithBreaks => pivot.IdleBaseBrakesCount, _ => 0 };
        }
        this.type = type;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        if (rigidbody is not null && !setKinematicImmediately && !OnGround) fall = new(character);
        rigidbody.Alive()?.Kind = waitingForTouchGround ? BodyKind.Dynamic : BodyKind.Kinematic;
        if (waitingForTouchGround) rigidbody!.Gravity = true;
        character.ResetTriggers();
        character.Animator.Fire(AnimatorNames.BaseStopTrigger);
        character.Animator.Set(AnimatorNames.BaseIdleIndex, type == BaseIdleTypeEnum.Speak ? 1 : 0);
        Break(0);
        if (character.Object.Get<Walker>() is { Enabled: true, OnFloor: true } walker) walker.Stopped = true;
        pivot?.EnableNavMeshAgent(false);
        OnComplete?.Invoke();
        timeToIdleBreak = World.Looks.Float(3, 5);
    }

    bool waitingForTouchGround => fall is not null;
    bool OnGround => character.FrustumSidesContacts.Contains(FrustumSide.Bottom);

    void Break(int index)
    {
        character.Animator.Set(AnimatorNames.IdleBreakIndex, index);
        idleBreaking = index > 0;
    }

    public override void Update()
    {
        if (waitingForTouchGround && OnGround)
        {
            fall = null;
            (rigidbody!.Gravity, rigidbody.Kind) = (false, BodyKind.Kinematic);
        }
        fall?.Watch();
        if (type == BaseIdleTypeEnum.None) return;
        var busy = type != BaseIdleTypeEnum.Speak && IsBusy;
        character.Animator.Set(AnimatorNames.IsBusy, busy);
        if (busy)
        {
            if (idleBreaking) Rest();
            return;
        }
        if (needScratch) Scratch();
        else if (breaksCount > 0) PassTheTime();
    }

    /// <summary>Nobody yawns or turns away in the middle of his own words, or while he shows something or cries.</summary>
    bool IsBusy => character.HasActiveAction<ActionSpeak>() || character.GetActionInChannel(BodyChanelEnum.Body) is GestureActionBase { IsActive: true } or ActionCry { IsActive: true };

    void PassTheTime()
    {
        if ((timeToIdleBreak -= Clock.Delta) > 0) return;
        if (idleBreaking)
        {
            Rest();
            return;
        }
        Break(World.Looks.Int(1, breaksCount + 1));
        timeToIdleBreak = 1;
    }

    void Rest()
    {
        Break(0);
        timeToIdleBreak = World.Looks.Float(3, 5);
    }

    /// <summary>It itches more and more: after a while he tries every few seconds, and every other time he does it.</summary>
    void Scratch()
    {
        if (idleBreaking)
        {
            if ((timeToIdleBreak -= Clock.Delta) <= 0) Break(0);
            return;
        }
        if ((scratchTiming += Clock.Delta) < scratchTimeMin) return;
        if ((scratchTimeTry -= Clock.Delta) <= 0)
        {
            scratchTimeTry = scratchTimeTryMax;
            if (World.Looks.Likely(0.5f))
            {
                (scratchTiming, scratchTimeTry, timeToIdleBreak) = (0, 0, 3);
                character.Animator.Set(AnimatorNames.IdleScratchIndex, World.Looks.Int(0, 3));
                Break(ScratchBreak);
            }
        }
        if (scratchTiming >= scratchTimeMax) scratchTiming = 0;
    }
}
