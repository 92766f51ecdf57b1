/*
 * Checks the row of ever smaller copies made from a picture.
 */
namespace Engine.Tests.Drawing;

public class SmallerCopiesTests
{
    /// <summary>
    /// Sides are halved and rounded down but never below 1, until 1 x 1 or the limit is reached: 5
    /// x 3 gives 2 x 1, then 1 x 1.
    /// </summary>
    [Theory]
    [InlineData(8, 4, 12, new[] { 8, 2, 1 })]
    [InlineData(5, 3, 12, new[] { 2, 1 })]
    [InlineData(1, 6, 12, new[] { 3, 1 })]
    [InlineData(64, 64, 2, new[] { 1024, 256 })]
    [InlineData(1, 1, 12, new int[0])]
    public void Each_copy_has_half_the_sides_and_the_same_colours(int width, int height, int most, int[] pixels)
    {
        var picture = new uint[width * height];
        Array.Fill(picture, 0xFF8001FEu);
        var copies = SmallerCopies.Of(picture, width, height, most);
        Assert.Equal(pixels, copies.Select(copy => copy.Length));
        Assert.All(copies.SelectMany(copy => copy), pixel => Assert.Equal(0xFF8001FEu, pixel));
    }

    [Fact]
    public void Four_pixels_become_their_mean_and_odd_sides_lose_their_middle()
    {
        // Channels are averaged apart; for red, (255 + 0 + 255 + 2) / 4 = 128, or 0x80.
        Assert.Equal(0xFF804020u, Assert.Single(SmallerCopies.Of([0xFFFF0000, 0xFF000040, 0xFFFF8040, 0xFF028000], 2, 2, 1)[0]));
        Assert.Equal([10u, 30u], SmallerCopies.Of([10, 10, 99, 30, 30], 5, 1, 1)[0]);
    }
}
