using System.Globalization;
using Game.Audio;
using Game.Characters.Looks;

namespace Game.Characters.Faces;

/// <summary>How the mouth goes along with one spoken clip, as the tool that spoke it has written it down: "-4u9a17", letters of mouths with hundredths of a second.</summary>
sealed class MouthRow
{
    static readonly ClipTable Written = new("Lips.tsv");
    static readonly Dictionary<string, MouthRow?> Known = new(StringComparer.Ordinal);

    readonly List<(float Until, MouthShape Shape)> moments = [];

    MouthRow(string row)
    {
        var time = 0;
        for (var at = 0; at < row.Length;)
        {
            var shape = MouthShapes.Of(row[at++]);
            var end = at;
            while (end < row.Length && char.IsAsciiDigit(row[end])) end++;
            time += int.TryParse(row.AsSpan(at, end - at), NumberStyles.None, CultureInfo.InvariantCulture, out var length) ? length : 0;
            moments.Add((time / 100f, shape));
            at = end;
        }
    }

    /// <summary>Null for a clip without mouth data, such as a person's recording or a laugh.</summary>
    public static MouthRow? Of(string clip)
    {
        if (!Known.TryGetValue(clip, out var row)) Known[clip] = row = Written.Find(clip, clip) is { } text ? new(text) : null;
        return row;
    }

    public MouthShape At(float seconds)
    {
        foreach (var (until, shape) in moments) if (seconds < until) return shape;
        return MouthShape.Rest;
    }
}
