namespace Studio.Voices;

/// <summary>A smaller throat: the same samples, played faster. It is what makes one of ours out of a grown-up.</summary>
static class Throat
{
    const int Reach = 32;

    /// <summary>Each new sample is a mixture of the old ones around it; what would be too high for the new rate is left out.</summary>
    public static float[] Change(float[] samples, double throat)
    {
        var changed = new float[(int)(samples.Length / throat)];
        var (step, highest) = ((double)samples.Length / changed.Length, Math.Min(1, 1 / throat));
        var reach = Reach / highest;
        for (var i = 0; i < changed.Length; i++)
        {
            var (at, sum) = (i * step, 0.0);
            var to = Math.Min(samples.Length - 1, (int)(at + reach));
            for (var from = Math.Max(0, (int)Math.Ceiling(at - reach)); from <= to; from++)
            {
                var (x, edge) = (Math.PI * highest * (from - at), (from - at) / reach);
                var window = (1 - edge * edge) * (1 - edge * edge);
                sum += samples[from] * window * highest * (Math.Abs(x) < 1e-9 ? 1 : Math.Sin(x) / x);
            }
            changed[i] = (float)sum;
        }
        return changed;
    }
}
