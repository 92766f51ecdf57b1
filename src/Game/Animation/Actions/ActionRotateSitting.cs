namespace Game.Animation.Actions;

/// <summary>Turns a friend towards a place without his getting up.</summary>
public sealed class ActionRotateSitting(CharacterAnimationController character, Vector3 target, Action? onComplete = null, Action? onCancel = null, float speed = 1)
    : ActionRotateAnimated(character, target, onComplete, onCancel, speed)
{
    protected override float Rotate(float angle)
    {
        character.Animator.Fire(AnimatorNames.RotateSittingTrigger);
        character.ResetTriggers();
        if (MathF.Abs(angle) >= CharacterMoves.MinimumAnimationAngle) character.Animator.Set(AnimatorNames.RotateAngle, angle);
        return CharacterMoves.SpeedOfTurn(character, AnimatorNames.GetRotateSittingClipNameByAngle(angle, right: true), angle);
    }

    public override void Update()
    {
        if (!IsActive) return;
        base.Update();
        if (IsActive || character.GetActionInChannel(BodyChanelEnum.Base) is { IsActive: true }) return;
        // Without an action he would get up.
        character.BaseAnimationState = BaseCharacterAnimationState.Sit;
        _ = new ActionSitDown(character, sitDownType: SitDownTypeEnum.None);
    }
}
