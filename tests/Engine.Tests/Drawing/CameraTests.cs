/*
 * Checks the conversion between world, pixels and view, where the third number is the depth along
 * the camera's Forward. The eye stands at (1, 2, -10), so a point at z 0 has depth 10, and the
 * point (1, 2) falls on the middle of the screen.
 */
namespace Engine.Tests.Drawing;

public class CameraTests : WorldTest
{
    static Camera Eye(bool flat, Rect? view = null, Vector3 angles = default) => new SceneObject("eye") { Position = new(1, 2, -10), Angles = angles }
        .Add<Camera>(c => { c.Flat = flat; c.FlatHeight = 10.8f; c.FieldOfView = 90; c.View = view ?? new(0, 0, 1, 1); });

    // The screen is 1920 x 1080. A flat camera that is 10.8 units high shows 100 pixels per unit; one with 90 degrees shows a height of twice the distance.
    [Theory]
    [InlineData(true, 1, 2, 0, 960, 540, 10)]
    [InlineData(true, 2, 3, 5, 1060, 640, 15)]
    [InlineData(false, 1, 2, 0, 960, 540, 10)]
    [InlineData(false, 1, 12, 0, 960, 1080, 10)]
    [InlineData(false, 11, 2, 0, 1500, 540, 10)]
    [InlineData(false, 11, 2, 10, 1230, 540, 20)]
    public void Points_and_pixels_convert_both_ways(bool flat, float x, float y, float z, float px, float py, float depth)
    {
        // For example, (11, 2, 10) lies 10 to the right at depth 20. The height shown there is 40,
        // so a unit has 1080 / 40 = 27 pixels, and 960 + 270 = 1230.
        var eye = Eye(flat);
        Near(new(px, py, depth), eye.ToScreen(new(x, y, z)), 0.01f);
        Near(new(x, y, z), eye.ToWorld(new(px, py, depth)), 0.01f);
        Near(new(px / 1920, py / 1080, depth), eye.ToView(new(x, y, z)), 0.001f);
        var ray = eye.RayAt(new(px, py, 0));
        // The ray has no depth of its own, so it is cut with the plane at z to get the point back.
        Near(new(x, y, z), ray.At(ray.To(Planes.Through(new(0, 0, z), Vector3.UnitZ))), 0.01f);
    }

    [Fact]
    public void Things_behind_the_camera_have_a_negative_depth() => Assert.Equal(-5, Eye(false).ToScreen(new(1, 2, -15)).Z, 0.001f);

    [Fact]
    public void A_turned_camera_with_a_part_of_the_screen_converts_correctly()
    {
        var eye = Eye(false, new(0.5f, 0.25f, 0.25f, 0.5f), new(20, 130, 0));
        var point = eye.Object.Position + eye.Object.Forward * 7;
        // The view's middle is 0.5 + 0.25 / 2 = 0.625 across and 0.25 + 0.5 / 2 = 0.5 up. A point
        // on Forward lands there however the camera is turned.
        Near(new(1920 * 0.625f, 540, 7), eye.ToScreen(point), 0.01f);
        Near(point, eye.ToWorld(eye.ToScreen(point)), 0.01f);
        var (bottomLeft, topLeft, topRight, _) = eye.Corners(3);
        Near(new(960, 270, 3), eye.ToScreen(bottomLeft), 0.01f);
        Near(new(960, 810, 3), eye.ToScreen(topLeft), 0.01f);
        Near(new(1440, 810, 3), eye.ToScreen(topRight), 0.01f);
        Assert.Equal(6, eye.HeightAt(3), 0.001f);
    }

    [Fact]
    public void A_camera_with_a_target_uses_the_targets_pixels()
    {
        var eye = Eye(true);
        eye.Target = new(100, 100);
        Near(new(50, 50, 10), eye.ToScreen(new(1, 2, 0)), 0.001f);
        // The target is square, so the width equals the height of 10.8, and 5.4 to the left and
        // down is the corner at pixel 0.
        Near(new(0, 0, 10), eye.ToScreen(new(1 - 5.4f, 2 - 5.4f, 0)), 0.001f);
        Assert.Null(Camera.Main);
    }

    static void Near(Vector3 wanted, Vector3 got, float most) => Assert.True((wanted - got).Length() < most, $"{wanted} but {got}");
}
