namespace Game.Audio.Rhythm;

/// <summary>Plays the melodies of the rhythm games.</summary>
public sealed class RhythmService : ComponentService
{
    public List<Speaker> audioSources { get; } = [];

    public void Pause(bool on)
    {
        foreach (var source in audioSources) source.Alive()?.Pause(on);
    }

    public bool IsPlayingTrack(Sound? clip) => audioSources.Exists(s => s.Alive() is { Playing: true } source && ReferenceEquals(source.Sound, clip));
}
