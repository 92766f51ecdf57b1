using SkiaSharp;

namespace Stage;

/// <summary>Files that the user has asked for. Their folder is made if it isn't there.</summary>
static class Output
{
    public static void Write(string file, byte[] bytes)
    {
        using var to = Create(file);
        to.Write(bytes);
    }

    /// <summary>Writes what has been drawn: as JPEG when the name ends so, for the guides, else as PNG.</summary>
    public static void Save(this SKSurface drawn, string file)
    {
        using var image = drawn.Snapshot();
        using var data = file.EndsWith(".jpg", StringComparison.OrdinalIgnoreCase) ? image.Encode(SKEncodedImageFormat.Jpeg, 88) : image.Encode(SKEncodedImageFormat.Png, 100);
        Write(file, data.ToArray());
    }

    public static FileStream Create(string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        return File.Create(file);
    }
}
