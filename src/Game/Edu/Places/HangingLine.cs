namespace Game.Edu.Places;

/// <summary>A string on which things hang. It sags in its middle.</summary>
/// <param name="Ends">The height of both ends.</param>
sealed record HangingLine(float Left, float Right, float Ends, float Sag)
{
    public Vector2 At(float x)
    {
        var off = (x - (Left + Right) / 2) / (Right - Left) * 2;
        return new(x, Ends - Sag * (1 - off * off));
    }

    public void Put(SceneObject board, int order, string color) => new SceneObject("String", board).Add<Line>(l =>
        {
            l.Own = true;
            l.Width = 0.07f * board.WorldScale.X;
            l.Tint = Color.Of(color);
            l.Order = order;
            l.Points = [.. Enumerable.Range(0, 25).Select(i => At(Calc.Lerp(Left, Right, i / 24f)).Deep())];
        });
}
