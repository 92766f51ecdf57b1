using System.Text.Json;

namespace Game.Audio.Rhythm;

/// <summary>A named moment of a melody, in seconds from its beginning.</summary>
public sealed record MusicMarker(float position, string name);

/// <summary>One beat of a melody, and the names of the markers that fall on it.</summary>
public sealed record TactInfo(int index, List<string> markers);

/// <summary>
/// A melody that games play along with, or a part of one: a clip, the length of its beat, and its moments. It lies in a file beside the clip, with the clip's name:
/// <code>
/// { "tact": 0.5, "melodyStopPoints": [8], "musicMarkers": [ { "position": 2, "name": "Fall" }, { "position": 8, "name": "End" } ] }
/// </code>
/// </summary>
public sealed partial class RhythmGamePresetMelody
{
    public string Name { get; set; } = "";
    public Sound? melody;
    /// <summary>Seconds from beat to beat.</summary>
    public float tact;
    /// <summary>The next part begins only when this one has ended, and not at its marker "End".</summary>
    public bool stopOnEnd;
    /// <summary>The first is the part's length in the music; what the clip has after it sounds on under the next part.</summary>
    public List<float> melodyStopPoints = [];
    public List<MusicMarker> musicMarkers = [];

    public float GetMelodyStopPoint(int num) => melodyStopPoints[num];

    /// <summary>Reads the file of this name. Null, with an error in the log, when it is missing or broken.</summary>
    public static RhythmGamePresetMelody? Load(string name)
    {
        if (Media.Find<string>($"{name}Melody") is not { } text) return null;
        try
        {
            var read = Json.Read<RhythmGamePresetMelody>(text)!;
            (read.Name, read.melody) = (name, Media.Find<Sound>(name));
            read.musicMarkers.Sort(static (a, b) => a.position.CompareTo(b.position));
            if (read is { tact: > 0, melody: not null }) return read;
            Log.Error($"The melody {name} has no beat or no clip");
        }
        catch (JsonException e) { Log.Error($"The melody {name} can't be read: {e.Message}"); }
        return null;
    }
}
