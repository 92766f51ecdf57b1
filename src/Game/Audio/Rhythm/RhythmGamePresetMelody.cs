namespace Game.Audio.Rhythm;

/// <summary>A named moment of a melody.</summary>
public sealed record MusicMarker(float position, string name);

/// <summary>A melody that games play along with.</summary>
public sealed class RhythmGamePresetMelody
{
    public Sound? melody;
    /// <summary>Seconds from beat to beat.</summary>
    public float tact;
    public List<MusicMarker> musicMarkers = [];
}
