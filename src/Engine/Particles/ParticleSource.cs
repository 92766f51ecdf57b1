namespace Engine.Particles;

/// <summary>
/// Lets many small pictures fly: bubbles, smoke, sparks, confetti. An effect is a recipe of a few lines:
/// <code>
/// o.Add&lt;ParticleSource&gt;(p =>
/// {
///     p.Picture = Media.Find&lt;Picture&gt;(Pictures.Bubble);
///     p.Rate = 12; p.Life = (2, 4); p.Speed = (0.5f, 1); p.Size = (0.2f, 0.6f); p.Sway = 0.4f;
/// });
/// </code>
/// Lengths are in the object's own units, so its scale makes the whole effect bigger. The chance it draws is decoration and never changes a game.
/// </summary>
public sealed partial class ParticleSource : Visual, ITinted
{
    // ---- when ----

    /// <summary>So many a second.</summary>
    public float Rate { get; set; }
    /// <summary>So many for each unit that the object moves: trails without gaps, and nothing while it rests.</summary>
    public float RateOnWay { get; set; }
    public IReadOnlyList<Burst> Bursts { get; set; } = [];
    /// <summary>How long new ones come, or after which time the bursts begin again.</summary>
    public float Seconds { get; set; } = 1;
    public bool Loop { get; set; } = true;
    /// <summary>Plays when its object is switched on.</summary>
    public bool PlaysItself { get; set; } = true;
    /// <summary>Begins as if it had been playing for so long: steam that is there when the curtain opens.</summary>
    public float Ahead { get; set; }
    /// <summary>No new ones come while there are so many.</summary>
    public int Most { get; set; } = 1000;
    /// <summary>Destroys its object when it and all sources and speakers below have ended.</summary>
    public bool RemovesItself { get; set; }

    // ---- how they fly ----

    public EmitShape Shape { get; set; } = EmitShape.Fan();
    /// <summary>Seconds that each lives.</summary>
    public Between Life { get; set; } = 1;
    public Between Speed { get; set; } = 1;
    /// <summary>Pulls all the time, along the axes of the world: (0, -9.8, 0) lets them fall like stones.</summary>
    public Vector3 Pull { get; set; }
    /// <summary>The share of its speed that one loses in a second, roughly: 0 flies on for ever, 5 soon stands.</summary>
    public float Drag { get; set; }
    /// <summary>Drifts to and fro by so much, each in its own rhythm.</summary>
    public float Sway { get; set; }
    /// <summary>True: once born they stay behind when the object moves on. False: they go with it.</summary>
    public bool InWorld { get; set; } = true;

    // ---- how they look ----

    public Picture? Picture { get => Pictures.Count > 0 ? Pictures[0] : null; set => Pictures = value is null ? [] : [value]; }
    /// <summary>Each gets one of these by chance; with <see cref="Animated"/> it shows all of them in turn during its life. A soft dot to begin with.</summary>
    public IReadOnlyList<Picture> Pictures { get; set; } = [Dot];
    public bool Animated { get; set; }
    /// <summary>The height of the picture in the object's units.</summary>
    public Between Size { get; set; } = 0.3f;
    /// <summary>The size's share from birth (0) to end (1).</summary>
    public Curve? SizeOverLife { get; set; }
    /// <summary>Each gets one of these by chance.</summary>
    public IReadOnlyList<Color> Colors { get; set; } = [];
    public Gradient? ColorOverLife { get; set; }
    /// <summary>Colours all of them, also those that fly already.</summary>
    public Color Tint { get; set; } = Color.White;
    /// <summary>1 adds light like fire, 0 covers like paper.</summary>
    public float Glow { get; set; }
    /// <summary>Degrees at birth, then degrees a second; both go either way.</summary>
    public Between Angle { get; set; }
    public Between Spin { get; set; }
    /// <summary>Above 0 each points the way it flies and grows longer by this share for each unit a second: sparks, rain.</summary>
    public float Stretch { get; set; }

    // ---- playing ----

    /// <summary>New ones are still coming.</summary>
    public bool Emitting { get; private set; }
    public int Count { get; private set; }
    /// <summary>Nothing comes and nothing flies.</summary>
    public bool Finished => !Emitting && Count == 0;

    /// <summary>From the beginning; those that fly already fly on. Sources below play too.</summary>
    public void Play(bool below = true)
    {
        if (below)
        {
            foreach (var source in Object.AllBelow<ParticleSource>()) source.Play(false);
            return;
        }
        if (!On) return;
        (Emitting, _time, _owed, _burst, _before) = (true, 0, 0, 0, Object.Position);
        if (Ahead > 0) Fly(Ahead);
    }

    /// <summary>No new ones; those that fly end in their time.</summary>
    public void Stop(bool below = true)
    {
        Emitting = false;
        if (!below) return;
        foreach (var source in Object.AllBelow<ParticleSource>(sleeping: true)) source.Emitting = false;
    }

    /// <summary>Takes away all that fly.</summary>
    public void Clear() => Count = 0;

    /// <summary>Some at once, from the object or from a place in the world, whether it plays or not.</summary>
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
