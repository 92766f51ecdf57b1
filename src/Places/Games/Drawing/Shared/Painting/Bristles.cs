namespace Places.Games.Drawing.Shared;

/// <summary>How a brush lays its paint: thickest shortly before the edge, where it is pushed to, with the traces of the hairs in between.</summary>
static class Bristles
{
    /// <summary>Hairs from side to side, and pixels after which their traces begin anew, counted in pairs.</summary>
    const int Hairs = 48, Long = 512;
    static readonly sbyte[] Traces = MakeTraces();
    static readonly float[] Edges = [.. Enumerable.Range(0, Long * 2).Select(static i => 1 + 0.11f * Wave(i % Long, i / Long + 5000, 16))];
    static readonly byte[] Profile = [.. Enumerable.Range(0, 256).Select(static i => (byte)((138 + 50 * MathF.Exp(-MathF.Pow((MathF.Sqrt(i / 255f) - 0.78f) / 0.15f, 2))) * MathF.Pow(1 - MathF.Pow(i / 255f, 4), 0.6f)))];

    /// <param name="across">From -1 at one side of the line to 1 at the other.</param>
    /// <param name="along">Pixels since the line's beginning.</param>
    /// <returns>How much thicker the paint is there, -127 to 127.</returns>
    public static float At(float across, float along)
    {
        var hair = Math.Clamp((across + 1) * (Hairs - 1) / 2, 0, Hairs - 1.01f);
        var (left, row) = ((int)hair, ((int)(along * 0.5f) & Long - 1) * Hairs);
        return Traces[row + left] + (Traces[row + left + 1] - Traces[row + left]) * (hair - left);
    }

    /// <summary>How thick the paint lies there without the traces, 0 to 255.</summary>
    /// <param name="distance">The square of the distance from the line; 1 at its edge.</param>
    public static int Across(float distance) => Profile[Math.Min(255, (int)(distance * 255))];

    /// <summary>No brush draws with a ruler: by this the square of the distance grows, a little more here and a little less there.</summary>
    public static float Edge(float across, float along)
    {
        var at = (int)(along * 0.5f) & Long - 1;
        return Edges[at] + (Edges[Long + at] - Edges[at]) * Math.Clamp((across + 1) / 2, 0, 1);
    }

    /// <summary>Thick tufts and fine hairs. Each gives off more paint here and less there.</summary>
    static sbyte[] MakeTraces()
    {
        var traces = new sbyte[Hairs * Long];
        for (var hair = 0; hair < Hairs; hair++)
            for (var i = 0; i < Long; i++) traces[i * Hairs + hair] = (sbyte)(254 * (0.66f * Tuft(hair / 4.7f, i, 1) + 0.34f * Tuft(hair / 1.9f, i, 2)) - 127);
        return traces;

        static float Tuft(float place, int along, int kind)
        {
            var (left, share) = ((int)place, place - (int)place);
            return Calc.Lerp(Depth(left), Depth(left + 1), share * share * (3 - 2 * share));

            float Depth(int tuft) => 0.45f * Noise(tuft * 7 + kind * 1000) + 0.55f * Wave(along, tuft * 31 + kind * 3000, 32 / kind);
        }
    }

    /// <summary>Soft random hills from 0 to 1, which go on without a seam after <see cref="Long"/>.</summary>
    static float Wave(int at, int kind, int length)
    {
        var share = at % length / (float)length;
        return Calc.Lerp(Hill(at / length), Hill(at / length + 1), share * share * (3 - 2 * share));

        float Hill(int number) => Noise(kind * 77 + number % (Long / length));
    }

    /// <summary>A number from 0 to 1, always the same for the same place.</summary>
    public static float Noise(int place)
    {
        var n = (uint)place * 747796405 + 2891336453;
        n = (n >> (int)(n >> 28) + 4 ^ n) * 277803737;
        return ((n >> 22 ^ n) & 0xFFFF) / 65535f;
    }
}
