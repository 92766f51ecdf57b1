namespace Engine.Interface;

/// <summary>White shapes to be tinted, for cards, pills and knobs that need no drawing of their own.</summary>
public static class Shapes
{
    const int Radius = 64;
    static readonly Dictionary<float, Picture> Cards = [];
    static Texture? disc;

    /// <summary>A full circle.</summary>
    public static Picture Disc => Card(Radius);

    /// <summary>
    /// A rectangle with round corners, to be used with <see cref="Filling.Sliced"/>. In a box that is smaller than its corners it becomes a pill.
    /// </summary>
    public static Picture Card(float radius) =>
        Cards.TryGetValue(radius, out var known) ? known : Cards[radius] = new(disc ??= Draw()) { PixelsPerUnit = 100 * Radius / radius, Border = new(Radius) };

    static Texture Draw()
    {
        var texture = new Texture(Radius * 2, Radius * 2);
        for (var y = 0; y < Radius * 2; y++)
            for (var x = 0; x < Radius * 2; x++)
            {
                var away = new Vector2(x + 0.5f - Radius, y + 0.5f - Radius).Length();
                texture.Pixels[y * Radius * 2 + x] = Color.White.Fade(Calc.Clamp01(Radius - 0.5f - away)).Packed;
            }
        return texture;
    }
}
