namespace Studio.Sound;

// Animals whose voice is no throat but a trumpet, a motor or a drum.
static partial class Effects
{
    /// <summary>A trunk that first has to find the note.</summary>
    static Wave Elephant() => Mix(1.1, (0, Purr(210, 300, 0.16, 34, 0.5)), (0.13, Brass(420, 880, 0.16, 0.55)), (0.28, Brass(880, 930, 0.3, 0.6)), (0.57, Brass(920, 560, 0.22, 0.5)), (0.1, Air(1800, 3200, 0.6, 0.12)));

    static Wave Cheetah() => Mix(1.2, (0, Slide(1250, 1900, 0.07, 0.5, 2)), (0.07, Slide(1900, 1300, 0.06, 0.4, 2)), (0.24, Purr(70, 84, 0.42, 25, 0.9)), (0.7, Purr(80, 66, 0.36, 25, 0.7)));

    /// <summary>A growl from the belly, then the mouth snaps shut.</summary>
    static Wave Crocodile() => Mix(1, (0, Purr(62, 96, 0.5, 28, 1)), (0.46, Purr(96, 80, 0.16, 28, 0.7)), (0.68, Knock(520, 0.05)), (0.68, Knock(830, 0.03)), (0.68, Slide(220, 110, 0.08, 0.5)));

    /// <summary>He has practised before the mirror.</summary>
    static Wave Lion() => Mix(1.3, (0, Purr(85, 150, 0.34, 30, 0.8)), (0.3, Purr(150, 66, 0.75, 25, 1)), (0.06, Air(500, 1500, 0.4, 0.4)), (0.4, Air(1500, 500, 0.6, 0.4)));

    /// <summary>Shorter than the lion, with a snort of welcome.</summary>
    static Wave Tiger() => Mix(1.1, (0, Air(1600, 700, 0.12, 0.5)), (0.02, Purr(120, 95, 0.14, 40, 0.5)), (0.26, Purr(130, 230, 0.16, 34, 0.9)), (0.4, Purr(230, 110, 0.42, 30, 1)), (0.34, Air(900, 2200, 0.4, 0.35)));

    /// <summary>The ground trembles, the roar comes, and at its end a small squeak gets out.</summary>
    static Wave Tyrannosaur() => Mix(1.6, (0, Slide(90, 45, 0.16, 0.8)), (0.14, Purr(70, 190, 0.36, 24, 1)), (0.44, Purr(190, 85, 0.6, 21, 1)), (0.2, Brass(240, 420, 0.3, 0.25)), (0.48, Brass(420, 150, 0.5, 0.25)),
        (0.2, Air(700, 2600, 0.7, 0.4)), (1.2, Slide(900, 1300, 0.09, 0.25, 2)));

    /// <summary>An elephant's trumpet, from a longer trunk under a fur.</summary>
    static Wave Mammoth() => Mix(1.3, (0, Purr(120, 170, 0.2, 28, 0.7)), (0.16, Brass(210, 440, 0.2, 0.55)), (0.34, Brass(440, 466, 0.4, 0.6)), (0.72, Brass(460, 250, 0.32, 0.55)), (0.12, Air(900, 2000, 0.8, 0.14)));

    static Wave Pig() => Mix(0.75, (0, Purr(150, 270, 0.15, 46, 0.9)), (0, Air(900, 1900, 0.13, 0.4)), (0.25, Purr(150, 240, 0.1, 46, 0.7)), (0.4, Purr(170, 330, 0.22, 50, 1)), (0.4, Air(900, 2200, 0.18, 0.4)));

    /// <summary>So high that only children hear all of it, and its echo tells it where the wall is.</summary>
    static Wave Bat() => Mix(0.9, [.. new[] { (0, 1.0), (0.09, 1.12), (0.18, 1.25) }.SelectMany(cry => new[] { (0, 0.5), (0.3, 0.16) }.Select(echo =>
        (cry.Item1 + echo.Item1, Slide(4300 * cry.Item2, 2500 * cry.Item2, 0.06, echo.Item2, 2))))]);

    /// <summary>A whole song in a second: two calls, a trill and a question.</summary>
    static Wave Songbird() => Mix(1.4, [(0, Slide(2100, 2900, 0.08, 0.5, 2)), (0.12, Slide(2900, 2200, 0.1, 0.5, 2)), (0.28, Slide(2100, 2900, 0.08, 0.5, 2)), (0.4, Slide(2900, 2200, 0.1, 0.5, 2)),
        .. Enumerable.Range(0, 7).Select(i => (0.58 + i * 0.045, Slide(3300 - i * 60, 2700 - i * 60, 0.035, 0.45, 2))), (0.94, Slide(2200, 3600, 0.2, 0.5, 2))]);

    /// <summary>"Peep, peep, peep!" The last one wants an answer.</summary>
    static Wave Chick() => Mix(0.9, [.. new[] { (0, 1.0), (0.2, 0.97), (0.4, 1.08) }.SelectMany(peep => new[]
        { (peep.Item1, Slide(2300 * peep.Item2, 3300 * peep.Item2, 0.05, 0.4, 2)), (peep.Item1 + 0.045, Slide(3300 * peep.Item2, 2600 * peep.Item2, 0.09, 0.5, 2)) })]);

    /// <summary>Castanets that it always has at hand.</summary>
    static Wave Crab() => Mix(0.9, [.. new[] { 0, 0.18, 0.36, 0.45, 0.54 }.SelectMany((at, i) => new[] { (at, Knock(1150 + i % 2 * 240, 0.035)), (at + 0.006, Knock(1900 + i % 2 * 300, 0.02)) })]);

    static Wave Jellyfish() => Mix(1.1, (0, Slide(210, 640, 0.13, 0.7)), (0.24, Slide(260, 820, 0.12, 0.7)), (0.46, Slide(190, 560, 0.2, 0.8)), (0.5, Quiet(Note("musicbox", 91, 0.4), 0.25)));

    /// <summary>A creaking door, then a laugh that whistles.</summary>
    static Wave Dolphin() => Mix(1.2, [.. Ticks(14, 0.034, 0.93).Select(tick => (tick.At, Quiet(tick.Voice, 1.3))), (0.36, Slide(1500, 3100, 0.13, 0.4, 2)), (0.48, Slide(3100, 2100, 0.1, 0.4, 2)),
        (0.62, Slide(1700, 3500, 0.12, 0.45, 2)), (0.73, Slide(3500, 2300, 0.14, 0.45, 2))]);

    /// <summary>It clicks, and then remembers that it is a horse: a very small neigh.</summary>
    static Wave Seahorse() => Mix(1.3, [(0, Knock(2300, 0.03)), (0.11, Knock(2700, 0.03)), (0.22, Knock(2300, 0.03)),
        .. Enumerable.Range(0, 9).Select(i => (0.38 + i * 0.062, Slide((i % 2 == 0 ? 2050 : 1750) - i * 75, (i % 2 == 0 ? 1850 : 1950) - i * 75, 0.06, 0.5 - i * 0.03, 4)))]);

    /// <summary>"Rib-bit!" twice.</summary>
    static Wave Frog() => Mix(1.1, [.. new[] { 0, 0.5 }.SelectMany(at => new[] { (at, Purr(150, 210, 0.15, 44, 0.9)), (at + 0.17, Purr(230, 400, 0.13, 50, 1)) })]);

    /// <summary>Small, but heard by the whole tree.</summary>
    static Wave TreeFrog() => Mix(1, [.. new[] { 0, 0.4 }.SelectMany(at => new[] { (at, Slide(820, 1150, 0.07, 0.6, 3)), (at + 0.11, Slide(1250, 2300, 0.12, 0.6, 3)) })]);

    /// <summary>"Sss", with its rattle.</summary>
    static Wave Snake() => Mix(1.2, [(0, Air(5200, 6900, 0.95, 1)), .. Enumerable.Range(0, 16).Select(i => (0.3 + i * 0.034, Air(3000 + i % 2 * 700, 2600, 0.024, 0.7)))]);

    static Wave Bee() => Mix(1.2, (0, Brass(205, 232, 0.34, 0.35)), (0.3, Brass(232, 262, 0.26, 0.5)), (0.52, Brass(262, 196, 0.5, 0.4)));

    /// <summary>Wings that whirr, and a note for each of its dots.</summary>
    static Wave Ladybird() => Mix(1.2, [(0, Quiet(Brass(390, 470, 0.4, 0.25), 0.7)), .. new[] { 84, 88, 91, 88, 96 }.Select((key, i) => (0.34 + i * 0.09, Quiet(Note("marimba", key, 0.2), 0.8)))]);

    /// <summary>A tone with many overtones that trembles a little.</summary>
    static float[] Brass(double from, double to, double length, double level)
    {
        var voice = new float[(int)(length * Rate)];
        double phase = 0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = (double)i / voice.Length;
            phase += Math.Tau * from * Math.Pow(to / from, t) * (1 + 0.012 * Math.Sin(Math.Tau * 27 * i / Rate)) / Rate;
            var sum = 0.0;
            for (var n = 1; n * Math.Max(from, to) < 9000; n++) sum += Math.Sin(phase * n) / (n * (0.7 + 0.3 * Math.Abs(n - 3)));
            voice[i] = (float)(sum * level * 0.6);
        }
        return Instruments.Ends(voice, 0.015, 0.03);
    }

    /// <summary>A low tone that flutters so many times a second.</summary>
    static float[] Purr(double from, double to, double length, double flutter, double level)
    {
        var voice = new float[(int)(length * Rate)];
        double phase = 0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = (double)i / voice.Length;
            phase += Math.Tau * from * Math.Pow(to / from, t) / Rate;
            var beat = i * flutter / Rate % 1;
            var sum = 0.0;
            for (var n = 1; n <= 14; n++) sum += Math.Sin(phase * n + n) / Math.Pow(n, 0.8);
            voice[i] = (float)(sum * Math.Exp(-beat * 3.2) * Math.Min(1, beat * 12) * Math.Pow(Math.Sin(Math.PI * Math.Pow(t, 0.7)), 0.5) * level * 0.6);
        }
        return Instruments.Ends(voice, 0.01, 0.04);
    }
}
