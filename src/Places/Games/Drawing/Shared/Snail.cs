namespace Places.Games.Drawing.Shared;

/// <summary>A snail in one line, for the hand that shows how to paint: the house winds outwards, then the foot, the neck and the head.</summary>
public static class Snail
{
    /// <summary>Turns of the house, and how much wider each is.</summary>
    const float Turns = 1.9f, Wider = 0.105f;

    /// <summary>A large one in the middle, and then its children around it.</summary>
    static readonly (Vector2 At, float Size)[] Family = [(new(0.45f, 0.5f), 1), (new(0.17f, 0.78f), 0.55f), (new(0.8f, 0.8f), 0.55f), (new(0.78f, 0.2f), 0.5f), (new(0.15f, 0.2f), 0.5f)];

    static readonly Vector2[] Line =
    [
        .. Enumerable.Range(0, 15).Select(static i =>
        {
            var turned = i / 14f * Turns;
            // It ends at the bottom, on its way to the right.
            var (sin, cos) = MathF.SinCos((turned - Turns - 0.25f) * MathF.Tau);
            return new Vector2(cos, sin) * (0.02f + turned * Wider);
        }),
        new(0.16f, -0.22f), new(0.3f, -0.2f), new(0.36f, -0.1f), new(0.37f, 0.04f), new(0.44f, 0.1f)
    ];

    /// <param name="number">Counts the snails; each has a place of its own.</param>
    /// <returns>Places in the world.</returns>
    public static IReadOnlyList<Vector3> On(Paper sheet, int number)
    {
        var (at, size) = Family[number % Family.Length];
        return [.. At(at, size, sheet.Size).Select(sheet.PlaceOf)];
    }

    /// <summary>The same as a child draws it, who doesn't take it so exactly.</summary>
    public static Deed Stroke(IReadOnlyList<Vector3> snail) => Deed.Drag([.. snail.Where(static (_, i) => i % 4 == 0).Select(static place => (Spot)Camera.Main!.ToScreen(place))]);

    /// <param name="at">The middle of the house on the picture, 0 to 1.</param>
    /// <param name="size">1 for one that is half as high as the picture.</param>
    /// <param name="sheet">Width and height of the picture, so that the house is round.</param>
    /// <returns>Places on the picture, 0 to 1.</returns>
    public static IEnumerable<Vector2> At(Vector2 at, float size, Vector2 sheet) => Line.Select(point => at + point * size * new Vector2(sheet.Y / sheet.X, 1));
}
