namespace Game.Animation.Actions;

public enum CryStateEnum { None, Hysteric, BigCry, Sobbing }

/// <summary>Cries until something else comes. From one way of crying he goes on to the next without drying his eyes between.</summary>
public sealed class ActionCry : CharacterActionBase
{
    readonly Animator animator;
    readonly CryStateEnum state;
    bool needTrigger = true, goesOn;

    public ActionCry(CharacterAnimationController character, Action? onComplete, Action? onCancel, CryStateEnum state, bool enableReplics = false) : base(character)
    {
        (OnComplete, OnCancel, this.state, this.enableReplics) = (onComplete, onCancel, state, enableReplics);
        animator = character.Animator;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body | BodyChanelEnum.Emotion;

    public override void Start()
    {
        IsActive = true;
        if (needTrigger) animator.Fire(AnimatorNames.CryTrigger);
        animator.Set(AnimatorNames.CryIndex, (int)state);
        animator.Set(AnimatorNames.IsCrying, true);
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        // Another action that has continued this one takes care of the tears itself.
        if (!goesOn) animator.Set(AnimatorNames.IsCrying, false);
        IsActive = false;
    }

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        // An action that was cancelled or never began has no tears that this one could continue.
        if (previousAction is ActionCry { IsActive: true } cry) (needTrigger, cry.goesOn) = (false, true);
        else base.HandlePreviousAction(previousAction);
    }
}
