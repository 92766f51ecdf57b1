using Game.Effects;

namespace Places.Games.Arcade.BubblesGame2;

/// <summary>
/// A soap bubble as big as a friend. It carries him up and over to Vavo, and bursts above him. He lands on Vavo's nose or on his belly, which is a trampoline, and then he hops home. Who is asleep
/// sleeps on.
/// </summary>
public sealed class BigBubble : Component
{
    const float Wide = 1.08f, Rises = 6, Falls = 0.35f, Closed = 2, HopsHome = 0.7f;

    /// <summary>Somebody is in the air.</summary>
    public bool Flies { get; private set; }
    /// <summary>A finger has ended this flight before it came to Vavo.</summary>
    public bool Popped { get; private set; }

    SceneObject bubble = null!;
    Vector3 home;
    bool onBelly;
    double began;

    /// <summary>Who flies or has flown last.</summary>
    public SceneObject Passenger { get; private set; } = null!;
    /// <summary>Whose nose is in the way.</summary>
    public SceneObject Sleeper { get; set; } = null!;

    /// <summary>The heavy one has come down, and all the others hop.</summary>
    public Signal Landed { get; set; } = new();

    public override void OnWake()
    {
        onBelly = World.Looks.Likely(0.5f);
        bubble = new("Bubble", Object) { Active = false };
        bubble.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.SoapBubble), new(Wide), 30));
        bubble.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0.04f, 5, 1.7f));
    }

    /// <summary>It goes on whatever else the friends are asked to do.</summary>
    public void Begin(SceneObject passenger)
    {
        if (Flies) return;
        (Passenger, Flies) = (passenger, true);
        StartRoutine(Fly());
    }

    /// <summary>What else would one do with a soap bubble? False when it isn't here, or has only just begun: many children tap twice.</summary>
    public bool Pop(Vector3 place)
    {
        if (!bubble.Active || Passenger == Sleeper || Clock.Now - began < Closed || new Vector2(place.X - bubble.Position.X, place.Y - bubble.Position.Y).Length() > Wide / 2) return false;
        return Popped = true;
    }

    IEnumerator<Wait> Fly()
    {
        (home, began) = (Passenger.Position, Clock.Now);
        Passenger.Get<CharacterPivot>()!.EnableNavMeshAgent(false);
        Passenger.Get<Body>()?.Kind = BodyKind.Kinematic;
        // Fingers reach his bubble, not him: a poke would cut off what he tells about the flight.
        Passenger.Get<CharacterAnimationController>()!.BeTouchable(false);
        foreach (var step in Passenger == Sleeper ? TryToLift() : FlyToSleeper()) yield return step;
        Passenger.Get<CharacterAnimationController>()!.BeTouchable(true);
        Flies = false;
    }

    IEnumerable<Wait> FlyToSleeper()
    {
        var nose = Sleeper.Get<CharacterPivot>()!.Head!;

        (bubble.Active, Popped) = (true, false);
        // Who lies at the edge of the picture comes further in, or his bubble would be half outside.
        var eye = Camera.Main!;
        var edge = eye.FromView(eye.ToView(home) with { X = home.X < 0 ? 0 : 1 }).X;
        var inside = home with { X = MathF.MinMagnitude(home.X, edge - MathF.Sign(edge) * Wide * 0.55f) };
        bubble.LocalScale = new(0.1f);
        bubble.ScaleTo(1, 0.8f).Ease(Ease.BackOut);
        Play(Sounds.Foam_1);
        for (var t = 0f; t < 1 && !Popped; t += Clock.Delta / Rises)
        {
            var up = Vector3.Lerp(home, inside, MathF.Min(1, t * 8)) + new Vector3(0, 1.05f * MathF.Sin(MathF.Min(1, t * 1.6f) * MathF.PI / 2), 0);
            var way = Calc.Clamp01((t - 0.2f) / 0.8f);
            var above = nose.Position with { Y = up.Y, Z = home.Z };
            Carry(Vector3.Lerp(up, above, way * way * (3 - 2 * way)) + new Vector3(0, 0.05f * MathF.Sin(t * 19), 0));
            yield return Wait.Frame;
        }

        bubble.Active = false;
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Bursts.Stars, Passenger.Position, autoRemove: true)?.LocalScale = new(0.5f);
        Play(Sounds.BalloonPop_2);
        // By turns.
        if (!Popped) onBelly = !onBelly;
        foreach (var step in Popped ? Fall() : onBelly ? Bounce() : Sit(nose)) yield return step;
        Passenger.Position = home;
        Play(Sounds.Rustle);
    }

    /// <summary>Into the lavender, which is soft.</summary>
    IEnumerable<Wait> Fall()
    {
        var ground = Passenger.Position with { Y = home.Y, Z = home.Z - 0.2f };
        foreach (var step in Arc(ground, Falls, 0)) yield return step;
        Play(Sounds.Boing_3);
        Passenger.Punch(new Vector3(0.2f, -0.35f, 0), 0.6f);
        yield return Wait.Seconds(0.5f);
        foreach (var step in Arc(home, HopsHome, 0.5f)) yield return step;
    }

    /// <summary>He doesn't fall through the nose, but sits on it for a moment.</summary>
    IEnumerable<Wait> Sit(SceneObject nose)
    {
        var seat = nose.Position + new Vector3(0, 0.18f, -0.1f);
        foreach (var step in Arc(seat, Falls, 0)) yield return step;
        Play(Sounds.Boing_2);
        Sleeper.Punch(0.1f, 0.5f);
        yield return Wait.Seconds(1.1f);
        foreach (var step in Arc(home, HopsHome, 0.5f)) yield return step;
    }

    /// <summary>Higher each time, and the last one takes him home.</summary>
    IEnumerable<Wait> Bounce()
    {
        var belly = Sleeper.Position + new Vector3(-0.05f, 0.5f, -0.15f);
        foreach (var step in Arc(belly, Falls, 0)) yield return step;
        foreach (var (sound, high, seconds, to) in new[] { (Sounds.Boing_1, 0.35f, 0.55f, belly), (Sounds.Boing_2, 0.7f, 0.8f, belly), (Sounds.Boing_3, 0.8f, 0.9f, home) })
        {
            Play(sound);
            Sleeper.Punch(new Vector3(0.08f, -0.16f, 0), 0.5f);
            Passenger.Punch(new Vector3(0.12f, -0.2f, 0), 0.4f);
            foreach (var step in Arc(to, seconds, high)) yield return step;
        }
    }

    /// <summary>Without a height he only falls.</summary>
    IEnumerable<Wait> Arc(Vector3 to, float seconds, float high)
    {
        var from = Passenger.Position;
        for (var t = 0f; t < 1; t += Clock.Delta / seconds)
        {
            Passenger.Position = Vector3.Lerp(from, to, high > 0 ? t : t * t) + new Vector3(0, high * Calc.Arc(t), 0);
            yield return Wait.Frame;
        }
        Passenger.Position = to;
    }

    /// <summary>He is too heavy: the bubble groans, gets longer and longer, and bursts, and he comes down with a bump.</summary>
    IEnumerable<Wait> TryToLift()
    {
        bubble.Active = true;
        bubble.LocalScale = new(0.1f);
        Play(Sounds.BalloonRub_1);
        for (var t = 0f; t < 1; t += Clock.Delta / 2.6f)
        {
            var tug = t < 0.35f ? 0 : (t - 0.35f) / 0.65f;
            Passenger.Position = home + new Vector3(0.02f * MathF.Sin(t * 70) * tug, 0.3f * tug, 0);
            var size = new Vector3(1.5f - 0.25f * tug, 1.2f + 0.6f * tug, 1) * MathF.Min(1, t * 4);
            (bubble.LocalScale, bubble.Position) = (size, home + new Vector3(0.05f, 0.04f + Wide / 2 * size.Y, -0.5f));
            yield return Wait.Frame;
        }
        bubble.Active = false;
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Bursts.Stars, Passenger.Position + Vector3.UnitY, autoRemove: true)?.LocalScale = new(0.5f);
        Play(Sounds.BalloonPop_1);
        for (var t = 0f; t < 1; t += Clock.Delta / 0.18f)
        {
            Passenger.Position = home + new Vector3(0, 0.3f * (1 - t * t), 0);
            yield return Wait.Frame;
        }
        Passenger.Position = home;
        Play(Sounds.Thud_2);
        Landed.Send();
        yield return Wait.Seconds(0.5f);
    }

    void Carry(Vector3 place)
    {
        Passenger.Position = place;
        // On the way to the child's eye, so that he is in its middle.
        var middle = place + new Vector3(0, 0.3f, 0);
        bubble.Position = middle + 0.5f * Vector3.Normalize(Camera.Main!.Object.Position - middle);
    }

    void Play(string sound) => Object.PlayOnce(sound, 0.7f);
}
