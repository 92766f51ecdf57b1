using Game.Audio;
using Game.Flow.Server.Commands;
using Game.Script.Hints;
using Game.Video;

namespace Game.Ui.Result.Elements;

/// <summary>A film as a reward.</summary>
public sealed class WindowElement_videoScreen : ResultWindowElement
{
    /// <summary>The window goes on when the film hasn't begun after so many seconds.</summary>
    const float Patience = 10;
    /// <summary>After so many seconds a hand shows how a film that the child has stopped goes on.</summary>
    const float Quiet = 8;

    RewardScreenVideoController? videoScreen;
    HintCommand? hand;

    /// <summary>The name of the player's template.</summary>
    public const string Player = "RewardVideoScreen";
    /// <summary>Raised when the film is over, or when there is none.</summary>
    public Signal Ended { get; set; } = new();
    public override bool ComesAnew => true;

    public static WindowElement_videoScreen Create(SceneObject under)
    {
        var place = new SceneObject("VideoScreen", under);
        place.Add<Box>(b => b.Size = default);
        place.LocalPosition = new(140, 90, 0);
        return place.Add<WindowElement_videoScreen>();
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (!isActive)
        {
            StopVideo();
            yield break;
        }
        videoScreen ??= Template.Named(Player)?.Create(Object).Get<RewardScreenVideoController>();
        if (videoScreen is null)
        {
            Log.Info("WindowElement_videoScreen: no player");
            Ended.Send();
            yield break;
        }
        videoScreen.VideoComplete += Complete;
        videoScreen.videoPlaybackPanel.OnVideoPlaybackPanelEvent += said => ShowHand(said.Event == VideoPlaybackPanelEvent.Pause);
        videoScreen.Move();
        PlayOnce(Sounds.Whoosh_1);
        yield return Wait.Seconds(1);
        var begin = videoScreen.StartRoutine(videoScreen.PlayRewardVideo());
        for (var waited = 0f; begin.Running; waited += Clock.Delta)
        {
            if (waited > Patience)
            {
                Log.Warning("WindowElement_videoScreen: the film doesn't begin");
                Ended.Send();
                yield break;
            }
            yield return Wait.Frame;
        }
        if (videoScreen.videoFailed)
        {
            Ended.Send();
            yield break;
        }
        // The fanfare must not play over the film.
        windowContext?.GetElemByType(ResultWindowElementType.WinSounds)?.Reset();
        ServiceLocator.Resolve<Director>()?.OnRewardVideoStart();
        ServiceLocator.Resolve<MusicService>()?.InstantPause();
    }

    void ShowHand(bool stopped)
    {
        ParagraphsService.End(hand);
        hand = null;
        if (stopped) ParagraphsService.Run(hand = new HintCommand(Quiet, videoScreen!.videoPlaybackPanel.PlayButton.Object, convertCoordinates: false));
    }

    void Complete()
    {
        Report(VideoStatType.completed);
        Ended.Send();
    }

    /// <summary>The server counts every film that leaves the window as skipped, also after its end.</summary>
    public void StopVideo()
    {
        ShowHand(false);
        if (videoScreen.Alive() is not { } screen) return;
        screen.StopRewardVideo();
        // It may leave before there was a film.
        if (screen.videoId.Length > 0) Report(VideoStatType.skipped);
        screen.Object.Destroy();
        videoScreen = null;
    }

    void Report(VideoStatType how)
    {
        _ = new ServerCommandVideosStats(videoScreen!.videoId, how, source: VideoStatSource.RewardWindow);
        ServiceLocator.Resolve<Director>()?.OnRewardVideoStop();
    }

    public override void Reset() => StopVideo();
}
