namespace Engine.Sounds;

/// <summary>Sounds whose volume is changed together. Volume and low-pass affect everything that plays in the group and in the groups below it.</summary>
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

    /// <summary>The group of this name below the master. It is created when it is asked for the first time.</summary>
    public static SoundGroup Named(string name) => Known.Find(g => g.Name == name) ?? new SoundGroup(name, Master);

    public string Name { get; }
    public SoundGroup? Parent { get; }
    public float Volume { get; set; } = 1;
    /// <summary>Removes everything above this frequency, in Hz; 0 removes nothing.</summary>
    public float LowPass { get; set; }

    // Used by the mixer.
    internal float[] Buffer = [];
    internal Vector2 Passed;
    internal float LastGain = 1;

    internal static void Reset()
    {
        foreach (var group in Known) (group.Volume, group.LowPass) = (1, 0);
    }
}

/// <summary>Settings for the whole mixer that can be reached slowly: the music gets quieter during speech, a cave sounds dull.</summary>
public sealed class SoundSnapshot(params (SoundGroup Group, float Volume, float LowPass)[] settings)
{
    /// <summary>Changes to these settings in so many real seconds. The snapshot that was entered last counts.</summary>
    public void Enter(float seconds = 0) => SoundRunner.GoTo(settings, seconds);
}
