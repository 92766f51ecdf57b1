namespace Places.Games.Drawing.Shared;

/// <summary>How a brush lays its paint: a rim at both sides, where it is pushed to, and the traces of the hairs between them.</summary>
static class Bristles
{
    const int Hairs = 64, Long = 512;
    static readonly byte[] Traces = MakeTraces(), Rims = MakeRims(), Ends = MakeEnds();

    /// <param name="across">From -1 at one side of the line to 1 at the other.</param>
    /// <param name="along">Pixels since the line's beginning.</param>
    /// <returns>The thickness, 0 to 255.</returns>
    public static int At(float across, float along) => Traces[((int)(along * 0.5f) & Long - 1) * Hairs + Math.Clamp((int)((across + 1) * Hairs / 2), 0, Hairs - 1)];

    /// <summary>How thick the paint lies there without the traces.</summary>
    /// <param name="distance">The square of the distance from the line; 1 at its edge.</param>
    public static int Across(float distance, float across) => Ends[Math.Min(255, (int)(distance * 255))] * Rims[Math.Min(255, (int)(across * across * 255))] >> 8;

    // Round at the edge, and higher shortly before it, but only at the sides: at the ends the next piece goes on.
    static byte[] MakeEnds() => [.. Enumerable.Range(0, 256).Select(static i => (byte)(255 * MathF.Pow(1 - MathF.Pow(i / 255f, 4), 0.6f)))];
    static byte[] MakeRims() => [.. Enumerable.Range(0, 256).Select(static i => (byte)(138 + 52 * MathF.Exp(-MathF.Pow((MathF.Sqrt(i / 255f) - 0.8f) / 0.13f, 2))))];

    /// <summary>Thick tufts and fine hairs. Each has its own depth, which changes slowly on the way.</summary>
    static byte[] MakeTraces()
    {
        var traces = new byte[Hairs * Long];
        for (var hair = 0; hair < Hairs; hair++)
            for (var i = 0; i < Long; i++)
            {
                var depth = 0.62f * Tuft(hair / 5.3f, i, 1) + 0.28f * Tuft(hair / 2.1f, i, 2) + 0.1f * Noise(hair);
                traces[i * Hairs + hair] = (byte)(255 * depth);
            }
        return traces;

        // Whole periods, so that the pattern goes on without a seam.
        static float Tuft(float place, int along, int kind)
        {
            var (left, share) = ((int)place, place - (int)place);
            return Calc.Lerp(Depth(left), Depth(left + 1), share * share * (3 - 2 * share));

            float Depth(int tuft)
            {
                var own = Noise(tuft * 7 + kind * 1000);
                return Calc.Clamp01(own + 0.3f * MathF.Sin(MathF.Tau * (along * (2 + tuft % 3) / (float)Long + own * 3)));
            }
        }
    }

    /// <summary>A number from 0 to 1, always the same for the same place.</summary>
    public static float Noise(int place)
    {
        var n = (uint)place * 747796405 + 2891336453;
        n = (n >> (int)(n >> 28) + 4 ^ n) * 277803737;
        return ((n >> 22 ^ n) & 0xFFFF) / 65535f;
    }
}
