using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>
/// Makes the smaller copies of a texture (mipmaps): half the size, a quarter and so on. OpenGL could make them too, but only on the main thread,
/// where it took most of the time of a load; here workers do it.
/// </summary>
static class SmallerCopies
{
    /// <summary>The copies from large to small, down to a single pixel or until there are <paramref name="most"/>. Colours are premultiplied by alpha.</summary>
    public static uint[][] Of(uint[] pixels, int width, int height, int most)
    {
        var copies = new uint[Math.Min(most, System.Numerics.BitOperations.Log2((uint)Math.Max(width, height)))][];
        for (var i = 0; i < copies.Length; i++)
        {
            pixels = copies[i] = Half(pixels, width, height);
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        }
        return copies;
    }

    /// <summary>Each pixel is the mean of four. Of an odd side the middle row is left out, so that the picture doesn't shift.</summary>
    static uint[] Half(uint[] pixels, int width, int height)
    {
        var (halfWidth, halfHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var half = GC.AllocateUninitializedArray<uint>(halfWidth * halfHeight);
        var columns = new int[halfWidth];
        for (var x = 0; x < halfWidth; x++) columns[x] = Before(x, width);
        var (right, above) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < halfHeight; y++)
        {
            var row = Before(y, height) * width;
            var to = half.AsSpan(y * halfWidth, halfWidth);
            for (var x = 0; x < to.Length; x++)
            {
                var at = row + columns[x];
                to[x] = Mean(pixels[at], pixels[at + right], pixels[at + above], pixels[at + above + right]);
            }
        }
        return half;

        static int Before(int i, int side) => 2 * i + (side % 2 == 1 && side > 1 && 4 * i + 2 >= side ? 1 : 0);
    }

    /// <summary>Adds two of the four channels at a time: between them are 8 free bits for the sum.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint parts = 0x00FF00FF, round = 0x00020002;
        var low = (a & parts) + (b & parts) + (c & parts) + (d & parts) + round;
        var high = (a >> 8 & parts) + (b >> 8 & parts) + (c >> 8 & parts) + (d >> 8 & parts) + round;
        return low >> 2 & parts | (high >> 2 & parts) << 8;
    }
}
