namespace Game.Effects;

/// <summary>
/// A photograph of a live thing, cut out along its edges, for a pad, a card or a button. It looks like the thing at this moment, and costs no more than any other picture.
/// <code>card.Picture = Portrait.Of(zebra);</code>
/// </summary>
public static class Portrait
{
    /// <summary>The layer of those who sit for a portrait. Nobody else is on the photograph.</summary>
    const int Sitter = 31;
    /// <summary>Ink lines lie outside of what they surround.</summary>
    const float Margin = 1.08f;

    /// <param name="thing">Who was made in this frame hasn't taken his pose yet: photograph him in the next one.</param>
    /// <param name="pixels">The longer side.</param>
    /// <returns>As a sprite it is as large as the thing. Its texture belongs to the caller.</returns>
    public static Picture Of(SceneObject thing, int pixels = 384)
    {
        var (middle, size) = (thing.Bounds.Center, Vector3.Max(thing.Bounds.Size * Margin, new(0.01f)));
        var density = pixels / MathF.Max(size.X, size.Y);
        using var film = new RenderTarget((int)MathF.Ceiling(size.X * density), (int)MathF.Ceiling(size.Y * density));
        var photographer = new SceneObject("Photographer") { Position = middle - new Vector3(0, 0, size.Z + 1) };
        var eye = photographer.Add<Camera>(c =>
        {
            c.Flat = true;
            c.FlatHeight = size.Y;
            c.Color = Color.Clear;
            c.Layers = 1 << Sitter;
            c.Target = film;
        });
        var parts = thing.AllBelow<Visual>().Select(part => part.Object).Distinct().Select(part => (part, part.Layer)).ToArray();
        foreach (var (part, _) in parts) part.Layer = Sitter;
        try
        {
            using var photo = Photo.Of(eye);
            // A photo is shown as it is. A portrait is shown small, and then its edges are smooth only with smaller copies.
            var print = new Texture(photo.Width, photo.Height);
            photo.Pixels.CopyTo(print.Pixels, 0);
            return new(print) { PixelsPerUnit = density };
        }
        finally
        {
            foreach (var (part, layer) in parts) part.Layer = layer;
            photographer.Destroy();
        }
    }
}
