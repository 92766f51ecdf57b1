namespace Studio.Sound;

/// <summary>
/// How loud something is to the ear, which hears treble more than bass and doesn't count the pauses. Lines stand in front, effects beside them, and the
/// music stays so far behind that a small child understands every word.
/// </summary>
static class Loudness
{
    public const double Line = 0.155, Effect = 0.14, Cry = 0.12, Music = 0.058;
    /// <summary>Tunes that a game is about: before the other music, and behind words and effects.</summary>
    public const double GameMusic = 0.09;

    /// <summary>0 to 1; the channels count as much as if each had been alone.</summary>
    public static double Of(int rate, params ReadOnlySpan<float[]> channels)
    {
        // The ear's curve, roughly: nothing below 60 Hz, twice as much above 2 kHz.
        var (low, deep) = (1 - Math.Exp(-Math.Tau * 2000 / rate), 1 - Math.Exp(-Math.Tau * 60 / rate));
        var block = rate / 20;
        var blocks = new double[Math.Max(1, channels[0].Length / block)];
        foreach (var channel in channels)
        {
            double dull = 0, rumble = 0;
            for (var i = 0; i < channel.Length; i++)
            {
                dull += (channel[i] - dull) * low;
                rumble += (channel[i] - rumble) * deep;
                var heard = channel[i] - rumble + (channel[i] - dull);
                blocks[Math.Min(i / block, blocks.Length - 1)] += heard * heard / block / channels.Length;
            }
        }
        var loud = blocks.Max() / 30;
        return Math.Sqrt(blocks.Where(b => b >= loud).Average());
    }

    /// <summary>Single peaks bend instead of being cut.</summary>
    public static float Bend(double sample)
    {
        const double straight = 0.6, most = 0.89;
        var size = Math.Abs(sample);
        return (float)(size <= straight ? sample : Math.CopySign(straight + (most - straight) * Math.Tanh((size - straight) / (most - straight)), sample));
    }
}
