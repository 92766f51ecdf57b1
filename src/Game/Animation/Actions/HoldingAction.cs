namespace Game.Animation.Actions;

/// <summary>
/// Takes a thing and keeps running while he holds it. Another action that takes his arms makes him drop the thing, unless it overrides <see cref="ActionBase.HandlePreviousAction"/>.
/// </summary>
public abstract class HoldingAction : CharacterActionBase
{
    protected Grip grip { get; }
    internal bool HasIt => grip.Thing is not null && character.CarryingItem == grip.Thing;

    protected HoldingAction(CharacterAnimationController character, ActiveObjectBehaviorController? target, Action? onComplete, Action? onCancel, TakeTypeEnum takeType)
        : base(character) => (OnComplete, OnCancel, grip) = (onComplete, onCancel, new(character, target, takeType));

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    public override void Start()
    {
        character.Animator.Set(AnimatorNames.HoldActionIndex, grip.Pose);
        character.Animator.Set(AnimatorNames.IsCarrying, true);
        character.Animator.Set(AnimatorNames.TakeActionIndex, (int)grip.TakeType);
        character.Animator.Fire(AnimatorNames.TakeActionTrigger);
        IsActive = true;
    }

    public override void Update()
    {
        if (!IsActive || grip.Thing is not { } thing || thing.Alive() is not null) return;
        // The thing was destroyed, so he lowers his arms.
        character.Animator.Set(AnimatorNames.IsCarrying, false);
        if (character.CarryingItem == thing) character.CarryingItem = null;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is TakeAnimatorStateBehaviour) OnComplete?.Invoke();
    }

    public override void Stop()
    {
        character.Animator.Set(AnimatorNames.IsCarrying, false);
        Grip.LetGo(character, grip.Thing);
        IsActive = false;
    }
}
