using SkiaSharp;

namespace Stage;

/// <summary>Takes the framed picture of a moment by which a child who can't read chooses a story or a game. That of a film has the shape of a television.</summary>
static class MenuPhoto
{
    const int Frame = 12, Corner = 46;
    static readonly SKSizeI Square = new(340, 340), Film = new(390, 230);

    public static int Take(string name, string file, Options options)
    {
        Runs.OpenWindow(options);
        var part = Strip.Part(options.Text("--crop") ?? "0,0,1,1");
        Runs.Begin(name, options.Seed);
        HandsFile.Play(options);
        for (var frame = Math.Round(options.Number("--at", 5) * 60); frame > 0; frame--) World.Step();
        World.Draw();
        using var screen = SKImage.FromEncodedData(Png.OfScreen());
        var (wide, high) = (part.Width * screen.Width, part.Height * screen.Height);
        var size = options.Has("--film") ? Film : Square;
        var shape = (size.Width - 2f * Frame) / (size.Height - 2f * Frame);
        var (width, height) = (Math.Min(wide, high * shape), Math.Min(high, wide / shape));
        var seen = SKRect.Create(part.X * screen.Width + (wide - width) / 2, part.Y * screen.Height + (high - height) / 2, width, height);

        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        using var white = new SKPaint { Color = new(0xFFFFFBF2), IsAntialias = true };
        var card = SKRect.Create(size.Width, size.Height);
        surface.Canvas.DrawRoundRect(card, Corner, Corner, white);
        card.Inflate(-Frame, -Frame);
        surface.Canvas.ClipRoundRect(new(card, Corner - Frame), antialias: true);
        surface.Canvas.DrawImage(screen, seen, card, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        surface.Save(file);
        return Runs.End(name);
    }
}
