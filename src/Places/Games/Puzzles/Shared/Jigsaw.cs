namespace Places.Games.Puzzles.Shared;

/// <summary>One piece, in the units of the whole picture, whose middle is (0, 0).</summary>
/// <param name="Place">The middle of the piece without its knobs.</param>
/// <param name="Outline">As seen from there.</param>
/// <param name="From">Its lower left corner in the texture, from (0, 0) to (1, 1).</param>
public sealed record JigsawPiece(Vector2 Place, Vector2[] Outline, int[] Triangles, Vector2 From, Vector2 To)
{
    /// <summary>The middle of all that there is to see of it, with its knobs.</summary>
    public Vector2 Middle { get; } = (Outline.Aggregate(Vector2.Min) + Outline.Aggregate(Vector2.Max)) / 2;
}

/// <summary>Cuts a picture into pieces with knobs, row by row from the top: <c>foreach (var piece in Jigsaw.Cut(3, 3, size)) piece.Show(thing, texture, size);</c></summary>
public static class Jigsaw
{
    /// <summary>Half the neck of a knob, as a share of the shorter side.</summary>
    const float Neck = 0.1f;
    const int Steps = 6;
    /// <summary>The light comes from the upper left.</summary>
    static readonly Vector2 Light = Vector2.Normalize(new(-0.6f, 1));

    public static List<JigsawPiece> Cut(int columns, int rows, Vector2 size)
    {
        var cell = size / new Vector2(columns, rows);
        var shorter = MathF.Min(cell.X, cell.Y);
        // To which side each cut has its knob: the one below a piece, and the one on its right.
        var below = Knobs(columns, rows);
        var right = Knobs(columns, rows);
        var pieces = new List<JigsawPiece>();
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var half = cell / 2;
                List<Vector2> outline = [];
                // Clockwise from the upper left corner; a knob points outwards when it is positive.
                Side(outline, new(-half.X, half.Y), new(half.X, half.Y), row == 0 ? 0 : -below[column, row - 1], shorter);
                Side(outline, new(half.X, half.Y), new(half.X, -half.Y), column == columns - 1 ? 0 : right[column, row], shorter);
                Side(outline, new(half.X, -half.Y), new(-half.X, -half.Y), row == rows - 1 ? 0 : below[column, row], shorter);
                Side(outline, new(-half.X, -half.Y), new(-half.X, half.Y), column == 0 ? 0 : -right[column - 1, row], shorter);
                var place = new Vector2((column + 0.5f) * cell.X, size.Y - (row + 0.5f) * cell.Y) - size / 2;
                var corner = new Vector2(column, rows - 1 - row) / new Vector2(columns, rows);
                pieces.Add(new(place, [.. outline], FlatMesh.Inside(outline), corner, corner + Vector2.One / new Vector2(columns, rows)));
            }
        return pieces;
    }

    static int[,] Knobs(int columns, int rows)
    {
        var sides = new int[columns, rows];
        for (var i = 0; i < sides.Length; i++) sides[i % columns, i / columns] = World.Looks.Likely(0.5f) ? 1 : -1;
        return sides;
    }

    /// <summary>Adds the way from one corner to the next, without the last point.</summary>
    static void Side(List<Vector2> outline, Vector2 from, Vector2 to, int knob, float shorter)
    {
        outline.Add(from);
        if (knob == 0) return;
        var along = Vector2.Normalize(to - from);
        var middle = (from + to) / 2;
        var outwards = new Vector2(-along.Y, along.X) * knob;
        Bend(At(-0.3f, 0), At(0, -0.1f), At(-Neck, Neck));
        Bend(At(-2 * Neck, 3 * Neck), At(2 * Neck, 3 * Neck), At(Neck, Neck));
        Bend(At(0, -0.1f), At(0.3f, 0), to);
        outline.RemoveAt(outline.Count - 1);

        Vector2 At(float x, float y) => middle + (along * x + outwards * y) * shorter;

        void Bend(Vector2 leaving, Vector2 arriving, Vector2 end)
        {
            var start = outline[^1];
            for (var i = 1; i <= Steps; i++)
            {
                var (way, rest) = (i / (float)Steps, 1 - i / (float)Steps);
                outline.Add(start * (rest * rest * rest) + leaving * (3 * rest * rest * way) + arriving * (3 * rest * way * way) + end * (way * way * way));
            }
        }
    }

    /// <summary>Shows the piece with its part of the texture.</summary>
    /// <param name="size">Of the whole picture.</param>
    public static FlatMesh Show(this JigsawPiece piece, SceneObject thing, Texture? texture, Vector2 size, int order) => thing.Add<FlatMesh>(m =>
    {
        m.Places = [.. piece.Outline.Select(point => point.Deep())];
        m.Spots = texture is null ? [] : [.. piece.Outline.Select(point => (piece.Place + point) / size + new Vector2(0.5f))];
        (m.Triangles, m.Texture, m.Order) = (piece.Triangles, texture, order);
    });

    /// <summary>The edge of the cardboard: light above, dark below.</summary>
    public static FlatMesh ShowEdge(this JigsawPiece piece, SceneObject thing, float width, int order) => thing.Add<FlatMesh>(m =>
    {
        var (outline, count) = (piece.Outline, piece.Outline.Length);
        var (places, colors, triangles) = (new Vector3[count * 2], new Color[count * 2], new int[count * 6]);
        for (var i = 0; i < count; i++)
        {
            var way = Vector2.Normalize(outline[(i + 1) % count] - outline[(i + count - 1) % count]);
            var outwards = new Vector2(-way.Y, way.X);
            var lit = Vector2.Dot(outwards, Light);
            (places[i * 2], places[i * 2 + 1]) = (outline[i].Deep(), (outline[i] - outwards * width).Deep());
            colors[i * 2] = lit > 0 ? Color.White.Fade(0.25f + 0.55f * lit) : Color.Of("#2A1640").Fade(0.25f - 0.35f * lit);
            colors[i * 2 + 1] = colors[i * 2].Fade(0.1f);
            int[] corners = [i * 2, i * 2 + 1, (i + 1) % count * 2, i * 2 + 1, (i + 1) % count * 2 + 1, (i + 1) % count * 2];
            corners.CopyTo(triangles, i * 6);
        }
        (m.Places, m.Colors, m.Triangles, m.Order) = (places, colors, triangles, order);
    });
}
