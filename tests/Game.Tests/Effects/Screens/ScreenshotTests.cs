using Game.Effects.Screens;
using Game.Input.Pads;
using Game.Unplayed;

namespace Game.Tests.Effects.Screens;

public sealed class ScreenshotTests : GameTest
{
    [Fact]
    public void The_button_comes_with_the_first_stroke_inside_the_picture_and_takes_one_photo()
    {
        new SceneObject("Services").Add<CoroutineService>();
        var screen = new SceneObject("Screen");
        screen.Add<Canvas>();
        var pad = PadTemplates.Tile.Create(screen).Get<PadController>()!;
        var frame = new SceneObject("Frame", screen).Add<Box>(b => b.Size = new(400, 300));
        var (clicks, photos) = (0, new List<Texture>());
        var shoter = new SceneObject("Shoter").Add<ScreenShoter>(s =>
            (s.screenShotButton, s.camera, s.rect, s.border) = (pad, new SceneObject("Eye").Add<Camera>(), frame, frame.Object));
        shoter.OnClickScreenshotBtn += () => clicks++;
        shoter.OnScreenshotReady += photos.Add;
        World.Step();

        void Stroke(float x, float y)
        {
            Hands.Script.Tap(Spot.Of(x, y));
            Steps(3);
            shoter.BrushClicked();
            Steps(10);
        }
        Stroke(100, 100);
        Assert.False(pad.skin.Object.ActiveInTree);
        frame.Object.Active = false;
        Stroke(960, 540);
        frame.Object.Active = true;
        Stroke(1100, 600);
        Stroke(1100, 600);
        Assert.Equal((true, 2), (pad.skin.Object.ActiveInTree, shoter.BrushClickCount));

        pad.OnPadClicked.Send(pad);
        pad.OnPadClicked.Send(pad);
        shoter.ButtonClicked();
        Assert.Equal((1, 1, false), (clicks, photos.Count, frame.Object.Active));
        Assert.Equal((400, 300), (photos[0].Width, photos[0].Height));
    }

    [Fact]
    public void Only_the_clear_part_of_the_mask_counts_as_paper()
    {
        const int samples = 4;
        static uint[] Pixels(params ReadOnlySpan<byte> alphas)
        {
            var pixels = new uint[samples * 64];
            for (var i = 0; i < samples; i++) pixels[i * 64] = (uint)alphas[i] << 24;
            return pixels;
        }
        var mask = new Texture(64, samples);
        Pixels(0, 0, 19, 255).CopyTo(mask.Pixels, 0);
        var detector = new TextureFillDetector(mask);
        Assert.Equal(1, detector.DetectFillRate(Pixels(0, 0, 0, 255)));
        Assert.Equal(2 / 3f, detector.DetectFillRate(Pixels(255, 0, 19, 0)));
        Assert.Equal(0, detector.DetectFillRate(Pixels(255, 20, 255, 0)));
        Assert.Equal(0, detector.DetectFillRate([0]));
        // Nothing to paint on.
        var full = new Texture(64, samples);
        Array.Fill(full.Pixels, uint.MaxValue);
        detector.Restart(full);
        Assert.Equal(1, detector.DetectFillRate(Pixels(0, 0, 0, 0)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_developers_get_picture_files(bool developer)
    {
        BuildParams.Instance.ProdLogs = !developer;
        var writer = new SceneObject("Writer").Add<RenderTextureToPng>(w => w.rt = new(30, 20));
        World.Step();
        writer.Object.Active = false;
        var file = Path.Combine(App.DataFolder, "VFX", "Textures", "SavedScreen.png");
        Assert.Equal(developer, File.Exists(file));
        if (developer) Assert.Equal((30, 20), Png.Decode(File.ReadAllBytes(file)) is { } picture ? (picture.Width, picture.Height) : default);
    }
}
