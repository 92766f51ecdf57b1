using System.Globalization;

namespace Studio.Voices;

/// <summary>One sound of a line, as the speaker makes it: until when in seconds, in which word, and the mark that ends the word.</summary>
sealed record Segment(double Start, double End, string Sound, bool Stressed, char Mark, string Word)
{
    /// <summary>Spoken, but not kept in the clip.</summary>
    public bool Cut { get; init; }
    public bool Silent => Cut || Sound is "pau" or "#" or "ssil";
    public bool Vowel => !Silent && "aeiouy".Contains(Sound[0]) && Sound is not "y";

    public static List<Segment> Read(string file)
    {
        var all = new List<Segment>();
        foreach (var line in File.ReadLines(file))
            if (line.Split(' ') is [var end, var sound, var stress, var mark, .. var word])
                all.Add(new(all.Count > 0 ? all[^1].End : 0, double.Parse(end, CultureInfo.InvariantCulture), sound, stress == "1", mark is "0" or "" ? ' ' : mark[0], string.Join(' ', word).Replace("+", "").ToLowerInvariant()));
        return all;
    }

    /// <summary>Cuts off what stands outside the brackets in the text: "Who likes [ice cream?]"</summary>
    public static List<Segment> Keep(List<Segment> line, string text)
    {
        var (from, to) = (text.IndexOf('['), text.IndexOf(']'));
        if (from < 0) return line;
        var (first, count) = (Count(text[..from]), Count(text[from..to]));
        var (word, last) = (-1, "");
        return line.ConvertAll(sound =>
        {
            if (sound.Word.Length > 0 && sound.Word is not "0" && sound.Word != last) (word, last) = (word + 1, sound.Word);
            return sound with { Cut = Math.Max(word, 0) < first || word >= first + count };
        });

        static int Count(string words) => words.Split([' ', '[', ']'], StringSplitOptions.RemoveEmptyEntries).Length;
    }
}
