using Game.Audio;
using Game.Flow.Server;
using Game.Ui;
using Game.Ui.Progress;
using Game.Unplayed;

namespace Game.Tests.Ui;

/// <summary>What a child sees and hears while it waits.</summary>
public sealed class LoadingTests : GameTest
{
    readonly UILoadingWindow window;
    readonly AudioService audio;

    public LoadingTests()
    {
        var language = new LocalizationService();
        ServiceLocator.Bind([typeof(LocalizationService)], language);
        language.Initialize();
        var windows = new SceneObject("Windows");
        window = new SceneObject("LoadingWindow", windows).Add<UILoadingWindow>();
        windows.Add<UIService>();
        audio = new SceneObject("Audio").Add<AudioService>();
        new SceneObject("Server").Add<ServerService>();
        CommonSettings.Instance.ForceOffline.Value = true;
        window.Visible = true;
    }

    bool Speaks => audio.Object.Get<Speaker>()!.Playing;

    [Fact]
    public void Without_internet_somebody_is_called_until_the_window_goes()
    {
        LoadingScreenService.ShowNoInternetMessage(true);
        Steps(60 * 4);
        Assert.Equal((true, false), (window.HasMessage, Speaks));
        Steps(80);
        Assert.True(Speaks);
        LoadingScreenService.HideLoadingWindow();
        Assert.Equal((false, false), (window.HasMessage, Speaks));
        window.Visible = true;
        Steps(60 * 40);
        Assert.Equal((false, false), (window.HasMessage, Speaks));
    }

    /// <summary>The game goes on trying to reach its server, and each attempt that fails tells so again.</summary>
    [Fact]
    public void Who_is_without_internet_does_not_say_so_after_each_attempt()
    {
        var begun = 0;
        for (var second = 0; second < 34; second++)
        {
            if (second % 9 == 0) LoadingScreenService.ShowNoInternetMessage(true);
            var spoke = Speaks;
            Steps(60);
            if (Speaks && !spoke) begun++;
        }
        Assert.Equal(1, begun);
    }

    [Fact]
    public void A_late_answer_about_the_network_is_dropped()
    {
        LoadingScreenService.ShowNoInternetMessage(true);
        LoadingScreenService.ShowNoInternetMessage(false);
        Steps(60 * 8);
        Assert.Equal((false, false), (window.HasMessage, Speaks));
    }

    [Theory]
    [InlineData(30, 70, 0.15f, 0.65f)]
    [InlineData(0, 10, 0, 0.5f)]
    [InlineData(0, 0, 0, 0)]
    public void Two_downloads_share_a_bar(float sounds, float bundles, float halfOfSounds, float halfOfBundles)
    {
        var bar = window.Object.Add<ProgressBarAdapter>();
        bar.SetSoundsSize(sounds);
        bar.SetBundlesSize(bundles);
        bar.CalcParts();
        bar.UpdateSoundsProgress(0.5f);
        Assert.Equal(halfOfSounds, window.DownloadProgress, 0.001f);
        bar.UpdateBundlesProgress(0.5f);
        Assert.Equal(halfOfBundles, window.DownloadProgress, 0.001f);
        window.NoInternetMessage(true, ourServerDown: true);
        bar.UpdateBundlesProgress(0.9f);
        Assert.Equal(0, window.DownloadProgress);
    }

    [Fact]
    public void Steps_that_are_done_are_seen()
    {
        var steps = Enumerable.Range(0, 6).Select(i => new SceneObject($"Step {i}")).ToList();
        steps.ForEach(step => step.Add<Model>());
        var (full, empty) = (new Material(), new Material());
        string Row() => string.Concat(steps.Select(s => !s.Active ? '.' : s.Get<Model>()!.Material == full ? 'x' : 'o'));

        var bar = new SceneObject("Bar").Add<ProgressBar>(b => (b.Targets, b.FullMaterial, b.EmptyMaterial) = (steps, full, empty));
        bar.SetProgress(2, 4);
        Assert.Equal("xxoo..", Row());
        bar.EmptyMaterial = null;
        bar.SetProgress(3, 4);
        Assert.Equal("xxx...", Row());
    }
}
