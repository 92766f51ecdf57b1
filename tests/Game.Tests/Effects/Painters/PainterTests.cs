using Game.Effects.Painters;

namespace Game.Tests.Effects.Painters;

public sealed class PainterTests : GameTest
{
    static readonly Color Mask = new(132 / 255f, 205 / 255f, 1, 0), Gold = Color.Of("#FFC93C");

    static SceneObject Plane(Texture? picture = null)
    {
        var plane = new SceneObject("Plane");
        plane.Add<Model>(m => m.Material = new(Surface.Flat) { Texture = picture });
        return plane;
    }

    static Texture Filled(int size, Color color)
    {
        var texture = new Texture(size, size) { Mips = false };
        texture.Fill(color);
        return texture;
    }

    [Fact]
    public void Only_the_mask_takes_paint_and_its_rest_is_measured()
    {
        var picture = Filled(256, Mask);
        // The right half is taken, except for a column that is nearly the mask's colour and one that isn't any more.
        for (var y = 0; y < 256; y++)
            for (var x = 128; x < 256; x++) picture.Pixels[y * 256 + x] = x == 130 ? Mask.Packed + 3 : x == 131 ? Mask.Packed + 4 : Color.Black.Packed;
        var plane = Plane(picture);
        var painter = new MaterialPainter(plane, true, false, Gold, Mask, default, 1024, 1024);
        Assert.False(painter.IsReady);
        painter.Restart();
        Assert.True(painter.IsReady);
        Assert.Equal(0, painter.GetFillRate());

        painter.PaintCircle(0, 0.5f, 0);
        Assert.Equal(0, painter.GetFillRate());
        painter.Effect(0.75f);
        var painted = plane.Get<Model>()!.Material.Texture!;
        Assert.NotSame(picture, painted);
        Assert.Equal([Gold.Packed, Gold.Packed, Mask.Packed + 4, Color.Black.Packed], new[] { 100, 130, 131, 132 }.Select(x => painted.Pixels[128 * 256 + x]));
        Assert.InRange(painter.GetFillRate(), 0.6f, 0.99f);
        painter.PaintCircle(0.1f, 0.5f, 1, Color.White);
        Assert.Equal(1, painter.GetFillRate());

        // It goes on with what has been painted, and there is nothing left to paint.
        painter.Restart();
        Assert.Equal(1, painter.GetFillRate());
        painter.Destroy();
        Assert.Equal((false, null), (painter.IsReady, plane.Get<Model>()!.Material.Texture));
        painter.PaintCircle(0.5f, 0.5f, 0.1f);
    }

    [Fact]
    public void A_plane_fills_with_colour_from_its_middle()
    {
        var plane = Plane();
        var painter = new MaterialPainter(plane, false, true, Gold, new(0, 0, 0, 0), new(0, 0, 0, 0), 128, 64);
        painter.Restart();
        var mask = plane.Get<Model>()!.Material.TextureOf("_Mask")!;
        painter.PaintCircle(0, 0, 0.125f);
        // Of a circle in the corner a quarter is seen. What lies beyond the edge is painted at the edge.
        Assert.Equal([Gold, Gold, default, default], new[] { mask[0, 0], mask[15, 0], mask[16, 0], mask[12, 12] }, (a, b) => a.Packed == b.Packed);
        painter.PaintCircle(2, 2, 0.02f);
        Assert.Equal(Gold.Packed, mask[127, 63].Packed);
        painter.Effect(1);
        Assert.Equal(1, painter.GetFillRate());
        painter.Destroy();
        Assert.Null(plane.Get<Model>()!.Material.TextureOf("_Mask"));
    }

    [Fact]
    public void A_picture_appears_where_the_child_paints()
    {
        var source = Filled(32, Gold);
        source[16, 20] = Gold.Fade(0);
        source[16, 12] = Gold.Fade(0.5f);
        var sprite = new SceneObject("Drawing").Add<Sprite>(s => s.Picture = new(source) { PixelsPerUnit = 50 });
        var painter = new SpritePainter(sprite);
        painter.RevertMask(clean: true);
        Assert.Same(source, sprite.Picture!.Texture);
        painter.ApplyMaskToSprite();
        Assert.Equal((painter.texture, new Vector2(0.64f)), (sprite.Picture!.Texture, sprite.Picture.Size));
        Assert.Equal(0, painter.texture[16, 16].A);

        painter.DrawCircle(16, 16, 10, 5);
        var alphas = new[] { (16, 16), (16, 20), (16, 12), (16, 8), (16, 6) }.Select(p => painter.texture[p.Item1, p.Item2].A).ToArray();
        Assert.Equal([1, 0, 0.5f, 0.4f, 0], alphas, (a, b) => MathF.Abs(a - b) < 0.01f);
        painter.RevertMask(clean: false);
        Assert.Equal(source.Pixels, painter.texture.Pixels);
    }

    [Fact]
    public void A_line_has_three_looks_and_fades()
    {
        new SceneObject("Heart").Add<CoroutineService>();
        Picture plain = new(Texture.White), chosen = new(Texture.White), debug = new(Texture.White);
        var sprite = new SceneObject("Line").Add<Sprite>();
        var line = sprite.Object.Add<LineObject>(l => (l.spriteRenderer, l.defaultSpr, l.selectedSpr, l.debugSpr) = (sprite, plain, chosen, debug));
        foreach (var (change, look) in new (Action, Picture)[] { (() => line.Select(true), chosen), (() => line.Select(false), plain), (() => line.Debug(true), debug), (() => line.Debug(false), plain) })
        {
            change();
            Assert.Same(look, sprite.Picture);
        }
        line.Hide();
        Steps(15);
        Assert.InRange(sprite.Tint.A, 0.3f, 0.7f);
        Steps(20);
        Assert.Equal(0, sprite.Tint.A);
    }
}
