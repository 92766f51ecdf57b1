namespace Game.Effects.Painters;

/// <summary>
/// Uncovers a picture where the child paints: <c>painter.RevertMask(clean: true)</c> hides all of it, <see cref="DrawCircle"/> brings back soft discs of it.
/// Nothing is seen until <see cref="ApplyMaskToSprite"/>.
/// </summary>
public sealed class SpritePainter
{
    readonly Picture shown;
    readonly uint[] originalPixels, pixels;

    public SpritePainter(Sprite spriteRenderer)
    {
        this.spriteRenderer = spriteRenderer;
        shown = spriteRenderer.Picture!.Copy();
        pixels = texture.Pixels;
        originalPixels = [.. pixels];
    }

    public Sprite spriteRenderer { get; }
    public Texture texture => shown.Texture;

    /// <summary>In pixels. What is transparent in the picture never appears.</summary>
    /// <param name="innerRadius">From here to the edge the disc fades.</param>
    public void DrawCircle(int x, int y, int radius, int innerRadius)
    {
        for (var row = Math.Max(0, y - radius); row < Math.Min(texture.Height, y + radius); row++)
            for (var column = Math.Max(0, x - radius); column < Math.Min(texture.Width, x + radius); column++)
            {
                var squared = (y - row) * (y - row) + (x - column) * (x - column);
                var at = column + row * texture.Width;
                // Most of a picture is empty, or uncovered already.
                if (squared >= radius * radius || pixels[at] == originalPixels[at]) continue;
                var added = squared < innerRadius * innerRadius ? 255 : (uint)((1 - (MathF.Sqrt(squared) - innerRadius) / (radius - innerRadius)) * 255);
                SetAlpha(at, Math.Min(originalPixels[at] >> 24, Math.Min((pixels[at] >> 24) + added, 255)));
            }
    }

    /// <summary>The picture as it was; with <paramref name="clean"/> hidden.</summary>
    public void RevertMask(bool clean)
    {
        originalPixels.CopyTo(pixels, 0);
        if (clean) CleanAlpha();
    }

    public void CleanAlpha()
    {
        for (var i = 0; i < pixels.Length; i++) SetAlpha(i, 0);
    }

    void SetAlpha(int at, uint alpha) => pixels[at] = pixels[at] & 0xFFFFFF | alpha << 24;

    public void ApplyMaskToSprite()
    {
        texture.Apply();
        spriteRenderer.Picture = shown;
    }
}
