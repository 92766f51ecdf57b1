namespace Game.Animation.Actions;

/// <summary>Falls while he runs on the spot. The world slides on until the clip says that he lies.</summary>
public abstract class ScrollerFallAction : CharacterActionBase
{
    protected enum FallState { None, Starting, Ending }

    readonly IScrollerGameController gameController;
    readonly float runSpeed;

    protected FallState state { get; private set; }

    /// <param name="runSpeed">Metres a second at which he slides on.</param>
    protected ScrollerFallAction(CharacterAnimationController character, IScrollerGameController gameController, Action? onComplete, Action? onCancel, float runSpeed) : base(character)
    {
        (IsActive, OnComplete, OnCancel) = (true, onComplete, onCancel);
        (this.gameController, this.runSpeed) = (gameController, runSpeed);
    }

    protected abstract string Trigger { get; }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        character.Animator.Fire(Trigger);
        character.Animator.Set(AnimatorNames.IsScrollerGameRunning, false);
        state = FallState.Starting;
    }

    public override void Update()
    {
        if (IsActive && state == FallState.Starting) gameController.Move(runSpeed * Clock.Delta);
    }

    public override void AnimatorEvent(string message)
    {
        if (message == "StopMove") state = FallState.Ending;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || state is not FallAnimatorStateBehaviour) return;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
