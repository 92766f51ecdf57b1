using Game.Effects;

namespace Game.Unplayed;

/// <summary>Tells how much of a colouring page is still white.</summary>
public sealed class TextureFillDetector(Texture mask)
{
    const int step = 64;
    const uint alphaThreshold = 20;

    uint[] maskPixels = mask.Pixels;

    public void Restart(Texture mask) => maskPixels = mask.Pixels;

    /// <returns>From 0, all is painted, to 1. Only where the mask is clear there is something to paint.</returns>
    public float DetectFillRate(uint[] paintPixels)
    {
        if (paintPixels.Length != maskPixels.Length)
        {
            Log.Info("textures must be the same size");
            return 0;
        }
        var (white, all) = (0, 0);
        for (var i = 0; i < maskPixels.Length; i += step)
        {
            if (maskPixels[i] >> 24 >= alphaThreshold) continue;
            all++;
            if (paintPixels[i] >> 24 < alphaThreshold) white++;
        }
        return all == 0 ? 1 : (float)white / all;
    }
}
