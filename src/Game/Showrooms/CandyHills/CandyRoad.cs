namespace Game.Showrooms.CandyHills;

/// <summary>Six hundred metres of cake with icing: climbs, bumps, and three ramps from which trucks fly.</summary>
sealed class CandyRoad
{
    public const float Finish = 600;

    /// <summary>The number of knots in one piece of the road. Only the pieces in the picture are drawn.</summary>
    const int PieceLength = 5;

    /// <summary>The crests and valleys from left to right. At a lip the road still climbs and then suddenly falls: it is the end of a ramp.</summary>
    static readonly (float X, float Y, bool Lip)[] Line =
    [
        (-46, 17, false), (-20, 0, false), (14, 0, false), (27, 1.5f, false), (39, 0, false), (54, 3, false), (70, -0.6f, false),
        // Many small bumps in a row.
        (79, 0.9f, false), (86, -0.4f, false), (93, 0.9f, false), (100, -0.4f, false), (107, 0.9f, false), (115, -0.4f, false),
        // A long climb, then down to the first ramp.
        (138, 6, false), (146, 5.6f, false), (172, -2.5f, false), (182, -2.6f, false), (194, 0.6f, true), (201, -3.4f, false), (212, -4.4f, false), (232, -8, false),
        (248, -4, false), (258, -4.4f, false), (268, -3, false), (280, -6, false),
        // Two hills like the back of a camel.
        (298, 0.5f, false), (312, -3.6f, false), (328, 2.5f, false), (338, 2.2f, false), (352, -1, false), (362, -1, false), (374, 2.8f, true), (383, -2, false), (396, -3.5f, false), (414, -6.5f, false),
        // Waves of cream, each higher than the last.
        (428, -4.4f, false), (440, -6, false), (454, -2.4f, false), (468, -5, false), (486, 1.5f, false), (496, 1.3f, false), (514, -3.5f, false), (524, -3.5f, false), (536, -0.2f, true), (545, -4.5f, false),
        (558, -6, false), (574, -8, false), (588, -8, false), (640, -8, false), (668, 8, false),
    ];

    /// <summary>The places where trucks take off. Stars hang there.</summary>
    public static readonly float[] Lips = [.. Line.Where(k => k.Lip).Select(k => k.X)];

    readonly List<Vector2> _line = [];

    public CandyRoad(Scene scene, int order)
    {
        var (cake, icing, cream) = (Media.Find<Texture>(Pictures.CakeInside), Media.Find<Texture>(Pictures.IcingEdge), Media.Find<Texture>(Pictures.CreamLayer));
        var top = new ShapeLook { Fill = cake, FillHeight = 4, Edge = icing, EdgeWidth = 1.5f };
        var bottom = new ShapeLook { Fill = cake, FillHeight = 4, FillColor = Color.Of("#D9B5B0"), Edge = cream, EdgeWidth = 0.55f };
        var (above, below) = (0f, 0f);
        for (var first = 0; first < Line.Length - 1; first += PieceLength)
        {
            var piece = scene.Put("Road");
            piece.Layer = Layers.Named("Ground");
            var outline = Layer(piece, first, 0, top, order, ref above).Outline;
            _line.AddRange(first == 0 ? outline : outline.Skip(1));
            piece.Add<FlatEdge>(e => e.Grip = 1);
            Layer(scene.Put("Second layer", piece), first, -3.2f, bottom, order + 1, ref below);
        }
    }

    static SpriteShape Layer(SceneObject piece, int first, float lower, ShapeLook look, int order, ref float begun)
    {
        var shape = piece.Add<SpriteShape>(s =>
        {
            s.Knots = [.. Enumerable.Range(first, Math.Min(PieceLength + 1, Line.Length - first)).Select(i => Bend(i, lower))];
            (s.Look, s.Order, s.Depth, s.Fineness) = (look, order, 12, 0.25f);
        });
        shape.EdgeBegun = begun;
        begun += shape.EdgeLength;
        return shape;
    }

    /// <summary>The place on the road at this x, and the slope there in degrees.</summary>
    public Vector3 At(float x, out float slope)
    {
        var (from, to) = (0, _line.Count - 1);
        while (to - from > 1)
        {
            var middle = (from + to) / 2;
            if (_line[middle].X <= x) from = middle;
            else to = middle;
        }
        var (a, b) = (_line[from], _line[to]);
        slope = MathF.Atan2(b.Y - a.Y, b.X - a.X) * Calc.ToDegrees;
        return new(x, Calc.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X)), 0);
    }

    public Vector3 At(float x) => At(x, out _);

    static Knot Bend(int i, float lower)
    {
        var (x, y, lip) = Line[i];
        var place = new Vector2(x, y + lower);
        var before = i > 0 ? (x - Line[i - 1].X) * 0.38f : 0;
        var after = i < Line.Length - 1 ? (Line[i + 1].X - x) * 0.38f : 0;
        return lip ? new(place, new(-before, -before * 0.42f), new(3, 1.26f)) : new(place, new(-before, 0), new(after, 0));
    }
}
