namespace Game.Effects.Painters;

/// <summary>
/// Paints circles onto the picture of a plane in the world, and tells how much of it is done:
/// <code>
/// var painter = new MaterialPainter(page, isReplaceColor: true, isFillTexture: false, gold, mask, default, 1024, 1024);
/// painter.Restart();
/// painter.PaintCircle(0.5f, 0.5f, 0.12f);
/// if (painter.GetFillRate() > 0.9f) Done();
/// </code>
/// </summary>
/// <param name="plane">Has a model whose first material shows the picture.</param>
/// <param name="isReplaceColor">Only what has the mask's colour takes paint.</param>
/// <param name="isFillTexture">Paints on a new texture in one colour, which the material's surface finds as "_Mask"; otherwise on a copy of the material's own picture.</param>
/// <param name="width">In pixels. A copy is as large as its original.</param>
public sealed class MaterialPainter(SceneObject plane, bool isReplaceColor, bool isFillTexture, Color paintColor, Color maskColor, Color fillTextureColor, int width, int height)
{
    const string textureName = "_Mask";
    const int checkEmptySpaceStep = 64;

    readonly Model render = plane.Get<Model>()!;
    readonly uint mask = maskColor.Packed;
    Material? material;
    Texture? texture;
    int unfilledPixelsCountTotal;

    public bool IsReady => texture is not null;

    /// <summary>Begins with the picture that the material shows now. After a restart this is what has been painted, unless the material gets another one.</summary>
    public void Restart()
    {
        material = render.Own();
        var picture = isFillTexture ? null : material.Texture;
        var (wide, high) = (picture?.Width ?? width, picture?.Height ?? height);
        // New memory for each picture would take longer than a frame.
        if (texture is null || texture.Width != wide || texture.Height != high)
        {
            texture?.Dispose();
            texture = new(wide, high) { Mips = false };
        }
        if (isFillTexture)
        {
            texture.Fill(fillTextureColor);
            material.Set(textureName, texture);
        }
        else
        {
            picture?.Pixels.CopyTo(texture.Pixels, 0);
            texture.Apply();
            material.Texture = texture;
        }
        unfilledPixelsCountTotal = CountUnfilled();
    }

    /// <summary>From 0 to 1. A picture in which there was nothing to paint is full.</summary>
    public float GetFillRate() => unfilledPixelsCountTotal == 0 ? 1 : 1 - (float)CountUnfilled() / unfilledPixelsCountTotal;

    /// <summary>It looks only at one pixel in 64, so it may be asked in every frame.</summary>
    int CountUnfilled()
    {
        var count = 0;
        if (texture is not null)
            for (var i = 0; i < texture.Pixels.Length; i += checkEmptySpaceStep) if (IsMask(texture.Pixels[i])) count++;
        return count;
    }

    /// <param name="x">From 0 on the left to 1.</param>
    /// <param name="y">From 0 at the bottom to 1.</param>
    /// <param name="radius">A share of the picture's width.</param>
    public void PaintCircle(float x, float y, float radius) => PaintCircle(x, y, radius, paintColor);

    public void PaintCircle(float x, float y, float radius, Color color)
    {
        if (texture is null) return;
        DrawCircle(Math.Clamp((int)(texture.Width * x), 0, texture.Width - 1), Math.Clamp((int)(texture.Height * y), 0, texture.Height - 1), (int)(texture.Width * radius), color);
    }

    /// <summary>Floods the picture from its middle when the value grows from 0 to 1.</summary>
    public void Effect(float value) => Effect(value, paintColor);

    public void Effect(float value, Color color)
    {
        if (texture is not null) DrawCircle(texture.Width / 2, texture.Height / 2, (int)(Math.Max(texture.Width, texture.Height) * 0.7f * value), color);
    }

    void DrawCircle(int x, int y, int radius, Color color)
    {
        var (pixels, paint) = (texture!.Pixels, color.Packed);
        var (left, right) = (Math.Max(0, x - radius), Math.Min(texture.Width, x + radius));
        var (bottom, top) = (Math.Max(0, y - radius), Math.Min(texture.Height, y + radius));
        for (var row = bottom; row < top; row++)
        {
            var rest = radius * radius - (y - row) * (y - row);
            if (rest <= 0) continue;
            var reach = (int)Math.Sqrt(rest - 1);
            var (from, to) = (Math.Max(left, x - reach), Math.Min(right, x + reach + 1));
            var line = pixels.AsSpan(row * texture.Width + from, to - from);
            if (!isReplaceColor) line.Fill(paint);
            else foreach (ref var pixel in line) if (IsMask(pixel)) pixel = paint;
        }
        // Sending the whole picture for each circle would take most of a frame.
        texture.Apply(left, bottom, right - left, top - bottom);
    }

    bool IsMask(uint pixel) => pixel == mask || ColorsEqual(pixel, mask);

    /// <summary>Graphics cards round colours, so they may differ a little.</summary>
    static bool ColorsEqual(uint a, uint b)
    {
        for (var channel = 0; channel < 32; channel += 8)
            if (Math.Abs((int)(a >> channel & 255) - (int)(b >> channel & 255)) > 3) return false;
        return true;
    }

    /// <summary>Frees the picture. The plane shows none until it gets another one.</summary>
    public void Destroy()
    {
        if (texture is null) return;
        if (isFillTexture) material!.Set(textureName, (Texture?)null);
        else if (material!.Texture == texture) material.Texture = null;
        texture.Dispose();
        texture = null;
    }
}
