using Game.Application.Start;

namespace Game.Tests.Application.Start;

public class SplashTests : GameTest
{
    sealed class Title(bool withPicture, float fade = 1) : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build()
        {
            var canvas = Put("Title");
            canvas.Add<Canvas>();
            var picture = canvas.Add<Image>();
            canvas.Add<Splash>(s => (s.splashTexture, s.Next, s.animationTime) = (withPicture ? picture : null, "Next", fade));
        }
    }

    sealed class Empty : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build() { }
    }

    /// <summary>Taps at these moments, the next scene after so many seconds, and how much of the picture is seen after 0.9 s.</summary>
    [Theory]
    [InlineData(true, new float[0], 4, 0.9f)]
    [InlineData(true, new[] { 0.5f }, 2, 0.5f)]
    [InlineData(true, new[] { 1.5f }, 3, 0.9f)]
    [InlineData(true, new[] { 3.2f }, 4, 0.9f)]
    [InlineData(true, new[] { 0.1f, 0.3f, 0.5f, 0.7f }, 1, 0)]
    [InlineData(false, new float[0], 0, 1)]
    public void It_fades_in_and_out_and_taps_hurry_it(bool withPicture, float[] taps, float leaves, float seen)
    {
        var picture = Open(new(withPicture));
        foreach (var at in taps) Hands.Script.Wait(at).Tap(Spot.Of(500, 500), 0.05f);

        var begun = Clock.Now;
        for (var frame = 0; Scenes.Opened[0].Name == "Title"; frame++)
        {
            if (frame == 54) Assert.Equal(seen, picture.Tint.A, 0.05f);
            Assert.True(frame < 600);
            World.Step();
        }
        Assert.Equal(leaves, (float)(Clock.Now - begun), 0.15f);
    }

    [Fact]
    public void However_short_a_fade_is_nothing_is_left_of_the_picture()
    {
        var picture = Open(new(withPicture: true, fade: 0.5f));
        for (var frame = 0; Scenes.Opened[0].Name == "Title"; frame++)
        {
            Assert.True(frame < 600);
            World.Step();
        }
        Assert.Equal(0, picture.Tint.A, 0.05f);
    }

    static Image Open(Title title)
    {
        Scenes.List("Title", () => title);
        Scenes.List("Next", () => new Empty());
        var loading = Scenes.Open("Title");
        while (!loading.Done) World.Step();
        return Scenes.Opened[0].Find("Title")!.Get<Image>()!;
    }
}
