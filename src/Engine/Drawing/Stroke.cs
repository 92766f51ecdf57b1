namespace Engine.Drawing;

/// <summary>
/// Turns a row of points into a band: round at its corners and ends, with soft edges one pixel wide. No part of it is drawn twice,
/// so it can be transparent. It always faces the camera.
/// </summary>
static class Stroke
{
    /// <summary>A cut through the band: both its ends, and the directions that lead out of it there.</summary>
    readonly record struct Rib(Vector3 Left, Vector3 LeftOut, Vector3 Right, Vector3 RightOut, float Along);

    static readonly List<Vector3> Points = [];
    static readonly List<Rib> Ribs = [];

    /// <param name="painter">Where the band is drawn.</param>
    /// <param name="row">Places in the world. Points at the same place count once.</param>
    /// <param name="width">The width at the first point.</param>
    /// <param name="endWidth">The width at the last point.</param>
    /// <param name="texture">Repeated along the band; its upper edge is on the left side.</param>
    /// <param name="ink">See <see cref="Batch.Ink"/>.</param>
    /// <param name="round">Makes the ends half circles; otherwise they are cut off.</param>
    /// <param name="leftShare">How much of the width lies on the left side of the points.</param>
    /// <param name="begun">The length of the texture that was used up before this band.</param>
    /// <param name="setsOut">The exact direction of the curve at its first point. Without it the direction of the first straight piece counts.</param>
    /// <param name="arrives">The same for its last point.</param>
    public static void Draw(Painter painter, ReadOnlySpan<Vector3> row, float width, float endWidth, Texture texture, uint ink, bool round = true, float leftShare = 0.5f,
        float begun = 0, Vector3 setsOut = default, Vector3 arrives = default)
    {
        Points.Clear();
        Ribs.Clear();
        foreach (var point in row)
            if (Points.Count == 0 || (point - Points[^1]).LengthSquared() > 1e-8f) Points.Add(point);
        if (Points.Count == 0) return;
        // A single point is a dot.
        if (Points.Count == 1) Points.Add(Points[0] + painter.Across * 1e-3f);
        Measure(painter, width, endWidth, round, leftShare, begun, setsOut, arrives);
        Fill(painter, texture, ink, width);
    }

    static void Measure(Painter painter, float from, float to, bool round, float leftShare, float along, Vector3 setsOut, Vector3 arrives)
    {
        var count = Points.Count;
        for (var i = 0; i < count; i++)
        {
            var point = Points[i];
            var width = from + (to - from) * i / (count - 1);
            var (left, right) = (width * leftShare, width * (1 - leftShare));
            var sight = painter.SightOf(point);
            var coming = point - Points[Math.Max(i - 1, 0)];
            var going = Points[Math.Min(i + 1, count - 1)] - point;
            along += coming.Length();
            if (i == 0 && setsOut != default) going = setsOut;
            if (i == count - 1 && arrives != default) coming = arrives;
            if (i == 0) End(point, Calc.Normal(-going), Side(sight, going), left, right, along, first: true);
            else if (i == count - 1) End(point, Calc.Normal(coming), Side(sight, coming), left, right, along, first: false);
            else Join(point, coming, going, sight, left, right, along, painter.PixelAt(point));
        }

        void End(Vector3 point, Vector3 way, Vector3 side, float left, float right, float at, bool first)
        {
            var steps = round ? Steps(left / painter.PixelAt(point)) : 0;
            for (var i = 0; i <= steps; i++)
            {
                var (sin, cos) = steps == 0 ? (1f, 0f) : MathF.SinCos(MathF.PI / 2 * (first ? i : steps - i) / steps);
                var (toLeft, toRight) = (way * cos + side * sin, way * cos - side * sin);
                Add(new(point + toLeft * left, toLeft, point + toRight * right, toRight, at + (first ? -cos : cos) * left));
            }
        }
    }

    /// <summary>
    /// In a bend that is tighter than the band is wide, the inner side stays where it is. If it went backwards, the band would fold over itself.
    /// </summary>
    static void Add(Rib rib)
    {
        if (Ribs.Count > 0)
        {
            var last = Ribs[^1];
            var way = rib.Left + rib.Right - last.Left - last.Right;
            if (Vector3.Dot(rib.Left - last.Left, way) < 0) rib = rib with { Left = last.Left, LeftOut = last.LeftOut };
            else if (Vector3.Dot(rib.Right - last.Right, way) < 0) rib = rib with { Right = last.Right, RightOut = last.RightOut };
        }
        Ribs.Add(rib);
    }

    static int Steps(float pixels) => Math.Clamp((int)MathF.Sqrt(pixels * 3), 3, 16);

    /// <summary>The direction to the left of somebody who walks this way and is seen from above.</summary>
    static Vector3 Side(Vector3 sight, Vector3 way)
    {
        var side = Calc.Normal(Vector3.Cross(sight, way));
        return side == Vector3.Zero ? Calc.Normal(Vector3.Cross(sight, Vector3.UnitX)) : side;
    }

    static void Join(Vector3 point, Vector3 coming, Vector3 going, Vector3 sight, float left, float right, float along, float pixel)
    {
        var (before, after) = (Side(sight, coming), Side(sight, going));
        var straight = Vector3.Dot(before, after);
        var middle = Calc.Normal(before + after);
        if (middle == Vector3.Zero) middle = Calc.Normal(coming);
        var longer = 1 / MathF.Max(0.1f, Vector3.Dot(middle, before));
        if (straight > 0.96f)
        {
            Add(new(point + middle * left * longer, middle, point - middle * right * longer, -middle, along));
            return;
        }
        // On the inner side of a bend both pieces meet in one point, on the outer side an arc connects them.
        var toLeft = Vector3.Dot(Vector3.Cross(coming, going), sight) > 0;
        var (inner, outer) = toLeft ? (left, right) : (right, left);
        var room = MathF.Min(coming.Length(), going.Length());
        var meeting = middle * MathF.Min(inner * longer, MathF.Sqrt(room * room + inner * inner));
        // When the line turns back on the spot, the arc goes around its end.
        var aside = Calc.Normal(after - before * straight);
        if (aside == Vector3.Zero) aside = Calc.Normal(toLeft ? -coming : coming);
        var angle = MathF.Acos(Math.Clamp(straight, -1, 1));
        var steps = Math.Max(2, (int)MathF.Ceiling(Steps(outer / pixel) * 2 * angle / MathF.PI));
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(angle * i / steps);
            var way = before * cos + aside * sin;
            Add(toLeft ? new(point + meeting, middle, point - way * outer, -way, along) : new(point + way * outer, way, point - meeting, -middle, along));
        }
    }

    static void Fill(Painter painter, Texture texture, uint ink, float width)
    {
        if (!ReferenceEquals(texture, Texture.White)) texture.Band = true;
        var length = 1 / MathF.Max(1e-4f, width * texture.Width / texture.Height);
        for (var i = 1; i < Ribs.Count; i++)
        {
            var (a, b) = (Ribs[i - 1], Ribs[i]);
            var soft = painter.PixelAt(a.Left) / 2;
            var corners = painter.Batch.Add(texture, 3);
            var (u, w) = (a.Along * length, b.Along * length);
            var (al, ar, bl, br) = (a.Left - a.LeftOut * soft, a.Right - a.RightOut * soft, b.Left - b.LeftOut * soft, b.Right - b.RightOut * soft);
            corners[0] = new(a.Left + a.LeftOut * soft, new(u, 1), 0);
            corners[1] = new(b.Left + b.LeftOut * soft, new(w, 1), 0);
            corners[2] = new(bl, new(w, 1), ink);
            corners[3] = new(al, new(u, 1), ink);
            corners[4] = corners[3];
            corners[5] = corners[2];
            corners[6] = new(br, new(w, 0), ink);
            corners[7] = new(ar, new(u, 0), ink);
            corners[8] = corners[7];
            corners[9] = corners[6];
            corners[10] = new(b.Right + b.RightOut * soft, new(w, 0), 0);
            corners[11] = new(a.Right + a.RightOut * soft, new(u, 0), 0);
        }
    }
}
