using System.Globalization;
using Game.Audio.Rhythm;

namespace Places.Games.Music.PianoGame;

/// <summary>
/// A song as it stands in PianoSongs.txt, where anybody can write down another one. What the friend plays is made of the single notes of her flute when she first plays it, so it can't differ from what
/// the child shall play.
/// </summary>
/// <param name="Picture">By which a child finds it.</param>
public sealed record PianoSong(string Picture, string Name, List<PianoGamePresetMelodyInfo> Parts)
{
    /// <summary>Seconds of a beat: 84 a minute.</summary>
    public const float Beat = 60 / 84f;

    /// <summary>Each note leaves a little room for the next, so that two equal ones are two.</summary>
    const float Bound = 0.93f;
    /// <summary>Behind the effects and before other music, as everything in the game that is played along with.</summary>
    const float Volume = 0.64f;

    /// <summary>Reads all songs of a text. What can't be played is left out, and the log names it.</summary>
    public static List<PianoSong> Read(string text)
    {
        List<PianoSong> songs = [];
        PianoSong? song = null;
        foreach (var line in text.Split('\n').Select(line => line.Trim()))
        {
            if (line.StartsWith('#')) continue;
            if (line.Length == 0) song = null;
            else if (song is null)
            {
                var words = line.Split(' ', 2);
                songs.Add(song = new(words[0], words[^1], []));
            }
            else if (Part(line, song, songs.Count) is { } part) song.Parts.Add(part);
        }
        songs.RemoveAll(song => song.Parts.Count == 0);
        return songs;
    }

    static PianoGamePresetMelodyInfo? Part(string line, PianoSong song, int id)
    {
        List<(PianoKey Key, float Beats)> notes = [];
        foreach (var word in line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var (name, length) = word.Split(':') is [var first, var second] ? (first, second) : (word, "1");
            if (PianoGamePresetMelody.KeyOf(name) is var key and not PianoKey.None && float.TryParse(length, NumberStyles.Float, CultureInfo.InvariantCulture, out var beats) && beats is > 0 and <= 16) notes.Add((key, beats));
            else Log.Error($"PianoSongs: \"{word}\" in \"{song.Name}\" is no note");
        }
        if (notes.Count == 0) return null;
        var keys = notes.ConvertAll(note => note.Key);
        var mode = keys.Contains(PianoKey.Bb1) ? PianoMode.FaMajor : keys.Contains(PianoKey.FSharp1) ? PianoMode.SolMajor : PianoMode.DoMajor;
        var title = $"{song.Name} {song.Parts.Count + 1}";
        return new(new(() => Played(title, notes)), new() { id = id, mode = mode, keys = keys });
    }

    /// <summary>The clip begins with a beat of silence, in which she lifts the flute.</summary>
    static RhythmGamePresetMelody Played(string name, List<(PianoKey Key, float Beats)> notes)
    {
        var melody = new RhythmGamePresetMelody { Name = name, tact = Beat };
        List<MixedClip> clips = [];
        var at = Beat;
        foreach (var (key, beats) in notes)
        {
            melody.musicMarkers.Add(new(at, $"{key}"));
            if (Media.Find<Sound>($"Flute.{key}") is { } note) clips.Add(new(note, at, beats * Beat * Bound, Volume));
            at += beats * Beat;
        }
        melody.melodyStopPoints.Add(at);
        if (clips.Count > 0) melody.melody = Sound.Mix(name, at, clips);
        return melody;
    }
}
