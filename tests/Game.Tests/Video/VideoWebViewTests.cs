using Game.Tests.Parents;
using Game.Video;

namespace Game.Tests.Video;

/// <summary>What the player tells its page, and how it understands the page's messages.</summary>
public sealed class VideoWebViewTests : GameTest
{
    readonly Func<SceneObject, IWebView> before = VideoWebView.NewView;
    readonly PageView page = new();
    readonly List<string> said = [];
    readonly VideoWebView player;

    public VideoWebViewTests()
    {
        VideoWebView.NewView = _ => page;
        player = new SceneObject("Player").Add<VideoWebView>();
        player.OnVideoPlayerEvent += e => said.Add($"{e.Event} {e.Text}".TrimEnd());
        player.Init(player.Object);
        page.Told.Clear();
    }

    public override void Dispose()
    {
        (VideoWebView.NewView, VideoWebView.TimeOutDelay) = (before, 20);
        page.Dispose();
        base.Dispose();
    }

    void Post(string json) => page.Posted.Send(new Dictionary<string, string> { ["json"] = json });

    [Theory]
    [InlineData("""{"status":"apiReady","value":"now"}""", "PlayerReady now", "setSizeExternal(0, 0);")]
    [InlineData("""{"status":"videoStatus","value":"1"}""", "VideoStateChanged 1", "getDurationExternal(); getCurrentTimeExternal();")]
    [InlineData("""{"status":"videoStatus","value":"soon"}""", "", "")]
    [InlineData("""{"status":"duration","value":"62.5"}""", "Duration 62.5", "")]
    [InlineData("""{"status":"currentTime","value":"12.5"}""", "CurrentTime 12.5", "")]
    [InlineData("""{"status":"switchFullscreen"}""", "SwitchFullScreen", "")]
    [InlineData("""{"status":"event","value":"onVideoComplete"}""", "VideoComplete onVideoComplete", "")]
    [InlineData("""{"status":"event","value":"onVideoLoad"}""", "VideoLoaded onVideoLoad", "")]
    [InlineData("""{"status":"event","value":"onSomething"}""", "", "")]
    [InlineData("""{"status":"error","code":150}""", "Error 150", "")]
    [InlineData("nothing", "", "")]
    public void A_message_of_the_page(string json, string reported, string answered)
    {
        Post(json);
        Assert.Equal(reported, string.Join(", ", said));
        Assert.Equal(answered, string.Join(' ', page.Told));
    }

    [Fact]
    public void Calls_to_the_page()
    {
        player.PlayVideo("it's'); leave('", 12.5f);
        player.SetTimePosition(3.25f);
        player.SetVolume(40);
        player.UpdateFrame(new(10, 20, 300, 200));
        player.FullScreen(true);
        Assert.Equal(new(0, 0, Screen.Width, Screen.Height), page.Frame);
        player.FullScreen(false);
        Assert.Equal(new(10, 20, 300, 200), page.Frame);
        Assert.Equal(
            [
                """switchVideoExternal('it\'s\'); leave(\'', 12.5);""", "seekToExternal(3.25);", "setVolumeExternal('40');", "enterFullscreenExternal();", "exitFullscreenExternal();"
            ], page.Told);
    }

    /// <summary>The player lives on between two evenings, and the screen may have another shape by then.</summary>
    [Fact]
    public void A_film_also_fills_a_screen_that_has_changed()
    {
        try
        {
            Screen.Shape(ScreenTurn.Landscape, 4 / 3f);
            player.FullScreen(true);
            Assert.Equal(new(0, 0, 1440, 1080), page.Frame);
        }
        finally { Screen.Shape(ScreenTurn.Landscape); }
    }

    /// <summary>The second is that of the report, counted from the player's beginning.</summary>
    [Theory]
    [InlineData("", 20)]
    [InlineData("play", 20)]
    [InlineData("ready play", 25)]
    [InlineData("ready play plays", 0)]
    [InlineData("ready play plays waits", 25)]
    public void A_page_that_is_dumb_for_too_long(string course, int second)
    {
        Steps(300);
        foreach (var step in course.Split(' '))
            if (step == "play") player.PlayVideo("Frogs", 0);
            else if (step == "ready") Post("""{"status":"apiReady"}""");
            else if (step == "plays") Post("""{"status":"videoStatus","value":"1"}""");
            else if (step == "waits") Post("""{"status":"videoStatus","value":"3"}""");
        said.Clear();
        var at = 300;
        for (; at < 2400 && said.Count == 0; at++) World.Step();
        Assert.Equal(second, said.Count == 0 ? 0 : (int)MathF.Round(at / 60f));
        Assert.All(said, text => Assert.Equal("ErrorBuffering", text));
    }
}
