using Game.Flow.Server.Commands;
using Game.Script.Hints;

namespace Game.Video;

// What is played, and what comes next.
public sealed partial class VideoTVController
{
    /// <summary>An error of the player that has no number.</summary>
    const int UnknownError = 10002;
    /// <summary>Seconds until a hand shows how a film that the child has stopped goes on.</summary>
    const float Quiet = 8;

    enum Awaited { Nothing, Related, Search }

    /// <summary>The list that will start its first film when it comes.</summary>
    Awaited waiting;
    /// <summary>The film could not be played, or was chosen while the television was away.</summary>
    bool beginsLater;

    // ---- what others ask for ----

    public bool SearchVideo(string searchString)
    {
        waiting = Awaited.Search;
        return relatedController.SendSearchRequest(searchString);
    }

    public void ReloadRelatedVideos(bool reloadCurrentVideo)
    {
        if (videoClipData.clipModel is not { } clip) return;
        if (reloadCurrentVideo) waiting = Awaited.Related;
        relatedController.RequestRelatedData(clip.id);
    }

    public void ScrollRelatedExternal() => relatedController.ScrollRelatedExternal();

    public void PlayVideo(VideoClipModel clip)
    {
        videoClipData.SaveVideoModel(clip);
        ServiceLocator.Resolve<DirectorTimersService>()?.DropWaitTimer();
        beginsLater = videoViewMediator?.IsVisible() != true;
        if (!beginsLater) videoViewMediator!.PlayVideo(clip.id, clip.timePosition, VideoStatSource.None);
        videoPlaybackController.PlayVideo(clip.id);
        videoPlaybackController.SetDuration(clip.duration);
        videoPlaybackController.SetCurrentTime(clip.timePosition);
    }

    /// <summary>Shows the film again where it was.</summary>
    void GoOn()
    {
        visibleConsideringAnimation = true;
        videoViewMediator?.Show();
        if (beginsLater) PlayVideo(videoClipData.clipModel!);
        else videoViewMediator?.ResumeVideo();
    }

    /// <summary>False when that film is being prepared already: ten taps play it once.</summary>
    public bool PlayVideoAndRequestRelated(VideoClipModel clip)
    {
        if (!relatedController.RequestRelatedData(clip.id)) return false;
        PlayVideo(clip);
        return true;
    }

    public void PlayNextVideoAndRequestRelated()
    {
        if (relatedController.NextVideoModel() is { } next) PlayVideoAndRequestRelated(next);
    }

    /// <summary>The parents have chosen a film.</summary>
    void PlayForcedVideo()
    {
        var forced = UserSettings.Instance.ForceVideoId;
        if (!IsVideoPlayerVisible() || !loaded || forced.Value is not { Length: > 0 } id || id == videoClipData.clipModel?.id) return;
        PlayVideoAndRequestRelated(new() { id = id });
        forced.Value = "";
    }

    // ---- what happens ----

    void OnVideoPlayerEventHandler((VideoPlayerEvent Event, string? Text) said)
    {
        var (what, text) = said;
        Log.Info($"VS_LNV OnVideoPlayerEventHandler {what} {text} videoId {videoViewMediator!.videoId}");
        switch (what)
        {
            case VideoPlayerEvent.PlayerReady: LoadingQueueNext(); break;
            case VideoPlayerEvent.CurrentTime when Parser.Float(text, out var seconds):
                videoClipData.UpdateTime(seconds);
                videoPlaybackController.SetCurrentTime(seconds);
                break;
            case VideoPlayerEvent.Duration when Parser.Float(text, out var seconds):
                videoClipData.UpdateDuration(seconds);
                videoPlaybackController.SetDuration(seconds);
                videoTimersService?.SetVideoTime(VideoTimeType.Duration, seconds);
                break;
            case VideoPlayerEvent.SwitchFullScreen: ToggleFullScreen(); break;
            case VideoPlayerEvent.VideoComplete:
                Report(VideoStatType.completed, videoViewMediator.videoId);
                // Whoever watches it again begins at its beginning.
                videoClipData.UpdateTime(0);
                PlayNextVideoAndRequestRelated();
                break;
            case VideoPlayerEvent.VideoLoaded: videoTimersService?.SetVideoTime(VideoTimeType.ClipTime, 0); break;
            case VideoPlayerEvent.VideoStateChanged when int.TryParse(text, out var status): ChangeStatus((VideoStatus)status); break;
            case VideoPlayerEvent.Error: Fail(text); break;
            case VideoPlayerEvent.ErrorBuffering: GiveUp(); break;
        }
    }

    void ChangeStatus(VideoStatus status)
    {
        if (status == VideoStatus.Playing)
        {
            failed = 0;
            if (!videoPlaybackController.IsActive()) videoPlaybackController.Activate(true);
            if (videoClipData.clipModel is { StatStartedSent: false } clip)
            {
                Report(VideoStatType.started, clip.id);
                clip.StatStartedSent = true;
            }
        }
        videoPlaybackController.VideoStatusChanged(status);
    }

    /// <summary>How many films in a row could not be played.</summary>
    int failed;

    /// <summary>The next film is tried, but a list in which all fail isn't run through for ever.</summary>
    void Fail(string? text)
    {
        var numbered = int.TryParse(text, out var code);
        _ = new ServerCommandVideosStats(videoViewMediator!.videoId, VideoStatType.error, numbered ? code : UnknownError, errorDetails: numbered ? null : text);
        if (videoPlaybackController.IsActive()) videoPlaybackController.Activate(false);
        if (++failed > (relatedController.GetRelatedData()?.videos?.Length ?? 0))
        {
            failed = 0;
            GiveUp();
        }
        else PlayNextVideoAndRequestRelated();
    }

    void GiveUp()
    {
        beginsLater = true;
        OnLoadErrorBuffering.Send();
    }

    void OnVideoPlaybackPanelEventHandler((VideoPlaybackPanelEvent Event, float Argument) said)
    {
        Log.Info($"VS_LNV OnVideoPlaybackPanelEventHandler {said.Event} {DefaultConverter.ToString(said.Argument)}");
        switch (said.Event)
        {
            case VideoPlaybackPanelEvent.Play: videoViewMediator?.ResumeVideo(); break;
            case VideoPlaybackPanelEvent.Pause:
                videoViewMediator?.PauseVideo();
                // A small finger may not know how it goes on. The hand leaves with the button.
                ParagraphsService.Run(new HintCommand(Quiet, videoPlaybackController.PlayButton.Object, convertCoordinates: false));
                break;
            case VideoPlaybackPanelEvent.SwitchFullScreen: SwitchFullScreen(true, false); break;
            case VideoPlaybackPanelEvent.Next:
                if (IsVideoPlaying()) Report(VideoStatType.skipped, videoViewMediator!.videoId);
                PlayNextVideoAndRequestRelated();
                break;
            case VideoPlaybackPanelEvent.TimePositionChanged: videoViewMediator?.SetTimePosition(said.Argument); break;
        }
    }

    /// <summary>A list that comes while the row is away or on its way is shown as soon as the row stands.</summary>
    void UpdateRow()
    {
        rowIsOld = !relatedController.panelPresenter.isReady;
        if (!rowIsOld) relatedController.UpdateBar();
    }

    void OnRelatedLoaded(bool search)
    {
        if (loaded) UpdateRow();
        if (waiting == (search ? Awaited.Search : Awaited.Related))
        {
            waiting = Awaited.Nothing;
            if (relatedController.NextVideoModel() is { } next) PlayVideo(next);
        }
        if (!search) LoadingQueueNext();
    }

    void OnRelatedClicked((VideoClipModel Clip, int Index) chosen)
    {
        var (left, time, length, playing) = (videoViewMediator!.videoId, videoPlaybackController.GetCurrentTime(), videoClipData.clipModel?.duration ?? 0, IsVideoPlaying());
        var offered = relatedController.GetRelatedData()?.videos ?? [];
        if (!PlayVideoAndRequestRelated(chosen.Clip)) return;
        if (playing) Report(VideoStatType.skipped, left);
        Statistics.SendEventServerOnly(StatEvent.VideoClickRelated, new()
        {
            ["related"] = offered.Select(video => new List<string> { video.id }).ToList(),
            ["currentVideo"] = left,
            ["currentVideoTimePosition"] = time,
            ["currentVideoDuration"] = length,
            ["indexClicked"] = chosen.Index,
        });
    }

    static void Report(VideoStatType what, string id) => _ = new ServerCommandVideosStats(id, what);
}
