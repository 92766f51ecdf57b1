using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Draws thin lines in the world and single triangles on the screen, for developers. They cover everything else, all cameras show them,
/// and they last for one frame only. With <see cref="On"/> every component's <see cref="Component.OnDebugDraw"/> is called.
/// </summary>
public static class Sketch
{
    readonly record struct Stroke(Vector3 From, Vector3 To, uint Ink);
    readonly record struct Piece(Texture Texture, Corner A, Corner B, Corner C);

    static readonly List<Stroke> Lines = [];
    static readonly List<Piece> Pieces = [];
    static readonly object Pass = new();
    static long frame = -1;

    public static bool On { get; set; }

    public static void Line(Vector3 from, Vector3 to, Color color)
    {
        Begin();
        Lines.Add(new(from, to, Batch.Ink(color)));
    }

    public static void Box(Bounds box, Color color)
    {
        var (a, b) = (box.Min, box.Max);
        foreach (var (x, y) in new[] { (a.X, a.Y), (b.X, a.Y), (b.X, b.Y), (a.X, b.Y) }) Line(new(x, y, a.Z), new(x, y, b.Z), color);
        foreach (var z in new[] { a.Z, b.Z })
        {
            Line(new(a.X, a.Y, z), new(b.X, a.Y, z), color);
            Line(new(b.X, a.Y, z), new(b.X, b.Y, z), color);
            Line(new(b.X, b.Y, z), new(a.X, b.Y, z), color);
            Line(new(a.X, b.Y, z), new(a.X, a.Y, z), color);
        }
    }

    /// <summary>Draws triangles in screen pixels. The spots are places in the texture, 0 to 1; both can be left out.</summary>
    public static void Triangles(ReadOnlySpan<Vector2> places, ReadOnlySpan<Color> colors, ReadOnlySpan<int> triangles, Texture? texture = null, ReadOnlySpan<Vector2> spots = default)
    {
        Begin();
        for (var i = 0; i + 2 < triangles.Length; i += 3)
            Pieces.Add(new(texture ?? Texture.White, At(triangles[i], places, colors, spots), At(triangles[i + 1], places, colors, spots), At(triangles[i + 2], places, colors, spots)));

        static Corner At(int i, ReadOnlySpan<Vector2> places, ReadOnlySpan<Color> colors, ReadOnlySpan<Vector2> spots) =>
            new(places[i].Deep(), i < spots.Length ? spots[i] : default, Batch.Ink(colors[i]));
    }

    static void Begin()
    {
        if (frame == Clock.Frame) return;
        if (frame < 0)
        {
            Passes.Join(Moment.AfterWorld, Pass, DrawLines, order: 1000);
            Passes.Join(Moment.Interface, Pass, DrawPieces, order: 1000);
        }
        Clear();
        frame = Clock.Frame;
    }

    internal static void Ask()
    {
        if (!On) return;
        foreach (var root in Scenes.Roots.ToArray())
            foreach (var part in root.AllBelow<Component>()) if (part.On) Calls.Guard(part, static p => p.OnDebugDraw());
    }

    static void DrawLines(Painter painter)
    {
        if (frame != Clock.Frame || Lines.Count == 0) return;
        // Lines must also be seen through the things in front of them.
        Gpu.GL.Disable(EnableCap.DepthTest);
        foreach (var line in Lines)
        {
            var way = Vector3.Cross(painter.SightOf(line.From), line.To - line.From);
            if (way == Vector3.Zero) continue;
            way = Vector3.Normalize(way);
            var (from, to) = (way * painter.PixelAt(line.From), way * painter.PixelAt(line.To));
            var corners = painter.Batch.Add(Texture.White);
            corners[0] = new(line.From - from, default, line.Ink);
            corners[1] = new(line.To - to, default, line.Ink);
            corners[2] = new(line.To + to, default, line.Ink);
            corners[3] = new(line.From + from, default, line.Ink);
        }
        painter.Batch.Flush();
        Gpu.GL.Enable(EnableCap.DepthTest);
    }

    static void DrawPieces(Painter painter)
    {
        if (frame != Clock.Frame) return;
        foreach (var piece in Pieces)
        {
            var corners = painter.Batch.Add(piece.Texture);
            (corners[0], corners[1], corners[2], corners[3]) = (piece.A, piece.B, piece.C, piece.C);
        }
    }

    internal static void Clear()
    {
        Lines.Clear();
        Pieces.Clear();
    }
}
