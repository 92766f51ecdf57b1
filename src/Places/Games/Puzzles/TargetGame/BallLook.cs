namespace Places.Games.Puzzles.TargetGame;

/// <summary>
/// How the ball looks: soft as rubber. It gives way to the finger that pulls it, gets flat where it hits something, and looks smaller the farther away it flies.
/// </summary>
public sealed class BallLook : Component
{
    public const float Radius = 0.5f, FarAway = 0.5f;
    const float Give = 0.2f, FallsFrom = 6, FallTime = 0.75f;

    static readonly string[] Bounces = [Sounds.Boing_1, Sounds.Boing_2, Sounds.Boing_3];

    Spring flatter;
    float flight, high;
    Vector3 pulled;
    SceneObject look = null!;
    TargetGameBall ball = null!;

    public override void OnWake()
    {
        (look, ball) = (new("Look", Object), Object.Get<TargetGameBall>()!);
        FairBall.Show(look, new(0, 35, 20));
        Object.Value(FallsFrom, 0, FallTime, up => high = up).Ease(Ease.BounceOut);
        // Here it meets the ground for the first time.
        After(FallTime * 0.36f, () => Squeeze(8));
    }

    public void Hop()
    {
        Squeeze(8);
        Object.Value(0, MathF.PI, 0.5f, share => high = 0.45f * MathF.Sin(share));
    }

    void Squeeze(float speed)
    {
        flatter.Speed += MathF.Min(12, speed * 2);
        Object.PlayOnce(World.Looks.Of(Bounces), MathF.Min(0.6f, speed * 0.08f));
    }

    public override void OnContactStart(Contact contact)
    {
        if (contact.Speed.Length() > 1.5f) Squeeze(contact.Speed.Length());
    }

    public override void OnLateFrame()
    {
        if (ball.isLaunched) flight += Clock.Delta;
        var pull = ball.isLaunched ? Vector3.Zero : ball.Shown;
        pulled = Vector3.Lerp(pulled, -pull * Give, 0.3f);
        look.LocalPosition = pulled + (ball.isLaunched ? Vector3.Zero : new(0, high, 0));
        var flat = flatter.Next(pull.Length(), Clock.Delta, swings: 3, calm: 0.25f) * 0.12f;
        look.LocalScale = new Vector3(1 + flat, 1 - flat, 1 + flat) * float.Lerp(1, FarAway, Ease.SineBoth.At(Calc.Clamp01(flight / 0.5f)));
    }
}
