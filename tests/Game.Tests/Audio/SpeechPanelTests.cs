using Game.Audio;
using Game.Audio.Listening;
using Game.Characters.Friends;

namespace Game.Tests.Audio;

public sealed class SpeechPanelTests : GameTest
{
    /// <summary>Writes down what it is told.</summary>
    sealed class Player : IVideoScene
    {
        public readonly List<string> Told = [];
        public bool Visible = true, Controls = true, Interrupted;
        public bool isFullScreen { get; set; }

        public bool IsVideoPlayerVisible() => Visible;
        public bool IsControlsActive() => Controls;
        public bool IsInterrupted() => Interrupted;
        public void PauseVideo(bool pause) => Told.Add(pause ? "pause" : "go on");
        public void SetVolume(int volume) => Told.Add($"volume {volume}");
        public void SearchVideo(string searchString) => Told.Add($"search {searchString}");
    }

    readonly Player player = new();
    readonly Ears ears;
    readonly SpeechRecognizerService speech;
    readonly SpeechRecognizerPanel panel;
    readonly Speaker voice;
    readonly List<string> said = [];

    SceneObject Icon => panel.startRecordingButton!.Object;

    public SpeechPanelTests()
    {
        var language = new LocalizationService();
        ServiceLocator.Bind([typeof(LocalizationService)], language);
        language.Initialize();
        ServiceLocator.Bind([typeof(IVideoScene)], player);
        var services = new SceneObject("Services");
        services.Add<AudioService>();
        services.Add<CharactersService>();
        ears = services.Add<Ears>();
        speech = services.Add<SpeechRecognizerService>(s => s.listener = ears);
        voice = Cast.Zimble.Create().Get<CharacterPivot>()!.AudioSource!;
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var button = new SceneObject("Button", canvas);
        button.Add<Image>();
        panel = canvas.Add<SpeechRecognizerPanel>(p => p.startRecordingButton = button.Add<Button>());
        Steps(2);
    }

    void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
        {
            Steps(1);
            if (voice is { Playing: true, Sound.Name: var name } && (said.Count == 0 || said[^1] != name)) said.Add(name);
        }
    }

    [Fact]
    public void The_child_asks_for_a_video()
    {
        panel.OnStartRecordingPressed();
        Wait(0.5f);
        Assert.False(speech.IsRecording);
        panel.OnStartRecordingPressed();
        Wait(1.5f);
        Assert.True(speech.IsRecording);
        panel.OnStartRecordingPressed();
        ears.OnPartialResult.Send("trucks");
        Wait(7);
        Assert.Equal(["pause", "search trucks"], player.Told);
        Assert.Equal(["Common.SpeechRecognition.Zimble.slushayu.2_.en", "Common.SpeechRecognition.Zimble.vot_chto_ya_nashel_.en"], said);
    }

    [Fact]
    public void The_video_goes_on_softly_while_a_silent_child_is_comforted()
    {
        panel.OnStartRecordingPressed();
        Wait(7.9f);
        Assert.Equal(["pause", "volume 15", "go on"], player.Told);
        Wait(3);
        Assert.Equal("volume 100", player.Told[^1]);
        Assert.Equal("Common.ResponseIncorrectAction.Zimble.poprobuj_po_dru_.en", said[^1]);

        panel.OnStartRecordingPressed();
        Wait(7.9f);
        Assert.Equal("go on", player.Told[^1]);
        panel.Object.Destroy();
        Steps(1);
        Assert.Equal("volume 100", player.Told[^1]);
    }

    [Fact]
    public void The_button_is_there_only_where_it_helps()
    {
        void Look(bool seen, Action change, Action back)
        {
            change();
            Steps(1);
            Assert.Equal(seen, Icon.Active);
            back();
            Steps(1);
            Assert.True(Icon.Active);
        }
        Look(false, () => player.Visible = false, () => player.Visible = true);
        Look(false, () => player.Controls = false, () => player.Controls = true);
        Look(false, () => player.isFullScreen = true, () => player.isFullScreen = false);
        Look(false, () => ears.Leave = SpeechAuthorization.Denied, () => ears.Leave = SpeechAuthorization.Authorized);
        Look(false, () => ears.There = false, () => ears.There = true);
        player.Interrupted = true;
        panel.OnStartRecordingPressed();
        Wait(2);
        Assert.Empty(said);
    }
}
