namespace Studio.Sound;

/// <summary>The notes of a toy piano, named like its ten keys. Each instrument has all of them, in tune and equally loud, and the flute holds them long enough to be cut.</summary>
static partial class Effects
{
    static Dictionary<string, Func<Wave>> Keys()
    {
        var sounds = new Dictionary<string, Func<Wave>>();
        foreach (var (name, key) in new[] { ("C1", 72), ("D1", 74), ("E1", 76), ("F1", 77), ("FSharp1", 78), ("G1", 79), ("A1", 81), ("Bb1", 82), ("B1", 83), ("C2", 84) })
        {
            foreach (var (set, instrument) in new[] { ("MusicBox", "musicbox"), ("Marimba", "marimba"), ("Bells", "bells") }) sounds[$"{set}.{name}"] = () => Mix(1.8, (0, Note(instrument, key, 1)));
            sounds[$"Flute.{name}"] = () => Mix(3, (0, Note("flute", key, 2.85)));
        }
        return sounds;
    }
}
