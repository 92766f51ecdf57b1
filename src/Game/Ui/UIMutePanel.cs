using Game.Audio.Listening;
using Game.Audio.Noises;
using Game.Video;

namespace Game.Ui;

/// <summary>
/// Shows that the device is silent, because then the friends talk and nobody hears them. A tap on the sign shows a large pad that asks for sound.
/// <see cref="MutePanel"/> builds it.
/// </summary>
public sealed class UIMutePanel : Component
{
    const float Every = 0.5f, AfterRecording = 2, timeToHideSoundOffPadMax = 5;

    bool isRecording, lastRecordingFlag;
    Routine? waiting;
    float timeToHideSoundOffPad;

    /// <summary>The small sign, for games and stories.</summary>
    public SceneObject? muteIcon { get; set; }
    /// <summary>The large one, for films.</summary>
    public SceneObject? muteMessageIcon { get; set; }
    public SoundOffPad? soundOffPad { get; set; }

    public override void OnWake() => StartRoutine(Watch());

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            UpdateMute();
            yield return Wait.Seconds(Every);
        }
    }

    public void UpdateMute()
    {
        if (ServiceLocator.Resolve<SpeechRecognizerService>() is { IsRecording: true })
        {
            waiting?.Stop();
            isRecording = lastRecordingFlag = true;
            return;
        }
        if (lastRecordingFlag)
        {
            lastRecordingFlag = false;
            waiting = StartRoutine(EndRecording());
        }
        // Listening makes some devices silent for a while; that is no reason for a sign.
        if (isRecording) return;
        var block = HardwareSound.IsSoundMuted() ? Director.CurrentBlock : null;
        muteMessageIcon.Alive()?.Active = block is { moduleType: ModuleType.Video };
        muteIcon.Alive()?.Active = block is not (null or { moduleType: ModuleType.Video });
    }

    IEnumerator<Wait> EndRecording()
    {
        yield return Wait.Seconds(AfterRecording);
        isRecording = false;
    }

    public void MuteButtonClicked()
    {
        timeToHideSoundOffPad = timeToHideSoundOffPadMax;
        ShowSoundOffPad(true);
    }

    public void ShowSoundOffPad(bool show)
    {
        if (show) soundOffPad.Alive()?.Object.Active = true;
        soundOffPad.Alive()?.Fade(show);
        ServiceLocator.Resolve<VideoSceneController>()?.PauseAndHideVideo(show);
    }

    public override void OnFrame()
    {
        if (timeToHideSoundOffPad <= 0) return;
        timeToHideSoundOffPad -= Clock.Delta;
        if (timeToHideSoundOffPad > 0 && MuteSwitchDetector.IsSoundMuted) return;
        timeToHideSoundOffPad = 0;
        ShowSoundOffPad(false);
    }
}
