using SkiaSharp;

namespace Stage;

/// <summary>
/// Tiny pictures of a few scenes that show what the engine can draw. No other check looks at a picture, so a wrong sign in the drawing code could turn all friends black unnoticed.
/// After a change that was meant, <c>./stage gallery artifacts/gallery --keep yes</c> takes them anew.
/// </summary>
static class Looks
{
    const int Wide = 32, High = 18;
    /// <summary>So much of 255 a colour may be off where the picture differs most. The same picture in another size stays below 2.</summary>
    const double Most = 8;

    static string FileOf(string name) => Path.Combine(App.MediaFolder, "..", "tools", "Stage", "Looks", name + ".png");

    /// <summary>False when the scene looks different. Scenes without a tiny picture, and screens of another shape, may look as they like.</summary>
    public static bool Right(string name, SKBitmap picture, bool keep)
    {
        if (!File.Exists(FileOf(name)) || picture.Width * High != picture.Height * Wide) return true;
        using var now = Tiny(picture);
        if (keep)
        {
            Output.Write(FileOf(name), now.Encode(SKEncodedImageFormat.Png, 100).ToArray());
            return true;
        }
        using var known = SKBitmap.Decode(FileOf(name));
        var off = now.Pixels.Zip(known.Pixels, static (a, b) => (Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue)) / 3.0).OrderDescending().Take(Wide * High / 20).Average();
        if (off <= Most) return true;
        Console.Error.WriteLine($"{name} looks different than before ({off:0} of {Most}); if that was meant: ./stage gallery artifacts/gallery {name} --keep yes");
        return false;
    }

    /// <summary>Each of its pixels is the average of a square, so that soft edges don't count.</summary>
    static SKBitmap Tiny(SKBitmap picture)
    {
        var (tiny, from, side) = (new SKBitmap(Wide, High), picture.Pixels, picture.Width / Wide);
        for (var y = 0; y < High; y++)
            for (var x = 0; x < Wide; x++)
            {
                var (red, green, blue) = (0, 0, 0);
                for (var i = 0; i < side * side; i++)
                {
                    var pixel = from[(y * side + i / side) * picture.Width + x * side + i % side];
                    red += pixel.Red;
                    green += pixel.Green;
                    blue += pixel.Blue;
                }
                var all = side * side;
                tiny.SetPixel(x, y, new((byte)(red / all), (byte)(green / all), (byte)(blue / all)));
            }
        return tiny;
    }
}
