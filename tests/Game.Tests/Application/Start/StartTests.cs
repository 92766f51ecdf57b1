using Game.Audio;
using Game.DevTools;
using Game.Tests.Flow;
using Game.Ui;
using Places;

namespace Game.Tests.Application.Start;

/// <summary>The game as families get it, from the first picture to the first places, played by a scripted hand.</summary>
public class StartTests : GameTest
{
    public StartTests()
    {
        SceneList.Fill();
        TinyRoad.Lay();
    }

    static SceneObject? Find(string name) => Scenes.Opened.Select(scene => scene.Find(name)).FirstOrDefault(found => found is { ActiveInTree: true });
    static string Places => string.Join(' ', Scenes.Opened.Select(scene => scene.Name));
    static bool Covered => ServiceLocator.Resolve<UIService>()!.GetWindow<UILoadingWindow>()!.Visible;

    static void Tap(string name)
    {
        Hands.Script.Tap(Find(name)!);
        Steps(30);
    }

    /// <summary>All lines of the log, and each service as it can be found from now on.</summary>
    static List<string> Record(Action during)
    {
        var told = new List<string>();
        void Bound(Type type, object? service) { if (service is not null && service.GetType() == type && type.Assembly != typeof(StartTests).Assembly) told.Add($"+ {type.Name}"); }
        void Written(LogLevel level, string line) => told.Add(level == LogLevel.Info ? line : $"{level}: {line}");
        ServiceLocator.OnServiceChanged += Bound;
        Log.Written += Written;
        try { during(); }
        finally
        {
            ServiceLocator.OnServiceChanged -= Bound;
            Log.Written -= Written;
        }
        return told;
    }

    [Fact]
    public void The_start_goes_through_everybody_in_order()
    {
        var told = Record(() =>
        {
            Scenes.Open("Root");
            Until(() => Find("Door") is not null && !Covered);
            Steps(10);
        });
        Assert.DoesNotContain(told, line => line.StartsWith("Warning") || line.StartsWith("Error"));

        string[] expected =
        [
            "EngineApplication Awake Prepare",
            "+ AppService", "+ AppServiceSession", "+ ProcessLongDownloadUtility", "+ AccelerationService", "+ CallToActionService", "+ CameraTransformService", "+ DayLimitService",
            "+ Director", "+ DirectorTimersService", "+ DownloadService", "+ CustomLoaderService", "+ StateService", "+ FsmAccelerator", "+ GameResultService", "+ GlobalEventsService",
            "+ HtmlViewService", "+ MultiTouchService", "+ ParentControlService", "+ ServerUpdater", "+ DialogService", "+ InputService", "+ LocalizationService", "+ Statistics",
            "EngineApplication Awake Complete",
            "+ CoroutineService", "+ ParallelDownloader", "+ AudioListnerService", "+ SingleAudioEffectsService", "+ AudioMixerLocalizationService", "+ BackButtonService", "+ UIService",
            "+ AttributionService", "+ AppFocusService", "+ AudioService", "+ ChildNameService", "+ DebugView", "+ DirtService", "+ MultiSceneService", "+ MusicService",
            "+ ScanQRService", "+ RateUsService", "+ ServerService", "+ SkyboxService", "+ SpeechRecognizerService", "+ VideoViewMediator", "+ VideoSceneModel",
            "EngineApplication Start",
            "STARTAPP StartApp", "LSSL ShowLoadingWindow NoLogo", "DRT StartApp",
            .. from service in (string[])["AppService", "ProcessLongDownloadUtility", "AccelerationService", "CameraTransformService", "Director", "DirectorTimersService", "CustomLoaderService",
                "StateService", "FsmAccelerator", "MultiTouchService", "DialogService", "InputService", "LocalizationService"] select $"InitialisableUtility IInitialisable Complete Service : {service}",
            "EngineApplication Start Complete",
            "STARTAPP Go online mode", "LoadLevelAndRun com.wuzoland.trucks.main", $"SSSS Transition BEGIN {TinyRoad.First}", $"SSSS Transition END {TinyRoad.First}",
        ];
        Assert.Equal(expected, told.Where(expected.Contains));
    }

    [Fact]
    public void A_child_goes_through_the_door_and_comes_home_and_what_was_set_stays()
    {
        Assert.Empty(Lines(() =>
        {
            Scenes.Open(SceneList.First);
            Until(() => Find("Door") is not null && !Covered);
            Assert.Equal($"Root {TinyRoad.First}", Places);
            Assert.Null(Find("Back"));
            ServiceLocator.Resolve<LocalizationService>()!.CurrentLanguage = Language.Russian;

            Tap("Door");
            Until(() => Places == $"Root {TinyRoad.Next}" && Find("Back") is not null);
            Steps(60);

            Tap("Back");
            Steps(60);
            Assert.Equal($"Root {TinyRoad.Next}", Places);
            Tap("Back");
            Until(() => Places == $"Root {TinyRoad.First}" && !Covered);
        }));

        World.Clear();
        Restart();
        Scenes.Open("Root");
        Until(() => Find("Door") is not null);
        Assert.Equal("ru", LocalizationService.GetLocaleCode());
    }

    [Fact]
    public void Who_has_played_before_hears_the_short_tune_to_its_end()
    {
        UserSettings.Instance.AuthToken.Value = "known";
        Assert.Empty(Lines(() =>
        {
            Scenes.Open("Root");
            Until(() => ServiceLocator.Resolve<MusicService>()?.IsLoaderPlaying() == true);
            var begun = Clock.Now;
            Until(() => Find("Door") is not null);
            Assert.True(Covered);
            Until(() => !Covered);
            Assert.False(ServiceLocator.Resolve<MusicService>()!.IsLoaderPlaying());
            Assert.InRange(Clock.Now - begun, 1, 2.5);
        }));
    }

    [Theory]
    [InlineData(false, "Music.Default.")]
    [InlineData(true, "Music.Scenario.")]
    public void Music_begins_as_soon_as_it_is_switched_on(bool inMenu, string expected)
    {
        CommonSettings.Instance.MusicEnable.Value = false;
        TinyRoad.Replace("Playground");
        SceneList.Open("Playground");
        Until(() => Find("Door") is not null && !Covered);
        Steps(10);
        var music = ServiceLocator.Resolve<MusicService>()!;
        if (inMenu) PauseGameService.PauseByMenu();
        CommonSettings.Instance.MusicEnable.Value = true;
        Until(() => music.musicChannel is { Playing: true, Sound: { } piece } && piece.Name.StartsWith(expected));
        if (!inMenu) return;
        CommonSettings.Instance.MusicEnable.Value = false;
        PauseGameService.ResumeByMenu();
        CommonSettings.Instance.MusicEnable.Value = true;
        Until(() => music.musicChannel is { Playing: true, Sound: { } piece } && piece.Name.StartsWith("Music.Default."));
    }

    /// <summary>A child who finds the key must not open something that covers his game.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_developers_have_panels(bool developing)
    {
        DeveloperMode.Begin(asked: developing);
        Scenes.Open(SceneList.First);
        Until(() => Scenes.Opened.Count > 0);
        Hands.Script.Type(Key.F1);
        Steps(10);
        Assert.Equal(developing, Panels.Shown);
    }
}
