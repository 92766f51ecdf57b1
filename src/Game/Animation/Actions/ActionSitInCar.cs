namespace Game.Animation.Actions;

/// <summary>
/// Sits at the wheel with both hands on it and rides along until another action takes his body or his arms. Even a gesture ends the ride. The code that
/// lets him get out must give him back his parent, colliders and shadow.
/// </summary>
public sealed class ActionSitInCar : CharacterActionBase
{
    /// <summary>Both hands before the chest.</summary>
    const int HoldsWheel = 3;

    readonly SceneObject sitPlace;

    public ActionSitInCar(CharacterAnimationController character, SceneObject sitPlace, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        (OnComplete, OnCancel, this.sitPlace, IsActive) = (onComplete, onCancel, sitPlace, true);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void Start()
    {
        if (sitPlace.Alive() is null)
        {
            Cancel();
            return;
        }
        var (who, animator) = (character.Object, character.Animator);
        character.BeTouchable(false);
        who.MoveUnder(sitPlace);
        (who.LocalPosition, who.LocalTurn) = (Vector3.Zero, Quaternion.Identity);
        character.BaseAnimationState = BaseCharacterAnimationState.Sit;
        animator.Fire(AnimatorNames.SitDownImmediateTrigger);
        animator.Set(AnimatorNames.IsSitting, true);
        animator.Fire(AnimatorNames.TicklingTrigger2);
        animator.Set(AnimatorNames.IsCarrying, true);
        animator.Set(AnimatorNames.HoldActionIndex, HoldsWheel);
        who.Get<Shadow>()?.Enabled = false;
    }

    public override void Stop()
    {
        IsActive = false;
        character.Animator.Set(AnimatorNames.IsCarrying, false);
        character.Animator.Set(AnimatorNames.IsSitting, false);
    }
}
