namespace Engine.Animation;

/// <summary>Turns the poses into one curve for each number that moves.</summary>
public sealed partial class Clip
{
    const int KeysPerWave = 8;

    Track[] Build()
    {
        var tracks = new List<Track>();
        var moments = this.moments.OrderBy(m => m.Time).ToList();
        foreach (var (target, part) in moments.SelectMany(m => m.Pose.Values.Keys).Distinct())
        {
            var keys = new List<(float, float, Ease?)>();
            // What no whole pose names is moved by the touches alone.
            var whole = moments.Exists(m => m.Whole && m.Pose.Values.ContainsKey((target, part)));
            foreach (var moment in moments)
                if (moment.Pose.Values.TryGetValue((target, part), out var value) || whole && moment.Whole) keys.Add((moment.Time, value, moment.Ease));
            Add(target, part, keys);
        }
        foreach (var (pose, times, shift) in waves)
        {
            foreach (var ((target, part), value) in pose.Values)
            {
                var keys = new List<(float, float, Ease?)>();
                var count = times * KeysPerWave;
                for (var i = 0; i <= count; i++)
                    keys.Add((Length * i / count, value * MathF.Sin(((float)i / KeysPerWave + shift) * MathF.Tau), null));
                Add(target, part, keys);
            }
        }
        return [.. tracks];

        void Add(int target, Part part, List<(float Time, float Value, Ease? Ease)> keys)
        {
            if (lags.TryGetValue(target, out var lag)) keys = Later(keys, lag);
            // The distance that a clip has moved its object doesn't return to 0 at the end of a loop.
            tracks.Add(new(target, part, keys, Loop && target != Targets.Travel ? Length : 0));
        }
    }

    internal bool Travels => travels ??= Tracks.Any(t => t.Target == Targets.Travel);
    bool? travels;

    /// <summary>How many metres a second the clip moves somebody of <see cref="Animator.Stature"/> 1, forwards or backwards.</summary>
    public float Pace => Travels ? MathF.Abs(TravelAt(1).Way.Z) / Length : 0;

    /// <summary>How far the clip has moved its object after it was played so many times; each round of a loop goes on where the last one ended.</summary>
    internal (Vector3 Way, Vector3 Angles) TravelAt(double passed)
    {
        var whole = Loop ? Math.Floor(passed) : 0;
        var (here, end) = (default(Parts), default(Parts));
        foreach (var track in Tracks)
        {
            if (track.Target != Targets.Travel) continue;
            here[track.Part] += track.At((float)(Math.Clamp(passed - whole, 0, 1) * Length));
            end[track.Part] += track.At(Length);
        }
        return (here.At(Part.Right) + end.At(Part.Right) * (float)whole, here.At(Part.X) + end.At(Part.X) * (float)whole);
    }

    /// <summary>
    /// Delays the keys. A loop is shifted as a whole; any other clip keeps its last key in place, and the delay shrinks to nothing on the way there.
    /// </summary>
    List<(float Time, float Value, Ease? Ease)> Later(List<(float Time, float Value, Ease? Ease)> keys, float lag)
    {
        if (!Loop) return [.. keys.Select(k => k with { Time = k.Time + lag * (1 - k.Time / Length) })];
        if (keys.Count > 1 && keys[0].Time <= 0 && keys[^1].Time >= Length) keys.RemoveAt(keys.Count - 1);
        return [.. keys.Select(k => k with { Time = Calc.Repeat(k.Time + lag, Length) }).OrderBy(k => k.Time)];
    }

    /// <summary>Seconds until it begins to return to its last pose, from the last one that is at least half as far away as the farthest.</summary>
    public float ReturnsAt
    {
        get
        {
            var poses = moments.Where(m => m.Whole).OrderBy(m => m.Time).ToList();
            var ways = poses.ConvertAll(p => Way(p.Pose, poses[^1].Pose));
            var at = ways.FindLastIndex(way => way > 0 && way >= ways.Max() / 2);
            return at < 0 ? Length : poses[at].Time;
        }
    }

    /// <summary>How far two poses are apart, in degrees; a metre and a whole "amount" count as much as 100.</summary>
    static float Way(Pose from, Pose to) => from.Values.Keys.Union(to.Values.Keys).Sum(key =>
        MathF.Abs(from.Values.GetValueOrDefault(key) - to.Values.GetValueOrDefault(key)) * (key.Part is Part.X or Part.Y or Part.Z or Part.Twist ? 1 : 100));

    /// <summary>The same motion with left and right swapped.</summary>
    public Clip Mirror(string name) => Derive(name, Length, m => m with { Pose = m.Pose.Mirror }, mirror: true);

    /// <summary>The same motion, faster or slower.</summary>
    public Clip Last(string name, float seconds) => Derive(name, seconds, m => m with { Time = m.Time * seconds / Length });

    /// <summary>The same motion in another posture: the pose is added to each of its whole poses.</summary>
    public Clip With(string name, Pose posture) => Derive(name, Length, m => m.Whole ? m with { Pose = m.Pose + posture } : m);

    /// <summary>The same poses from the end to the begin, without the events.</summary>
    public Clip Backwards(string name) => Derive(name, Length, m => m with { Time = Length - m.Time, Ease = null }, events: false);

    Clip Derive(string name, float length, Func<Moment, Moment> change, bool mirror = false, bool events = true)
    {
        var other = new Clip(name, length, Loop);
        other.moments.AddRange(moments.Select(change));
        other.waves.AddRange(waves.Select(w => mirror ? w with { Pose = w.Pose.Mirror } : w));
        foreach (var (target, lag) in lags) other.lags[mirror ? Targets.Mirror(target) : target] = lag * length / Length;
        if (events) other.events.AddRange(this.events);
        other.problems.AddRange(problems);
        return other;
    }
}
