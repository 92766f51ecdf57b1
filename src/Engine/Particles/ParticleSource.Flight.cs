namespace Engine.Particles;

/// <summary>Creates, moves and removes the particles.</summary>
public sealed partial class ParticleSource
{
    struct Particle
    {
        public Vector3 Place, Speed;
        public float Age, Life, Size, Angle, Spin, Beat;
        public Color Color;
        public int Look;
    }

    // A long frame is divided into short steps, so that curved paths stay curved and new particles don't all appear at once.
    const float Hop = 1 / 30f;

    Particle[] particles = [];
    Vector3 before;
    float time, owed, unit = 1;
    int burst, number;

    internal void Advance(float seconds)
    {
        Fly(seconds);
        Touch();
        if (RemovesItself && Finished && !Busy(Object)) Object.Destroy();
    }

    void Fly(float seconds)
    {
        var (from, to, whole) = (before, Object.Position, seconds);
        unit = InWorld ? Object.WorldScale.Y : 1;
        while (seconds > 0)
        {
            var hop = seconds > Hop * 1.5f ? Hop : seconds;
            seconds -= hop;
            Fly(particles.AsSpan(0, Count), hop);
            Bury();
            if (Emitting) Emit(hop, from + (to - from) * ((whole - seconds - hop) / whole), from + (to - from) * ((whole - seconds) / whole));
        }
        before = to;
    }

    void Fly(Span<Particle> particles, float seconds)
    {
        var (pull, slower, drift) = (Pull * (unit * seconds), 1 / (1 + Drag * seconds), Sway * unit * 2 * seconds);
        foreach (ref var p in particles)
        {
            p.Age += seconds;
            p.Speed = (p.Speed + pull) * slower;
            p.Place += p.Speed * seconds;
            p.Angle += p.Spin * seconds;
            if (drift == 0) continue;
            // Two waves of different length give a path that doesn't seem to repeat and needs no memory.
            var beat = p.Beat + p.Age * 0.32f;
            p.Place += new Vector3(Wave(beat), Wave(beat * 0.7f) * 0.4f, 0) * drift;
        }
    }

    /// <summary>Nearly a sine with period 1, but five times as fast.</summary>
    static float Wave(float beat)
    {
        var t = beat - MathF.Floor(beat) - 0.5f;
        return 8 * t * (1 - 2 * MathF.Abs(t));
    }

    /// <summary>Removes particles that have ended. The others keep their order; otherwise one would suddenly cover another.</summary>
    void Bury()
    {
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            if (particles[i].Age >= particles[i].Life) continue;
            if (kept != i) particles[kept] = particles[i];
            kept++;
        }
        Count = kept;
    }

    void Emit(float seconds, Vector3 from, Vector3 to)
    {
        var end = time + seconds;
        while (true)
        {
            for (; burst < Bursts.Count && Bursts[burst].At <= end; burst++)
                for (var i = 0; i < Bursts[burst].Count; i++) Bear(to, 0);
            if (end < Seconds) break;
            if (!Loop || Seconds <= 0) { Emitting = false; break; }
            end -= Seconds;
            burst = 0;
        }
        time = end;
        owed += Rate * seconds + (RateOnWay > 0 && unit > 0 ? RateOnWay * (to - from).Length() / unit : 0);
        var count = (int)owed;
        owed -= count;
        for (var i = 0; i < count; i++)
        {
            var share = (i + 1f) / count;
            Bear(from + (to - from) * share, seconds * (1 - share));
        }
    }

    void Bear(Vector3 at, float age)
    {
        if (Count >= Most) return;
        if (Count == particles.Length) Array.Resize(ref particles, Math.Max(16, Count * 2));
        var chance = World.Looks;
        Shape.Draw(chance, number++ & 0xFFFF, out var place, out var way);
        var size = 1f;
        if (InWorld)
        {
            var turn = Object.Turn;
            size = Object.WorldScale.Y;
            place = at + turn.Apply(place * size);
            way = turn.Apply(way);
        }
        ref var p = ref particles[Count++];
        p = new()
        {
            Place = place,
            Speed = way * (Speed.Of(chance) * size),
            Life = Life.Of(chance),
            Size = Size.Of(chance) * size,
            Angle = Angle.Of(chance),
            Spin = Spin.Of(chance),
            Beat = chance.Float(0, 100),
            Color = Colors.Count > 0 ? chance.Of(Colors) : Color.White,
            Look = Pictures.Count < 2 ? 0 : chance.Int(0, Pictures.Count),
        };
        if (age > 0) Fly(new Span<Particle>(ref p), age);
    }

    /// <summary>True while anything of the effect can still be seen or heard.</summary>
    static bool Busy(SceneObject o)
    {
        if (o.Get<ParticleSource>() is { On: true, Finished: false } || o.Get<Speaker>() is { On: true, Silent: false }) return true;
        for (var i = 0; i < o.Children.Count; i++) if (Busy(o.Children[i])) return true;
        return false;
    }
}
