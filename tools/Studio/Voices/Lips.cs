using System.Text;

namespace Studio.Voices;

/// <summary>The mouth of a clip as "shape and hundredths of a second", one after the other: "m8a20e11-9". The shapes are those of a face: see Shapes.</summary>
static class Lips
{
    /// <summary>Sounds of both speakers by the mouth they make: closed, wide open, spread, round, narrow, teeth on lip, teeth together, tongue.</summary>
    static readonly (char Mouth, string Sounds)[] Shapes =
    [
        ('-', "pau # ssil"),
        ('m', "m b p mm bb pp"),
        ('a', "aa ae ah ax ay aw a aj"),
        ('e', "eh ey er e ee ej"),
        ('i', "iy ih y i j yy ii"),
        ('o', "ao ow oy o oo"),
        ('u', "uw uh w u uu"),
        ('f', "f v ff vv"),
        ('s', "s z sh zh ch jh t d n ss zz c sch zhh tt dd nn"),
        ('l', "l th dh r ll rr hh k g ng kk gg h x"),
    ];

    /// <summary>Also says from when to when, in seconds, the clip is more than silence.</summary>
    public static (string Mouth, double From, double To) Read(List<Segment> line, double slowness)
    {
        var sounds = line.ConvertAll(s => (Mouth: s.Silent ? '-' : Mouth(s.Sound), End: (int)Math.Round(s.End * slowness * 100)));
        var first = sounds.FindIndex(s => s.Mouth != '-');
        var final = sounds.FindLastIndex(s => s.Mouth != '-');
        if (first < 0) return ("", 0, double.MaxValue);
        // Hundredths that are left, so that no sound is cut, but nothing of a neighbour that is not wanted.
        var (before, after) = (first > 0 && line[first - 1].Cut ? 0 : 4, final + 1 < line.Count && line[final + 1].Cut ? 0 : 12);
        var start = Math.Max(0, (first > 0 ? sounds[first - 1].End : 0) - before);
        var text = new StringBuilder();
        var (last, from, now) = ('-', start, start);
        foreach (var (mouth, end) in sounds.Take(final + 1))
        {
            if (mouth != last) Put();
            (last, now) = (mouth, Math.Max(start, end));
        }
        Put();
        return (text.ToString(), start / 100.0, (sounds[final].End + after) / 100.0);

        void Put()
        {
            if (now > from) text.Append(last).Append(now - from);
            from = now;
        }
    }

    static char Mouth(string sound)
    {
        foreach (var (mouth, sounds) in Shapes) if (sounds.Split(' ').Contains(sound)) return mouth;
        return "aeiou".Contains(sound[0]) ? sound[0] : 's';
    }
}
