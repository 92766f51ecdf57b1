using System.Globalization;
using System.Text.Json;
using System.Xml.Linq;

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
public sealed class RhythmGamePresetMelody
{
    /// <summary>What is read of a position in an exported text.</summary>
    const int Digits = 7;

    public string Name { get; set; } = "";
    public Sound? melody;
    /// <summary>Seconds from beat to beat.</summary>
    public float tact;
    /// <summary>The next part begins only when this one has ended, and not at its marker "End".</summary>
    public bool stopOnEnd;
    /// <summary>The first is the part's length in the music; what the clip has after it sounds on under the next part.</summary>
    public List<float> melodyStopPoints = [];
    public List<MusicMarker> musicMarkers = [];
    /// <summary>A list of markers as an audio program writes it.</summary>
    public string s = "";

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

    // ---- for authors of melodies ----

    public void StringToMelody() => FromString(s);
    public void StringToScheme() => FromStringToScheme(s);

    /// <summary>Replaces the markers by those of an audio program's list.</summary>
    public void FromString(string text)
    {
        Log.Info(text);
        musicMarkers = Read(text);
        Log.Info($"{musicMarkers.Count}");
    }

    /// <summary>Only tells the names of the markers, and forgets those it had.</summary>
    public void FromStringToScheme(string text)
    {
        musicMarkers = [];
        Log.Info(string.Concat(Read(text).Select(marker => $"{marker.name} ")));
    }

    public void CreateSingleEndMarker() => musicMarkers = [new(GetMelodyStopPoint(0), "End")];

    static List<MusicMarker> Read(string text)
    {
        List<MusicMarker> markers = [];
        foreach (var node in XDocument.Parse(text).Root is { Name.LocalName: "objects" } root ? root.Elements("object") : [])
        {
            if ((node.Attributes().Skip(1).FirstOrDefault() ?? node.FirstAttribute)?.Value != "NamedMarker") continue;
            var (position, name) = (0f, "");
            foreach (var child in node.Elements())
            {
                if (child.FirstAttribute?.Value == "position") position = float.Parse(child.Value[..Math.Min(Digits, child.Value.Length)], CultureInfo.InvariantCulture);
                if (child.FirstAttribute?.Value == "name") name = child.Value;
            }
            markers.Add(new(position, name));
        }
        return [.. markers.OrderBy(marker => marker.position)];
    }
}
