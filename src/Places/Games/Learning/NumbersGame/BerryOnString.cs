using Places.Garden.Berries;

namespace Places.Games.Learning.NumbersGame;

/// <summary>The strawberry that hangs on a balloon. Its string swings with the balloon, and when that has burst it falls down.</summary>
sealed class BerryOnString : Component
{
    const int Knots = 6;
    const float Weight = 7, Air = 0.985f, Fading = 0.6f;

    readonly Vector3[] now = new Vector3[Knots], before = new Vector3[Knots];
    Line line = null!;
    NumbersGameBalloon balloon = null!;
    float fallen;

    public Gusts Wind { get; set; } = null!;
    /// <summary>In the balloon's own units.</summary>
    public float Long { get; set; } = 0.13f;
    public Vector3 Knot { get; set; }
    public SceneObject Berry { get; private set; } = null!;

    /// <summary>Nobody has eaten it.</summary>
    public Action<BerryOnString>? Lost { get; set; }

    public override void OnWake()
    {
        balloon = Object.Get<NumbersGameBalloon>()!;
        line = new SceneObject("String", Object).Add<Line>(l => (l.Width, l.Tint, l.Points) = (0.012f, Color.Of("#FFF6DC"), [.. now]));
        // It hangs from its leaves.
        Berry = new("Berry", Object);
        Strawberry.Show(Berry, new(0, -Strawberry.Tall - 0.03f, 0), simple: true);
        // Who wants the strawberry taps it, and means its balloon. It is smaller for fingers than for eyes: some only miss the balloon below.
        Berry.Add<BallShape>(b => (b.Center, b.Radius, b.Trigger) = (new(0, -Strawberry.Tall / 2 - 0.03f, 0), Strawberry.Tall / 3, true));
        Berry.Add<InteractableObject>().OnInteractableInput += PassOn;
        Hang();
    }

    void PassOn(InputType type, InteractableObject berry) => Object.Get<InteractableObject>()!.InjectInput(type);

    void Hang()
    {
        (fallen, Berry.Active) = (0, true);
        for (var i = 0; i < Knots; i++) now[i] = before[i] = Top - Vector3.UnitY * (Part * i);
    }

    /// <summary>Somebody else shows the strawberry from now on.</summary>
    public Vector3 Take()
    {
        Berry.Active = false;
        return Berry.Position;
    }

    Vector3 Top => Object.ToWorld(Knot);
    float Part => Long * Object.WorldScale.Y / (Knots - 1);

    public override void OnLateFrame()
    {
        if (balloon.isDead && Berry.Active) Lost?.Invoke(this);
        var free = balloon.isDead;
        // The balloon has come back.
        if (!free && fallen > 0) Hang();
        fallen = free ? fallen + Clock.Delta : 0;
        line.Object.Active = fallen < Fading;
        if (fallen >= Fading) return;
        var pull = new Vector3(2.2f * Wind.At(Object.Position.X) + 0.5f * MathF.Sin((float)(Clock.Now % 1000) * 3 + Object.Position.X * 9), -Weight, 0) * (Clock.Delta * Clock.Delta);
        for (var i = free ? 0 : 1; i < Knots; i++)
        {
            var place = now[i];
            now[i] += (place - before[i]) * Air + pull;
            before[i] = place;
        }
        if (!free) now[0] = before[0] = Top;
        for (var round = 0; round < 8; round++) Tighten(free);
        for (var i = 0; i < Knots; i++) line.Points[i] = now[i];
        line.Tint = line.Tint with { A = 1 - fallen / Fading };
        if (!Berry.Active) return;
        Berry.Position = now[^1];
        var way = now[^2] - now[^1];
        Berry.Angles = new(0, 0, -MathF.Atan2(way.X, way.Y) * Calc.ToDegrees);
    }

    /// <summary>All parts of the string get their length back. The strawberry is heavier than the rest, so it gives way least.</summary>
    void Tighten(bool free)
    {
        for (var i = 1; i < Knots; i++)
        {
            var way = now[i] - now[i - 1];
            var (long_, above) = (MathF.Max(way.Length(), 1e-5f), i == 1 && !free ? 0 : i == Knots - 1 ? 0.8f : 0.5f);
            var short_ = way * ((long_ - Part) / long_);
            now[i - 1] += short_ * above;
            now[i] -= short_ * (1 - above);
        }
    }
}
