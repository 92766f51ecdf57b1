using SkiaSharp;

namespace Stage;

/// <summary>
/// Takes a picture of each scene a few seconds after its start, and puts all of them on one sheet. An empty picture counts as an error, and so does one that doesn't look as it should: see <see cref="Looks"/>.
/// The first scene is drawn once more at the end. When it looks different then, another one has left something behind that families would see everywhere.
/// </summary>
static class Gallery
{
    const int Wide = 480, High = 270, Columns = 4;

    /// <summary>All scenes. The first one is quiet and shows all friends, because they go everywhere.</summary>
    public static IReadOnlyCollection<string> All => [.. Scenes.Names.Prepend("Meadow").Distinct()];

    public static int Draw(string folder, IReadOnlyCollection<string> names, Options options)
    {
        Runs.OpenWindow(options);
        Directory.CreateDirectory(folder);
        var bad = 0;
        var rows = (names.Count + Columns - 1) / Columns;
        using var sheet = SKSurface.Create(new SKImageInfo(Columns * Wide, rows * High));
        sheet.Canvas.Clear(new SKColor(0x2B2440FFu));
        var place = 0;
        byte[] first = [];
        foreach (var name in names)
        {
            var png = Show(name, options);
            if (place == 0) first = png;
            File.WriteAllBytes(Path.Combine(folder, name + ".png"), png);
            using var picture = SKBitmap.Decode(png);
            var (left, top) = (place % Columns * Wide, place++ / Columns * High);
            using var image = SKImage.FromBitmap(picture);
            sheet.Canvas.DrawImage(image, SKRect.Create(left + 4, top + 4, Wide - 8, High - 8), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            if (Colours(picture) < 50)
            {
                Console.Error.WriteLine($"{name} shows next to nothing");
                bad = 1;
            }
            if (!Looks.Right(name, picture, options.Has("--keep"))) bad = 1;
            bad |= Runs.End(name);
            Console.WriteLine(name);
        }
        sheet.Save(Path.Combine(folder, "all.png"));
        return bad | (names.Count > 1 ? ShowAgain(names.First(), first, folder, options) : 0);
    }

    static byte[] Show(string name, Options options)
    {
        // Nobody brings mud or a hat along from the scene before.
        Player.Begin(options);
        Runs.Begin(name, 0);
        for (var frame = 0; frame < options.Number("--seconds", 3) * 60; frame++) World.Step();
        // Without a card, what rests is only copied after a few pictures. Nobody may see that.
        for (var i = 0; i < 5; i++) World.Draw();
        return Runs.Picture(options);
    }

    static int ShowAgain(string name, byte[] before, string folder, Options options)
    {
        var now = Show(name, options);
        var bad = Runs.End(name);
        var file = Path.Combine(folder, name + "Again.png");
        File.Delete(file);
        if (now.AsSpan().SequenceEqual(before)) return bad;
        File.WriteAllBytes(file, now);
        Console.Error.WriteLine($"{name} looks different after the other scenes: one of them has left something behind. Compare {name}.png and {name}Again.png in {folder}");
        return 1;
    }

    static int Colours(SKBitmap picture)
    {
        var seen = new HashSet<SKColor>();
        for (var y = 0; y < picture.Height; y += 4)
            for (var x = 0; x < picture.Width; x += 4) seen.Add(picture.GetPixel(x, y));
        return seen.Count;
    }
}
