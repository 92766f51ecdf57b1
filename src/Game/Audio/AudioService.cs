namespace Game.Audio;

/// <summary>Voices and effects.</summary>
public sealed class AudioService : ComponentService
{
    /// <summary>What was loaded for the current state, by name.</summary>
    public Dictionary<string, Sound> clipsDictionary { get; } = new(StringComparer.Ordinal);
}
