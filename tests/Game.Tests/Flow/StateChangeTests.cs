using Game.DevTools.Start;
using Game.Ui;

namespace Game.Tests.Flow;

public class StateChangeTests : FlowTest
{
    [Fact]
    public void The_start_leads_from_the_root_scene_through_the_services_to_the_first_block()
    {
        var lines = new List<string>();
        void Hear(LogLevel level, string text)
        {
            if (level != LogLevel.Info || text.StartsWith("STARTAPP") || text.StartsWith("SSSS") || text is "InitialisableUtility IInitialisable Complete") lines.Add(text);
        }
        Log.Written += Hear;
        try { Begin(); }
        finally { Log.Written -= Hear; }
        Assert.Equal(
        [
            "STARTAPP StartApp", "InitialisableUtility IInitialisable Complete", "STARTAPP Go online mode", lines.Find(l => l.StartsWith("STARTAPP test locale"))!,
            "SSSS SetState data.Name RescuoMenu", "SSSS Transition BEGIN RescuoMenu", "SSSS Transition END RescuoMenu",
        ], lines);
        Assert.Equal(["AnotherBystander load later [Menu]", "Bystander load [Menu]", "AnotherBystander start next [Menu]", "Bystander start [Menu]"], Told);
        Assert.False(Window.Visible);
    }

    [Fact]
    public void A_change_tells_all_services_in_the_order_of_their_names_around_the_change_of_scenes()
    {
        Begin();
        Told.Clear();
        Director.ExitCurrentBlock(null);
        Settle();
        Assert.Equal(
        [
            "AnotherBystander stop later [Menu]", "Bystander stop [Menu]",
            "AnotherBystander unload next [Menu]", "Bystander unload [Menu]",
            "AnotherBystander load later [Garden]", "Bystander load [Garden]",
            "AnotherBystander start next [Garden]", "Bystander start [Garden]",
        ], Told);
    }

    /// <summary>Never in the middle of a place, whose things would stand wrong.</summary>
    [Theory]
    [InlineData(1024, 768, 1440)]
    [InlineData(2000, 900, 2400)]
    [InlineData(700, 1100, 1440)]
    public void The_picture_takes_the_windows_shape_when_the_next_place_opens(int width, int height, int picture)
    {
        Begin();
        Screen.FollowsWindow = true;
        Screen.Fill(width, height);
        try
        {
            Steps(60);
            Assert.Equal(1920, Screen.Width);
            Director.ExitCurrentBlock(null);
            Settle();
            Assert.Equal((picture, 1080), (Screen.Width, Screen.Height));
        }
        finally
        {
            Screen.FollowsWindow = false;
            Screen.Fill(1920, 1080);
            Screen.Shape(ScreenTurn.Landscape);
        }
    }

    [Fact]
    public void A_new_scene_wakes_with_the_usual_sound_however_the_last_one_ended()
    {
        var music = SoundGroup.Named("Music");
        Scenes.List("Garden", () => new Quiet());
        Begin();
        new SoundSnapshot((music, 0.2f, 500)).Enter();
        new SoundSnapshot((music, 0.1f, 0)).Enter(3);
        Told.Clear();
        Director.ExitCurrentBlock(null);
        Settle();
        Assert.Contains("wakes at 1", Told);
        Assert.Equal((1, 0), (music.Volume, music.LowPass));
    }

    sealed class Quiet : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build() => Told.Add(FormattableString.Invariant($"wakes at {SoundGroup.Named("Music").Volume}"));
    }

    [Fact]
    public void Runtime_services_are_made_in_a_fixed_order()
    {
        Begin();
        Assert.Equal(
        [
            "AppService", "AppServiceSession", "ProcessLongDownloadUtility", "AccelerationService", "CallToActionService", "CameraTransformService", "DayLimitService",
            "Director", "DirectorTimersService", "DownloadService", "CustomLoaderService", "StateService", "FsmAccelerator", "GameResultService", "GlobalEventsService",
            "HtmlViewService", "MultiTouchService", "ParentControlService", "ServerUpdater", "DialogService", "InputService", "LocalizationService", "Statistics",
        ], RuntimeServiceAttribute.GetServices().Select(s => s.GetType()).Where(t => t.Assembly == typeof(Director).Assembly).Select(t => t.Name));
    }

    [Fact]
    public void A_second_request_during_a_change_is_refused()
    {
        Begin();
        State.SetState(StateSettingsData.GetStateDataByName("Garden")!, null);
        Assert.Equal(["Already transition with data , current data : RescuoMenu , new data : Shed"], Lines(() => State.SetState(StateSettingsData.GetStateDataByName("Shed")!, () => Told.Add("never"))));
        Settle();
        Assert.Equal("Garden", OpenScenes);
        Assert.DoesNotContain("never", Told);
    }

    [Fact]
    public void A_tester_tries_any_state_from_an_empty_one()
    {
        Open("TestersRoot");
        Settle();
        var window = Service<UIService>().GetWindow<UICustomLoaderWindow>()!;
        void Shows(string scenes, bool running) => Assert.Equal((scenes, true, running), (OpenScenes, window.Object.Active, !window.visible));
        Shows("", false);

        window.Run("Garden");
        window.Stop();  // too early, so it changes nothing
        Assert.False(window.Object.Active);
        Settle();
        Shows("Garden", true);
        window.Stop();
        Settle();
        Shows("", false);

        Assert.NotEmpty(Lines(() => { window.Run("Ruin"); Settle(); }));
        Shows("", false);
        Assert.Equal(["Scenario not found"], Lines(() => window.Run("Atlantis")));
    }
}
