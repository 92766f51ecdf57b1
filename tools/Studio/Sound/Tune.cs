using System.Globalization;

namespace Studio.Sound;

/// <summary>
/// Reads a piece of music and plays it. A tune file says its tempo and then has a line for each voice:
/// <code>
/// tempo 108
/// swing 0.58
/// chords   C Am F G
/// melody   marimba 0.8 -0.2 | e5 g5 a5. g5' | c5-- .. |
/// strum    ukulele 0.5 0.3  x-xxx-xx
/// low      bass 0.9 0       1-5-
/// beat     0.5 0.1          k-s-k-ss
/// </code>
/// A line that begins with "@5-8" is only played in these bars. A beat holds two eighths. In a melody each word is an eighth; "-" after a note makes it an eighth longer, "." is a rest, "'" an octave up; bars are only for the eye.
/// "once 1.2" is for a tune that isn't repeated: its last notes sound on for so many seconds. Patterns are in eighths over the chords, a bar of eight for each chord, and repeat.
/// </summary>
sealed class Tune
{
    readonly Dictionary<string, string[]> chords = [];
    readonly Random chance = new(5);
    double tempo = 110, swing = 0.5, room = 0.35, end;
    string[] bars = [];
    bool singing;
    /// <summary>The bars in which the present line is played.</summary>
    int first, last;
    bool loop = true;

    /// <summary>What plays in the first line with a melody: the song itself. Places and lengths are in eighths, keys as on a piano's keyboard, the middle c is 60.</summary>
    public List<(int At, int Length, int Key)> Song { get; } = [];
    /// <summary>The eighths on which something is struck that one hears.</summary>
    public HashSet<int> Strokes { get; } = [];
    public IReadOnlyList<string> Bars => bars;
    public double Tempo => tempo;

    public static Wave Play(string file) => new Tune().Perform(Lines(File.ReadLines(file))).Level(0.62);

    public static string[] Lines(IEnumerable<string> text) => [.. text.Select(l => l.Trim()).Where(l => l.Length > 0 && l[0] != '#')];

    public Wave Perform(string[] lines)
    {
        foreach (var line in lines) Set(line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var bar = 8 * Eighth;
        var wave = new Wave(bars.Length * bar + end);
        foreach (var line in lines) Perform(wave, line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        return wave.InRoom(room, 1, loop);
    }

    double Eighth => 30 / tempo;

    /// <summary>Swung eighths: the second of each pair comes late.</summary>
    double Time(int eighth) => (eighth / 2 * 2 + (eighth % 2) * 2 * swing) * Eighth;

    static double N(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    void Set(string[] words)
    {
        switch (words[0])
        {
            case "tempo": tempo = N(words[1]); break;
            case "swing": swing = N(words[1]); break;
            case "room": room = N(words[1]); break;
            case "once": (loop, end) = (false, N(words[1])); break;
            case "chords": bars = [.. bars, .. words[1..].Where(w => w != "|")]; break;
        }
    }

    void Perform(Wave wave, string[] words)
    {
        (first, last) = (0, bars.Length);
        if (words[0][0] == '@')
        {
            var part = words[0][1..].Split('-');
            (first, last, words) = (int.Parse(part[0], CultureInfo.InvariantCulture) - 1, int.Parse(part[^1], CultureInfo.InvariantCulture), words[1..]);
        }
        switch (words[0])
        {
            case "melody": Melody(wave, words[1], N(words[2]), N(words[3]), words[4..]); break;
            case "strum": Strum(wave, words[1], N(words[2]), N(words[3]), string.Concat(words[4..])); break;
            case "arp": Arpeggio(wave, words[1], N(words[2]), N(words[3]), string.Concat(words[4..])); break;
            case "low": Low(wave, words[1], N(words[2]), N(words[3]), string.Concat(words[4..])); break;
            case "beat": Beat(wave, N(words[1]), N(words[2]), string.Concat(words[3..])); break;
        }
    }

    void Melody(Wave wave, string instrument, double volume, double side, string[] notes)
    {
        var at = first * 8;
        singing = Song.Count == 0 && instrument != "pad";
        foreach (var word in notes)
        {
            if (word == "|") continue;
            var length = 1 + word.Count(c => c == '-');
            if (word[0] != '.' && instrument != "pad") Strokes.Add(at);
            // Of several notes the highest is the one that is sung.
            if (word[0] != '.' && singing) Song.Add((at, length, word.Replace("-", "").Split('+').Max(Key)));
            foreach (var note in word.Replace("-", "").Split('+'))
                if (note != ".")
                    Put(wave, instrument, Pitch(note), Time(at), length * Eighth, volume * (at % 4 == 0 ? 1 : 0.88), side);
            at += length;
        }
        if (at != last * 8) throw new FormatException($"The melody of the {instrument} has {at - first * 8} eighths, the chords {(last - first) * 8}");
    }

    void Strum(Wave wave, string instrument, double volume, double side, string pattern) => Each(pattern, (at, sign, chord) =>
    {
        if (sign is not ('x' or 'X' or 'u')) return;
        var notes = Notes(chord, 57).Take(4).ToArray();
        if (sign == 'u') Array.Reverse(notes);
        for (var i = 0; i < notes.Length; i++) Put(wave, instrument, Of(notes[i]), Time(at) + i * 0.011, Eighth * 1.6, volume * (sign == 'X' ? 0.55 : 0.42), side);
    });

    /// <summary>Digits pick the chord's notes from below: 1 is the lowest.</summary>
    void Arpeggio(Wave wave, string instrument, double volume, double side, string pattern) => Each(pattern, (at, sign, chord) =>
    {
        if (char.IsDigit(sign)) Put(wave, instrument, Of(Notes(chord, 60).ElementAt(sign - '1')), Time(at), Eighth * 1.5, volume * (at % 8 == 0 ? 1 : 0.85), side);
    });

    /// <summary>1 is the chord's root, 5 its fifth, 8 the root above, 3 its third.</summary>
    void Low(Wave wave, string instrument, double volume, double side, string pattern) => Each(pattern, (at, sign, chord) =>
    {
        var (root, minor) = Root(chord);
        var step = sign switch { '1' => 0, '3' => minor ? 3 : 4, '5' => 7, '8' => 12, '6' => 9, _ => -1 };
        if (step < 0) return;
        var length = 1;
        var place = (at - first * 8) % pattern.Length;
        while (place + length < pattern.Length && pattern[place + length] == '-') length++;
        Put(wave, instrument, Of(root + 36 + step - (root + step > 10 ? 12 : 0)), Time(at), length * Eighth, volume, side);
    });

    void Beat(Wave wave, double volume, double side, string pattern) => Each(pattern, (at, sign, _) =>
    {
        if (!Drums.All.TryGetValue(sign, out var drum)) return;
        Strokes.Add(at);
        wave.Add(drum(chance), Time(at) + Late(), volume * (0.9 + 0.1 * chance.NextDouble()), side, loop);
    });

    void Each(string pattern, Action<int, char, string> play)
    {
        for (var at = first * 8; at < last * 8; at++)
        {
            var chord = bars[at / 8];
            // "C/G": half a bar each; "~": silence for this bar.
            if (chord.Contains('/')) chord = chord.Split('/')[at % 8 / 4];
            if (chord != "~") play(at, pattern[(at - first * 8) % pattern.Length], chord);
        }
    }

    /// <summary>Nobody plays like a clock.</summary>
    double Late() => chance.NextDouble() * 0.008;

    void Put(Wave wave, string instrument, double pitch, double at, double length, double volume, double side) =>
        wave.Add(Instruments.All[instrument](pitch, length, chance), at + Late(), volume * (0.92 + 0.08 * chance.NextDouble()), side, loop);

    static double Of(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);

    static double Pitch(string note) => Of(Key(note));

    static int Key(string note)
    {
        var up = note.Count(c => c == '\'');
        note = note.Replace("'", "");
        var key = "c d ef g a b".IndexOf(note[0]) + (note.Contains('#') ? 1 : 0) - (note.Length > 1 && note[1] == 'b' ? 1 : 0);
        return 12 * (note[^1] - '0' + 1 + up) + key;
    }

    public static (int Root, bool Minor) Root(string chord)
    {
        var root = "C D EF G A B".IndexOf(chord[0]) + (chord.Contains('#') ? 1 : 0) - (chord.Contains('b') ? 1 : 0);
        return (root, chord.Contains('m') && !chord.Contains("maj"));
    }

    /// <summary>The chord's notes from a key upwards, without end.</summary>
    public static IEnumerable<int> Notes(string chord, int from)
    {
        var (root, minor) = Root(chord);
        var steps = new List<int> { 0, minor ? 3 : 4, 7 };
        if (chord.Contains("maj7")) steps.Add(11);
        else if (chord.Contains('7')) steps.Add(10);
        else if (chord.Contains('6')) steps.Add(9);
        for (var key = from; key < 127; key++) if (steps.Contains(((key - root) % 12 + 12) % 12)) yield return key;
    }
}
