namespace Game.Animation.Actions;

/// <summary>
/// Laughs as long as he is tickled. Each stroke of the finger starts another one of these, which goes on where the last one was; nobody hears of the
/// end of that one.
/// </summary>
public sealed class ActionTickling : CharacterActionBase
{
    /// <summary>Seconds that he goes on after the last stroke.</summary>
    const float ticklingTimerMax = 2;

    // What the animator plays.
    const int Cycle1 = 0, Cycle2 = 1, Breath = 2, Ending = 3;

    readonly CharacterPivot? pivot;
    readonly TicklingType type;
    float ticklingTimer;
    bool isEnding;

    public ActionTickling(
        CharacterAnimationController character, TicklingType type, Action? onComplete = null, Action? onCancel = null, bool enableReplics = true)
        : base(character)
    {
        (OnComplete, OnCancel, this.type, this.enableReplics, pivot) = (onComplete, onCancel, type, enableReplics, character.Object.Get<CharacterPivot>());
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is not ActionTickling) base.HandlePreviousAction(previousAction);
    }

    public override void Start()
    {
        IsActive = true;
        // The clips have the face to themselves.
        pivot?.Eyes.Alive()?.Enabled = false;
        pivot?.Emoter.Alive()?.Enabled = false;
        if (character.BaseAnimationState != BaseCharacterAnimationState.Tickling)
        {
            character.BaseAnimationState = BaseCharacterAnimationState.Tickling;
            character.Animator.Fire(AnimatorNames.TicklingTrigger);
            character.Animator.Fire(AnimatorNames.TicklingTrigger2);
        }
        character.Animator.Set(AnimatorNames.IsTickling, true);
        (isEnding, ticklingTimer) = (type == TicklingType.Ending, ticklingTimerMax);
        Play(type switch
        {
            TicklingType.Random => World.Looks.Int(Cycle1, Cycle2 + 1),
            TicklingType.Cycle2 => Cycle2,
            TicklingType.Breath => Breath,
            TicklingType.Ending => Ending,
            _ => Cycle1
        });
    }

    void Play(int index) => character.Animator.Set(AnimatorNames.TicklingIndex, index);

    public override void Update()
    {
        if (!IsActive || isEnding || (ticklingTimer -= Clock.Delta) > 0) return;
        isEnding = true;
        Play(Breath);
    }

    /// <summary>Each round runs out into a deep breath, unless another stroke asks for more meanwhile.</summary>
    public override void OnAnimatorStateEnter(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is TicklingCycleAnimatorStateBehaviour) Play(Breath);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || !isEnding || state is not TicklingEndAnimatorStateBehaviour) return;
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        OnComplete?.Invoke();
        Stop();
    }

    public override void Stop()
    {
        IsActive = false;
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        character.Animator.Set(AnimatorNames.IsTickling, false);
        // Also for the one before, should this one have been called off before it began.
        Play(Ending);
        pivot?.Eyes.Alive()?.Enabled = true;
    }
}
