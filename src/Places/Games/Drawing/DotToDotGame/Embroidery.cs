namespace Places.Games.Drawing.DotToDotGame;

/// <summary>
/// Crosses of wool in the colours of the animal hop onto a part that has just been uncovered, from the last button outwards, and melt into the picture that comes below them.
/// </summary>
public sealed class Embroidery : Component
{
    const float Apart = 0.4f, UnitsPerSecond = 14, Hop = 0.3f, Stays = 0.7f, Melts = 0.4f;

    readonly List<(Sprite Cross, float Begin)> crosses = [];
    float time;

    /// <param name="before">The picture as it is seen now.</param>
    /// <param name="after">The same one with the new part.</param>
    /// <param name="size">Of the picture, in units.</param>
    public void Sew(Texture before, Texture after, Vector2 size, Vector2 from)
    {
        Clear();
        var (columns, rows) = ((int)(size.X / Apart), (int)(size.Y / Apart));
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var share = new Vector2(column + 0.5f, row + 0.5f) / new Vector2(columns, rows);
                var (x, y) = ((int)(share.X * after.Width), (int)(share.Y * after.Height));
                if (after[x, y].A < 0.6f || before[x, y].A > 0.3f) continue;
                var place = (share - new Vector2(0.5f)) * size;
                crosses.Add((Cross(place, after[x, y]), Vector2.Distance(place, from) / UnitsPerSecond));
            }
    }

    Sprite Cross(Vector2 place, Color color) => new SceneObject("Cross", Object) { LocalPosition = place.Deep(), LocalScale = default }
        .Add<Sprite>(s => (s.Picture, s.Tint, s.Order) = (Media.Find<Picture>(Pictures.CrossStitch), Color.Lerp(color, Color.White, 0.2f).Fade(1), Cloth.Stitch));

    void Clear()
    {
        foreach (var (cross, _) in crosses) cross.Object.Destroy();
        crosses.Clear();
        time = 0;
    }

    public override void OnFrame()
    {
        if (crosses.Count == 0) return;
        time += Clock.Delta;
        foreach (var (cross, begin) in crosses)
        {
            var age = time - begin;
            if (age < 0 || cross.Tint.A == 0) continue;
            cross.Object.LocalScale = new(Ease.BackOut.At(Calc.Clamp01(age / Hop)));
            cross.Tint = cross.Tint.Fade(1 - Calc.Clamp01((age - Stays) / Melts));
        }
        if (crosses.TrueForAll(one => one.Cross.Tint.A == 0)) Clear();
    }
}
