using Game.Audio.Noises;

namespace Game.Audio.Listening;

/// <summary>
/// The microphone beside a video: the child presses it, says what he would like to see, and Zimble finds it. It stands above its button, which is hidden
/// where nobody can listen.
/// </summary>
public sealed class SpeechRecognizerPanel : Component
{
    const int Found = 0, TryAgain = 1, Listening = 2;
    const float Breath = 0.3f;
    const int Quiet = 15, Loud = 100;

    static readonly string[] ReplicsIds =
        ["Common.SpeechRecognition.Zimble.vot_chto_ya_nashel", "Common.ResponseIncorrectAction.Zimble.poprobuj_po_dru", "Common.SpeechRecognition.Zimble.slushayu.2"];

    SpeechRecognizerService? speechRecognizerService;
    IVideoScene? videoScene;
    Image? icon;
    bool waitingPhrase, needPause, fakeRecording, hushed;

    public Button? startRecordingButton { get; set; }
    public Picture? wrongSprite { get; set; }
    public Picture? readySprite { get; set; }
    public Picture? recordSprite { get; set; }
    public Color waitColor { get; set; } = Color.White.Fade(0.5f);
    /// <summary>Moves the icon while the child is heard.</summary>
    public Breathing? sinAnimation { get; set; }
    public Sound? startRecord { get; set; }
    public Speaker? audioSource { get; set; }

    public override void OnStart()
    {
        speechRecognizerService = ServiceLocator.Resolve<SpeechRecognizerService>();
        videoScene = ServiceLocator.Resolve<IVideoScene>();
        speechRecognizerService?.OnFinalSpeechResult += OnFinalSpeechResult;
        startRecordingButton?.Clicked += _ => OnStartRecordingPressed();
        icon = startRecordingButton?.Object.GetBelow<Image>(sleeping: true);
        if (icon is null) Log.Error("Start recording, image not found");
    }

    public override void OnDestroyed()
    {
        speechRecognizerService.Alive()?.OnFinalSpeechResult -= OnFinalSpeechResult;
        if (hushed) videoScene.Alive()?.SetVolume(Loud);
    }

    bool IsListening => speechRecognizerService.Alive()?.IsRecording == true;
    bool IsAllowed => speechRecognizerService.Alive()?.State == SpeechRecognizerState.Authorized;

    public bool IsSpeechVisible() => IsListening ||
        IsAllowed && !HardwareSound.IsSoundMuted() && ServiceLocator.Resolve<Director>()?.GetCurrentVideoBlockModel()?.videoSearch != false &&
        videoScene.Alive() is { isFullScreen: false } player && player.IsVideoPlayerVisible() && player.IsControlsActive();

    public bool IsSpeechEnabled() => videoScene.Alive()?.IsInterrupted() == false;

    public override void OnFrame()
    {
        ShowButton();
        PauseVideo();
    }

    void ShowButton()
    {
        if (icon.Alive() is not { } shown) return;
        shown.Object.Active = IsSpeechVisible();
        var waits = IsAllowed && !IsListening && (fakeRecording || !IsSpeechEnabled());
        shown.Picture = !IsAllowed ? wrongSprite : IsListening ? recordSprite : readySprite;
        shown.Tint = waits ? waitColor : Color.White;
        sinAnimation.Alive()?.Enabled = IsAllowed && IsListening;
    }

    /// <summary>Pauses the video while the child speaks. Afterwards the video that was found begins, or the old one goes on.</summary>
    void PauseVideo()
    {
        var pause = waitingPhrase || fakeRecording || IsListening;
        if (pause && !needPause) videoScene.Alive()?.PauseVideo(true);
        needPause = pause;
    }

    public void OnStartRecordingPressed()
    {
        if (!IsSpeechEnabled() || waitingPhrase || fakeRecording || IsListening) return;
        waitingPhrase = fakeRecording = true;
        audioSource.Alive()?.PlayOnce(startRecord);
        PlaySpeech(Line(Listening), () =>
        {
            waitingPhrase = false;
            After(Breath, () =>
            {
                if (IsListening) Log.Error("SRS is recording");
                else speechRecognizerService.Alive()?.StartRecording();
            });
        });
    }

    void OnFinalSpeechResult(string result)
    {
        fakeRecording = false;
        if (result.Length > 0)
        {
            PlaySpeech(Line(Found));
            videoScene.Alive()?.SearchVideo(result);
            return;
        }
        Hush(true);
        videoScene.Alive()?.PauseVideo(false);
        PlaySpeech(Line(TryAgain), () => Hush(false));
    }

    void Hush(bool quiet)
    {
        hushed = quiet;
        videoScene.Alive()?.SetVolume(quiet ? Quiet : Loud);
    }

    static Sound? Line(int number) => ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(ReplicsIds[number]);

    /// <summary>Lets the main friend say a line. <paramref name="onComplete"/> is called after the clip's time, even if he is interrupted.</summary>
    public void PlaySpeech(Sound? clip, Action? onComplete = null)
    {
        if (ServiceLocator.Resolve<CharactersService>()?.GetCharacterByName(CharacterNamesEnum.Zimble) is not { } zimble)
        {
            Log.Error("Character not found");
            onComplete?.Invoke();
            return;
        }
        if (clip is null)
        {
            onComplete?.Invoke();
            return;
        }
        if (onComplete is not null) After(clip.Length, onComplete);
        _ = new ActionSpeak(zimble.Object.Get<CharacterAnimationController>(), clip);
    }
}
