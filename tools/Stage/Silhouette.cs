namespace Stage;

/// <summary>The outline of a picture, without its thin parts.</summary>
sealed class Silhouette
{
    const int Samples = 220;
    /// <summary>In units of the picture. Gaps and tips narrower than this are smoothed away. It looks at a pixel in each step.</summary>
    const float Soft = 0.32f, Step = 0.05f;
    const int Reach = (int)(Soft / Step);

    readonly Picture picture;
    readonly float unit;
    readonly int wide, high, step;

    public Silhouette(Picture picture)
    {
        (this.picture, unit, wide, high) = (picture, picture.PixelsPerUnit, picture.Texture.Width, picture.Texture.Height);
        step = (int)(unit * Step);
        Outline = Resample(Walk(Blurred()));
    }

    /// <summary>Places in equal steps, clockwise.</summary>
    public Vector2[] Outline { get; }

    /// <summary>Where the picture is, without its thin parts: the share of covered pixels around each pixel of a coarse copy.</summary>
    float[,] Blurred()
    {
        var (columns, rows) = (wide / step + 2 * Reach + 2, high / step + 2 * Reach + 2);
        var seen = new float[columns, rows];
        for (var x = 0; x < wide / step; x++)
            for (var y = 0; y < high / step; y++) seen[x + Reach + 1, y + Reach + 1] = picture.Texture.Pixels[x * step + y * step * wide] >> 24 > 128 ? 1 : 0;
        // Three times a box is nearly a bell.
        for (var time = 0; time < 3; time++) seen = Box(seen, Reach / 3);
        return seen;
    }

    static float[,] Box(float[,] seen, int reach)
    {
        var (columns, rows) = (seen.GetLength(0), seen.GetLength(1));
        var soft = new float[columns, rows];
        for (var x = reach; x < columns - reach; x++)
            for (var y = reach; y < rows - reach; y++)
            {
                var sum = 0f;
                for (var i = -reach; i <= reach; i++) for (var j = -reach; j <= reach; j++) sum += seen[x + i, y + j];
                soft[x, y] = sum / ((2 * reach + 1) * (2 * reach + 1));
            }
        return soft;
    }

    /// <summary>Walks round the picture with a hand on its edge, clockwise from its leftmost lowest place.</summary>
    List<Vector2> Walk(float[,] seen)
    {
        var (columns, rows) = (seen.GetLength(0), seen.GetLength(1));
        List<Vector2> longest = [];
        var known = new bool[columns, rows];
        for (var x = 1; x < columns - 1; x++)
            for (var y = 1; y < rows - 1; y++)
            {
                if (known[x, y] || !In(x, y) || In(x - 1, y)) continue;
                var way = Follow(x, y);
                if (way.Count > longest.Count) longest = way;
            }
        return longest;

        bool In(int x, int y) => seen[x, y] > 0.5f;

        List<Vector2> Follow(int x, int y)
        {
            (int X, int Y)[] around = [(-1, 0), (-1, 1), (0, 1), (1, 1), (1, 0), (1, -1), (0, -1), (-1, -1)];
            List<Vector2> way = [];
            var (at, back) = ((X: x, Y: y), 0);
            do
            {
                known[at.X, at.Y] = true;
                way.Add(Place(at.X, at.Y));
                var turn = Enumerable.Range(1, 8).Select(i => (back + i) % 8).FirstOrDefault(i => In(at.X + around[i].X, at.Y + around[i].Y), -1);
                if (turn < 0) break;
                at = (at.X + around[turn].X, at.Y + around[turn].Y);
                back = (turn + 5) % 8;
            }
            while (at != (x, y) && way.Count < columns * rows);
            return way;
        }
    }

    Vector2 Place(int x, int y) => new Vector2(x - Reach - 1, y - Reach - 1) * step / unit - new Vector2(wide, high) / unit / 2;

    static Vector2[] Resample(List<Vector2> way)
    {
        var length = way.Select((point, i) => Vector2.Distance(point, way[(i + 1) % way.Count])).Sum();
        var (points, gone, next) = (new List<Vector2>(), 0f, 0f);
        for (var i = 0; i < way.Count; i++)
        {
            var (from, to) = (way[i], way[(i + 1) % way.Count]);
            var far = Vector2.Distance(from, to);
            for (; next < gone + far && points.Count < Samples; next += length / Samples) points.Add(Vector2.Lerp(from, to, (next - gone) / far));
            gone += far;
        }
        return [.. points];
    }
}
