using System.Globalization;
using System.Xml.Linq;

namespace Game.Audio.Rhythm;

// Tools for those who take the markers of a melody from an audio program. The game itself uses none of them.
public sealed partial class RhythmGamePresetMelody
{
    /// <summary>So many characters of a position count.</summary>
    const int Digits = 7;

    /// <summary>A list of markers as an audio program writes it.</summary>
    public string s = "";

    [Inspected] public void StringToMelody() => FromString(s);
    [Inspected] public void StringToScheme() => FromStringToScheme(s);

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

    [Inspected(Mode = ExecuteMode.Edit)] public void CreateSingleEndMarker() => musicMarkers = [new(GetMelodyStopPoint(0), "End")];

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
