/*
 * Checks where interface boxes end up on the screen: from anchors, pivot and extra size, under
 * moved and scaled parents, on other screen shapes, before a camera and after cloning. The
 * constructor sets a landscape screen, which the expected numbers take as 1920 x 1080, and builds
 * the canvas that New uses as the default parent. Pixels are counted from the lower left corner.
 */
namespace Engine.Tests.Interface;

public class BoxTests : WorldTest
{
    readonly Canvas canvas;

    public BoxTests()
    {
        Screen.Shape(ScreenTurn.Landscape);
        canvas = new SceneObject("canvas").Add<Canvas>();
    }

    /// <summary>
    /// The screen outlives a test, so the portrait shape must be undone here, or later tests would
    /// measure a turned screen.
    /// </summary>
    public override void Dispose()
    {
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
    }

    Box New(SceneObject? parent = null) => new SceneObject("box", parent ?? canvas.Object).Add<Box>();

    // Anchors, pivot, distance and extra size, then the result on a screen of 1920 x 1080: the pixels of the pivot and of the lower left corner, and the size.
    [Theory]
    [InlineData("0.5 0.5  0.5 0.5  0.5 0.5  0 0      200 100", "960 540  860 490  200 100")]
    [InlineData("0 0      0 0      0 0      10 20    200 100", "10 20  10 20  200 100")]
    [InlineData("1 1      1 1      1 1      -10 -20  200 100", "1910 1060  1710 960  200 100")]
    [InlineData("0 0      1 1      0.5 0.5  0 0      0 0", "960 540  0 0  1920 1080")]
    [InlineData("0 0      1 0      0.5 0    0 30     -40 60", "960 30  20 30  1880 60")]
    [InlineData("0.25 0   0.75 1   0 1      0 0      0 -80", "480 1080  480 80  960 1000")]
    public void A_box_stands_where_its_anchors_say(string layout, string wanted)
    {
        // The fifth row as an example: anchors from 0 to 1 span 1920 pixels, and an extra -40
        // leaves 1880. The pivot at 0.5 stands at 960, so the corner is at 960 - 940 = 20.
        var n = layout.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(t => float.Parse(t)).ToArray();
        var box = New();
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (new(n[0], n[1]), new(n[2], n[3]), new(n[4], n[5]));
        (box.Anchored, box.Extra) = (new(n[6], n[7]), new(n[8], n[9]));
        var (place, corner) = (box.Object.Position, box.PointAt(0, 0));
        Assert.Equal(wanted, $"{place.X:0} {place.Y:0}  {corner.X:0} {corner.Y:0}  {box.Width:0} {box.Height:0}");
    }

    [Fact]
    public void A_place_on_the_screen_can_be_written_and_read_at_any_moment()
    {
        var parent = New().Pin(0, 0, 100, 100);
        var child = New(parent.Object);
        child.Object.Position = new(500, 600, 0);
        Near(500, 600, child.Object.Position);
        parent.Anchored += new Vector2(50, 0);              // the box moves with its parent at once
        Near(550, 600, child.Object.Position);
        var star = new SceneObject("an effect, not a box", child.Object) { LocalPosition = new(0, 10, 0) };
        Near(550, 610, star.Position);
        parent.Object.LocalScale = new(2, 2, 1);
        // The star is 400 and 510 pixels away from the parent's pivot at (150, 100). Scale 2
        // doubles these distances and leaves the pivot where it is.
        Near(150 + 400 * 2, 100 + 510 * 2, star.Position);
        star.MoveUnder(canvas.Object);
        Near(150 + 400 * 2, 100 + 510 * 2, star.Position);
        parent.Object.Active = false;                       // boxes that are switched off have a place too
        child.Object.Position = new(7, 8, 0);
        Near(7, 8, child.Object.Position);
    }

    [Fact]
    public void A_canvas_scales_its_reference_size_to_every_screen()
    {
        var corner = New().Pin(1, 1);
        Screen.Shape(ScreenTurn.Portrait);
        Assert.Equal(1920 / 1080f, canvas.ScaleFactor, 0.001f);
        canvas.Match = 0.5f;
        // The two ratios are 1080 / 1920 = 0.5625 and 1920 / 1080 = 1.778. Halfway means their
        // geometric mean, which is 1; a plain average would give 1.17.
        Assert.Equal(1, canvas.ScaleFactor, 0.001f);
        Near(1080, 1920, corner.Object.Position);
        canvas.Reference = new(540, 960);
        Assert.Equal((2, 540, 100), (canvas.ScaleFactor, canvas.Width, corner.Width));
        Near(880, 1720, corner.PointAt(0, 0));
    }

    [Fact]
    public void A_box_knows_its_pixels_when_turned_scaled_or_before_a_camera()
    {
        var box = New().Pin(0, 0, 0, 0);
        box.Size = new(200, 20);
        Assert.True(box.Contains(new(190, 10, 0)));
        Assert.False(box.Contains(new(210, 10, 0)));
        box.Object.LocalAngles = new(0, 0, 90);
        // A quarter turn points the length of 200 upwards and the height of 20 to the left of the
        // pivot.
        Assert.True(box.Contains(new(-10, 190, 0)));
        // A scale of zero has no inverse, so not even the pixel of the pivot may count as inside.
        box.Object.LocalScale = Vector3.Zero;
        Assert.False(box.Contains(new(0, 0, 0)));

        box.Object.LocalScale = Vector3.One;
        box.Object.LocalAngles = Vector3.Zero;
        var camera = new SceneObject("camera") { Position = new(3, 4, 5), Angles = new(10, 40, 0) }.Add<Camera>();
        canvas.Camera = camera;
        Assert.True(box.Contains(new(190, 10, 0)));
        Assert.False(box.Contains(new(210, 10, 0)));
        var pixel = camera.ToScreen(box.PointAt(1, 1));
        Near(200, 20, pixel);
        Assert.Equal(10, pixel.Z, 0.01f);
    }

    [Fact]
    public void A_cloned_box_has_the_same_place()
    {
        var box = New().Cover(10, 20, 30, 40);
        var copy = box.Object.Clone(canvas.Object).Get<Box>()!;
        // Cover takes its margins in the order left, bottom, right, top, so the far corner is at
        // 1920 - 30 = 1890 and 1080 - 40 = 1040.
        Near(10, 20, copy.PointAt(0, 0));
        Near(1890, 1040, copy.PointAt(1, 1));
    }

    static void Near(float x, float y, Vector3 got) => Assert.True((new Vector2(x, y) - got.Flat()).Length() < 0.05f, $"{x} {y} but {got}");
}
