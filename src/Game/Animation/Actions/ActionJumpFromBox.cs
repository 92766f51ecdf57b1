namespace Game.Animation.Actions;

/// <summary>Jumps out of a box.</summary>
public sealed class ActionJumpFromBox : CharacterActionBase
{
    const float animationStartTimeMax = 0.5f, jumpTimeMax = 0.3f;

    readonly SceneObject box;
    readonly Vector3 destination;
    float animationStartTime, jumpTime;
    bool jumpAnimationStarted, flies;

    /// <param name="targetPoint">Only its distance and direction from his present place count: he jumps that way out of the box.</param>
    public ActionJumpFromBox(
        CharacterAnimationController character, SceneObject box, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, bool enableReplics = true)
        : base(character)
    {
        (OnComplete, OnCancel, this.box, this.enableReplics) = (onComplete, onCancel, box, enableReplics);
        destination = targetPoint - character.Object.Position;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void Start()
    {
        IsActive = true;
        if (box.Alive() is null)
        {
            Finish();
            return;
        }
        character.BeTouchable(false);
        character.Object.Position = box.Position;
        character.BaseAnimationState = BaseCharacterAnimationState.ActionWithBox;
        character.Animator.Fire(AnimatorNames.SitInBoxTrigger);
        box.GetBelow<Animator>()?.Fire(AnimatorNames.JumpFromBoxTrigger);
    }

    public override void Update()
    {
        if (!IsActive) return;
        if (!jumpAnimationStarted && (animationStartTime += Clock.Delta) >= animationStartTimeMax)
        {
            jumpAnimationStarted = true;
            character.Animator.Fire(AnimatorNames.JumpFromBoxTrigger);
        }
        if (!flies) return;
        var step = MathF.Min(Clock.Delta, jumpTimeMax - jumpTime);
        jumpTime += step;
        character.Object.Position += destination * (step / jumpTimeMax);
    }

    public override void AnimatorEvent(string message)
    {
        if (IsActive && message == "Jump") flies = true;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && jumpAnimationStarted && state is BoxActionEndAnimatorStateBehaviour) Finish();
    }

    void Finish()
    {
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        IsActive = false;
        character.BeTouchable(true);
        // ActionLookFromBox may have switched them off.
        character.Object.Get<CharacterPivot>()?.Eyes.Alive()?.Enabled = true;
    }
}
