/*
 * Checks that colours, pixels and sizes survive conversion, the way through a PNG, and photos that
 * are cut to the screen.
 */
namespace Engine.Tests.Drawing;

public class TextureTests : WorldTest
{
    [Theory]
    [InlineData(0x00000000u)]
    [InlineData(0xFFFFFFFFu)]
    [InlineData(0xFF123456u)]
    [InlineData(0x80FF8000u)]
    public void A_colour_survives_the_way_to_the_card_and_back(uint color)
    {
        var back = Inks.Uncover(Inks.Cover(color));
        // Compares the four bytes one by one and allows each a rounding error of 1.
        for (var shift = 0; shift < 32; shift += 8) Assert.InRange((int)(back >> shift & 255) - (int)(color >> shift & 255), -1, 1);
    }

    [Fact]
    public void A_png_keeps_every_pixel_in_its_place()
    {
        var texture = new Texture(3, 2);
        texture[0, 0] = new(1, 0, 0);
        // Two opposite corners are painted, so a flipped picture would be noticed.
        texture[2, 1] = new(0, 0, 1, 0.5f);
        texture[5, 5] = Color.White;  // outside: nothing happens
        var back = Texture.OfFile(texture.ToPng())!;
        Assert.Equal((3, 2), (back.Width, back.Height));
        Assert.Equal(texture.Pixels, back.Pixels);
        Assert.Equal(texture[2, 1], texture.Copy(new(2, 1, 1, 1))[0, 0]);
        Assert.Null(Texture.OfFile([1, 2, 3]));
    }

    [Fact]
    public void Photos_have_their_size_without_a_card_too()
    {
        var eye = new SceneObject("eye").Add<Camera>();
        Assert.Equal((300, 200), Size(Photo.Of(eye, new(100, 100, 300, 200))));
        // The screen has 1920 x 1080 pixels: from 1900 only 20 are left across, and the height is
        // cut at both ends.
        Assert.Equal((20, 1080), Size(Photo.OfScreen(new(1900, -50, 300, 3000))));
        static (int, int) Size(Texture t) => (t.Width, t.Height);
    }
}
