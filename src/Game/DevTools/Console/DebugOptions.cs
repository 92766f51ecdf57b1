using System.ComponentModel;
using Game.Application.Services;
using Game.Audio;
using Game.Audio.Listening;
using Game.Ui;
using Game.Video;

namespace Game.DevTools.Console;

/// <summary>
/// The options page of the console. A property is a row, and can be changed if it has a setter; a method is a button; <see cref="CategoryAttribute"/> says under which heading.
/// </summary>
public sealed class DebugOptions
{
    public static DebugOptions Current { get; } = new();

    /// <summary>Seconds before and after the screen is turned for the parents' pages, and back.</summary>
    public float w1pre, w1 = 0.5f, w2pre, w2 = 0.5f;

    static CommonSettings Common => CommonSettings.Instance;
    static DebugSettings Debug => DebugSettings.Instance;
    static DownloadSettings Download => DownloadSettings.Instance;
    static SpeechRecognizerService? Ears => ServiceLocator.Resolve<SpeechRecognizerService>();

    [Category("MultiTouch")] public bool MultiTouch { get => Debug.MultiTouch.Value; set => Debug.MultiTouch.Value = value; }

    [Category("GroundScrollerGame")] public float SpeedDecrease { get => Debug.speedDecrease.Value; set => Debug.speedDecrease.Value = value; }
    [Category("GroundScrollerGame")] public float SpeedIncrease { get => Debug.speedIncrease.Value; set => Debug.speedIncrease.Value = value; }
    [Category("GroundScrollerGame")] public float SpeedBackBorder { get => Debug.speedBackBorder.Value; set => Debug.speedBackBorder.Value = value; }
    [Category("GroundScrollerGame")] public float SpeedForwardBorderOne { get => Debug.speedForwardBorderOne.Value; set => Debug.speedForwardBorderOne.Value = value; }
    [Category("GroundScrollerGame")] public float SpeeForwardBorderTwo { get => Debug.speedForwardBorderTwo.Value; set => Debug.speedForwardBorderTwo.Value = value; }
    [Category("GroundScrollerGame")] public float SpeedForwardTwoIncrease { get => Debug.speedForwardTwoIncrease.Value; set => Debug.speedForwardTwoIncrease.Value = value; }

    [Category("Common")]
    public Language Language
    {
        get => ServiceLocator.Resolve<LocalizationService>()?.CurrentLanguage ?? default;
        set => ServiceLocator.Resolve<LocalizationService>()?.CurrentLanguage = value;
    }
    [Category("Common")] public string Locale { get => Common.LocaleOverride.Value; set => Common.LocaleOverride.Value = value; }
    [Category("Common")] public bool MusicEnable { get => Common.MusicEnable.Value; set => Common.MusicEnable.Value = value; }
    [Category("Common")] public bool SubtitlesEnable { get => Common.SubtitlesEnable.Value; set => Common.SubtitlesEnable.Value = value; }
    [Category("Common")] public int GlobalVolumeVideo { get => (int)Common.GlobalVolumeVideo.Value; set => Common.GlobalVolumeVideo.Value = value; }
    [Category("Common")] public float VideoTimeout { get => Debug.VideoTimeout.Value; set => Debug.VideoTimeout.Value = value; }
    [Category("Common")] public bool ForceOffline { get => Common.ForceOffline.Value; set => Common.ForceOffline.Value = value; }
    [Category("Common")] public bool ForceServerOffline { get => Common.ForceServerOffline.Value; set => Common.ForceServerOffline.Value = value; }
    /// <summary>Off: now and then the end of a game invites parents to the full one.</summary>
    [Category("Common")] public bool CallToActionRestricted { get => UserSettings.Instance.CallToActionRestricted.Value; set => UserSettings.Instance.CallToActionRestricted.Value = value; }
    [Category("Common")] public float OpenHTMLDelayPre { get => w1pre; set => w1pre = value; }
    [Category("Common")] public float OpenHTMLDelay { get => w1; set => w1 = value; }
    [Category("Common")] public float CloseHTMLDelayPre { get => w2pre; set => w2pre = value; }
    [Category("Common")] public float CloseHTMLDelay { get => w2; set => w2 = value; }

    /// <summary>Only what is asked of the server.</summary>
    [Category("Filter")] public void ServerCommands() => DebugConsoleLogFilterService.SetFilter("SRVRLG");
    /// <summary>Also the questions that come again and again.</summary>
    [Category("Filter")] public void AllServerCommands() => DebugConsoleLogFilterService.SetFilter("SRVRL");

    [Category("Debug")]
    public bool LoadingWindow
    {
        get => LoadingScreenService.IsVisible;
        set => ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>()?.Visible = value;
    }
    [Category("Debug")] public void OpenAppSettings() => NativeAppSettingsUtility.OpenAppSettings();
    [Category("Debug")] public void RateUs() => ServiceLocator.Resolve<RateUsService>()?.RateUs();
    /// <summary>Lines that parts of the scene draw for developers, such as the boxes that decide where a dragged thing lands.</summary>
    [Category("Debug")] public bool Sketches { get => Sketch.On; set => Sketch.On = value; }
    [Category("Debug")] public bool Fps { get => Debug.FpsVisible.Value; set => Debug.FpsVisible.Value = value; }

    [Category("Download")] public string FileNameBase => Download.FileNameBase.Value;
    [Category("Download")] public string LocalFileHash => Download.LocalFileHash.Value;
    [Category("Download")] public string ActiveFileHash => Download.DownloadedActiveFileHash.Value;
    [Category("Download")] public string NewFileHash => Download.DownloadedNewFileHash.Value;
    [Category("Download")] public string PersistentDataPath => App.DataFolder;

    [Category("Speech")] public bool DrawGizmos { get => Ears is { DrawGizmos: true }; set => Ears?.DrawGizmos = value; }
    [Category("Speech")] public SpeechRecognizerState State => Ears?.State ?? default;
    [Category("Speech")] public bool IsRecording => Ears is { IsRecording: true };
    [Category("Speech")] public void StartRecording() => Ears?.StartRecording();
    [Category("Speech")] public void StopRecording() => Ears?.StopRecording();
    [Category("Speech")] public void DumpNativeState() => Ears?.DumpNativeState();
    [Category("Speech")] public void RequestPermission() => Ears?.RequestAuthorization(null);

    /// <summary>Why the microphone beside a film is seen, or isn't.</summary>
    [Category("Speech")]
    public void DumpButtonState()
    {
        var search = ServiceLocator.Resolve<Director>()?.GetCurrentVideoBlockModel()?.videoSearch;
        var film = ServiceLocator.Resolve<VideoSceneController>();
        var (player, controls, full) = (film?.IsVideoPlayerVisible() == true, film?.IsControlsActive() == true, film is { isFullScreen: true });
        var visible = search != false && player && controls && State == SpeechRecognizerState.Authorized && !full;
        Log.Info($"SRS VideoSearch : {search?.ToString() ?? "null"} , IsVideoPlayerVisible : {player} , IsControlsActive : {controls} , FullScreen : {full} , Visible : {visible}");
    }
}
