using System.Globalization;
using SkiaSharp;

namespace Stage;

/// <summary>Draws many moments of one scene side by side. Such a strip shows best whether a motion looks good.</summary>
static class Strip
{
    public static int Draw(string name, string file, Options options)
    {
        Runs.OpenWindow(options);
        var (from, every, count) = (options.Number("--from", 0.5), options.Number("--every", 0.1), (int)options.Number("--count", 16));
        var columns = Math.Clamp((int)options.Number("--columns", 8), 1, Math.Max(1, count));
        var (part, wide) = (Part(options.Text("--crop") ?? "0,0,1,1"), (int)options.Number("--wide", 240));

        Runs.Begin(name, options.Seed);
        HandsFile.Play(options);
        SKSurface? strip = null;
        for (int frame = 0, place = 0; place < count; frame++)
        {
            if (frame == (int)Math.Round((from + place * every) * 60))
            {
                World.Draw();
                using var image = SKImage.FromEncodedData(Png.OfScreen());
                var seen = SKRect.Create(part.X * image.Width, part.Y * image.Height, part.Width * image.Width, part.Height * image.Height);
                var high = (int)(wide * seen.Height / seen.Width);
                if (strip is null)
                {
                    strip = SKSurface.Create(new SKImageInfo(columns * (wide + 3) - 3, (count + columns - 1) / columns * (high + 3) - 3));
                    strip.Canvas.Clear(SKColors.White);
                }
                strip.Canvas.DrawImage(image, seen, SKRect.Create(place % columns * (wide + 3), place / columns * (high + 3), wide, high),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                place++;
            }
            World.Step();
        }
        strip?.Save(file);
        strip?.Dispose();
        return Runs.End(name);
    }

    public static Rect Part(string text)
    {
        var numbers = text.Split(',').Select(t => float.TryParse(t, CultureInfo.InvariantCulture, out var n) ? n : -1).ToArray();
        return numbers is [>= 0 and var x, >= 0 and var y, > 0 and var width, > 0 and var height] ? new(x, y, width, height)
            : throw new StageTrouble("--crop wants fractions of the screen from its upper left corner: 0.3,0,0.4,1");
    }
}
