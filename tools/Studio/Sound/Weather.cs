namespace Studio.Sound;

/// <summary>Weather that goes round and round without a seam.</summary>
static partial class Effects
{
    /// <summary>A soft hiss, and drops that fall into puddles.</summary>
    static Wave Rain()
    {
        var wave = Round(4, t => (4200, 0.5), 0.5);
        var chance = new Random(4);
        for (var i = 0; i < 70; i++)
        {
            var high = 500 + 900 * chance.NextDouble();
            wave.Add(Slide(high, high * 2.2, 0.035, 0.05 + 0.1 * chance.NextDouble()), chance.NextDouble() * 4, loop: true);
        }
        return wave.Level(0.5);
    }

    /// <summary>Two waves roll onto the beach and run back.</summary>
    static Wave Surf() => Round(9, t =>
    {
        var swell = Math.Pow(0.5 - 0.5 * Math.Cos(Math.Tau * 2 * t), 1.6);
        return (500 + 1700 * swell, 0.15 + 0.85 * swell);
    }, 0.9).Level(0.5);

    /// <summary>The wind of a winter night hums around a corner.</summary>
    static Wave NightWind() => Round(8, t => (420 + 130 * Math.Sin(Math.Tau * t) + 70 * Math.Sin(Math.Tau * 3 * t), 0.55 + 0.3 * Math.Sin(Math.Tau * 2 * t + 1)), 0.12).Level(0.5);

    /// <summary>Noise around a pitch that moves. The noise itself is a circle, so the end meets the beginning.</summary>
    /// <param name="shape">Pitch and strength at each share of the time.</param>
    /// <param name="width">0.1 whistles, 1 only rushes.</param>
    static Wave Round(double seconds, Func<double, (double Pitch, double Level)> shape, double width)
    {
        var noise = new float[(int)(seconds * Rate)];
        var (voice, chance) = (new float[noise.Length], new Random(9));
        for (var i = 0; i < noise.Length; i++) noise[i] = (float)(chance.NextDouble() * 2 - 1);
        double low = 0, band = 0;
        // The first round only brings the filter into swing.
        for (var i = 0; i < noise.Length * 2; i++)
        {
            var (pitch, level) = shape(i % noise.Length / (double)noise.Length);
            var f = 2 * Math.Sin(Math.PI * pitch / Rate);
            low += f * band;
            band += f * (noise[i % noise.Length] - low - width * band);
            if (i >= noise.Length) voice[i - noise.Length] = (float)(band * level * Math.Sqrt(width));
        }
        var wave = new Wave(seconds);
        wave.Add(voice, 0, loop: true);
        return wave;
    }
}
