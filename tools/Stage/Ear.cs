using System.Globalization;
using Game.Audio;

namespace Stage;

/// <summary>Hears each spoken line as the child does, and how long he is left alone.</summary>
/// <param name="prints">Prints each line, and in the end what would tire him.</param>
sealed class Ear(bool prints)
{
    /// <summary>In seconds: who is stopped when so little is left has said it all.</summary>
    const float Rest = 0.05f;
    const int Often = 3, Minute = 60;

    sealed record Line(Speaker Voice, Sound Clip, double At, SpokenLine Words, Line? Over)
    {
        public float Heard { get; set; }
        public bool Ended { get; set; }
        public bool CutOff => Ended && Heard < Spoken - Rest;
        float Spoken { get; } = Clip.FadedAt();
    }

    readonly double begun = Clock.RealNow;
    readonly List<Line> lines = [];
    int printed;
    /// <summary>Since when no friend speaks and no hand shows anything, and when that lasted longest.</summary>
    double quiet;
    (double From, double Seconds) longest;

    /// <summary>The most seconds without a word or a hand.</summary>
    public double Alone => longest.Seconds;

    /// <summary>To be called after each frame.</summary>
    public void Listen()
    {
        foreach (var line in lines.Skip(printed)) line.Ended |= !GoesOn(line);
        foreach (var voice in SoundRunner.Live)
            if (voice.Playing && !lines.Exists(line => !line.Ended && line.Voice == voice) && WordsOf(voice.Sound!) is { } words)
                lines.Add(new(voice, voice.Sound!, Clock.RealNow - begun, words, lines.Find(static line => !line.Ended && line.Voice.Playing)) { Heard = voice.Position });
        // In the order in which they began, so a short one waits for the long one before it.
        for (; printed < lines.Count && lines[printed].Ended; printed++)
            if (prints) Print(lines[printed]);
        var now = Clock.RealNow - begun;
        if (Hint.Way.Count > 0 || lines.Exists(static line => !line.Ended)) quiet = now;
        if (now - quiet > longest.Seconds) longest = (quiet, now - quiet);
    }

    static bool GoesOn(Line line)
    {
        if (line.Voice.Alive() is not { } voice || voice.Sound != line.Clip || voice.Position < line.Heard) return false;
        line.Heard = voice.Position;
        return voice.Playing || voice.Position < line.Clip.Length;
    }

    /// <summary>Null for all that isn't speech. The clip of "Menu.Hello" is "Menu.Hello_.en" or "Menu.Hello_.f.ru".</summary>
    static SpokenLine? WordsOf(Sound clip) => clip.Name.LastIndexOf("_.", StringComparison.Ordinal) is > 0 and var end ? SpokenLine.Find(clip.Name[..end]) : null;

    static void Print(Line line)
    {
        var (russian, girl) = (line.Clip.Name.EndsWith("ru", StringComparison.Ordinal), line.Clip.Name.Contains("_.f.", StringComparison.Ordinal));
        var length = line.CutOff ? Text($"{line.Heard:0.0} s of {line.Clip.Length:0.0}") : Text($"{line.Heard:0.0} s");
        Console.WriteLine(Text($"{line.At,6:0.0}  {line.Words.Speaker,-7} {length,-12} {line.Words.Id}: {line.Words.Text(russian, girl)}{(line.Over is { } other ? $"  <- while {other.Words.Speaker} speaks" : "")}"));
    }

    /// <summary>Prints what still sounds, and the summary.</summary>
    public void End()
    {
        foreach (var line in lines.Skip(printed)) Print(line);
        Sum("Too often within a minute", ids => Enumerable.Max(ids, first => ids.Count(line => line.At >= first.At && line.At < first.At + Minute)) is > Often and var most ? $"{most}" : null);
        Sum("Cut off", ids => ids.Count(line => line.CutOff) is > 0 and var cut ? $"{cut} of {ids.Count}" : null);
        Sum("While somebody speaks", ids => ids.Find(line => line.Over is not null) is { Over: { } other } ? $"{ids.Count(line => line.Over is not null)}, over {other.Words.Id}" : null);
        Console.WriteLine(Text($"Longest without a word or a hand: {longest.Seconds:0} s from {longest.From:0.0} on"));
    }

    void Sum(string title, Func<List<Line>, string?> count)
    {
        var found = lines.GroupBy(line => line.Words.Id).Select(same => (Id: same.Key, Count: count([.. same]))).Where(row => row.Count is not null).Select(row => $"{row.Id} ({row.Count})").ToList();
        Console.WriteLine($"{title}: {(found.Count > 0 ? string.Join(", ", found) : "none")}");
    }

    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
