using Game.Effects.Screens;
using Game.Unplayed;

namespace Game.Tests.Effects.Screens;

public sealed class ScreenSetterTests : GameTest
{
    /// <summary>All of its curves go straight from 0 to 100, so that the results are percents.</summary>
    static readonly Curve Percent = Curve.Straight(0, 100);

    public override void Dispose()
    {
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
    }

    [Theory]
    //            percent of the widest, nearly widest and usual screen; from the middle; the nearest of three; a camera's percent
    [InlineData(4 / 3f, 0.35f, 0.36f, 0.76f, 1.0023f, 1, 3.33f)]
    [InlineData(1.6f, 28.4f, 28.8f, 61.4f, 1.184f, 2, 30)]
    [InlineData(16 / 9f, 47.1f, 47.8f, 100, 1.3f, 3, 47.8f)]
    [InlineData(19.5f / 9, 88.1f, 89.3f, 100, 1.3f, 3, 86.7f)]
    public void Each_setter_has_its_own_idea_of_a_wide_screen(float longToShort, float wide, float almost, float usual, float apart, float nearest, float camera)
    {
        Screen.Shape(ScreenTurn.Landscape, longToShort);
        SceneObject Built<T>(Action<T> settings) where T : Component, new()
        {
            var thing = new SceneObject("Thing") { Position = new(1, 2, 3) };
            thing.Add<BoxShape>(b => b.Size = new(1));
            thing.Add(settings);
            return thing;
        }
        SceneObject[] things =
        [
            Built<ScreenResolutionPosSetter>(s => s.Curves = (Percent, null, null)), Built<ScreentResolutionPositionSetter>(s => s.curveX = Percent),
            Built<ScreenResolutionPositionSetter_curve>(s => s.curveX = Percent), Built<ScreenResolutionPositionSetter_legacy>(_ => { }),
            Built<ScreenResolutionPositionSetterWithPresets>(s => s.sizes = [1, 2, 3]), Built<CameraPositionSetterAfterResolution>(s => (s.targetCam, s.maxPos) = (s.Object.Add<Camera>(), new(100, 2, 3)))
        ];
        var touch = Built<ScreenResolutionColliderSizeSetter>(s => s.expandZ = false);
        World.Step();
        foreach (var (expected, thing) in new[] { wide, almost, usual, apart, nearest, camera }.Zip(things)) Assert.Equal(expected, thing.Position.X, 0.1f);
        Assert.Equal(2, things[0].Position.Y);

        // Asked again, it doesn't grow again.
        touch.Get<ScreenResolutionColliderSizeSetter>()!.Apply();
        Assert.True((new Vector3(apart, apart, 1) - touch.Get<BoxShape>()!.Size).Length() < 0.001f);
    }

    [Theory]
    [InlineData(4 / 3f, -12)]
    [InlineData(16 / 9f, -10)]
    public void A_camera_steps_back_on_a_narrow_screen_and_keeps_its_angle_to_the_sides(float longToShort, float z)
    {
        Screen.Shape(ScreenTurn.Landscape, longToShort);
        var eye = new SceneObject("Eye") { Position = new(0, 0, -10) };
        var camera = eye.Add<Camera>();
        eye.Add<CameraAutoScaler>(s => s.Anchor = new SceneObject("Stage"));
        eye.Add<CameraAutoFOVSetter>(s => s.FOV = 90);
        World.Step();
        Assert.Equal(z, eye.Position.Z, 0.001f);
        Assert.Equal(1, MathF.Tan(camera.FieldOfView / 2 * Calc.ToRadians) * camera.Aspect, 0.001f);
    }

    [Fact]
    public void An_interface_fits_into_its_cameras_half_of_the_screen()
    {
        var panel = new SceneObject("Panel");
        panel.Add<Canvas>();
        panel.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Extra) = (new(0.5f, 0), Vector2.One, default));
        var right = new SceneObject("Right", new SceneObject("Screen").Add<Canvas>().Object).Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Extra) = (new(0.5f, 0), Vector2.One, default));
        var eye = new SceneObject("Eye") { Tag = "UICamera" }.Add<Camera>();
        right.Object.Add<CameraViewportControl>(c => c.camera = eye);
        World.Step();
        Assert.Equal(new Rect(0.5f, 0, 0.5f, 1), eye.View);

        var hung = new SceneObject("Hung").Add<Canvas>(c => c.Fit = CanvasFit.Expand);
        hung.Object.Add<CanvasCameraSetter>();
        hung.Object.Add<CameraCanvasScaler>();
        World.Step();
        Assert.Equal(0.5f, hung.ScaleFactor);
        Assert.Equal(new(1920, 2160), hung.Size);
        Assert.True((eye.ToScreen(hung.PointAt(0, 0)).Flat() - new Vector2(960, 0)).Length() < 0.1f);
        Assert.True((eye.ToScreen(hung.PointAt(1, 1)).Flat() - new Vector2(1920, 1080)).Length() < 0.1f);
    }

    [Fact]
    public void Contents_fit_into_a_view_and_fingers_onto_a_picture()
    {
        Assert.Equal((4.5f, 3), (CameraViewportUtility.CalculateOrtographicSize(Vector2.One, new(16, 4)), CameraViewportUtility.CalculateOrtographicSize(Vector2.One, new(8, 6))));

        new SceneObject("Eye") { Position = new(0, 0, -10) }.Add<Camera>(c => (c.Flat, c.FlatHeight) = (true, 10.8f));
        var page = new SceneObject("Page") { Position = new(2, 0, 5), LocalScale = new(4, 2, 1) };
        foreach (var (x, y, expected) in new[] { (1160, 540, new Vector2(0.5f)), (1060, 590, new(0.25f, 0.75f)), (100, 1000, new(0, 1)) })
        {
            Hands.Script.Tap(Spot.Of(x, y));
            Steps(10);
            Assert.True((expected - CanvasCoordinates.GetPointInCanvas(page)).Length() < 0.001f);
        }
    }
}
