using System.Runtime.InteropServices;
using Game.Core.Data;
using Game.Edu.Elements;
using Places.Games.Drawing.DotToDotGame;
using SkiaSharp;

namespace Stage;

/// <summary>Finds the dots of animals, writes them among the game's levels, and draws a sheet of the bare lines: who doesn't know the animal there moves a dot by hand.</summary>
static class DotSheets
{
    const int Cell = 320, Columns = 6;
    /// <summary>A unit of the cloth, in pixels.</summary>
    const float Unit = Cell / 13.4f;
    const string Levels = "Games/Drawing/DotToDotGame/Levels";

    public static int Draw(string file, List<string> names, Options options)
    {
        Runs.OpenWindow(options);
        World.Clear(0);
        EduElements.ListAll();
        var pictures = DotPictures.All.Where(picture => names.Count == 0 || names.Contains(picture.Animal)).Where(picture => EduElements.All.Contains($"Animals/{picture.Animal}")).ToList();
        if (pictures.Count == 0) throw new StageTrouble("None of these animals is there");
        using var sheet = SKSurface.Create(new SKImageInfo(Math.Min(pictures.Count, Columns) * Cell, (pictures.Count + Columns - 1) / Columns * Cell));
        sheet.Canvas.Clear(new(0xFFFFF8E8));
        for (var i = 0; i < pictures.Count; i++)
        {
            var number = pictures[i].Number;
            var text = Path.Combine(App.MediaFolder, Levels, $"{DotToDotLevelData.TextOf(number)}.txt");
            var photo = options.Has("--keep") && !options.Has("--photo") ? null : Photograph(number).sprite;
            var shape = options.Has("--keep") ? Json.Read<DotShape>(File.ReadAllText(text))! : new DotTracer(photo!).Trace();
            if (!options.Has("--keep")) File.WriteAllText(text, Json.Write(shape) + "\n");
            sheet.Canvas.Save();
            sheet.Canvas.Translate((i % Columns + 0.5f) * Cell, (i / Columns + 0.5f) * Cell);
            if (options.Has("--photo")) Draw(sheet.Canvas, photo!);
            Draw(sheet.Canvas, shape, $"{number} {pictures[i].Animal} {shape.dots.Count}");
            sheet.Canvas.Restore();
        }
        sheet.Save(file);
        return Runs.End("dots");
    }

    static DotToDotLevelData Photograph(int number)
    {
        DotToDotLevelData? data = null;
        new SceneObject("Photographer").Add<Steps>().StartRoutine(DotToDotLevelData.Load(number, loaded => data = loaded));
        while (data is null) World.Step();
        return data;
    }

    static void Draw(SKCanvas canvas, Picture photo)
    {
        var (wide, high) = (photo.Texture.Width, photo.Texture.Height);
        using var bitmap = new SKBitmap(new SKImageInfo(wide, high, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        // A texture begins at its lower edge.
        for (var row = 0; row < high; row++) MemoryMarshal.AsBytes(photo.Texture.Pixels.AsSpan(row * wide, wide)).CopyTo(bitmap.GetPixelSpan()[((high - 1 - row) * wide * 4)..]);
        using var image = SKImage.FromBitmap(bitmap);
        using var faint = new SKPaint { Color = SKColors.White.WithAlpha(110) };
        canvas.DrawImage(image, SKRect.Create(-photo.Size.X / 2 * Unit, -photo.Size.Y / 2 * Unit, photo.Size.X * Unit, photo.Size.Y * Unit), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), faint);
    }

    static void Draw(SKCanvas canvas, DotShape shape, string title)
    {
        using var ink = new SKPaint { Color = new(0xFFD0283C), StrokeWidth = 4, IsAntialias = true, IsStroke = true };
        using var black = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        using var font = new SKFont(SKTypeface.Default, 13);
        for (var i = 0; i < shape.dots.Count; i++)
        {
            var at = Place(i);
            if (i > 0) canvas.DrawLine(Place(i - 1), at, ink);
            canvas.DrawText($"{i + 1}", at.X + 5, at.Y - 5, SKTextAlign.Left, font, black);
        }
        canvas.DrawText(title, -Cell / 2 + 8, Cell / 2 - 8, SKTextAlign.Left, font, black);

        SKPoint Place(int i) => new(shape.dots[i].X * Unit, -shape.dots[i].Y * Unit);
    }

    sealed class Steps : Component;
}
