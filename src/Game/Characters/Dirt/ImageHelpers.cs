namespace Game.Characters.Dirt;

/// <summary>Lays transparent pictures over each other. Rows of pixels go from the bottom up.</summary>
public static class ImageHelpers
{
    /// <summary>Lays a picture over a larger one, in place. One that doesn't fit is left out; then the result is null.</summary>
    /// <param name="bData">The larger one, <paramref name="resultW"/> times <paramref name="resultH"/> pixels.</param>
    /// <param name="tData">The picture, <paramref name="w"/> times <paramref name="h"/> pixels, whose first one comes to this place.</param>
    public static Color[]? AlphaBlend(Color[] bData, Color[] tData, int resultW, int resultH, int posX, int posY, int w, int h, string pieceName)
    {
        if (resultW < w || resultH < h)
        {
            Log.Error($"wrong size  w {w} h {h}, {resultW} {resultH}");
            return null;
        }
        var (high, last) = (Math.Min(resultH, bData.Length / Math.Max(1, resultW)), w * h - 1);
        if (posX < 0 || posY < 0 || posX + w > resultW || posY + h > high)
        {
            Log.Error($"wrong bottom size {pieceName} x: {Outside(posX, w, resultW)}, y: {Outside(posY, h, high)} aTop.w: {w}, aTop.h: {h}, posX {posX}, posY {posY} w {w} h {h}");
            return null;
        }
        if (last >= tData.Length)
        {
            var t = tData.Length;
            Log.Error($"wrong bottom size {pieceName}  x: {t % w}, y: {t / w} i_top: {t}, aTop.w: {w}, aTop.h: {h}, posX {posX}, posY {posY} w {w} h {h}");
            return null;
        }
        for (var i = 0; i < h; i++)
            for (var j = 0; j < w; j++)
            {
                ref var below = ref bData[(posY + i) * resultW + posX + j];
                below = BlendColor(below, tData[i * w + j]);
            }
        return bData;

        // The first row or column that sticks out.
        static int Outside(int place, int size, int room) => place >= 0 && place + size > room ? Math.Max(0, room - place) : 0;
    }

    /// <summary>One texture over another of the same size, in a new one.</summary>
    public static Texture AlphaBlend(Texture aBottom, Texture aTop)
    {
        if ((aBottom.Width, aBottom.Height) != (aTop.Width, aTop.Height)) throw new InvalidOperationException("AlphaBlend only works with two equal sized images");
        var both = new Texture(aBottom.Width, aBottom.Height);
        for (var i = 0; i < both.Pixels.Length; i++) both.Pixels[i] = BlendColor(Color.Unpacked(aBottom.Pixels[i]), Color.Unpacked(aTop.Pixels[i])).Packed;
        both.Apply();
        return both;
    }

    public static Color BlendColor(Color bottom, Color top)
    {
        var rest = bottom.A * (1 - top.A);
        var alpha = top.A + rest;
        if (alpha <= 0) return default;
        return new((top.R * top.A + bottom.R * rest) / alpha, (top.G * top.A + bottom.G * rest) / alpha, (top.B * top.A + bottom.B * rest) / alpha, alpha);
    }
}
