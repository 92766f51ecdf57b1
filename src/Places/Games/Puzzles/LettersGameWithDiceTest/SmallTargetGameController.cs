namespace Places.Games.Puzzles.LettersGameWithDiceTest;

/// <summary>A friend kicks a ball at a balloon. With 0 ball and balloon come to their places, with 1 he kicks.</summary>
public sealed class SmallTargetGameController : Component, INodeActivated
{
    const float GlideSpeed = 3;

    /// <summary>It has a <see cref="Body"/>.</summary>
    public SceneObject Ball { get; set; } = null!;
    public SceneObject BallStartPosition { get; set; } = null!;
    public SceneObject Character { get; set; } = null!;
    /// <summary>It has a <see cref="MoveEffectGlobalPosition"/> and a <see cref="SmallTargetGameBalloon"/>.</summary>
    public SceneObject Balloon { get; set; } = null!;
    public SceneObject BalloonStartPosition { get; set; } = null!;
    public SceneObject BalloonEndPosition { get; set; } = null!;
    public Vector3 StikeVector { get; set; } = new(1, 1, 0);
    public float StrikePower { get; set; } = 400;

    public void Init(float num)
    {
        if (num == 0) SetUp();
        else if (num == 1) StartRoutine(Kick());
    }

    void SetUp()
    {
        var body = Ball.Get<Body>()!;
        Ball.Position = BallStartPosition.Position;
        (body.Velocity, body.Spin, body.LockedMoves) = (Vector3.Zero, Vector3.Zero, Axes.X | Axes.Z);
        Ball.Active = Balloon.Active = true;
        Balloon.Position = BalloonStartPosition.Position;
        Balloon.Get<MoveEffectGlobalPosition>()!.MoveTo(BalloonEndPosition.Position, GlideSpeed, rotateToZero: false);
    }

    IEnumerator<Wait> Kick()
    {
        yield return Wait.Seconds(0.5f);
        var body = Character.Get<CharacterAnimationController>()!;
        _ = new ActionKickBall(body, KickBallStage.Prepare);
        yield return Wait.Seconds(1);
        _ = new ActionKickBall(body, KickBallStage.Kick, onKick: Strike);
    }

    void Strike()
    {
        var body = Ball.Get<Body>()!;
        body.LockedMoves = Axes.None;
        body.Push(Calc.Normal(StikeVector) * StrikePower);
    }
}

/// <summary>Bursts when the ball hits it.</summary>
public sealed class SmallTargetGameBalloon : Component
{
    public SceneObject Ball { get; set; } = null!;
    public Template? GateStrikeEffect { get; set; }

    public override void OnTriggerStart(Collider other)
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(GateStrikeEffect, Object.Position, autoRemove: true);
        if (other.Object == Ball) Object.Active = false;
    }
}
