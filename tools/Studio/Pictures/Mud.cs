/*
 * Paints mud as transparent pictures, and water drops as one PNG. Layers measures the baked skin,
 * builds a matrix from metres to pixels, and lets Splash, Moustache and Handprint make outlines in
 * metres, which Layer then paints one by one. Splash and Moustache get their smooth outline from
 * Close. Drops stands apart: it works in pixels and needs no skin. Chance gets its seed from a
 * splash's name or a fixed number, not from the clock.
 */
using Engine.Core;
using Engine.Drawing;
using Game.Characters.Looks;
using SkiaSharp;

namespace Studio.Pictures;

/// <summary>
/// Draws the mud that lies on Zimble's skin: a layer for each splash, as large as the skin. Places and sizes are metres on his resting body, seen from the
/// front; dirtConfig.json says which of them come with which stage.
/// </summary>
static class Mud
{
    /// <summary>
    /// Width and height of a layer in pixels. The skin's bounds are stretched over all of it, so
    /// metres may count differently across and upwards.
    /// </summary>
    const int Size = 512;

    static readonly SKColor Edge = SKColor.Parse("#4E2C1A"), Fill = SKColor.Parse("#80502F"), Light = SKColor.Parse("#A06B40"), Shine = SKColor.Parse("#D9AC7C");

    static readonly (string Name, float X, float Y, float Radius)[] Splashes =
    [
        ("Foot.1", -0.09f, 0.05f, 0.05f), ("Foot.2", 0.088f, 0.055f, 0.052f), ("Knee.1", -0.08f, 0.14f, 0.042f), ("Knee.2", 0.085f, 0.145f, 0.045f),
        ("Belly.1", -0.055f, 0.24f, 0.046f), ("Belly.2", 0.055f, 0.26f, 0.05f), ("Belly.3", 0.01f, 0.34f, 0.045f),
        ("Cheek.1", -0.165f, 0.56f, 0.042f), ("Cheek.2", 0.17f, 0.57f, 0.044f),
        ("Hand.1", -0.255f, 0.25f, 0.05f), ("Hand.2", 0.255f, 0.25f, 0.05f), ("Side.1", -0.1f, 0.33f, 0.042f), ("Side.2", 0.1f, 0.2f, 0.045f),
        ("Chest.1", -0.03f, 0.33f, 0.07f), ("Chest.2", 0.04f, 0.24f, 0.075f), ("Brow.1", -0.11f, 0.8f, 0.045f), ("Brow.2", 0.12f, 0.79f, 0.048f),
        ("Temple.1", -0.205f, 0.69f, 0.042f), ("Temple.2", 0.21f, 0.68f, 0.042f), ("Arm.1", -0.17f, 0.345f, 0.042f),
        ("Arm.2", 0.17f, 0.345f, 0.042f), ("Leg.1", -0.085f, 0.11f, 0.07f), ("Leg.2", 0.085f, 0.11f, 0.07f), ("Crown", 0.01f, 0.83f, 0.075f)
    ];

    public static List<Picture> Layers()
    {
        var skin = new Zimble().Bake().Bounds;
        // Maps the skin's bounds onto the picture and turns them over, as y grows upwards on the
        // body but downwards in pixels: Min.X lands on 0, Min.Y on the bottom edge at 512, and the
        // top of the skin on 0.
        var scale = new SKMatrix(Size / skin.Size.X, 0, -skin.Min.X * Size / skin.Size.X, 0, -Size / skin.Size.Y, Size + skin.Min.Y * Size / skin.Size.Y, 0, 0, 1);
        return
        [
            .. Splashes.Select(s => Layer(s.Name, scale, Splash(s.X, s.Y, s.Radius, new Chance(s.Name.Aggregate(7ul, (sum, letter) => sum * 31 + letter))))),
            Layer("Moustache", scale, Moustache(0, 0.556f)), Layer("Handprint", scale, Handprint(0.005f, 0.27f, 0.042f))
        ];
    }

    /// <summary>What stays on the skin after a shower: a drop in each field of a crooked grid.</summary>
    public static byte[] Drops()
    {
        // The division is whole: 256 / 13 gives 19, and 13 fields cover 247 pixels, which leaves 9
        // free at the right and at the bottom.
        const int fields = 13, size = 256, wide = size / fields;
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        using var paint = new SKPaint { IsAntialias = true };
        var luck = new Chance(3);
        for (var i = 0; i < fields * fields; i++)
        {
            // Neighbours can't touch: their middles are at least half a field, 9.5 pixels, apart
            // across and 0.6 of one, 11.4, apart downwards, while the largest drop is 8.4 wide and
            // 10.5 high.
            var (x, y, r) = ((i % fields + luck.Float(0.25f, 0.75f)) * wide, (i / fields + luck.Float(0.3f, 0.7f)) * wide, luck.Float(2, 4.2f));
            // Painted from the body to the gleam, each smaller and further to the upper left. The
            // second reaches 0.15 + 0.72 = 0.87 of the radius to the left, so it stays within the
            // first.
            foreach (var (color, shift, share) in new[] { ("#B05CB8E8", 0f, 1f), ("#A0BFEAFF", 0.15f, 0.72f), ("#F0FFFFFF", 0.35f, 0.25f) })
            {
                paint.Color = SKColor.Parse(color);
                surface.Canvas.DrawOval(x - r * shift, y - r * shift, r * share, r * share * 1.25f, paint);
            }
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>Round fingers around a puddle, longer where the mud runs down, and a few drops that flew on.</summary>
    static SKPath Splash(float x, float y, float radius, Chance luck)
    {
        using var path = new SKPathBuilder();
        var (count, turn) = (luck.Int(6, 8), luck.Float(0, MathF.Tau));
        var drops = new List<SKPoint>();
        var points = new List<SKPoint>();
        for (var i = 0; i < count; i++)
        {
            // Fingers are spread evenly and shaken by up to 0.15 of a step, so they keep their
            // order around the puddle.
            var way = turn + (i + luck.Float(-0.15f, 0.15f)) * MathF.Tau / count;
            // The sine is negative below the middle, where up to half a radius is added: a finger
            // pointing straight down reaches 1.5 to 1.8 radii, one pointing up 1 to 1.3.
            var far = luck.Float(1, 1.3f) + 0.5f * MathF.Max(0, -MathF.Sin(way));
            var half = 0.27f * MathF.Tau / count;
            // Two points make the blunt tip, and the third a dip behind it: 1.85 * 0.27 is about
            // half a step, midway to the next finger.
            foreach (var (aside, reach) in new[] { (-1f, far), (1f, far), (1.85f, 0.74f) }) points.Add(At(way + aside * half, reach));
            if (drops.Count < 2 && luck.Likely(0.3f)) drops.Add(At(way, far + 0.4f));
        }
        Close(path, points);
        // Each drop is an outline of its own in the same path, so Layer gives it an edge and a
        // lighter top as well.
        foreach (var drop in drops) path.AddCircle(drop.X, drop.Y, radius * luck.Float(0.16f, 0.24f));
        return path.Detach();

        SKPoint At(float way, float reach) => new(x + MathF.Cos(way) * radius * reach, y + MathF.Sin(way) * radius * reach);
    }

    /// <summary>Two lobes that curl up at the ends, like a moustache.</summary>
    static SKPath Moustache(float x, float y)
    {
        using var path = new SKPathBuilder();
        (float X, float Y)[] half =
        [
            (0, 0.002f), (0.025f, 0.02f), (0.065f, 0.014f), (0.095f, 0), (0.12f, 0.03f), (0.145f, 0.042f), (0.145f, 0.01f),
            (0.115f, -0.02f), (0.065f, -0.012f), (0.025f, -0.012f), (0, -0.002f)
        ];
        // The right half runs from the top middle to the bottom middle; the mirrored one goes back
        // up. Its two ends lie on the axis and are left out, or they would stand there twice: 11 +
        // 9 points.
        Close(path, [.. half.Select(p => new SKPoint(x + p.X, y + p.Y)), .. half.Reverse().Skip(1).SkipLast(1).Select(p => new SKPoint(x - p.X, y + p.Y))]);
        return path.Detach();
    }

    /// <summary>A smear, as if wiped by a hand.</summary>
    static SKPath Handprint(float x, float y, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddOval(SKRect.Create(x - radius, y - radius * 0.9f, radius * 2, radius * 1.8f));
        // Degrees from the right, counterclockwise, so all four lie above the palm. The nearest
        // begins at 1.75 - 0.42 = 1.33 radii, which leaves a gap.
        foreach (var (way, far) in new[] { (150f, 1.75f), (112f, 1.95f), (80f, 2f), (48f, 1.85f) })
        {
            var (sin, cos) = MathF.SinCos(way * MathF.PI / 180);
            path.AddCircle(x + cos * radius * far, y + sin * radius * far, radius * 0.42f);
        }
        return path.Detach();
    }

    /// <summary>
    /// Makes a smooth closed outline: the points only pull the curve, which passes through the
    /// middles between them. For A, B, C it starts between C and A, bends at A to the middle of A
    /// and B, and so on, until C leads back to the start.
    /// </summary>
    static void Close(SKPathBuilder path, List<SKPoint> points)
    {
        SKPoint Middle(int i) => new((points[i].X + points[(i + 1) % points.Count].X) / 2, (points[i].Y + points[(i + 1) % points.Count].Y) / 2);
        path.MoveTo(Middle(points.Count - 1));
        for (var i = 0; i < points.Count; i++) path.QuadTo(points[i], Middle(i));
        path.Close();
    }

    /// <summary>Thick and wet: a dark edge, a lighter top, a little shine.</summary>
    static Picture Layer(string name, SKMatrix scale, SKPath shape)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        using var paint = new SKPaint { IsAntialias = true, Color = Edge };
        var canvas = surface.Canvas;
        canvas.SetMatrix(scale);
        canvas.DrawPath(shape, paint);
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.Stroke, 0.007f, SKStrokeJoin.Round);
        // The stroke lies half outside the shape. The fill after it hides the inner half, which
        // leaves a rim of 0.0035 metres.
        canvas.DrawPath(shape, paint);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, Fill);
        canvas.DrawPath(shape, paint);
        // Must come before Translate: the clip stays with the unmoved shape, so the moved lighter
        // copy can't spill over the rim and leaves a strip of the darker colour on one side.
        canvas.ClipPath(shape, antialias: true);
        // The light comes from the upper left of the child, which is his own right.
        canvas.Translate(0.006f, 0.009f);
        paint.Color = Light;
        canvas.DrawPath(shape, paint);
        // Bounds would also count the points that only pull the curve and make the box too large.
        var box = shape.TightBounds;
        paint.Color = Shine;
        canvas.DrawOval(box.MidX + box.Width * 0.14f, box.MidY + box.Height * 0.17f, 0.0085f, 0.005f, paint);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        // Going through PNG leaves the layout of the pixels to Png.Decode, whatever Skia's surface
        // uses. Cutter takes the file's name from this one.
        return new(Png.Decode(data.ToArray())!) { Name = $"Mud.{name}" };
    }
}
