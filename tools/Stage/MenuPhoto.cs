using SkiaSharp;

namespace Stage;

/// <summary>Takes the square, framed picture of a moment by which a child who can't read chooses a story or a game.</summary>
static class MenuPhoto
{
    const int Size = 340, Frame = 12, Corner = 46;

    public static int Take(string name, string file, Options options)
    {
        Runs.OpenWindow(options);
        var part = Strip.Part(options.Text("--crop") ?? "0,0,1,1");
        Runs.Begin(name, (ulong)options.Number("--seed", 0));
        HandsFile.Play(options);
        for (var frame = Math.Round(options.Number("--at", 5) * 60); frame > 0; frame--) World.Step();
        World.Draw();
        using var screen = SKImage.FromEncodedData(Png.OfScreen());
        var (wide, high) = (part.Width * screen.Width, part.Height * screen.Height);
        var side = Math.Min(wide, high);
        var seen = SKRect.Create(part.X * screen.Width + (wide - side) / 2, part.Y * screen.Height + (high - side) / 2, side, side);

        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        using var white = new SKPaint { Color = new(0xFFFFFBF2), IsAntialias = true };
        var card = SKRect.Create(Size, Size);
        surface.Canvas.DrawRoundRect(card, Corner, Corner, white);
        card.Inflate(-Frame, -Frame);
        surface.Canvas.ClipRoundRect(new(card, Corner - Frame), antialias: true);
        surface.Canvas.DrawImage(screen, seen, card, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var photo = surface.Snapshot();
        using var data = photo.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, data.ToArray());
        return Runs.End(name);
    }
}
