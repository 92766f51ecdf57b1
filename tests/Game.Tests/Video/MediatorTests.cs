using Game.Flow.Server.Commands;
using Game.Script.Tasks;
using Game.Unplayed;
using Game.Video;

namespace Game.Tests.Video;

/// <summary>What the game tells a player, whoever plays.</summary>
public sealed class MediatorTests : GameTest
{
    /// <summary>Writes down what it is told, and says what the test wants.</summary>
    sealed class Recorder : Component, IVideoPlayer
    {
        public readonly List<string> Told = [];
        bool visible;

        public Signal<(VideoPlayerEvent Event, string? Text)> OnVideoPlayerEvent { get; set; } = new();
        public void Init(SceneObject holder) => OnVideoPlayerEvent.Send((VideoPlayerEvent.PlayerReady, ""));
        public void PlayVideo(string videoId, float timePosition) => Told.Add($"play {videoId}");
        public void ResumeVideo() => Told.Add("resume");
        public void PauseVideo() => Told.Add("pause");
        public void StopVideo() => Told.Add("stop");
        public void SetTimePosition(float seconds) => Told.Add($"seek {seconds}");
        public void SetVolume(int volume) => Told.Add($"volume {volume}");
        public void Show() => visible = true;
        public void Hide() => visible = false;
        public bool IsVisible() => visible;
        public bool IsPlaying() => false;
        public bool IsBuffering() => false;
        public bool IsInited() => true;
        public void RequestTimePosition() { }
        public void RequestDuration() { }
        public void UpdateFrame(Rect rect) => Told.Add($"frame {rect.X} {rect.Y} {rect.Width} {rect.Height}");
        public void FullScreen(bool enable) { }
        public void Mute() { }
        public void Unmute() { }
    }

    readonly Recorder player;
    readonly VideoViewMediator mediator;

    public MediatorTests()
    {
        var service = new SceneObject("Mediator");
        player = service.Add<Recorder>();
        mediator = service.Add<VideoViewMediator>();
    }

    [Theory]
    [InlineData("play", "")]                                                                    // nobody would see it
    [InlineData("show play", "volume 80, play Frogs")]
    [InlineData("show softer play", "volume 40, volume 40, play Frogs")]
    [InlineData("show paused hide show", "volume 80, pause, resume")]
    [InlineData("show playing hide show", "volume 80, pause")]
    [InlineData("show show hide hide", "pause")]
    public void What_the_player_is_told(string course, string expected)
    {
        CommonSettings.Instance.GlobalVolumeVideo.Value = 80;
        var lines = Lines(() =>
        {
            foreach (var step in course.Split(' '))
                if (step == "show") mediator.Show();
                else if (step == "hide") mediator.Hide();
                else if (step == "play") mediator.PlayVideo("Frogs", 0, VideoStatSource.None);
                else if (step == "softer") mediator.SetVolume(50);
                else player.OnVideoPlayerEvent.Send((VideoPlayerEvent.VideoStateChanged, step == "paused" ? "2" : "1"));
        });
        Assert.Equal(expected, string.Join(", ", player.Told));
        Assert.Equal(course is "play" or "show show hide hide" ? 1 : 0, lines.Count);
    }

    [Fact]
    public void Where_the_film_is()
    {
        mediator.SetRect(new(100, 200), new(500, 425), 0.5f);
        mediator.SetViewConfiguration(null, 0.5f);
        Assert.Equal($"frame 100 {Screen.Height - 425} 400 225", player.Told[^1]);
        player.OnVideoPlayerEvent.Send((VideoPlayerEvent.CurrentTime, "12,5"));
        Assert.Equal(12.5f, mediator.GetTimePosition());
    }

    [Fact]
    public void Buttons_tell_a_quarter_a_half_and_three_quarters_once()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var panel = canvas.Add<VideoPlaybackPanel>(p => FilmButtons.Put(canvas, 900, p));
        var told = new List<string>();
        panel.OnVideoPlaybackPanelEvent += e => told.Add($"{e.Event} {e.Argument}");
        Steps(2);
        panel.Activate(true);
        panel.SetCurrentTime(10);
        panel.SetDuration(100);
        foreach (var second in new[] { 30, 31, 80, 20, 30 }) panel.SetCurrentTime(second);
        panel.PlayVideo("Another one");
        panel.SetCurrentTime(26);
        Assert.Equal(["TimePositionPassed 25", "TimePositionPassed 50", "TimePositionPassed 75", "TimePositionPassed 25"], told);
        panel.ProgressSlider.Value = 0.5f;
        Assert.Equal("TimePositionChanged 50", told[^1]);
    }

    [Theory]
    [InlineData(VideoPlayerEvent.VideoComplete)]
    [InlineData(VideoPlayerEvent.Error)]
    [InlineData(VideoPlayerEvent.ErrorBuffering)]
    public void A_story_plays_a_film_as_loud_as_it_wants_and_goes_on_afterwards(VideoPlayerEvent end)
    {
        var goesOn = false;
        PopUpScreen.Put(new SceneObject("Films"));
        new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => new InTurn(new PlayVideoTask("Frogs", 30), Act.Call(() => goesOn = true))));
        Steps(120);
        Assert.Equal(["volume 30", "play Frogs"], player.Told[^3..^1]);
        Assert.False(goesOn);
        player.OnVideoPlayerEvent.Send((end, "1"));
        Steps(2);
        Assert.True(goesOn);
    }

    [Fact]
    public void A_screen_that_is_closed_while_it_comes_stays_dark()
    {
        var screen = PopUpScreen.Put(new SceneObject("Films"));
        for (var frames = 0; frames < 70; frames++)
        {
            screen.PlayVideo("Frogs", 0, 0, 0);
            Steps(frames);
            screen.CloseVideoAndPlayer();
            Steps(10);
            Assert.False(mediator.IsVisible());
        }
    }

    [Fact]
    public void A_film_in_a_story_comes_back_after_the_parents_area()
    {
        var screen = PopUpScreen.Put(new SceneObject("Films"));
        screen.PlayVideo("Frogs", 0, 0, 0);
        Steps(120);
        // The gate hides it first, and then the area does.
        for (var i = 0; i < 2; i++) screen.CloseVideoOnly();
        Assert.False(mediator.IsVisible());
        screen.RecreateVideo();
        Steps(120);
        Assert.True(mediator.IsVisible());
    }

    [Fact]
    public void A_player_without_films_reports_the_same_as_a_real_one()
    {
        var stub = new SceneObject("Stub").Add<VideoStubView>();
        var told = new List<string>();
        stub.OnVideoPlayerEvent += e => { if (e.Event != VideoPlayerEvent.CurrentTime) told.Add($"{e.Event} {e.Text}".TrimEnd()); };
        stub.Init(stub.Object);
        stub.PlayVideo("Frogs", 0);
        Steps(320, 1);
        Assert.Equal(
            ["PlayerReady", "VideoLoaded", "Duration 300", "VideoStateChanged 1", "VideoStateChanged 3", "VideoStateChanged 1", "VideoComplete", "VideoStateChanged 0"], told);
    }
}
