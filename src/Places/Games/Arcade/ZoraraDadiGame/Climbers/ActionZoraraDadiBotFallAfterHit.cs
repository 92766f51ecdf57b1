namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

/// <summary>Tumbles straight to a place.</summary>
public sealed class ActionZoraraDadiBotFallAfterHit : CharacterActionBase
{
    const float fallSpeed = 5;

    readonly SceneObject aimPoint;

    public ActionZoraraDadiBotFallAfterHit(CharacterAnimationController character, SceneObject aimPoint, Action? onComplete) : base(character)
    {
        (this.aimPoint, OnComplete) = (aimPoint, onComplete);
        if (character.Object.Get<FlatBody>() is { } body) (body.Simulated, body.Kind) = (false, BodyKind.Kinematic);
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        character.Animator.Unfire(AnimatorNames.FallTrigger);
        character.Animator.Set(AnimatorNames.IsFalling, true);
    }

    public override void Update()
    {
        if (!IsActive) return;
        var (place, step) = (character.Object.Position, fallSpeed * Clock.Delta);
        var target = aimPoint.Position with { Z = place.Z };
        if (Vector3.Distance(place, target) > step)
        {
            character.Object.Position = Calc.MoveTowards(place, target, step);
            return;
        }
        IsActive = false;
        character.Animator.Set(AnimatorNames.IsFalling, false);
        OnComplete?.Invoke();
        character.Object.Position = target;
        character.Animator.Fire(AnimatorNames.BaseStopTrigger);
    }
}
