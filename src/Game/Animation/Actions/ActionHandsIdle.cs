using Game.Animation.Reaching;

namespace Game.Animation.Actions;

/// <summary>Ends whatever the hands do.</summary>
public sealed class ActionHandsIdle : CharacterActionBase
{
    public ActionHandsIdle(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        (OnComplete, OnCancel) = (onComplete, onCancel);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    public override void Start()
    {
        character.Animator.Fire(AnimatorNames.HandsActionCancel);
        new ArmReach(character).Rest();
        OnComplete?.Invoke();
    }
}
