namespace Places.Games.Drawing.Shared;

/// <summary>A point of a line, in the sheet's pixels.</summary>
/// <param name="Half">Half of the line's width there.</param>
/// <param name="Along">How much of the line lies before it.</param>
readonly record struct LinePoint(Vector2 At, float Half, float Along);

/// <summary>
/// The way of a finger over the sheet. The finger is seen once a frame, and the line between two of its places must be smooth and reach it at once,
/// although nobody knows yet where it will go: so each piece guesses that the finger goes on turning as it did.
/// </summary>
sealed class StrokePath
{
    /// <summary>A finger that turns further than this in a frame means a corner.</summary>
    const float Corner = 75;
    /// <summary>Shorter moves wait for the next frame, because they have no clear direction.</summary>
    const float Least = 3;

    readonly List<LinePoint> piece = [];
    Vector2 way, chord;
    LinePoint end;

    /// <param name="number">Different for each stroke, so that the paint knows what is already its own.</param>
    public StrokePath(int number, Vector2 at, float half)
    {
        (Number, Half) = (number, half);
        end = new(at, half, 0);
    }

    public int Number { get; }
    /// <summary>On a colouring page, the region in which it stays.</summary>
    public int Region { get; init; }
    /// <summary>Half of its usual width.</summary>
    public float Half { get; }
    public Vector2 End => end.At;
    /// <summary>False when the last piece was the first one, or began at a corner: then it has a round end there.</summary>
    public bool GoesOn { get; private set; }

    /// <summary>The first touch: a dot.</summary>
    public IReadOnlyList<LinePoint> Dot()
    {
        piece.Clear();
        piece.Add(end);
        piece.Add(end with { At = end.At + new Vector2(0.01f, 0) });
        return piece;
    }

    /// <summary>The next piece of the line. It is empty when the finger rests.</summary>
    public IReadOnlyList<LinePoint> To(Vector2 place)
    {
        piece.Clear();
        var (from, step) = (end, place - end.At);
        var length = step.Length();
        if (length < Least) return piece;
        var on = step / length;
        var moved = chord != Vector2.Zero;
        var turn = moved ? MathF.Atan2(chord.X * on.Y - chord.Y * on.X, Vector2.Dot(chord, on)) : 0;
        var corner = MathF.Abs(turn) > Corner * Calc.ToRadians;
        GoesOn = moved && !corner;
        var (setsOut, arrives) = (GoesOn ? way : on, corner ? on : Turned(on, turn / 2));
        // A quick brush has less time to give off paint.
        var width = Half * Calc.Lerp(1.06f, 0.86f, Calc.Clamp01(length / (Half * 2.5f)));
        width = Calc.Lerp(from.Half, width, MathF.Min(1, length / (Half * 2)));
        // So short that no straight part of it is more than a fraction of a pixel beside the curve.
        var steps = corner ? 1 : Math.Clamp((int)MathF.Ceiling(MathF.Sqrt(MathF.Abs(turn) * length / 1.2f)), 1, 12);
        piece.Add(from);
        for (var i = 1; i <= steps; i++)
        {
            var t = i / (float)steps;
            var (t2, t3) = (t * t, t * t * t);
            var at = from.At * (2 * t3 - 3 * t2 + 1) + setsOut * length * (t3 - 2 * t2 + t) + place * (3 * t2 - 2 * t3) + arrives * length * (t3 - t2);
            piece.Add(new(at, Calc.Lerp(from.Half, width, t), from.Along + length * t));
        }
        (end, way, chord) = (piece[^1], arrives, on);
        return piece;
    }

    static Vector2 Turned(Vector2 way, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos);
    }
}
