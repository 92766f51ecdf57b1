namespace Engine.Timelines;

/// <summary>
/// A small film in the world: it says what moves when, what is heard, and which methods are called.
/// <code>
/// show.Place(curtain, new(0, closed), new(1.5f, open, Ease.BackOut));
/// show.Sound(0.2f, "Fanfare", fanfare);
/// show.Act(1, clown, "Bow");
/// show.Call(1.5f, Bow);
/// show.Play();
/// </code>
/// Places, turns and scales are local. They are set after the animators, and code in OnLateFrame can still change them.
/// A clone has the same tracks for the things that were cloned with it.
/// </summary>
public sealed class Timeline : Component, ICloneOf
{
    readonly List<Track> tracks = [];
    float position;
    bool first;

    /// <summary>The time at which the last track ends.</summary>
    public float Length
    {
        get
        {
            var length = 0f;
            foreach (var track in tracks) length = MathF.Max(length, track.Length);
            return length;
        }
    }

    public bool Playing { get; private set; }
    /// <summary>Raised when it has ended by itself and after <see cref="Stop"/>, but not for a pause.</summary>
    public Signal<Timeline> Stopped { get; set; } = new();

    /// <summary>In seconds. Setting it shows that moment at once; the calls in between are skipped.</summary>
    [NotCloned]
    public float Position
    {
        get => position;
        set
        {
            (position, first) = (Math.Clamp(value, 0, Length), true);
            foreach (var track in tracks) track.Jump(position, Playing);
            Show();
        }
    }

    // ---- what is in it ----

    public Timeline Place(SceneObject o, params ReadOnlySpan<Key3> keys) => Add(new KeyTrack(o, keys.ToArray(), static (o, v) => o.LocalPosition = v));
    /// <summary>Turns an object. Angles aren't shortened: from 0 to 720 it turns twice.</summary>
    public Timeline Turn(SceneObject o, params ReadOnlySpan<Key3> keys) => Add(new KeyTrack(o, keys.ToArray(), static (o, v) => o.LocalAngles = v));
    public Timeline Scale(SceneObject o, params ReadOnlySpan<Key3> keys) => Add(new KeyTrack(o, keys.ToArray(), static (o, v) => o.LocalScale = v));
    public Timeline Active(SceneObject o, params ReadOnlySpan<(float At, bool Active)> keys) => Add(new ActiveTrack(o, keys.ToArray()));
    /// <summary>Changes any other value: a colour, a volume, the height of a camera.</summary>
    public Timeline Value(float at, Curve curve, Action<float> each) => Add(new ValueTrack(at, curve, each));
    public Timeline Call(float at, Action call) => Add(new CallTrack(at, call));
    /// <summary>For what lasts until the next of these calls: after a jump the latest one is made.</summary>
    public Timeline States(params ReadOnlySpan<(float At, Action Begin)> keys) => Add(new StateTrack(keys.ToArray()));

    /// <summary>Plays a state of an animator from its beginning. The animator's plan decides what follows.</summary>
    public Timeline Act(float at, Animator animator, string state, int layer = 0) => Add(new ActTrack(at, animator, state, layer));

    /// <summary>Plays a sound on this object, or on another speaker.</summary>
    public Timeline Sound(float at, string name, Sound? sound, Speaker? speaker = null)
    {
        var clip = new TimelineSound { Name = name, At = at, Sound = sound, Speaker = speaker ?? Object.Add<Speaker>() };
        return Add(new SoundTrack(clip));
    }

    /// <summary>The sounds, so that they can be replaced by name before it plays.</summary>
    public IReadOnlyList<TimelineSound> Sounds => [.. tracks.OfType<SoundTrack>().Select(t => t.Clip)];

    Timeline Add(Track track)
    {
        // Sorted by time, so that a long frame makes its calls in the right order.
        tracks.Insert(tracks.FindLastIndex(t => t.Start <= track.Start) + 1, track);
        return this;
    }

    // ---- playing ----

    /// <summary>Plays from the current position, or from the beginning when it is at the end.</summary>
    public void Play()
    {
        if (Playing || !On) return;
        Playing = true;
        if (position >= Length || position == 0) (position, first) = (0, true);
        foreach (var track in tracks)
        {
            if (first) track.Jump(position, true);
            else track.Hold(false);
        }
    }

    public void Pause()
    {
        if (!Playing) return;
        Playing = false;
        foreach (var track in tracks) track.Hold(true);
    }

    /// <summary>Goes back to the beginning. Things stay where they are until it plays again.</summary>
    public void Stop()
    {
        if (!Playing && position == 0) return;
        Playing = false;
        position = 0;
        foreach (var track in tracks) track.Jump(0, false);
        Stopped.Send(this);
    }

    internal void Advance(float seconds)
    {
        if (!Playing) return;
        // The first frame shows the very beginning.
        var (from, first) = (position, this.first);
        this.first = false;
        if (!first) position += seconds;
        var length = Length;
        if (position < length || seconds <= 0) { Pass(from, position, first); return; }

        position = length;
        Pass(from, length, first);
        if (!Playing) return;
        Playing = false;
        Stopped.Send(this);
    }

    void Pass(float from, float to, bool first)
    {
        Show();
        var before = Calls.Owner;
        Calls.Owner = this;
        // One of the calls may stop the timeline. Then the rest isn't played.
        for (var i = 0; i < tracks.Count && position == to; i++)
        {
            try { tracks[i].Pass(from, to, first); }
            catch (Exception e) { Calls.Failed(this, e); }
        }
        Calls.Owner = before;
    }

    void Show()
    {
        foreach (var track in tracks)
        {
            try { track.Show(position); }
            catch (Exception e) { Calls.Failed(this, e); }
        }
    }

    void ICloneOf.TakeFrom(object original, Func<object, object> inCopy) => tracks.AddRange(((Timeline)original).tracks.Select(t => t.Copy(inCopy)));

    internal override void Attach() => TimelineRunner.Live.Add(this);

    internal override void Detach()
    {
        Pause();
        TimelineRunner.Live.Remove(this);
    }
}
