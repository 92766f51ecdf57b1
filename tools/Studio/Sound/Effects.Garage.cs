/*
 * Builds each sound as a list of voices, pairs of a start in seconds and the samples, and hands it
 * to Mix with the total length. GarageDoor and GarageTurn place theirs at fixed times, while
 * CarStarts and Birds step through time in a loop. Birds draws from a seeded Random, so its song
 * comes out the same again.
 */
namespace Studio.Sound;

// The garage in the hill.
static partial class Effects
{
    static Wave GarageDoor() => Mix(1.3,
    [
        .. Enumerable.Range(0, 17).SelectMany(i => new[] { (0.03 + i * 0.058, Quiet(Knock(330 + i * 11, 0.035), 0.55)), (0.03 + i * 0.058, Air(900 + i * 40, 500, 0.03, 0.22)) }),
        (1.04, Knock(210, 0.09)), (1.04, Slide(150, 70, 0.12, 0.5))
    ]);

    static Wave GarageTurn() => Mix(0.75, (0, Slide(95, 150, 0.42, 0.5, 5)), (0.04, Air(500, 900, 0.4, 0.16)), (0.47, Quiet(Knock(420, 0.06), 0.9)), (0.47, Slide(180, 90, 0.09, 0.6)), (0.5, Bell(88, 0.12)));

    /// <summary>Two coughs, then the motor catches and its little explosions get quicker and quicker.</summary>
    static Wave CarStarts()
    {
        var parts = new List<(double, float[])> { (0, Slide(70, 120, 0.1, 0.7, 6)), (0.16, Slide(75, 135, 0.1, 0.8, 6)) };
        var (at, gap) = (0.34, 0.075);
        // The step adds the old gap before it shrinks, so strokes fall at 0.34, 0.415 and 0.487.
        for (var n = 0; at < 1.9; n++, at += gap, gap = Math.Max(0.02, gap * 0.965))
        {
            // Fades from about 1.24 on. 1.95 lies past the loop's limit, so loud stays above zero.
            var loud = Math.Min(1, (1.95 - at) * 1.4);
            parts.Add((at, Slide(230 + n * 4, 80 + n * 2.5, 0.05, 0.62 * loud, 3)));
            parts.Add((at, Air(900 + n * 15, 400, 0.025, 0.3 * loud)));
        }
        return Mix(2, [.. parts]);
    }

    /// <summary>Three birds, near and far, who answer each other. The end fits the beginning.</summary>
    static Wave Birds()
    {
        var chance = new Random(7);
        var parts = new List<(double, float[])>();
        foreach (var (first, pause, high, loud) in new[] { (0.4, 3.1, 2600.0, 0.3), (1.9, 4.3, 3400.0, 0.16), (3.2, 5.2, 2100.0, 0.1) })
            for (var at = first; at < 14.6; at += pause * (0.85 + chance.NextDouble() * 0.3))
                for (var (chirp, of) = (0, 2 + chance.Next(4)); chirp < of; chirp++)
                {
                    var tone = high * (1 + 0.12 * (chirp % 2) + chance.NextDouble() * 0.06);
                    parts.Add((at + chirp * 0.13, Slide(tone, tone * (chirp == of - 1 ? 0.8 : 1.22), 0.075, loud)));
                }
        // No phrase starts after 14.6 or has more than five chirps, so the last voice ends before
        // 15.2.
        return Mix(16, [.. parts]);
    }
}
