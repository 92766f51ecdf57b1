namespace Places.Games.Drawing.Shared;

/// <summary>How a brush lays its paint: a rim at both sides, where it is pushed to, and the traces of the hairs between them.</summary>
static class Bristles
{
    const int Hairs = 64, Long = 512;
    static readonly byte[] Traces = MakeTraces(), Rims = MakeRims();

    /// <param name="across">From -1 at one side of the line to 1 at the other.</param>
    /// <param name="along">Pixels since the line's beginning.</param>
    /// <returns>The thickness, 0 to 255.</returns>
    public static int At(float across, float along) => Traces[((int)(along * 0.5f) & Long - 1) * Hairs + Math.Clamp((int)((across + 1) * Hairs / 2), 0, Hairs - 1)];

    /// <param name="distance">The square of the distance from the line; 1 at its edge.</param>
    public static int Across(float distance) => Rims[Math.Min(255, (int)(distance * 255))];

    static byte[] MakeRims()
    {
        var rims = new byte[256];
        for (var i = 0; i < rims.Length; i++)
        {
            var r = MathF.Sqrt(i / 255f);
            var rim = MathF.Exp(-MathF.Pow((r - 0.84f) / 0.09f, 2));
            rims[i] = (byte)((105 + 75 * rim) * (1 - Calc.Clamp01((r - 0.88f) / 0.12f)));
        }
        return rims;
    }

    /// <summary>Each hair has its own depth, which changes slowly on the way.</summary>
    static byte[] MakeTraces()
    {
        var traces = new byte[Hairs * Long];
        for (var hair = 0; hair < Hairs; hair++)
            for (var i = 0; i < Long; i++)
            {
                // Whole periods, so that the pattern goes on without a seam.
                var slow = MathF.Sin(MathF.Tau * (i * (1 + hair % 3) / (float)Long + Noise(hair * 7 + 3)));
                var depth = 0.55f * Noise(hair) + 0.25f * Noise(hair / 3 + 900) + 0.2f * (slow * 0.5f + 0.5f);
                traces[i * Hairs + hair] = (byte)(255 * depth);
            }
        return traces;
    }

    /// <summary>A number from 0 to 1, always the same for the same place.</summary>
    public static float Noise(int place)
    {
        var n = (uint)place * 747796405 + 2891336453;
        n = (n >> (int)(n >> 28) + 4 ^ n) * 277803737;
        return ((n >> 22 ^ n) & 0xFFFF) / 65535f;
    }
}
