using System.Globalization;
using Game.Audio.Rhythm;

namespace Studio.Sound;

/// <summary>
/// A tune that a game plays along with. It is written like any other (see <see cref="Tune"/>), in parts, and each part has a line of marks: a word for each beat, and "." where nothing happens.
/// <code>
/// tempo 112
/// key C
/// part part1
/// chords C F Am G
/// melody marimba 0.8 0  c5 e5 g5 e5 c5 . e5 . | ...
/// marks  Fall . . . | Fall . Air .
/// part partWin home
/// ...
/// </code>
/// After a part that ends at home nothing follows; all others end on the fifth, so that any may come next.
/// Of each part a clip and the file of its moments are made in one go, so they can't drift apart. The clip begins with a beat of silence, and the marker "End" stands a beat before its music ends: in
/// that beat the next part can begin, and nobody hears the seam.
/// Nobody has to trust his ears: a tune that breaks one of the rules in <see cref="Check"/> isn't written.
/// </summary>
sealed class GameTune
{
    /// <summary>Seconds in which the last notes sound on.</summary>
    const double Tail = 0.9;

    sealed record Part(string Name, bool Home, Tune Tune, Wave Wave, List<(int Beat, string Name)> Marks);

    readonly List<Part> parts = [];
    readonly int key;

    public GameTune(IEnumerable<string> text)
    {
        var lines = Tune.Lines(text);
        var starts = Enumerable.Range(0, lines.Length).Where(i => lines[i].StartsWith("part ", StringComparison.Ordinal)).Append(lines.Length).ToArray();
        var head = lines[..starts[0]];
        key = Tune.Root(Array.Find(head, line => line.StartsWith("key ", StringComparison.Ordinal))?[4..] ?? "C").Root;
        for (var i = 0; i + 1 < starts.Length; i++)
        {
            var own = lines[(starts[i] + 1)..starts[i + 1]];
            var tune = new Tune();
            var wave = tune.Perform([.. head, $"once {Tail.ToString(CultureInfo.InvariantCulture)}", .. own]);
            var words = own.Where(line => line.StartsWith("marks ", StringComparison.Ordinal)).SelectMany(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1..]).Where(word => word != "|");
            var name = lines[starts[i]][5..].Split(' ');
            parts.Add(new(name[0], name.Contains("home"), tune, wave, [.. words.Select((word, beat) => (beat, word)).Where(mark => mark.word != ".")]));
        }
    }

    public static bool Is(string file) => File.ReadLines(file).Any(line => line.StartsWith("part ", StringComparison.Ordinal));

    public async Task Write(string folder, string name)
    {
        if (Check() is { Count: > 0 } problems) throw new FormatException($"{name}: {string.Join("; ", problems)}");
        // One gain for all: a soft part stays softer than the others.
        var gain = Loudness.GameMusic / parts.Average(part => Loudness.Of(Wave.Rate, part.Wave.Left, part.Wave.Right));
        foreach (var part in parts)
        {
            var beat = 60 / part.Tune.Tempo;
            await part.Wave.Louder(gain).After(beat).Write(Path.Combine(folder, $"{name}.{part.Name}.ogg"), oneChannel: false);
            await File.WriteAllTextAsync(Path.Combine(folder, $"{name}.{part.Name}Melody.json"), Describe(part, beat));
        }
    }

    /// <summary>The music begins after one beat, so a mark on its first beat comes at second <paramref name="beat"/>.</summary>
    static string Describe(Part part, double beat)
    {
        var end = part.Tune.Bars.Count * 4 * beat;
        string Second(double time) => time.ToString("0.######", CultureInfo.InvariantCulture);
        var markers = part.Marks.Select(mark => (Time: (mark.Beat + 1) * beat, mark.Name)).Append((Time: end, Name: "End")).OrderBy(mark => mark.Time)
            .Select(mark => $"    {{ \"{nameof(MusicMarker.position)}\": {Second(mark.Time)}, \"{nameof(MusicMarker.name)}\": \"{mark.Name}\" }}");
        return $"{{\n  \"{nameof(RhythmGamePresetMelody.tact)}\": {Second(beat)},\n  \"{nameof(RhythmGamePresetMelody.melodyStopPoints)}\": [{Second(end)}],\n"
            + $"  \"{nameof(RhythmGamePresetMelody.musicMarkers)}\": [\n{string.Join(",\n", markers)}\n  ]\n}}\n";
    }

    /// <summary>What would sound wrong, in words.</summary>
    public List<string> Check()
    {
        var problems = new List<string>();
        foreach (var part in parts)
        {
            void Say(string problem) => problems.Add($"{part.Name}: {problem}");
            var (tune, song) = (part.Tune, part.Tune.Song);
            if (tune.Tempo is < 100 or > 120) Say("small hands clap 100 to 120 beats a minute");
            if (Tune.Root(tune.Bars[0]).Root != key) Say("it doesn't begin on the key's own chord");
            var last = tune.Bars[^1].Split('/')[^1];
            if (Tune.Root(last).Root != (part.Home ? key : (key + 7) % 12)) Say(part.Home ? "it doesn't end at home" : "it doesn't end on the fifth, so not every part may follow");
            foreach (var note in song) if (!InKey(note.Key)) Say($"the note in eighth {note.At + 1} isn't in the key");

            var strong = song.Where(note => note.At % 4 == 0).ToList();
            if (strong.Count(note => InChord(tune, note)) < 0.8 * strong.Count) Say("too many notes on strong beats don't belong to their chord");
            for (var i = 0; i < song.Count; i++)
            {
                var next = i + 1 < song.Count ? song[i + 1].Key - song[i].Key : 0;
                if (song[i].At % 4 == 0 && !InChord(tune, song[i]) && Math.Abs(next) > 2) Say($"the strange note in eighth {song[i].At + 1} doesn't move on by a step");
                if (Math.Abs(next) > 7 && i + 2 < song.Count && Math.Sign(song[i + 2].Key - song[i + 1].Key) == Math.Sign(next)) Say($"the leap after eighth {song[i].At + 1} doesn't turn back");
            }
            foreach (var (beat, name) in part.Marks)
            {
                if (beat >= tune.Bars.Count * 4) Say($"the mark {name} lies behind the end");
                else if (!tune.Strokes.Contains(beat * 2)) Say($"nothing is struck on the mark {name} of beat {beat + 1}");
            }
        }
        return problems;
    }

    bool InKey(int note) => "101011010101"[((note - key) % 12 + 12) % 12] == '1';

    static bool InChord(Tune tune, (int At, int Length, int Key) note)
    {
        var chord = tune.Bars[note.At / 8];
        if (chord.Contains('/')) chord = chord.Split('/')[note.At % 8 / 4];
        return Tune.Notes(chord, note.Key).First() == note.Key;
    }
}
