namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>Something knocks him away, and he sees stars for a second.</summary>
public sealed class ActionFlyHeroGamePush : CharacterActionBase
{
    readonly Body? rigidbody;
    readonly SceneObject pushObject, starsEffect;
    readonly float power;
    float flyTime = 1;

    public ActionFlyHeroGamePush(CharacterAnimationController character, SceneObject pushObject, SceneObject starsEffect, Action? onComplete, float power) : base(character)
    {
        this.pushObject = pushObject;
        this.starsEffect = starsEffect;
        this.power = power;
        OnComplete = onComplete;
        rigidbody = character.Object.Get<Body>();
        IsActive = true;
        if (rigidbody is not null) (rigidbody.Kind, rigidbody.Gravity) = (BodyKind.Dynamic, false);
        character.Object.Get<CharacterPivot>()?.EnableNavMeshAgent(false);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        (character.BaseAnimationState, character.InAir) = (BaseCharacterAnimationState.Drag, true);
        character.Highlight(true);
        rigidbody.Alive()?.Push(Calc.Normal(character.Object.Position - pushObject.Position) * power);
        starsEffect.Active = true;
        starsEffect.GetBelow<ParticleSource>()?.Play();
    }

    public override void Update()
    {
        if (!IsActive) return;
        character.Animator.Set(AnimatorNames.FlyHeroX, Calc.MoveTowards(character.Animator.Number(AnimatorNames.FlyHeroX), 0, 2 * Clock.Delta));
        character.Animator.Set(AnimatorNames.FlyHeroY, character.IsGrounded() ? 0 : 1);
        if ((flyTime -= Clock.Delta) > 0) return;
        OnComplete?.Invoke();
        Stop();
    }

    public override void Stop()
    {
        starsEffect.Alive()?.Active = false;
        IsActive = false;
        character.Highlight(false);
    }
}
