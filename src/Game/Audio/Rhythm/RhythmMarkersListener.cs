namespace Game.Audio.Rhythm;

/// <summary>Hears the markers of the current melody, perhaps some seconds before they come.</summary>
public sealed class RhythmMarkersListener(float plusTime = 0)
{
    public float plusTime { get; } = plusTime;
    /// <summary>The next marker that it hasn't passed yet.</summary>
    public int currentMusicEventIndex { get; set; }
    public float lastTime { get; set; }
    /// <summary>Whoever comes later doesn't hear what is over.</summary>
    public bool justCreated { get; set; } = true;

    /// <summary>The marker's name, and its place in the melody's list.</summary>
    public Signal<(string Name, int Index)> MusicMarker { get; set; } = new();

    public void FireMusicMarkerEvent(string name, int index) => MusicMarker.Send((name, index));
}
