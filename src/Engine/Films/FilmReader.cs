using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Films;

/// <summary>Decodes one picture after the other. Each one needs the one before, so a jump back starts again from the first.</summary>
sealed class FilmReader(Film film) : IDisposable
{
    readonly SKCodec codec = film.Open();
    readonly SKBitmap picture = new(new SKImageInfo(film.Width, film.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));

    /// <summary>The number of the decoded picture; -1 before the first.</summary>
    public int At { get; private set; } = -1;

    public void GoTo(int picture)
    {
        if (picture < At) At = -1;
        while (At < picture)
        {
            var next = At + 1;
            var before = codec.FrameInfo.Length > next && codec.FrameInfo[next].RequiredFrame == -1 ? -1 : next - 1;
            var result = codec.GetPixels(this.picture.Info, this.picture.GetPixels(), new SKCodecOptions(next, before));
            if (result is not (SKCodecResult.Success or SKCodecResult.IncompleteInput)) throw new InvalidDataException($"Picture {next} of the film {film.Name} can't be read: {result}");
            At = next;
        }
    }

    public void CopyTo(uint[] rowsFromBottom)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        for (var y = 0; y < film.Height; y++) pixels.Slice(y * film.Width, film.Width).CopyTo(rowsFromBottom.AsSpan((film.Height - 1 - y) * film.Width));
    }

    public void Dispose()
    {
        codec.Dispose();
        picture.Dispose();
    }
}
