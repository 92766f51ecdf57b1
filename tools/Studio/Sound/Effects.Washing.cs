/*
 * Makes sounds of water, a quack and a motor in three ways. Foam, Sponge, Quack and Gurgle hand
 * short timed voices to Mix. Shower and CloudWaits are rounds, so they add to a Wave themselves
 * and pass loop to each Add and to InRoom. Drive computes its motor sample by sample and then
 * mixes it with a few effects. Shower and Drive use fixed seeds, so they repeat exactly.
 */
namespace Studio.Sound;

// Foam, sponge, rain, and a small motor.
static partial class Effects
{
    /// <summary>
    /// The remainders shuffle the bubbles, so that they don't climb like a scale: they start at
    /// 420, 810, 680 and 550, times up.
    /// </summary>
    static Wave Foam(double up) => Mix(0.34, [(0, Air(5200 * up, 3300 * up, 0.34, 0.55)), (0.02, Air(1500 * up, 2300 * up, 0.26, 0.3)),
        .. Enumerable.Range(0, 4).Select(i => (0.03 + i * 0.07, Slide((420 + i * 3 % 4 * 130) * up, (980 + i * 5 % 4 * 170) * up, 0.045, 0.22)))]);

    static Wave Sponge(double up) => Mix(0.36, (0, Air(1300 * up, 2500 * up, 0.15, 0.5)), (0.16, Air(2300 * up, 1000 * up, 0.17, 0.4)),
        (0.02, Slide(520 * up, 860 * up, 0.11, 0.3, 2)), (0.17, Slide(840 * up, 560 * up, 0.12, 0.24, 2)), (0.1, Slide(380 * up, 1100 * up, 0.05, 0.25)));

    /// <summary>Water that runs off: the bubbles get deeper and slower, and the last gulp is the deepest.</summary>
    static Wave Gurgle()
    {
        var voices = new List<(double, float[])> { (0, Air(900, 380, 2.3, 0.35)) };
        var at = 0.05;
        for (var i = 0; i < 17; i++)
        {
            // Falls by 15 a bubble, with a jump that repeats every five: 420, 449, 478, 397, 426,
            // then 345.
            var pitch = 420 - i * 15 + i * 7 % 5 * 22;
            voices.Add((at, Slide(pitch, pitch * 1.9, 0.07 + i * 0.004, 0.55)));
            at += 0.08 + i * 0.0085;
        }
        // The last bubble of the loop starts at 2.35, so this gulp comes just after it. With more
        // bubbles it has to move back.
        voices.Add((2.45, Slide(130, 430, 0.16, 0.9)));
        voices.Add((2.5, Air(500, 1900, 0.22, 0.5)));
        return Mix(2.9, [.. voices]);
    }

    static Wave Quack(double up) => Mix(0.42, (0, Slide(520 * up, 390 * up, 0.13, 0.7, 7)), (0.17, Slide(560 * up, 380 * up, 0.17, 0.8, 7)), (0, Air(1500, 900, 0.1, 0.12)));

    /// <summary>Two seconds of rain without a seam: many short breaths, and drops that ring on tin.</summary>
    static Wave Shower(int breaths, int drops)
    {
        var (wave, chance) = (new Wave(2), new Random(12));
        // The 2.0 keeps the division from being one of whole numbers, which would bunch the
        // breaths at 0 and 1. Drops draw from the same Random afterwards, so another number of
        // breaths changes them too.
        for (var i = 0; i < breaths; i++) wave.Add(Air(1800 + chance.Next(2600), 1500 + chance.Next(2200), 0.16 + chance.NextDouble() * 0.1, 0.3), 2.0 * i / breaths, loop: true);
        for (var i = 0; i < drops; i++)
        {
            var pitch = 500 + chance.Next(900);
            wave.Add(Slide(pitch, pitch * 2.3, 0.04, 0.1 + chance.NextDouble() * 0.12), chance.NextDouble() * 2, side: chance.NextDouble() - 0.5, loop: true);
        }
        return wave.InRoom(0.1, 0.5, loop: true).Level(0.5);
    }

    /// <summary>A cloud that waits: a soft breath in and out, and a drip now and then. It has no tune, because music plays too.</summary>
    static Wave CloudWaits()
    {
        var wave = new Wave(4);
        // The breaths last until 1.7 and 3.6, which leaves a short rest after each.
        foreach (var (at, from, to) in new[] { (0.0, 420, 900), (1.9, 880, 380) }) wave.Add(Air(from, to, 1.7, 0.35), at, loop: true);
        foreach (var (at, pitch) in new[] { (0.5, 620), (1.35, 760), (2.2, 560), (2.45, 700), (3.5, 660) }) wave.Add(Slide(pitch, pitch * 2.5, 0.05, 0.3), at, loop: true);
        return wave.InRoom(0.2, 0.7, loop: true).Level(0.35);
    }

    /// <summary>A small motor that comes near or hurries away.</summary>
    static Wave Drive(double seconds, double from, double to, bool squeals)
    {
        var (voice, chance) = (new float[(int)(seconds * Rate)], new Random(9));
        double turn = 0, noise = 0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = i / (double)voice.Length;
            // Adding up turns, instead of multiplying speed by time, lets the speed change without
            // a jump in the wave. At speed 1 there are 17 thumps a second and a hum of 68.
            turn += 17 * (from + (to - from) * t) / Rate;
            // The minus binds before the remainder, which keeps its sign, so the exponent runs
            // from 0 down to -4 in each turn.
            var thump = Math.Exp(-turn % 1 * 4) * Math.Min(1, turn % 1 * 14);
            // Follows the random value by 8 percent a sample, which dulls the hiss to a rumble.
            noise += 0.08 * (chance.NextDouble() * 2 - 1 - noise);
            double hum = 0;
            for (var n = 1; n <= 9; n++) hum += Math.Sin(Math.Tau * turn * 4 * n + n) / n;
            // Coming near, it swells over the first 45 percent and fades in the last quarter.
            // Hurrying away, it is soon loud and sinks to a fifth.
            var near = squeals ? Math.Min(1, t * 2.2) * Math.Min(1, (1 - t) * 4) : Math.Min(1, t * 12) * (1 - t * 0.8);
            voice[i] = (float)((hum * (0.3 + thump * 0.6) * 0.32 + noise * thump) * near);
        }
        voice = Instruments.Ends(voice, 0.02, 0.08);
        // The brakes are timed back from the end, so seconds must be at least 0.34 when it
        // squeals.
        return squeals
            ? Mix(seconds + 0.3, (0, voice), (seconds - 0.34, Slide(1250, 900, 0.2, 0.16, 2)), (seconds - 0.05, Air(900, 300, 0.16, 0.7)), (seconds - 0.02, Slide(220, 90, 0.12, 0.5)))
            : Mix(seconds + 0.2, (0, voice), (0, Air(700, 2600, 0.3, 0.35)));
    }
}
