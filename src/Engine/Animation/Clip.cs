namespace Engine.Animation;

/// <summary>
/// A motion of some length, written once as poses in time and played by many:
/// <code>
/// static readonly Clip Nod = new Clip("Nod", .8f)
///     .Key(0, Stand)
///     .Key(.15f, Stand + "Head x-8")                       // a little back first
///     .Key(.35f, Stand + "Head x25", Ease.QuadIn)
///     .Key(.8f, Stand)
///     .Lag(.05f, "Ear*");                                  // the ears come after
/// </code>
/// What a pose does not name stays as it was built. The curve through the poses is smooth; an ease shapes the part of it that leads to its pose.
/// </summary>
public sealed partial class Clip(string name, float length, bool loop = false)
{
    readonly record struct Moment(float Time, Pose Pose, Ease? Ease, bool Whole);

    readonly List<(float At, ClipEvent Event)> events = [];
    readonly List<Moment> moments = [];
    readonly List<(Pose Pose, int Times, float Shift)> waves = [];
    readonly Dictionary<int, float> lags = [];
    readonly List<string> problems = [];

    public string Name { get; } = name;
    /// <summary>Seconds at speed 1.</summary>
    public float Length { get; } = length;
    public bool Loop { get; } = loop;
    /// <summary>Sorted by time, which is given as a share of the length.</summary>
    public IReadOnlyList<(float At, ClipEvent Event)> Events => events;
    /// <summary>Words in the poses that could not be read.</summary>
    public IReadOnlyList<string> Problems => problems;

    /// <summary>The things that it moves, by name.</summary>
    public IEnumerable<string> Things => Tracks.Select(t => Targets.Name(t.Target)).Distinct();

    internal Track[] Tracks => field ??= Build();

    /// <summary>Sets the whole pose at a time. A loop needs no last key: it returns to the first one by itself.</summary>
    public Clip Key(float seconds, Pose pose, Ease? ease = null) => Put(new(seconds, pose, ease, true));

    /// <summary>Sets several whole poses, each one this many seconds after the one before.</summary>
    public Clip Keys(float seconds, float step, params ReadOnlySpan<Pose> poses)
    {
        for (var i = 0; i < poses.Length; i++) Key(seconds + step * i, poses[i]);
        return this;
    }

    /// <summary>Sets a key only for what the pose names; everything else moves on as if there were no pose here.</summary>
    public Clip Touch(float seconds, Pose pose, Ease? ease = null) => Put(new(seconds, pose, ease, false));

    /// <summary>For steps: spreads the poses evenly over the first half and repeats them with left and right swapped in the second half.</summary>
    public Clip Steps(params ReadOnlySpan<Pose> poses)
    {
        for (var i = 0; i < poses.Length; i++)
        {
            var at = Length / 2 * i / poses.Length;
            Key(at, poses[i]).Key(at + Length / 2, poses[i].Mirror);
        }
        return this;
    }

    /// <summary>Adds an even swing between the pose and its opposite, so many times in the length of the clip. The shift is a share of one swing.</summary>
    public Clip Wave(Pose pose, int times = 1, float shift = 0)
    {
        problems.AddRange(pose.Problems);
        waves.Add((pose, times, shift));
        return this;
    }

    /// <summary>Lets these things follow late, each one later than the one before: loose things, or the hand after the arm.</summary>
    public Clip Lag(float seconds, params ReadOnlySpan<string> names)
    {
        for (var i = 0; i < names.Length; i++)
        {
            var (id, both) = Targets.Read(names[i]);
            lags[id] = lags.GetValueOrDefault(id) + seconds * (i + 1);
            if (both) lags[Targets.Mirror(id)] = lags[id];
        }
        return this;
    }

    /// <summary>Raises an event this many seconds after the clip's begin, once each time the clip is played.</summary>
    public Clip Event(float seconds, string name, string text = "", float number = 0, bool once = false)
    {
        var at = Calc.Clamp01(seconds / MathF.Max(Length, 1e-6f));
        var place = events.FindIndex(e => e.At > at);
        events.Insert(place < 0 ? events.Count : place, (at, new(name, text, number, once)));
        return this;
    }

    /// <summary>Takes all events with this name out again.</summary>
    public Clip Without(string name)
    {
        events.RemoveAll(e => e.Event.Name == name);
        return this;
    }

    Clip Put(Moment moment)
    {
        problems.AddRange(moment.Pose.Problems);
        moments.Add(moment);
        return this;
    }

    public override string ToString() => Name;
}
