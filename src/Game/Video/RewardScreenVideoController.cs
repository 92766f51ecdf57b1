using Game.Effects.Screens;
using Game.Flow.Server.Commands;
using Game.Ui;

namespace Game.Video;

/// <summary>Plays a film as a reward in the result window.</summary>
public sealed class RewardScreenVideoController : ScenarioVideoController
{
    bool videoLoaded;

    /// <summary>It could not be played.</summary>
    public bool videoFailed { get; private set; }

    public override void OnWake()
    {
        base.OnWake();
        OnVideoEvent += said =>
        {
            videoLoaded |= said.Event == VideoPlayerEvent.VideoLoaded;
            videoFailed |= said.Event is VideoPlayerEvent.Error or VideoPlayerEvent.ErrorBuffering;
        };
    }

    /// <summary>Shows the screen.</summary>
    public void Move()
    {
        videoPanelPresenter.Show(true, true, true);
        ServiceLocator.Resolve<ScreenRatioResolver>()?.LoadLayouts();
    }

    /// <summary>The routine ends when the film has begun, or can't.</summary>
    public IEnumerator<Wait> PlayRewardVideo()
    {
        videoLoaded = videoFailed = false;
        var id = ServiceLocator.Resolve<GameResultService>()?.VideoId ?? "";
        _ = new ServerCommandVideosStats(id, VideoStatType.started, source: VideoStatSource.RewardWindow);
        videoFailed = ServiceLocator.Resolve<VideoViewMediator>() is null;
        if (!videoFailed) PlayVideo(id, 0, 0, 0);
        while (!videoLoaded && !videoFailed) yield return Wait.Frame;
    }

    public void StopRewardVideo() => CloseVideoAndPlayer();

    public static SceneObject Create()
    {
        var screen = new SceneObject("Film");
        screen.Add<Box>(b => b.Size = default);
        PopUpScreen.Put<RewardScreenVideoController>(screen, new(600, 337), 0.62f);
        return screen;
    }
}
