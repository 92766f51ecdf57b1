namespace Engine.Particles;

/// <summary>
/// Creates many small flying pictures: bubbles, smoke, sparks, confetti. An effect takes only a few lines:
/// <code>
/// o.Add&lt;ParticleSource&gt;(p =>
/// {
///     p.Picture = Media.Find&lt;Picture&gt;(Pictures.Bubble);
///     p.Rate = 12; p.Life = (2, 4); p.Speed = (0.5f, 1); p.Size = (0.2f, 0.6f); p.Sway = 0.4f;
/// });
/// </code>
/// Lengths are in the object's own units, so its scale makes the whole effect bigger. Particles use the random numbers for decoration and never change a game.
/// </summary>
public sealed partial class ParticleSource : Visual, ITinted
{
    // ---- when ----

    /// <summary>The number of new particles per second.</summary>
    public float Rate { get; set; }
    /// <summary>The number of new particles for each unit that the object moves: for trails without gaps, and none while it rests.</summary>
    public float RateOnWay { get; set; }
    public IReadOnlyList<Burst> Bursts { get; set; } = [];
    /// <summary>How long new particles appear, or the time after which the bursts are repeated.</summary>
    public float Seconds { get; set; } = 1;
    public bool Loop { get; set; } = true;
    /// <summary>Plays when its object is switched on.</summary>
    public bool PlaysItself { get; set; } = true;
    /// <summary>Begins as if it had been playing for so many seconds, for example for steam that is already there when a scene opens.</summary>
    public float Ahead { get; set; }
    /// <summary>While there are so many particles, no new ones appear.</summary>
    public int Most { get; set; } = 1000;
    /// <summary>Destroys its object as soon as this and all sources and speakers below have ended.</summary>
    public bool RemovesItself { get; set; }

    // ---- how they fly ----

    public EmitShape Shape { get; set; } = EmitShape.Fan();
    /// <summary>How many seconds each particle lives.</summary>
    public Between Life { get; set; } = 1;
    public Between Speed { get; set; } = 1;
    /// <summary>A constant acceleration, along the axes of the world: with (0, -9.8, 0) they fall like stones.</summary>
    public Vector3 Pull { get; set; }
    /// <summary>How fast they slow down: with 0 they fly on for ever, with 5 they soon stand still.</summary>
    public float Drag { get; set; }
    /// <summary>How far they drift from side to side, each in its own rhythm.</summary>
    public float Sway { get; set; }
    /// <summary>True when flying particles stay behind while the object moves on, false when they move with it.</summary>
    public bool InWorld { get; set; } = true;

    // ---- how they look ----

    public Picture? Picture { get => Pictures.Count > 0 ? Pictures[0] : null; set => Pictures = value is null ? [] : [value]; }
    /// <summary>Each particle gets one of these at random. The default is a soft dot.</summary>
    public IReadOnlyList<Picture> Pictures { get; set; } = [Dot];
    /// <summary>The height of the picture in the object's units.</summary>
    public Between Size { get; set; } = 0.3f;
    /// <summary>How the size changes from the particle's begin (0) to its end (1).</summary>
    public Curve? SizeOverLife { get; set; }
    /// <summary>Each particle gets one of these at random.</summary>
    public IReadOnlyList<Color> Colors { get; set; } = [];
    public Gradient? ColorOverLife { get; set; }
    /// <summary>Colours all particles, also those that are already flying.</summary>
    public Color Tint { get; set; } = Color.White;
    /// <summary>With 1 they add light, like fire; with 0 they cover what lies behind, like paper.</summary>
    public float Glow { get; set; }
    /// <summary>The angle at the begin, then the degrees per second; both in either direction.</summary>
    public Between Angle { get; set; }
    public Between Spin { get; set; }
    /// <summary>Above 0 each particle points in the direction of its flight and gets longer with its speed: for sparks and rain.</summary>
    public float Stretch { get; set; }

    // ---- playing ----

    /// <summary>True while new particles appear.</summary>
    public bool Emitting { get; private set; }
    public int Count { get; private set; }
    /// <summary>True when there are no particles and no new ones appear.</summary>
    public bool Finished => !Emitting && Count == 0;

    /// <summary>Starts from the beginning. Particles that are already flying stay. Sources below start too.</summary>
    public void Play(bool below = true)
    {
        if (below)
        {
            foreach (var source in Object.AllBelow<ParticleSource>()) source.Play(false);
            return;
        }
        if (!On) return;
        Emitting = true;
        time = 0;
        owed = 0;
        burst = 0;
        before = Object.Position;
        if (Ahead > 0) Fly(Ahead);
    }

    /// <summary>Creates no new particles. Those that are flying live to their end.</summary>
    public void Stop(bool below = true)
    {
        Emitting = false;
        if (!below) return;
        foreach (var source in Object.AllBelow<ParticleSource>(sleeping: true)) source.Emitting = false;
    }

    /// <summary>Creates some particles at once, at the object or at a place in the world, whether the source is playing or not.</summary>
    public void Emit(int count, Vector3? at = null)
    {
        var from = at ?? Object.Position;
        for (var i = 0; i < count; i++) Bear(from, 0);
    }

    internal override void Attach()
    {
        base.Attach();
        ParticleRunner.Live.Add(this);
        if (PlaysItself) Play(false);
    }

    internal override void Detach()
    {
        base.Detach();
        ParticleRunner.Live.Remove(this);
        (Emitting, Count) = (false, 0);
    }
}
