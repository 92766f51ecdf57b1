namespace Engine.Walking;

/// <summary>
/// A floor for somebody of a certain width: the edges that he has to keep away from, and the points where he can walk around corners.
/// It is built anew for each route, which is fast, because a room for children has only some dozen corners.
/// </summary>
sealed class Ground
{
    /// <summary>An edge, and the direction from it towards the floor.</summary>
    readonly record struct Edge(Vector2 A, Vector2 B, Vector2 Free)
    {
        public Vector2 Nearest(Vector2 to)
        {
            var way = B - A;
            return A + way * Calc.Clamp01(Vector2.Dot(to - A, way) / way.LengthSquared());
        }
    }

    const float Hair = 1e-3f;

    readonly List<Vector2[]> areas = [], holes = [];
    readonly List<Edge> edges = [];
    readonly float radius;

    public Ground(WalkFloor floor, float radius, SceneObject? except)
    {
        this.radius = MathF.Max(radius, 0.01f);
        Height = floor.Object.Position.Y;
        foreach (var area in floor.Areas) areas.Add(InWorld(area));
        foreach (var hole in floor.Holes) holes.Add(InWorld(hole));
        foreach (var thing in WalkRunner.Obstacles) if (!ReferenceEquals(thing.Object, except) && thing.Stands(Height)) holes.Add(thing.Outline());
        FindEdges();
        FindTurns();

        Vector2[] InWorld(Vector2[] outline) => Array.ConvertAll(outline, p => floor.Object.ToWorld(p.At(0)).OnGround());
    }

    public float Height { get; }

    /// <summary>The points at which a shortest route can bend.</summary>
    public List<Vector2> Turns { get; } = [];

    /// <summary>Whether he can stand there.</summary>
    public bool Free(Vector2 at)
    {
        if (!Open(at)) return false;
        foreach (var edge in edges) if ((edge.Nearest(at) - at).LengthSquared() < Near) return false;
        return true;
    }

    /// <summary>Whether he can go straight from one free place to another.</summary>
    public bool Clear(Vector2 from, Vector2 to)
    {
        var (low, high) = (Vector2.Min(from, to) - new Vector2(radius), Vector2.Max(from, to) + new Vector2(radius));
        foreach (var edge in edges)
        {
            if (MathF.Max(edge.A.X, edge.B.X) < low.X || MathF.Min(edge.A.X, edge.B.X) > high.X ||
                MathF.Max(edge.A.Y, edge.B.Y) < low.Y || MathF.Min(edge.A.Y, edge.B.Y) > high.Y) continue;
            if (Cross(from, to, edge.A, edge.B, out _)) return false;
            var path = new Edge(from, to, default);
            if ((edge.Nearest(from) - from).LengthSquared() < Near || (edge.Nearest(to) - to).LengthSquared() < Near) return false;
            if (from != to && ((path.Nearest(edge.A) - edge.A).LengthSquared() < Near || (path.Nearest(edge.B) - edge.B).LengthSquared() < Near)) return false;
        }
        return true;
    }

    /// <summary>The nearest accepted place where he can stand.</summary>
    public Vector2? Nearest(Vector2 to, Func<Vector2, bool>? accept = null)
    {
        if (Free(to) && (accept is null || accept(to))) return to;
        var spots = new List<Vector2>(Turns);
        foreach (var edge in edges)
        {
            var beside = edge.Nearest(to);
            spots.Add(PushFree(beside + edge.Free * (radius + Hair)));
            if (Calc.Normal((to - beside).Deep()).Flat() is var way && way != Vector2.Zero) spots.Add(PushFree(beside + way * (radius + Hair)));
        }
        spots.Sort((a, b) => (a - to).LengthSquared().CompareTo((b - to).LengthSquared()));
        foreach (var spot in spots) if (Free(spot) && (accept is null || accept(spot))) return spot;
        return null;
    }

    /// <summary>Moves a place away from edges that are too close.</summary>
    public Vector2 PushFree(Vector2 at)
    {
        for (var round = 0; round < 8; round++)
        {
            var pushed = false;
            foreach (var edge in edges)
            {
                var beside = edge.Nearest(at);
                var way = at - beside;
                var distance = way.Length();
                if (distance * distance >= Near) continue;
                at = beside + (distance < Hair || Vector2.Dot(way, edge.Free) < -Hair * distance ? edge.Free : way / distance) * (radius + Hair);
                pushed = true;
            }
            if (!pushed) break;
        }
        return at;
    }

    /// <summary>The square of the distance that he keeps, a little smaller because of rounding errors.</summary>
    float Near => (radius - Hair) * (radius - Hair);

    /// <summary>Every walker asks this in every frame, so there are no closures, which would need memory.</summary>
    bool Open(Vector2 at)
    {
        foreach (var hole in holes) if (Inside(hole, at)) return false;
        foreach (var area in areas) if (Inside(area, at)) return true;
        return false;
    }

    static bool Inside(Vector2[] outline, Vector2 at)
    {
        var inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            var (a, b) = (outline[i], outline[j]);
            if (a.Y > at.Y != b.Y > at.Y && at.X < (b.X - a.X) * (at.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }

    /// <summary>Finds the edges. Outlines may overlap and share sides, so an edge is a line with floor on one side only.</summary>
    void FindEdges()
    {
        var lines = new List<(Vector2 A, Vector2 B)>();
        foreach (var outline in areas.Concat(holes))
            for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
                if ((outline[i] - outline[j]).LengthSquared() > Hair * Hair) lines.Add((outline[j], outline[i]));
        var cuts = new List<float>();
        foreach (var (a, b) in lines)
        {
            var way = b - a;
            cuts.Clear();
            cuts.AddRange([0, 1]);
            foreach (var (c, d) in lines)
            {
                if (Cross(a, b, c, d, out var at)) cuts.Add(at);
                // Lines are also cut where a corner of another outline touches them.
                if (Vector2.Dot(c - a, way) / way.LengthSquared() is > 0 and < 1 and var on && (a + way * on - c).LengthSquared() < Hair * Hair) cuts.Add(on);
            }
            cuts.Sort();
            var side = Vector2.Normalize(new(-way.Y, way.X));
            for (var i = 1; i < cuts.Count; i++)
            {
                var (from, to) = (a + way * cuts[i - 1], a + way * cuts[i]);
                if ((to - from).LengthSquared() < Hair * Hair) continue;
                var (left, right) = (Open((from + to) / 2 + side * Hair), Open((from + to) / 2 - side * Hair));
                if (left != right) edges.Add(new(from, to, left ? side : -side));
            }
        }
    }

    /// <summary>Adds some points around each corner that sticks out, on the circle on which one walks around it.</summary>
    void FindTurns()
    {
        for (var i = 0; i < edges.Count; i++)
            for (var j = i + 1; j < edges.Count; j++)
            {
                var (a, b) = (edges[i], edges[j]);
                if (Meet(a, b) is not { } corner) continue;
                var far = (b.A - corner).LengthSquared() > (b.B - corner).LengthSquared() ? b.A : b.B;
                if (Vector2.Dot(a.Free, far - corner) > -Hair * 0.1f) continue;
                var span = MathF.Acos(Math.Clamp(Vector2.Dot(a.Free, b.Free), -1, 1));
                var steps = (int)MathF.Ceiling(span / 0.7f);
                // A gentle bend, as at a round pond, needs only one point.
                var first = span < 0.6f ? 0.5f : 0;
                var step = first > 0 ? 1 : 1f / steps;
                var reach = (radius + Hair * 2) / MathF.Cos(span * MathF.Min(step, 0.5f + first) / 2);
                var turn = MathF.Atan2(a.Free.X * b.Free.Y - a.Free.Y * b.Free.X, Vector2.Dot(a.Free, b.Free));
                for (var share = first; share < 1.001f; share += step)
                {
                    var (sin, cos) = MathF.SinCos(turn * share);
                    var spot = corner + new Vector2(a.Free.X * cos - a.Free.Y * sin, a.Free.X * sin + a.Free.Y * cos) * reach;
                    if (Free(spot)) Turns.Add(spot);
                }
            }
    }

    static Vector2? Meet(in Edge a, in Edge b)
    {
        if (Same(a.A, b.A) || Same(a.A, b.B)) return a.A;
        return Same(a.B, b.A) || Same(a.B, b.B) ? a.B : null;
        static bool Same(Vector2 one, Vector2 two) => (one - two).LengthSquared() < 4 * Hair * Hair;
    }

    static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d, out float at)
    {
        var (one, two) = (b - a, d - c);
        var slope = one.X * two.Y - one.Y * two.X;
        at = 0;
        if (MathF.Abs(slope) < 1e-9f) return false;
        var way = c - a;
        at = (way.X * two.Y - way.Y * two.X) / slope;
        var other = (way.X * one.Y - way.Y * one.X) / slope;
        return at is >= 0 and <= 1 && other is >= 0 and <= 1;
    }
}
