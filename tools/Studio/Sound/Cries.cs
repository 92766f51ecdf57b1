using System.Globalization;

namespace Studio.Sound;

/// <summary>
/// The friends' cries without words, such as a whee, an oof or a giggle. The speech synthesiser can't make them, so this class has a small model of a throat.
/// <para>A cry lists mouths, each with its pitch and seconds: "u1 .05, i2 .3" glides from a round mouth to a spread one and up an octave. The pitch counts
/// in that of the friend's own talk. "h" is breath, "n" an effort with the mouth shut, "." a rest; they keep the pitch.</para>
/// </summary>
static partial class Cries
{
    const int Rate = Wave.Rate;

    /// <summary>Pitch in Hz, as in <see cref="Voices.Manner"/>, and how small the throat is.</summary>
    static readonly Dictionary<string, (double Pitch, double Small)> Friends = new()
    {
        ["Zimble"] = (240, 1.06), ["Zuri"] = (275, 1.1), ["Vavo"] = (145, 0.9), ["Red"] = (320, 1.18),
    };

    /// <summary>A cry by Zimble, Zuri, Vavo and Red. A frequent cry has more variants.</summary>
    static readonly (string Name, int Ways, string Zimble, string Zuri, string Vavo, string Red)[] Known =
    [
        ("Lifted", 3,
            "u1.1 .05, i1.4 .1, i2 .24, i1.75 .2, h .06",  // whee!
            "u1.3 .06, u1.7 .12, h .05, u1.6 .03, u2 .16, u1.5 .14, h .05",  // ooh-hoo!
            "u1 .08, o1.3 .14, a1.9 .3, o1.5 .22, h .08",  // whoa!
            "i1.5 .04, i1.9 .1, h .04, i1.6 .03, i2.1 .2, i1.8 .08, h .04"),  // hee-hee!
        ("Falling", 3,
            "a1.7 .05, a2 .12, a1.7 .25, a1.1 .3, h .06",
            "i1.6 .05, e2.1 .1, a1.9 .22, a1.2 .24, h .05",
            "o1.4 .06, o1.9 .14, u1.6 .14, o1.7 .12, u1.3 .14, o1.35 .12, u.95 .2, h .08",
            "a1.5 .04, i1.9 .08, a1.7 .07, i1.8 .08, a1.5 .07, i1.6 .08, a1.2 .12, h .04"),
        ("Landed", 3,
            "u1.35 .03, u1.2 .08, o.85 .07, h .1",
            "e1.5 .03, e1.3 .07, u.95 .08, h .08",
            "o1.3 .04, o1.1 .12, u.7 .12, h .16",
            "u1.5 .03, u1.55 .05, i1.1 .06, h .06"),
        ("Tickled", 3,
            Laugh('i', 1.9, 1.45, 6, 0.07, 0.08),
            Laugh('e', 1.95, 1.4, 7, 0.06, 0.07),
            Laugh('o', 1.9, 1.3, 5, 0.1, 0.1),
            Laugh('i', 2.05, 1.7, 8, 0.055, 0.055)),
        // Two notes that fall by a third, as children call each other everywhere. Zuri hums a question.
        ("Peeking", 2,
            "u1.55 .04, u1.6 .18, . .05, u1.3 .04, u1.33 .3, h .04",
            "m1.3 .08, m1.35 .12, . .04, m1.6 .06, m1.85 .2",
            "o1.45 .06, o1.5 .22, . .06, u1.2 .06, u1.25 .34, h .06",
            "u1.6 .03, i1.65 .12, . .04, u1.35 .03, i1.4 .2, h .03"),
        // What one says to a finger that comes into a dream.
        ("Mumbling", 2,
            "m.95 .12, u.9 .1, m1 .16, o.85 .18, m.8 .14, h .2",
            "m1.1 .1, e1.05 .08, m1.2 .14, u1 .1, m.9 .2, h .16",
            "m.9 .2, o.85 .16, m.95 .22, u.75 .3, h .3",
            "m1.1 .07, i1.05 .08, m1.2 .08, u1.1 .07, m1 .16, h .12"),
        // A tune with the mouth shut, for who is happily busy.
        ("Humming", 2,
            "m1 .16, . .03, m1.26 .14, . .03, m1.5 .24, . .05, m1.68 .1, . .02, m1.5 .14, . .03, m1.26 .14, . .03, m1 .04, m1.02 .34",
            "m1 .1, . .02, m1.12 .1, . .02, m1.26 .1, . .02, m1.5 .22, . .05, m1.26 .1, . .02, m1.5 .04, m1.52 .3",
            "m1 .26, . .06, m.84 .2, . .05, m1 .22, . .06, m1.26 .2, . .05, m1 .06, m.99 .42",
            "m1.5 .09, . .03, m1.5 .09, . .03, m1.68 .09, . .03, m2 .18, . .04, m1.68 .09, . .03, m2 .22"),
        ("Stuck", 2,
            "n1 .1, n1.35 .35, n1.55 .2, . .03, a1.3 .04, a1 .16, h .12",
            "n1.1 .08, n1.4 .22, . .03, n1.2 .05, n1.6 .25, . .03, u1.4 .03, u1 .12, h .1",
            "n.95 .12, n1.3 .45, n1.45 .25, . .04, o1.2 .05, o.8 .24, h .16",
            "n1.1 .05, n1.3 .12, . .04, n1.2 .04, n1.45 .14, . .04, n1.3 .04, n1.65 .2, . .03, i1.4 .03, a1.05 .1, h .08"),
    ];

    public static readonly Dictionary<string, Func<Wave>> All = (
        from cry in Known
        from friend in new[] { (Name: "Zimble", Text: cry.Zimble), (Name: "Zuri", Text: cry.Zuri), (Name: "Vavo", Text: cry.Vavo), (Name: "Red", Text: cry.Red) }
        from way in Enumerable.Range(0, cry.Ways)
        select KeyValuePair.Create<string, Func<Wave>>(
            $"Cry.{friend.Name}.{cry.Name}.{way + 1}", () => Sing(Friends[friend.Name], friend.Text, way))).ToDictionary();

    /// <summary>A very small cloud that is tickled.</summary>
    public static Wave Giggle(double up) => Sing((520 * up, 1.5), Laugh('i', 1.5, 1.9, 6, 0.05, 0.045), 0);

    /// <summary>A pillow that hums one note, so many semitones above the middle C.</summary>
    public static Wave Pillow(int up) => Sing((262 * Math.Pow(2, up / 12.0), 0.95), "m1 .1, u1 .34, m1 .4, m1 .1", 0);

    /// <summary>A dog who takes his singing seriously.</summary>
    public static float[] Howl(double pitch, double length) =>
        Sing((pitch, 1.1), string.Create(CultureInfo.InvariantCulture, $"u0.86 .03, o1 .07, u1 {Math.Max(0.05, length - 0.14):0.###}, u0.97 .04"), 0).Left;

    /// <summary>Ha-ha-ha: short cries between short breaths, falling, the first one the longest.</summary>
    static string Laugh(char mouth, double from, double to, int times, double cry, double breath) =>
        string.Join(", ", Enumerable.Range(0, times).Select(i => string.Create(CultureInfo.InvariantCulture,
            $"h {breath:0.###}, {mouth}{from + (to - from) * i / (times - 1) + (i % 2) * 0.08:0.##} {(i == 0 ? 1.7 : 1) * cry:0.###}"))) + ", h .08";

    /// <summary>The resonances of the mouth in Hz, and the volume of voice and breath.</summary>
    static (double[] Rings, double Voice, double Breath) Mouth(char mouth) => mouth switch
    {
        'a' => ([850, 1350, 2800], 1, 0.16),
        'e' => ([610, 2100, 2950], 1, 0.16),
        'i' => ([340, 2700, 3300], 1, 0.16),
        'o' => ([540, 980, 2750], 1, 0.16),
        'u' => ([390, 900, 2700], 1, 0.16),
        'm' => ([270, 1150, 2300], 0.5, 0.01),
        'n' => ([320, 1400, 2400], 0.55, 0.03),
        'h' => ([], 0, 0.35),
        _ => ([], 0, 0),
    };

    /// <summary>Variants differ a little in pitch and speed.</summary>
    static Wave Sing((double Pitch, double Small) friend, string cry, int way)
    {
        var (higher, slower) = new[] { (1, 1), (1.09, 0.9), (0.94, 1.07) }[way];
        var steps = cry.Split(", ").Select(s => s.Split(' '))
            .Select(s => (Mouth: s[0][0], Pitch: s[0].Length > 1 ? Number(s[0][1..]) : 0, Length: Number(s[1]) * slower)).ToArray();
        var chance = new Random(way * 100 + (int)friend.Pitch);
        var voice = new float[(int)(steps.Sum(s => s.Length) * Rate)];
        var throat = new Throat(friend.Small);
        var (at, pitch, highest) = (0, steps.First(s => s.Pitch > 0).Pitch, steps.Max(s => s.Pitch));
        double drift = 0, phase = 0, loud = 0, breath = 0;
        double[] rings = [.. Mouth(steps.First(s => Mouth(s.Mouth).Rings.Length > 0).Mouth).Rings];
        for (var step = 0; step < steps.Length; step++)
        {
            var (from, to, mouth) = (pitch, steps[step].Pitch > 0 ? steps[step].Pitch : pitch, Mouth(steps[step].Mouth));
            // During a breath the mouth already has the shape of the next sound.
            var next = mouth.Rings.Length > 0 ? mouth.Rings : steps.Skip(step).Select(s => Mouth(s.Mouth).Rings).FirstOrDefault(r => r.Length > 0) ?? rings;
            var length = (int)(steps[step].Length * Rate);
            for (var i = 0; i < length && at < voice.Length; i++, at++)
            {
                pitch = from * Math.Pow(to / from, (double)i / length);
                // The pitch drifts and trembles a little, otherwise it sounds like a machine.
                drift += (chance.NextDouble() - 0.5) * 0.002 - drift * 0.0008;
                var effort = steps[step].Mouth == 'n' ? Math.Sin(Math.Tau * 23 * at / Rate) : 0;
                var hertz = friend.Pitch * higher * pitch * (1 + drift + 0.012 * Math.Sin(Math.Tau * 6.3 * at / Rate) + 0.03 * effort);
                phase += Math.Tau * hertz / Rate;
                loud += (mouth.Voice * pitch / highest * (1 + 0.35 * effort) - loud) / (0.009 * Rate);
                breath += (mouth.Breath - breath) / (0.012 * Rate);
                for (var r = 0; r < 3; r++) rings[r] += (next[r] - rings[r]) / (0.022 * Rate);
                if (at % 48 == 0) throat.Shape(rings, hertz);
                var air = (chance.NextDouble() * 2 - 1) * breath * (loud > 0.3 ? 0.6 + 0.4 * Math.Cos(phase) : 1);
                voice[at] = (float)throat.Ring(Pulse(phase, hertz) * loud + air);
            }
        }
        var wave = new Wave((double)voice.Length / Rate);
        wave.Add(Instruments.Ends(voice, 0.006, 0.05), 0);
        return wave.Level(0.7);
    }

    /// <summary>The sound of the vocal cords: all overtones start at the same moment, and the high ones are softer.</summary>
    static double Pulse(double phase, double hertz)
    {
        var sum = 0.0;
        for (var n = 1; n * hertz < 11000; n++) sum += Math.Sin(phase * n) * (1.0 / n + 0.05);
        return sum;
    }

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>A chain of resonators. The shape of the mouth sets the first three.</summary>
    sealed class Throat(double small)
    {
        const int Rooms = 11;
        readonly double[] a = new double[Rooms], b = new double[Rooms], c = new double[Rooms], last = new double[Rooms], older = new double[Rooms];

        public void Shape(double[] rings, double pitch)
        {
            for (var i = 0; i < Rooms; i++)
            {
                var ring = small * (i < 3 ? rings[i] : 1100 * i + 700);
                // For a high note the first resonance rises to the pitch of the note.
                if (i == 0) ring = Math.Max(ring, pitch * 1.05);
                var wide = 90 + 70 * i;
                c[i] = -Math.Exp(-Math.Tau * wide / Rate);
                b[i] = 2 * Math.Exp(-Math.PI * wide / Rate) * Math.Cos(Math.Tau * ring / Rate);
                a[i] = 1 - b[i] - c[i];
            }
        }

        public double Ring(double sample)
        {
            for (var i = 0; i < Rooms; i++)
            {
                var now = a[i] * sample + b[i] * last[i] + c[i] * older[i];
                (older[i], last[i], sample) = (last[i], now, now);
            }
            return sample;
        }
    }
}
