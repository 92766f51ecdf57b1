using System.Globalization;

namespace Studio.Voices;

/// <summary>One sound of a line, as the speaker makes it: until when in seconds, in which word, and the mark that ends the word.</summary>
sealed record Segment(double Start, double End, string Sound, bool Stressed, char Mark, string Word)
{
    public bool Silent => Sound is "pau" or "#" or "ssil";
    public bool Vowel => !Silent && "aeiouy".Contains(Sound[0]) && Sound is not "y";

    public static List<Segment> Read(string file)
    {
        var all = new List<Segment>();
        foreach (var line in File.ReadLines(file))
            if (line.Split(' ') is [var end, var sound, var stress, var mark, .. var word])
                all.Add(new(all.Count > 0 ? all[^1].End : 0, double.Parse(end, CultureInfo.InvariantCulture), sound, stress == "1", mark is "0" or "" ? ' ' : mark[0], string.Join(' ', word).Replace("+", "").ToLowerInvariant()));
        return all;
    }
}
