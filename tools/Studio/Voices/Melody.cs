/*
 * Turns the timed sounds of a line into a list of pitch factors. Of cuts the line into phrases at
 * silences and marks; Phrase then sets points around the vowels of each, by the mark on its last
 * sound. All of them go through Put into one list, so phrases have to come in order of time.
 */
using System.Globalization;

namespace Studio.Voices;

/// <summary>
/// Speakers read everything like a timetable. Here a question rises, a call jumps, and what goes on stays up: factors of the pitch over the line's time.
/// </summary>
static class Melody
{
    static readonly HashSet<string> Asking =
    [
        "what", "what's", "who", "who's", "where", "where's", "when", "why", "how", "which", "whose",
        "что", "кто", "где", "куда", "когда", "почему", "зачем", "как", "какой", "какая", "какое", "какую", "какие", "сколько", "чей", "чья", "чьё",
    ];

    /// <summary>As "0.2:1.1 0.5:0.9", seconds and factors, in order.</summary>
    public static string Of(List<Segment> line, bool russian)
    {
        // Put looks back at the point before, so there has to be one from the start.
        var points = new List<(double At, double Turn)> { (0, 1) };
        for (var from = 0; from < line.Count;)
        {
            if (line[from].Silent) { from++; continue; }
            // A mark alone doesn't end a phrase: the other sounds of its word still belong to it,
            // so the word has to change too.
            var to = from;
            while (to + 1 < line.Count && !line[to + 1].Silent && !(line[to].Mark != ' ' && line[to + 1].Word != line[to].Word)) to++;
            Phrase(line[from..(to + 1)]);
            from = to + 1;
        }
        return string.Join(' ', points.Select(p => string.Create(CultureInfo.InvariantCulture, $"{p.At:0.###}:{p.Turn:0.###}")));

        void Phrase(List<Segment> sounds)
        {
            var (start, end) = (sounds[0].Start, sounds[^1].End);
            var vowels = sounds.FindAll(s => s is { Vowel: true, Stressed: true });
            if (vowels.Count == 0) vowels = sounds.FindAll(s => s.Vowel);
            // A phrase without a vowel adds no points.
            if (vowels.Count == 0) return;
            var (first, last) = (vowels[0], vowels[^1]);
            var isLast = sounds.FindLast(s => s.Vowel) == last;
            var asks = sounds.Exists(s => Asking.Contains(s.Word));
            Put(start, 1);
            switch (sounds[^1].Mark)
            {
                // Russian asks with one steep jump on the word that matters and falls right after it.
                case '?' when russian && !asks:
                    // With the vowel from 0.5 to 0.6 and the end at 0.9 this gives 0.48:0.95
                    // 0.58:1.5 0.68:0.95 0.9:0.88. When no vowel follows, the pitch stays up.
                    Put(last.Start - 0.02, 0.95);
                    Put(last.End - 0.02, 1.5);
                    if (!isLast) { Put(last.End + 0.08, 0.95); Put(end, 0.88); }
                    break;
                case '?' when !asks:
                    Put(last.Start, 0.96);
                    Put(Math.Max(last.End, end - 0.08), 1.4);
                    break;
                case '?':
                    Put(first.Start + 0.03, 1.2);
                    Put(last.Start, 1);
                    Put(end, 0.98);
                    break;
                case '!':
                    Put(first.Start + 0.03, 1.12);
                    if (last != first) Put(last.Start, 1.12);
                    Put(end, 0.88);
                    break;
                case ',' or ':' or ';':
                    Put(last.Start, 1);
                    Put(end, 1.12);
                    break;
                default:
                    Put(last.Start, 1.05);
                    Put(end, 0.86);
                    break;
            }
        }

        // Times only grow, by 0.005 at least: after a point at 0.5, one wanted at 0.48 lands at
        // 0.505.
        void Put(double at, double turn) => points.Add((Math.Max(at, points[^1].At + 0.005), turn));
    }
}
