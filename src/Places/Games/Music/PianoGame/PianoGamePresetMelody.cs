using Game.Audio.Rhythm;

namespace Places.Games.Music.PianoGame;

/// <summary>The keys that the child presses for a part of a song, one after the other.</summary>
public sealed class PianoGamePresetMelody
{
    /// <summary>As they are written in a song.</summary>
    static readonly string[] Names = ["", "C1", "D1", "E1", "F1", "G1", "A1", "B1", "C2", "Bb1", "F#1"];

    /// <summary>For the record.</summary>
    public int id;
    public PianoMode mode = PianoMode.DoMajor;
    public List<PianoKey> keys = [];
    /// <summary>The keys as text, for authors.</summary>
    public string s = "";

    [Inspected(Mode = ExecuteMode.Edit)] public void StringToMelody() => FromString(s);

    /// <summary>Adds the keys of a text, such as "C1 F#1 G1". Words that are no keys are left out.</summary>
    public void FromString(string text) => keys.AddRange(text.Split(' ').Select(KeyOf).Where(key => key != PianoKey.None));

    public static PianoKey KeyOf(string name) => (PianoKey)Math.Max(0, Array.IndexOf(Names, name));
}

/// <summary>A part of a song: as the friend plays it, and as the child does.</summary>
public sealed record PianoGamePresetMelodyInfo(Lazy<RhythmGamePresetMelody> Played, PianoGamePresetMelody PianoMelody)
{
    public RhythmGamePresetMelody RhythmMelody => Played.Value;
}
