using SkiaSharp;

namespace Stage.Pages;

/// <summary>Makes a colouring page of a moment: the outline that lies over the paint, and the regions into which paint can be poured.</summary>
static class ColoringPage
{
    /// <summary>Of the finished page. Everything is computed on twice as many pixels, so that lines are smooth.</summary>
    public const int Width = 1600, Height = 1000;

    public static int Make(string name, string file, Options options)
    {
        Runs.OpenWindow(options, $"{Width * 2}x{Height * 2}");
        Runs.Begin(name, options.Seed);
        HandsFile.Play(options);
        for (var frame = Math.Round(options.Number("--at", 5) * 60); frame > 0; frame--) World.Step();
        foreach (var unwanted in options.Text("--without")?.Split(',') ?? [])
            while (HandsFile.Find(unwanted) is { } thing) thing.Active = false;
        var photo = PagePhoto.Take(Strip.Part(options.Text("--crop") ?? "0,0,1,1"));
        var areas = new Areas(photo);
        var print = new PagePrint(photo, areas);
        Output.Write(file, IndexedPng.Encode(Width, Height, print.Outline()));
        Output.Write(Path.ChangeExtension(file, null) + "Regions.png", IndexedPng.Encode(Width, Height, print.Regions()));
        using var filled = SKImage.FromEncodedData(Png.Encode(Width, Height, print.Filled(), opaque: true));
        using var icon = SKSurface.Create(new SKImageInfo(Width / 4, Height / 4));
        icon.Canvas.DrawImage(filled, SKRect.Create(Width / 4, Height / 4), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        icon.Save(Path.Combine(Path.GetDirectoryName(file) ?? "", "Icons", Path.GetFileNameWithoutExtension(file) + "Icon.jpg"));
        Console.WriteLine($"{name}: {areas.Count} regions");
        return Runs.End(name);
    }
}
