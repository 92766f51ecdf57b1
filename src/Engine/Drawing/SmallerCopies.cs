using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>
/// Half, a quarter, an eighth of a texture: the card draws with them what stands far away. The card could make them too, but only while everybody
/// waits; here workers do it.
/// </summary>
static class SmallerCopies
{
    /// <summary>At most so many, down to a single pixel. Colours are multiplied by the cover.</summary>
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

    /// <summary>Each pixel is the mean of four. An odd side has one row too many, which is left out in its middle, so that nothing moves.</summary>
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

    /// <summary>Two colour parts at a time, each with room above for the sum.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint parts = 0x00FF00FF, round = 0x00020002;
        var low = (a & parts) + (b & parts) + (c & parts) + (d & parts) + round;
        var high = (a >> 8 & parts) + (b >> 8 & parts) + (c >> 8 & parts) + (d >> 8 & parts) + round;
        return low >> 2 & parts | (high >> 2 & parts) << 8;
    }
}
