using System.Collections.Concurrent;

namespace Engine.Content;

/// <summary>Loads many pictures at once and puts the small ones of a folder onto common textures, so that a scene needs few draw calls.</summary>
static class PictureSheets
{
    const int Side = 2048, Small = 640;
    // In smaller copies of a texture, neighbours would mix. A gap of 8 pixels keeps them apart down to an eighth of the size.
    const int Gap = 8, Copies = 3;

    /// <summary>New textures that still have to be uploaded to the graphics card.</summary>
    public static readonly ConcurrentQueue<Texture> Waiting = new();

    /// <summary>The pictures in the order of their files. For a broken file the place stays null and an error is logged. Workers may call this.</summary>
    public static Picture?[] Load(IReadOnlyList<MediaFile> files, Action? each = null)
    {
        var (rasters, pictures) = (new Raster?[files.Count], new Picture?[files.Count]);
        Parallel.For(0, files.Count, new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 1) }, i =>
        {
            try
            {
                var raster = PictureReader.Read(files[i]);
                if (files.Count > 1 && raster.Width <= Small && raster.Height <= Small) rasters[i] = raster;
                else pictures[i] = Alone(raster, files[i].Name);
            }
            catch (Exception e) { Log.Error($"media/{files[i]} can't be read: {e.Message}"); }
            each?.Invoke();
        });

        var small = Enumerable.Range(0, files.Count).Where(i => rasters[i] is not null).ToList();
        small.Sort((a, b) => rasters[b]!.Height != rasters[a]!.Height ? rasters[b]!.Height.CompareTo(rasters[a]!.Height) : a.CompareTo(b));
        while (small.Count > 0) Lay(small, rasters, files, pictures);
        return pictures;
    }

    public static Picture Alone(Raster raster, string name) => Picture(raster, name, Put(Texture.Of(raster.Width, raster.Height, raster.Pixels)), 0, 0);

    /// <summary>Fills one sheet with rows of pictures, the highest first, and removes them from the list.</summary>
    static void Lay(List<int> small, Raster?[] rasters, IReadOnlyList<MediaFile> files, Picture?[] pictures)
    {
        var area = small.Sum(i => (rasters[i]!.Width + Gap) * (float)(rasters[i]!.Height + Gap));
        var width = Math.Clamp(Math.Max(rasters[small[0]]!.Width + Gap, (int)MathF.Sqrt(area * 1.1f)), small.Max(i => rasters[i]!.Width) + Gap, Side);
        var places = new List<(int Picture, int X, int Y)>();
        var (x, y, row) = (0, 0, 0);
        foreach (var i in small)
        {
            var (w, h) = (rasters[i]!.Width + Gap, rasters[i]!.Height + Gap);
            if (x + w > width) (x, y, row) = (0, y + row, 0);
            if (y + h > Side) break;
            places.Add((i, x + Gap / 2, y + Gap / 2));
            x += w;
            row = Math.Max(row, h);
        }
        var height = y + row;
        var pixels = new uint[width * height];
        foreach (var (i, left, bottom) in places) Copy(rasters[i]!, pixels, width, left, bottom);
        var texture = Put(Texture.Of(width, height, pixels, Copies));
        foreach (var (i, left, bottom) in places) pictures[i] = Picture(rasters[i]!, files[i].Name, texture, left, bottom);
        small.RemoveRange(0, places.Count);
    }

    /// <summary>Repeats the outermost pixels around the picture, as a texture of its own would do. Otherwise tiles would show seams.</summary>
    static void Copy(Raster raster, uint[] sheet, int width, int left, int bottom)
    {
        for (var y = -1; y <= raster.Height; y++)
        {
            var from = raster.Pixels.AsSpan(Math.Clamp(y, 0, raster.Height - 1) * raster.Width, raster.Width);
            var to = sheet.AsSpan((bottom + y) * width + left - 1, raster.Width + 2);
            from.CopyTo(to[1..]);
            (to[0], to[^1]) = (from[0], from[^1]);
        }
    }

    static Picture Picture(Raster raster, string name, Texture texture, int left, int bottom) =>
        new(texture, new(left, bottom, raster.Size.X, raster.Size.Y)) { Name = name, PixelsPerUnit = raster.PixelsPerUnit, Pivot = raster.Pivot, Border = raster.Border };

    static Texture Put(Texture texture)
    {
        Waiting.Enqueue(texture);
        return texture;
    }
}
