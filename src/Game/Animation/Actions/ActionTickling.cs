namespace Game.Animation.Actions;

/// <summary>
/// Laughs as long as he is tickled. Each stroke of the finger starts a new one of these, which continues the one before. The one before then calls
/// neither <see cref="ActionBase.OnComplete"/> nor <see cref="ActionBase.OnCancel"/>.
/// </summary>
public sealed class ActionTickling : CharacterActionBase
{
    /// <summary>Seconds that he goes on after the last stroke.</summary>
    const float ticklingTimerMax = 2;

    // How the animator numbers the clips.
    const int Cycle1 = 0, Cycle2 = 1, Breath = 2, Ending = 3;

    readonly CharacterPivot? pivot;
    readonly TicklingType type;
    float ticklingTimer;
    bool isEnding;

    public ActionTickling(
        CharacterAnimationController character, TicklingType type, Action? onComplete = null, Action? onCancel = null, bool enableReplics = true)
        : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.type = type;
        this.enableReplics = enableReplics;
        pivot = character.Object.Get<CharacterPivot>();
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
        // The clips move eyes and face themselves.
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
        // Needed even if this one was cancelled before it began, because it has taken over from another one that was playing.
        Play(Ending);
        pivot?.Eyes.Alive()?.Enabled = true;
    }
}
