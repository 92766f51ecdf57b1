namespace Game.Animation.Actions;

/// <summary>Hops onto a seat and stays there, turned as the seat wants it.</summary>
public sealed class ActionSitDownWithJump : CharacterActionBase
{
    const float timeMax = 0.3f, Preparation = 0.2f, TurnSpeed = 180;

    readonly SitDownTypeEnum sitDownType;
    readonly Vector3 to;
    readonly float angle, height;
    Vector3 startPos;
    float time;

    bool InAir => time > 0 && time < timeMax;

    /// <param name="to">The seat. He lands at the height from which he hops.</param>
    /// <param name="yAngle">The way he faces in the end, in degrees.</param>
    public ActionSitDownWithJump(
        CharacterAnimationController character, Vector3 to, float yAngle = 180, SitDownTypeEnum sitDownType = SitDownTypeEnum.Left, float height = 0.3f,
        Action? onComplete = null, Action? onCancel = null)
        : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.to = to;
        angle = yAngle;
        this.sitDownType = sitDownType;
        this.height = height;
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        character.BaseAnimationState = BaseCharacterAnimationState.Sit;
        // He plays the clip again when he hops from one seat to another.
        character.Animator.Fire(AnimatorNames.SitDownTrigger);
        character.Animator.Set(AnimatorNames.IsSitting, true);
        character.Animator.Set(AnimatorNames.SitDownIndex, (int)sitDownType);
        (startPos, time) = (character.Object.Position, -Preparation);
    }

    public override void Update()
    {
        time += Clock.Delta;
        var way = Calc.Clamp01(time / timeMax);
        var place = Vector3.Lerp(startPos, to, way);
        place.Y = startPos.Y + height * CharacterMoves.Rise(way);
        character.Object.Position = place;
        character.BaseAnimationState = InAir ? BaseCharacterAnimationState.Jumping : BaseCharacterAnimationState.Sit;
        var turned = character.Object.Angles;
        character.Object.Angles = turned with { Y = Calc.MoveTowardsAngle(turned.Y, angle, TurnSpeed * Clock.Delta) };
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is SitDownAnimatorStateBehaviour) OnComplete?.Invoke();
    }

    public override void Stop()
    {
        IsActive = false;
        // Whoever interrupts him in the air lets him fall.
        if (InAir && character.Object.Get<Body>() is { } body) (body.Kind, body.Gravity) = (BodyKind.Dynamic, true);
    }
}
