using System.Text;

namespace Studio.Voices;

/// <summary>The mouth of a clip as "shape and hundredths of a second", one after the other: "m8a20e11-9". The shapes are those of a face: see Shapes.</summary>
static class Lips
{
    /// <summary>Sounds of both speakers by the mouth they make: closed, wide open, spread, round, narrow, teeth on lip, teeth together, tongue.</summary>
    static readonly (char Mouth, string Sounds)[] Shapes =
    [
        ('m', "mbp мбп"),
        ('a', "aæɑɒɐʌəɜIW ая"),
        ('e', "eɛA эе"),
        ('i', "iɪᵻjy ийы"),
        ('o', "oɔOY оё"),
        ('u', "uʊw ую"),
        ('f', "fv фв"),
        ('s', "szʃʒʧʤtdnɾc сзцшщжчтдн"),
        ('l', "lθðɹrhkɡŋgᵊ лркгх"),
    ];

    /// <summary>Also says from when to when, in seconds, a clip lasts of which only some words are wanted.</summary>
    public static (string Mouth, double From, double To) Read(Spoken line, (int First, int Last) piece, bool goesOn = false)
    {
        var sounds = line.Sounds.FindAll(s => char.IsLetter(s.Sound));
        var kept = sounds.FindAll(s => s.Word >= piece.First && s.Word <= piece.Last);
        // Something is left around a line, so that no sound is cut, but nothing of a neighbour that is not wanted.
        var start = Math.Max(0, kept[0].Start - (kept[0] == sounds[0] ? 0.04 : 0));
        // The English speaker counts some of the silence behind a line to its last sound. In the middle of a sentence nobody waits for it.
        var silence = line.Silence;
        var end = (goesOn ? Math.Min(kept[^1].End, silence) : kept[^1].End) + (kept[^1] == sounds[^1] ? 0.12 : 0);
        var text = new StringBuilder();
        var (last, from, now) = ('-', 0, 0);
        foreach (var sound in kept)
        {
            // Between two words the mouth only closes when there is time for it.
            if (now == 0 || (sound.Start - start) * 100 - now > 10) Next('-', sound.Start);
            Next(Mouth(sound.Sound), Math.Min(sound.End, silence));
        }
        Put();
        return (text.ToString(), start, end);

        void Next(char mouth, double until)
        {
            var to = (int)Math.Round((until - start) * 100);
            if (to <= now) return;
            if (mouth != last) Put();
            (last, now) = (mouth, to);
        }

        void Put()
        {
            if (now > from) text.Append(last).Append(now - from);
            from = now;
        }
    }

    static char Mouth(char sound) => Array.Find(Shapes, s => s.Sounds.Contains(sound)) is { Sounds: not null } shape ? shape.Mouth : 's';
}
