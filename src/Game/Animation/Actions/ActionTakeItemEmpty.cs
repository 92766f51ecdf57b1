namespace Game.Animation.Actions;

/// <summary>Holds his hands as if he carried something.</summary>
public sealed class ActionTakeItemEmpty : CharacterActionBase
{
    readonly TakeTypeEnum takeType;

    /// <param name="instant">His hands are in place at once, without a clip.</param>
    public ActionTakeItemEmpty(
        CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, TakeTypeEnum takeType = TakeTypeEnum.None, bool instant = false)
        : base(character)
    {
        (OnComplete, OnCancel, this.takeType) = (onComplete, onCancel, takeType);
        if (instant)
        {
            SetStartAnimations(setTrigger: false);
            character.Animator.Fire(AnimatorNames.TicklingTrigger2);
        }
        else character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    public override void Start()
    {
        SetStartAnimations(setTrigger: true);
        IsActive = true;
    }

    void SetStartAnimations(bool setTrigger)
    {
        character.Animator.Set(AnimatorNames.IsCarrying, true);
        character.Animator.Set(AnimatorNames.TakeActionIndex, (int)takeType);
        if (setTrigger) character.Animator.Fire(AnimatorNames.TakeActionTrigger);
        character.Animator.Set(AnimatorNames.HoldActionIndex, takeType switch
        {
            TakeTypeEnum.RightDown or TakeTypeEnum.RightMiddle or TakeTypeEnum.RightTop or TakeTypeEnum.RightHidden or TakeTypeEnum.NoteStick => 1,
            TakeTypeEnum.LeftDown or TakeTypeEnum.LeftMiddle or TakeTypeEnum.LeftTop or TakeTypeEnum.LeftHidden => 2,
            _ => 3
        });
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is TakeAnimatorStateBehaviour) OnComplete?.Invoke();
    }

    public override void Stop()
    {
        character.Animator.Set(AnimatorNames.IsCarrying, false);
        IsActive = false;
    }
}
