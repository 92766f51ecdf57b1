using SkiaSharp;

namespace Engine.Films;

/// <summary>A short film: an animated WebP file under media/. A sound file of the same name beside it is its sound.</summary>
public sealed class Film
{
    readonly byte[] file;
    readonly int[] ends;  // when each picture ends, in milliseconds

    public Film(string name, byte[] file)
    {
        (Name, this.file) = (name, file);
        using var codec = Open();
        (Width, Height) = (codec.Info.Width, codec.Info.Height);
        var time = 0;
        ends = [.. codec.FrameInfo.Select(f => time += Math.Max(1, f.Duration))];
        if (ends.Length == 0) ends = [1];
    }

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }
    /// <summary>In seconds.</summary>
    public float Length => ends[^1] / 1000f;

    public int PictureAt(float seconds)
    {
        var at = Array.BinarySearch(ends, (int)(seconds * 1000 + 0.5f));
        return Math.Min(at >= 0 ? at + 1 : ~at, ends.Length - 1);
    }

    internal SKCodec Open() => SKCodec.Create(new SKMemoryStream(file)) ?? throw new InvalidDataException($"The film {Name} can't be read");

    /// <summary>Makes a film from pictures whose rows start at the bottom. The stage uses it to record scenes.</summary>
    public static byte[] Encode(int width, int height, IReadOnlyList<uint[]> pictures, float picturesPerSecond, float quality = 80)
    {
        var frames = new SKWebpEncoderFrame[pictures.Count];
        var images = new List<SKBitmap>();
        for (var i = 0; i < frames.Length; i++)
        {
            var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
            var rows = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
            for (var y = 0; y < height; y++) pictures[i].AsSpan(y * width, width).CopyTo(rows[((height - 1 - y) * width)..]);
            images.Add(bitmap);
            frames[i] = new(bitmap, TimeSpan.FromMilliseconds((int)((i + 1) * 1000 / picturesPerSecond) - (int)(i * 1000 / picturesPerSecond)));
        }
        using var data = SKWebpEncoder.EncodeAnimated(frames, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, quality));
        images.ForEach(i => i.Dispose());
        return data?.ToArray() ?? throw new InvalidOperationException("The film could not be encoded");
    }
}
