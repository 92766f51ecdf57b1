namespace Engine.Sounds;

/// <summary>Sounds that are turned down together. Its own volume and low-pass act on all that plays in it and in the groups below.</summary>
public sealed class SoundGroup
{
    static readonly List<SoundGroup> Known = [];

    public static SoundGroup Master { get; } = new("Master", null);
    public static IReadOnlyList<SoundGroup> All => Known;

    public SoundGroup(string name, SoundGroup? parent)
    {
        (Name, Parent) = (name, parent);
        Known.Add(this);
    }

    /// <summary>The group of this name below the master, made when it is asked for the first time.</summary>
    public static SoundGroup Named(string name) => Known.Find(g => g.Name == name) ?? new SoundGroup(name, Master);

    public string Name { get; }
    public SoundGroup? Parent { get; }
    public float Volume { get; set; } = 1;
    /// <summary>Only what is deeper than this passes, in Hz; 0 lets all through.</summary>
    public float LowPass { get; set; }

    // The mixer's side.
    internal float[] Buffer = [];
    internal Vector2 Passed;
    internal float LastGain = 1;

    internal static void Reset()
    {
        foreach (var group in Known) (group.Volume, group.LowPass) = (1, 0);
    }
}

/// <summary>A state of the whole mixer that can be entered slowly: the music bows to a voice, a cave swallows the treble.</summary>
public sealed class SoundSnapshot(params (SoundGroup Group, float Volume, float LowPass)[] settings)
{
    /// <summary>Goes there from whatever is heard now, in real seconds. The snapshot entered last wins.</summary>
    public void Enter(float seconds = 0) => SoundRunner.GoTo(settings, seconds);
}
