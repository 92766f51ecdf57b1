using Places.Games.Drawing.DotToDotGame;

namespace Stage;

/// <summary>
/// Finds the dots of a hidden picture: corners and bends of its outline that tell the shape best, so far apart that a small finger hits only one. They are cut into
/// segments, and each gets circles over the part of the picture beside it.
/// </summary>
sealed class DotTracer(Picture picture)
{
    const int Fewest = 14, Most = 19, InSegment = 6;
    /// <summary>In units of the cloth: between two dots, and how far a line may miss the outline.</summary>
    const float Apart = 1.35f, Good = 0.35f;
    /// <summary>A grid of circles covers the picture. Inside the inner radius each reaches the corners of its square.</summary>
    const float Grid = 1.8f;
    const int Radius = 200, InnerRadius = 132;

    readonly float unit = picture.PixelsPerUnit;
    readonly int wide = picture.Texture.Width, high = picture.Texture.Height;

    public DotShape Trace()
    {
        var outline = new Silhouette(picture).Outline;
        var best = Best(outline);
        var shape = new DotShape();
        foreach (var dot in FromShortestGap(best, outline)) shape.AddDot(new(MathF.Round(dot.X, 2), MathF.Round(dot.Y, 2), 0), editorMode: false);
        var segments = Math.Clamp((int)MathF.Round(shape.dots.Count / (float)InSegment), 2, 4);
        for (var k = 1; k < segments; k++) shape.segments.Add(shape.dots.Count * k / segments);
        Cover(shape);
        return shape;
    }

    /// <summary>The fewest dots whose lines keep near the outline.</summary>
    static List<int> Best(Vector2[] outline)
    {
        var cost = Costs(outline);
        List<int> best = [];
        for (var count = Fewest; count <= Most; count++)
        {
            var (found, misses) = Polygon(outline, cost, count);
            if (found.Count == 0) break;
            best = found;
            if (misses < Good * Good) break;
        }
        return best;
    }

    /// <summary>How far the line between two places misses the outline between them: the largest distance counts, squared, and a little of all others.</summary>
    static float[,] Costs(Vector2[] outline)
    {
        var n = outline.Length;
        var cost = new float[n, n];
        for (var i = 0; i < n; i++)
            for (var step = 1; step < n / 3; step++)
            {
                var (from, to) = (outline[i], outline[(i + step) % n]);
                if (Vector2.Distance(from, to) < Apart)
                {
                    cost[i, (i + step) % n] = float.MaxValue;
                    continue;
                }
                var (worst, sum) = (0f, 0f);
                for (var k = 1; k < step; k++)
                {
                    var far = FromLine(outline[(i + k) % n], from, to);
                    (worst, sum) = (MathF.Max(worst, far), sum + far);
                }
                cost[i, (i + step) % n] = worst + sum / n;
            }
        return cost;
    }

    static float FromLine(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var share = Math.Clamp(Vector2.Dot(point - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.DistanceSquared(point, from + way * share);
    }

    /// <summary>The best round way over so many places. A few beginnings are tried. Dots of other parts of the outline may come too near: then one of them is forbidden.</summary>
    static (List<int> Dots, float Misses) Polygon(Vector2[] outline, float[,] cost, int count)
    {
        var (n, forbidden) = (outline.Length, new HashSet<int>());
        for (var attempt = 0; attempt < 60; attempt++)
        {
            var (best, least) = (new List<int>(), float.MaxValue);
            for (var start = 0; start < n / 4; start += 3)
            {
                if (forbidden.Contains(start)) continue;
                var (dots, sum) = From(start);
                if (sum < least) (best, least) = (dots, sum);
            }
            if (best.Count == 0) return ([], 0);
            var near = (from a in best from b in best where a < b && Vector2.Distance(outline[a], outline[b]) < Apart select (a, b)).ToList();
            if (near.Count == 0) return (best, Enumerable.Range(0, count).Max(i => cost[best[i], best[(i + 1) % count]]));
            // The one at the blunter corner says less.
            var (first, second) = near[0];
            forbidden.Add(Bluntness(first) > Bluntness(second) ? first : second);
        }
        return ([], 0);

        float Bluntness(int i) => Vector2.Dot(Vector2.Normalize(outline[i] - outline[(i + n - 8) % n]), Vector2.Normalize(outline[(i + 8) % n] - outline[i]));

        (List<int>, float) From(int start)
        {
            var (sums, before) = (new float[count + 1, n + 1], new int[count + 1, n + 1]);
            for (var k = 0; k <= count; k++) for (var i = 0; i <= n; i++) sums[k, i] = float.MaxValue;
            sums[0, 0] = 0;
            for (var k = 1; k <= count; k++)
                for (var i = k; i <= n; i++)
                {
                    if (i < n && (k == count || forbidden.Contains((start + i) % n)) || i == n && k < count) continue;
                    for (var j = Math.Max(k - 1, i - n / 3 + 1); j < i; j++)
                    {
                        var step = cost[(start + j) % n, (start + i) % n];
                        if (sums[k - 1, j] == float.MaxValue || step == float.MaxValue || sums[k - 1, j] + step >= sums[k, i]) continue;
                        (sums[k, i], before[k, i]) = (sums[k - 1, j] + step, j);
                    }
                }
            if (sums[count, n] == float.MaxValue) return ([], float.MaxValue);
            List<int> dots = [];
            for (var (k, i) = (count, n); k > 0; k--) dots.Add((start + (i = before[k, i])) % n);
            dots.Reverse();
            return (dots, sums[count, n]);
        }
    }

    /// <summary>The chain stays open. Nobody misses the shortest line near the ground.</summary>
    static IEnumerable<Vector2> FromShortestGap(List<int> dots, Vector2[] outline)
    {
        var places = dots.ConvertAll(dot => outline[dot]);
        var ground = places.Min(place => place.Y);
        var first = Enumerable.Range(0, places.Count).MinBy(i => (places[i], places[(i + places.Count - 1) % places.Count]) is var (a, b) ? Vector2.Distance(a, b) + 0.6f * ((a.Y + b.Y) / 2 - ground) : 0);
        return places.Skip(first).Concat(places.Take(first));
    }

    void Cover(DotShape shape)
    {
        var segments = shape.segments.Count + 1;
        var circles = Enumerable.Range(0, segments).Select(_ => new List<Vector2>()).ToArray();
        var (across, up) = ((int)MathF.Ceiling(wide / unit / Grid), (int)MathF.Ceiling(high / unit / Grid));
        for (var x = 0; x < across; x++)
            for (var y = 0; y < up; y++)
            {
                var middle = new Vector2(x - (across - 1) / 2f, y - (up - 1) / 2f) * Grid;
                if (Shows(middle)) circles[Nearest(shape, middle)].Add(middle);
            }
        for (var k = 0; k < segments; k++)
        {
            foreach (var circle in circles[k]) shape.AddMaskDot(new(MathF.Round(circle.X, 2), MathF.Round(circle.Y, 2), 0), Radius, InnerRadius);
            if (k < segments - 1) shape.maskSegments.Add(shape.maskDots.Count);
        }
    }

    /// <summary>Whether there is anything of the picture in this square.</summary>
    bool Shows(Vector2 middle)
    {
        for (var x = -Grid / 2; x <= Grid / 2; x += 0.1f)
            for (var y = -Grid / 2; y <= Grid / 2; y += 0.1f)
            {
                var (column, row) = ((int)((middle.X + x) * unit + wide / 2f), (int)((middle.Y + y) * unit + high / 2f));
                if (column >= 0 && row >= 0 && column < wide && row < high && picture.Texture.Pixels[column + row * wide] >> 24 > 20) return true;
            }
        return false;
    }

    static int Nearest(DotShape shape, Vector2 point)
    {
        var line = Enumerable.Range(1, shape.dots.Count - 1).MinBy(i => FromLine(point, shape.dots[i - 1].Flat(), shape.dots[i].Flat()));
        return shape.GetSegmentForDotIndex(line);
    }
}
