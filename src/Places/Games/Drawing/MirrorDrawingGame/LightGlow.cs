namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>The soft shine around lines of light: a small copy of them, blurred.</summary>
sealed class LightGlow(Texture light)
{
    const int Smaller = 5, Reach = 2;

    readonly Vector4[] one = new Vector4[light.Width / Smaller * (light.Height / Smaller)], other = new Vector4[light.Width / Smaller * (light.Height / Smaller)];

    public Texture Texture { get; } = new(light.Width / Smaller, light.Height / Smaller) { Mips = false };

    /// <summary>To be called when the lines have changed.</summary>
    public void Follow()
    {
        var (wide, high) = (Texture.Width, Texture.Height);
        for (var i = 0; i < one.Length; i++)
        {
            var sum = Vector4.Zero;
            for (var part = 0; part < 4; part++)
            {
                var color = light.Pixels[(i / wide * Smaller + 1 + part / 2 * 2) * light.Width + i % wide * Smaller + 1 + part % 2 * 2];
                sum += new Vector4(color & 255, color >> 8 & 255, color >> 16 & 255, 255) * (color >> 24);
            }
            one[i] = sum / (4 * 255 * 255);
        }
        for (var round = 0; round < 2; round++)
        {
            Blur(one, other, wide, high, 1, wide);
            Blur(other, one, high, wide, wide, 1);
        }
        for (var i = 0; i < one.Length; i++)
        {
            var c = one[i];
            Texture.Pixels[i] = c.W < 1e-3f ? 0 : new Color(c.X / c.W, c.Y / c.W, c.Z / c.W, c.W).Packed;
        }
        Texture.Apply();
    }

    /// <summary>Averages along rows or columns. At the middle of the picture the other side goes on in the same way.</summary>
    static void Blur(Vector4[] from, Vector4[] to, int length, int rows, int step, int row)
    {
        for (var r = 0; r < rows; r++)
            for (var i = 0; i < length; i++)
            {
                var sum = Vector4.Zero;
                for (var near = i - Reach; near <= i + Reach; near++) sum += from[r * row + Math.Min(length - 1, near < 0 ? -near - 1 : near) * step];
                to[r * row + i * step] = sum / (Reach * 2 + 1);
            }
    }
}
