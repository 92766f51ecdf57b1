using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Content;

/// <summary>A picture as pixels that are not on the graphics card yet: rows from the bottom, colours premultiplied by alpha.</summary>
sealed record Raster(int Width, int Height, uint[] Pixels)
{
    /// <summary>The exact size in pixels. The last row and column of a drawing may be filled only in part.</summary>
    public Vector2 Size { get; init; } = new(Width, Height);
    public float PixelsPerUnit { get; init; } = 100;
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);
    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    public static Raster Of(SKBitmap bitmap)
    {
        var rows = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var pixels = GC.AllocateUninitializedArray<uint>(rows.Length);
        var width = bitmap.Width;
        for (var y = 0; y < bitmap.Height; y++) rows.Slice(y * width, width).CopyTo(pixels.AsSpan((bitmap.Height - 1 - y) * width));
        return new(width, bitmap.Height, pixels);
    }

    public static SKBitmap Empty(int width, int height) => new(new SKImageInfo(Math.Max(1, width), Math.Max(1, height), SKColorType.Rgba8888, SKAlphaType.Premul));

    /// <summary>For bodies and floors: makes a texture of its own, which can repeat.</summary>
    public Texture ToTexture() => Texture.Of(Width, Height, Pixels, repeat: true);

    public static void Write(BinaryWriter to, Raster raster)
    {
        to.Write(raster.Width);
        to.Write(raster.Height);
        foreach (var value in (ReadOnlySpan<float>)[raster.Size.X, raster.Size.Y, raster.PixelsPerUnit, raster.Pivot.X, raster.Pivot.Y,
            raster.Border.X, raster.Border.Y, raster.Border.Z, raster.Border.W]) to.Write(value);
        to.Write(MemoryMarshal.AsBytes(raster.Pixels.AsSpan()));
    }

    public static Raster Read(BinaryReader from)
    {
        var (width, height) = (from.ReadInt32(), from.ReadInt32());
        float Next() => from.ReadSingle();
        var raster = new Raster(width, height, GC.AllocateUninitializedArray<uint>(width * height))
        {
            Size = new(Next(), Next()), PixelsPerUnit = Next(), Pivot = new(Next(), Next()), Border = new(Next(), Next(), Next(), Next()),
        };
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(raster.Pixels.AsSpan()));
        return raster;
    }
}
