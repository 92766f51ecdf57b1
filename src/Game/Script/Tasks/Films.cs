using Game.Video;

namespace Game.Script.Tasks;

// Friends before the television, and films in stories.

/// <summary>Pushes the television away. Meanwhile its buttons are dead.</summary>
public sealed class CharacterTaskPushScreenAway() : CharacterTaskWithTimeout(t =>
{
    ServiceLocator.Resolve<VideoSceneController>()?.EnableAllInputs(false);
    _ = new CharacterCommandTargetedGesture(t.Who, TargetedGestureTypeEnum.PushScreen, t.Done, onTargetReached: () =>
    {
        // A child who keeps touching him has ended this task, and he makes up for the gesture later: by then the television may be on its way back.
        if (!t.Running) return;
        Log.Info("CharacterTaskPushScreenAway:OnTargetReached");
        ServiceLocator.Resolve<VideoSceneBehavior>()?.TaskPushTVAway();
    });
});

/// <summary>Calls the television back.</summary>
public sealed class CharacterTaskPullVideoScreen : CharacterTaskWithTimeout
{
    protected override void OnExecuteCommand(Action? onComplete)
    {
        ServiceLocator.Resolve<VideoSceneBehavior>()?.TaskPullTV();
        EndAction();
    }
}

/// <summary>Pushes the row of films on.</summary>
public sealed class CharacterTaskSlideVideoPreview() : CharacterTaskWithTimeout(t => new CharacterCommandTargetedGesture(t.Who, TargetedGestureTypeEnum.SlideLeft, t.Done, onTargetReached: static () =>
{
    Log.Info("CharacterTaskSlideVideoPreview:OnTargetReached");
    ServiceLocator.Resolve<VideoSceneController>()?.ScrollRelatedExternal();
}));

/// <summary>The show has ended, and the friend is free for what comes next. It lasts until its branch is left.</summary>
public sealed class CharacterTaskInterrupted : CharacterTask
{
    protected override void OnExecuteCommand(Action? onComplete) => ServiceLocator.Resolve<VideoSceneBehavior>()?.TaskCharacterInterrupted(CharacterBehaviorController.Alive()?.Object);
}

/// <summary>The television that isn't one begins to follow a friend.</summary>
public sealed class TaskInitDragFakeScreen(Thing FakeScreenController, Thing Character)
    : TaskAtOnce(t => FakeScreenController.OrNull(t)?.Get<DragFakeVideoScreenController>()?.Init(Character.Of(t)));

/// <summary>Whether a tap on the friend ends the show.</summary>
public sealed class AllowUserClickHero(bool enable = false) : TaskAtOnce(_ => ServiceLocator.Resolve<VideoSceneBehavior>()?.AllowUserClickOnHero(enable), waits: false);

public sealed class AllowUserChangeFullscreen(bool enable = false) : TaskAtOnce(_ => ServiceLocator.Resolve<VideoFullscreenManager>()?.AllowUserChangeFullscreen = enable, waits: false);

public sealed class ExitFullscreen() : TaskAtOnce(_ => ServiceLocator.Resolve<VideoSceneController>()?.SwitchOffFullScreenIfNeeded(), waits: false);

/// <summary>Lifts the curtain of a block that begins without a film.</summary>
public sealed class SwitchOffFullScreenOnVideoScene() : TaskAtOnce(_ => ServiceLocator.Resolve<VideoSceneController>()?.HideLoadingBeforeInterruptAction());

public sealed class VideoVolumeTask(Param<int> volumePercent) : TaskAtOnce(t => ServiceLocator.Resolve<VideoViewMediator>()?.SetVolume(volumePercent.Value(t)));

/// <summary>Base of tasks that play a film on the screen of the story, and end with it.</summary>
public abstract class FilmTask(Param<int> volumePercent) : WaitableTask
{
    ScenarioVideoController? screen;

    protected void Play(string videoId, int timePosition)
    {
        screen = ServiceLocator.Resolve<ScenarioVideoController>();
        if (screen is null)
        {
            Log.Error($"no screen for the video {videoId}");
            Done?.Invoke();
            return;
        }
        screen.OnVideoEvent += Hear;
        screen.PlayVideo(videoId, timePosition, 0, 0);
        screen.SetVolume(volumePercent.Value(this));
    }

    void Hear((VideoPlayerEvent Event, string VideoId, string? Text) said)
    {
        if (said.Event is VideoPlayerEvent.VideoComplete or VideoPlayerEvent.Error or VideoPlayerEvent.ErrorBuffering) Done?.Invoke();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        screen.Alive()?.OnVideoEvent -= Hear;
        screen = null;
    }
}

/// <summary>Plays a film.</summary>
/// <param name="videoId">Without one it is the shelf's first.</param>
public sealed class PlayVideoTask(Param<string?> videoId, Param<int> volumePercent) : FilmTask(volumePercent)
{
    protected override void OnExecuteCommand(Action? onComplete) =>
        Play(videoId.Value(this) is { Length: > 0 } id ? id : FilmShelf.Instance.Films[0].Id, 0);
}

/// <summary>Plays the film to which the block has given this name.</summary>
public sealed class PlayVideoByKeyTask(Param<string?> videoKey, Param<int> volumePercent) : FilmTask(volumePercent)
{
    protected override void OnExecuteCommand(Action? onComplete)
    {
        var key = videoKey.Value(this) ?? "";
        if (ServiceLocator.Resolve<Director>()?.GetCurrentScenarioBlockModel()?.video?.GetValueOrDefault(key) is not Dictionary<string, object?> video) Refuse("no video to play for key");
        else if (!video.TryGetValue("id", out var id)) Refuse("no id for video to play for key");
        else if (id is not string { Length: > 0 } film) Refuse("id is empty for video to play for key");
        else Play(film, video.GetValueOrDefault("timePosition") is long seconds ? (int)seconds : 0);

        void Refuse(string why)
        {
            Log.Error($"{why} {key}");
            onComplete?.Invoke();
        }
    }
}

/// <summary>Shows by a hand how a film goes on, when it has been standing still for long.</summary>
public sealed class VideoPauseHintTask(float pauseDurationSeconds, Thing target) : WaitableTask, ICancelableTask
{
    ScenarioVideoController? videoController;
    Ui.UIHintWindow? hintWindow;
    bool isPause, hintActive;
    float pauseDelay;

    /// <summary>For the panel that tells developers where a graph stands.</summary>
    public string Label => FormattableString.Invariant($"VIDEO PAUSE timer: {pauseDelay:F1} ({pauseDurationSeconds:F0})");

    protected override void OnExecuteCommand(Action? onComplete)
    {
        hintWindow = ServiceLocator.Resolve<Ui.UIService>()?.GetWindow<Ui.UIHintWindow>();
        videoController = ServiceLocator.Resolve<ScenarioVideoController>();
        videoController?.OnVideoEvent += Hear;
        (isPause, pauseDelay) = (false, 0);
    }

    void Hear((VideoPlayerEvent Event, string VideoId, string? Text) said)
    {
        if (said.Event != VideoPlayerEvent.VideoStateChanged || !int.TryParse(said.Text, out var state)) return;
        if ((VideoStatus)state == VideoStatus.Playing)
        {
            isPause = false;
            Cancel();
        }
        else if ((VideoStatus)state == VideoStatus.Pause) (isPause, pauseDelay) = (true, 0);
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!isPause || hintActive || (pauseDelay += Clock.Delta) <= pauseDurationSeconds) return;
        hintActive = true;
        if (target.OrNull(this) is { } thing) hintWindow?.Show(Ui.HintTypeEnum.Tap, 3, 4, true, 0, null, null, null, thing.Position);
    }

    public void Cancel()
    {
        if (!hintActive) return;
        hintActive = false;
        hintWindow?.Hide(Ui.HintTypeEnum.Tap);
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        videoController.Alive()?.OnVideoEvent -= Hear;
        Cancel();
    }
}
