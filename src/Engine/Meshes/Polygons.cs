namespace Engine.Meshes;

public static class Polygons
{
    /// <summary>Cuts an outline (counter-clockwise, without holes) into triangles, which are counter-clockwise too.</summary>
    public static IEnumerable<(int A, int B, int C)> Triangles(IReadOnlyList<Vector2> outline)
    {
        var left = Enumerable.Range(0, outline.Count).ToList();
        while (left.Count > 3)
        {
            var best = -1;
            for (var i = 0; i < left.Count && best < 0; i++) if (IsEar(i)) best = i;
            // When the outline crosses itself, there may be no corner left that can be cut off cleanly. Then any one will do, so that the rest still gets triangles.
            if (best < 0) best = 0;
            yield return (left[(best + left.Count - 1) % left.Count], left[best], left[(best + 1) % left.Count]);
            left.RemoveAt(best);
        }
        if (left.Count == 3) yield return (left[0], left[1], left[2]);

        bool IsEar(int i)
        {
            int ia = left[(i + left.Count - 1) % left.Count], ib = left[i], ic = left[(i + 1) % left.Count];
            var (a, b, c) = (outline[ia], outline[ib], outline[ic]);
            if (Cross(b - a, c - a) <= 1e-9f) return false;
            foreach (var other in left)
            {
                if (other == ia || other == ib || other == ic) continue;
                var p = outline[other];
                if (p != a && p != b && p != c && Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0) return false;
            }
            return true;
        }
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
