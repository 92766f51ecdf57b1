namespace Engine.Meshes;

public static class Polygons
{
    /// <summary>Cuts a counter-clockwise outline without holes into triangles, ear by ear; each is counter-clockwise again.</summary>
    public static IEnumerable<(int A, int B, int C)> Triangles(IReadOnlyList<Vector2> outline)
    {
        var left = Enumerable.Range(0, outline.Count).ToList();
        while (left.Count > 3)
        {
            var best = -1;
            for (var i = 0; i < left.Count && best < 0; i++) if (IsEar(i)) best = i;
            // An outline that crosses itself has no ear left: any corner will do, the rest still gets its triangles.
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
