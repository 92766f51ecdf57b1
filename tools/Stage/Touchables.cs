using Game.Input;
using SkiaSharp;

namespace Stage;

/// <summary>
/// Draws a line around everything that hears fingers, as <c>--touch</c> asks. It asks at many places of the screen who would hear a finger there, so it shows
/// what children can really hit. What is lower than 9 % of the picture is too small for them and gets a red line.
/// </summary>
static class Touchables
{
    const int Step = 6;
    const float LeastHeight = 0.09f;

    public static byte[] Mark(byte[] png)
    {
        var (columns, rows) = ((int)Screen.Width / Step, (int)Screen.Height / Step);
        var heard = new SceneObject?[columns, rows];
        var heights = new Dictionary<SceneObject, (int Low, int High)>();
        for (var x = 0; x < columns; x++)
            for (var y = 0; y < rows; y++)
            {
                if (Hearer(new((x + 0.5f) * Step, (y + 0.5f) * Step, 0)) is not { } thing) continue;
                heard[x, y] = thing;
                var (low, high) = heights.GetValueOrDefault(thing, (y, y));
                heights[thing] = (Math.Min(low, y), Math.Max(high, y));
            }

        using var picture = SKBitmap.Decode(png);
        using var canvas = new SKCanvas(picture);
        var (wide, high2) = (picture.Width / (float)columns, picture.Height / (float)rows);
        using var fine = new SKPaint { Color = new(0xFF00C853), StrokeWidth = 2 };
        using var small = new SKPaint { Color = new(0xFFFF1744), StrokeWidth = 3 };
        for (var x = 0; x < columns; x++)
            for (var y = 0; y < rows; y++)
            {
                var (left, bottom) = (x * wide, picture.Height - y * high2);
                Edge(heard[x, y], x > 0 ? heard[x - 1, y] : null, left, bottom, left, bottom - high2);
                Edge(heard[x, y], y > 0 ? heard[x, y - 1] : null, left, bottom, left + wide, bottom);
            }
        canvas.Flush();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();

        void Edge(SceneObject? one, SceneObject? other, float x1, float y1, float x2, float y2)
        {
            if (one != other) canvas.DrawLine(x1, y1, x2, y2, TooLow(one) || TooLow(other) ? small : fine);
        }

        bool TooLow(SceneObject? thing) => thing is not null && (heights[thing].High - heights[thing].Low + 1) / (float)rows < LeastHeight;
    }

    static SceneObject? Hearer(Vector3 screen)
    {
        for (var thing = Pointers.At(screen); thing is not null; thing = thing.Parent)
            if (thing.Get<IClick>() is not null || thing.Get<IPress>() is not null || thing.Get<IDrag>() is not null) return thing;
        // Things that the game's own touches find may lie before another camera.
        return ServiceLocator.Resolve<MultiTouchService>()?.GetTouchTarget(screen.X, screen.Y)?.Object;
    }
}
