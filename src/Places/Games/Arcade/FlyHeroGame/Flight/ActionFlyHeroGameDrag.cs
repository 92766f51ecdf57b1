using Game.Effects.Cameras;

namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>A friend flies after the finger, until another action takes over.</summary>
public sealed class ActionFlyHeroGameDrag : CharacterActionBase, IFlyHeroGameDrag
{
    /// <summary>From this pose on one sees that he is fast.</summary>
    const float Fast = 0.7f;

    readonly FingerFlight flight;
    readonly FlyHeroGameFlyEffect? flyEffect;
    ICoordinatesGetter? coordinatesGetter;

    public ActionFlyHeroGameDrag(
        CharacterAnimationController character, SceneObject centerPoint, SceneObject rightPoint, FlyHeroGameFlyEffect? flyEffect, FlyHeroGameCharacterParameters characterParameters)
        : base(character)
    {
        this.flyEffect = flyEffect;
        IsActive = true;
        flight = new(character, centerPoint, rightPoint, characterParameters, 9, 12);
        character.Object.Get<CharacterPivot>()?.EnableNavMeshAgent(false);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;
    public void SetYLimit(float limit) => flight.PositionLimitY = limit;
    public void SetSpeedParam(float xSpeed, float ySpeed) => flight.SetSpeedParam(xSpeed, ySpeed);

    public override void Start()
    {
        coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();
        character.TakeOff();
        character.Highlight(true);
    }

    public override void FixedUpdate()
    {
        if (!IsActive || coordinatesGetter is null) return;
        var pose = character.ShowFlight(MathF.Abs(flight.Rigidbody.Velocity.X) / flight.MaximumSpeedX, character.IsGrounded());
        var fast = pose.X > Fast && pose.Y > 0;
        if (fast) flyEffect.Alive()?.Object.Active = true;
        flyEffect.Alive()?.Play(fast);
        flight.Follow(coordinatesGetter);
    }

    public override void Stop()
    {
        IsActive = false;
        flyEffect.Alive()?.Stop();
        character.Highlight(false);
    }
}

/// <summary>What carries a friend flies after the finger, until another action takes over.</summary>
public sealed class ActionFlyHeroGameTransportDrag : ActionBase, IFlyHeroGameDrag
{
    const float Fast = 0.7f;

    readonly FingerFlight flight;
    readonly VirtualCamera? camera;
    readonly FlyHeroGameFlyEffect? flyEffect;
    readonly Animator? animator;
    ICoordinatesGetter? coordinatesGetter;

    public ActionFlyHeroGameTransportDrag(
        ActiveObjectAnimationController transport, SceneObject centerPoint, SceneObject rightPoint, VirtualCamera? camera, FlyHeroGameFlyEffect? flyEffect, FlyHeroGameCharacterParameters characterParameters)
        : base(transport)
    {
        (this.camera, this.flyEffect, animator) = (camera, flyEffect, transport.Object.Get<FlyHeroGameTransportController>()?.Animator);
        IsActive = true;
        flight = new(transport, centerPoint, rightPoint, characterParameters, 6, 4);
        transport.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;
    public void SetYLimit(float limit) => flight.PositionLimitY = limit;
    public void SetSpeedParam(float xSpeed, float ySpeed) => flight.SetSpeedParam(xSpeed, ySpeed);

    public override void Start() => coordinatesGetter = ServiceLocator.Resolve<ICoordinatesGetter>();

    public override void FixedUpdate()
    {
        if (!IsActive || coordinatesGetter is null) return;
        var grounded = activeObject.IsGrounded();
        var speed = Calc.Clamp01(MathF.Abs(flight.Rigidbody.Velocity.X) / flight.MaximumSpeedX * Airborne.PoseSpeed(grounded));
        speed = Calc.MoveTowards(animator?.Number(FlyHeroGameTransportController.Speed) ?? 0, speed, Airborne.animationChangeSpeed * Clock.StepTime);
        animator?.Set(FlyHeroGameTransportController.Speed, speed);
        flyEffect.Alive()?.Play(speed > Fast && !grounded);
        flight.Follow(coordinatesGetter);
    }

    public override void Stop()
    {
        IsActive = false;
        flyEffect.Alive()?.Stop();
        camera.Alive()?.SetState(CameraType.ZoomInScene, needSave: true, time: 0.5f);
    }
}
