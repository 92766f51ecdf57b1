using Game.Effects.Screens;
using Game.Flow.Server.Commands;
using Game.Ui;

namespace Game.Video;

/// <summary>Plays a film as a reward in the result window.</summary>
public sealed class RewardScreenVideoController : ScenarioVideoController
{
    bool videoLoaded;

    public PanelPresenter videoPanelPresenter { get; set; } = null!;
    /// <summary>Where the film is in the panel.</summary>
    public Box Picture { get; set; } = null!;
    /// <summary>It could not be played.</summary>
    public bool videoFailed { get; private set; }

    public override void OnWake()
    {
        base.OnWake();
        targetVideoPlayerRect = Canvas.Of(Object)!;
        OnVideoEvent += said =>
        {
            videoLoaded |= said.Event == VideoPlayerEvent.VideoLoaded;
            videoFailed |= said.Event is VideoPlayerEvent.Error or VideoPlayerEvent.ErrorBuffering;
        };
    }

    /// <summary>Shows the screen.</summary>
    public void Move()
    {
        videoPlayer.Active = true;
        videoPanelPresenter.Show(true, true, true);
        ServiceLocator.Resolve<ScreenRatioResolver>()?.LoadLayouts();
    }

    /// <summary>The routine ends when the film has begun, or can't.</summary>
    public IEnumerator<Wait> PlayRewardVideo()
    {
        videoLoaded = videoFailed = false;
        var id = ServiceLocator.Resolve<GameResultService>()?.VideoId ?? "";
        _ = new ServerCommandVideosStats(id, VideoStatType.started, source: VideoStatSource.RewardWindow);
        if (ServiceLocator.Resolve<VideoViewMediator>() is not { } player)
        {
            videoFailed = true;
            yield break;
        }
        player.SetRect(Picture.PointAt(0, 0).Flat(), Picture.PointAt(1, 1).Flat(), targetVideoPlayerRect.ScaleFactor);
        player.LieOver(targetVideoPlayerRect.Order + 1);
        PlayVideo(id, 0, 0, 0);
        while (!videoLoaded && !videoFailed) yield return Wait.Frame;
    }

    public void StopRewardVideo() => CloseVideoAndPlayer();
}
