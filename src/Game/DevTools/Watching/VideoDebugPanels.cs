using Game.Flow.Server.Commands;
using Game.Ui;
using Game.Video;
using ImGuiNET;

namespace Game.DevTools.Watching;

/// <summary>Buttons for one piece of the television, and what it has reported.</summary>
public abstract class VideoDebugPanel : Component
{
    readonly System.Text.StringBuilder text = new();

    public string output => text.ToString();
    protected abstract string Title { get; }

    public override void OnStart() => text.Clear();

    protected virtual void Log(string line) => text.Append(line).Append('\n');

    /// <summary>The buttons of this piece.</summary>
    protected abstract void Buttons();

    public void Draw()
    {
        if (!ImGui.CollapsingHeader(Title, ImGuiTreeNodeFlags.DefaultOpen)) return;
        ImGui.PushID(Title);
        Buttons();
        if (text.Length > 0)
        {
            // Only the newest lines, so that the other pieces stay in sight.
            ImGui.BeginChild("output", new(0, 110));
            ImGui.TextUnformatted(output);
            if (ImGui.GetScrollY() >= ImGui.GetScrollMaxY()) ImGui.SetScrollHereY(1);
            ImGui.EndChild();
        }
        ImGui.PopID();
    }

    protected static void Row(params ReadOnlySpan<(string Name, Action Pressed)> buttons)
    {
        for (var i = 0; i < buttons.Length; i++)
        {
            if (i > 0) ImGui.SameLine();
            if (ImGui.Button(buttons[i].Name)) buttons[i].Pressed();
        }
    }

    /// <summary>Shows and hides a part of the screen, at once and with its motion.</summary>
    protected static void ShowButtons(Action<bool, bool> show) =>
        Row(("ShowOn", () => show(true, false)), ("ShowOff", () => show(false, false)), ("ShowOnAnimated", () => show(true, true)), ("ShowOffAnimated", () => show(false, true)));
}

/// <summary>The player itself.</summary>
public sealed class VideoPlayerDebugPanel : VideoDebugPanel
{
    string delay = "";
    VideoViewMediator? film;

    protected override string Title => "Player";

    /// <summary>The film that "Play" tries.</summary>
    public string TestVideoId { get; set; } = "FrogChorus";

    public override void OnStart()
    {
        base.OnStart();
        TimeOutDelay = DefaultConverter.ToString((int)VideoWebView.TimeOutDelay);
        film = ServiceLocator.Resolve<VideoViewMediator>();
        film?.OnVideoPlayerEvent += Heard;
    }

    public override void OnDestroyed() => film.Alive()?.OnVideoPlayerEvent -= Heard;

    void Heard((VideoPlayerEvent Event, string? Text) told) => Log($"event: {told.Event}, {told.Text}");

    protected override void Log(string line)
    {
        base.Log(line);
        Engine.Core.Log.Info($"DEBUGPANEL: {line}");
    }

    /// <summary>In whole seconds.</summary>
    public string TimeOutDelay { get => delay; set => delay = value; }

    /// <summary>A text that is no number changes nothing.</summary>
    public void ApplyDelay()
    {
        if (int.TryParse(delay, out var seconds)) VideoWebView.TimeOutDelay = seconds;
        else Log($"cant parse {delay}");
    }

    protected override void Buttons()
    {
        ImGui.TextUnformatted($"Init status: {film.Alive()?.IsInited() == true}");
        ImGui.InputText("TimeOutDelay", ref delay, 10);
        var (dumb, buffers) = (VideoWebView.DebugNoAnswerFromPage, VideoWebView.DebugAlwaysBuffering);
        if (ImGui.Checkbox("DebugNoAnswerFromPage", ref dumb)) VideoWebView.DebugNoAnswerFromPage = dumb;
        if (ImGui.Checkbox("DebugBuffering", ref buffers)) VideoWebView.DebugAlwaysBuffering = buffers;
        Row(("Init", () => Do(f => f.SetViewConfiguration(null, 1))), ("Destroy", () => film.Alive()?.Hide()), ("Show", () => Do(f => f.Show())), ("Hide", () => Do(f => f.Hide())),
            ("Play", () => Do(f => f.PlayVideo(TestVideoId, 0, VideoStatSource.None))), ("Pause", () => Do(f => f.PauseVideo())), ("Resume", () => Do(f => f.ResumeVideo())));
        Row(("FullScreenON", () => Do(f => f.FullScreen(true))), ("FullScreenOFF", () => Do(f => f.FullScreen(false))));
    }

    void Do(Action<VideoViewMediator> act)
    {
        ApplyDelay();
        if (film.Alive() is { } known) act(known);
    }
}

/// <summary>The buttons below the film.</summary>
public sealed class VideoPlaybackDebugPanel : VideoDebugPanel
{
    public VideoPlaybackController playbackController { get; set; } = null!;
    protected override string Title => "Playback";

    public override void OnStart()
    {
        base.OnStart();
        playbackController.OnPanelPresented += enabled => Log($"OnPanelPresented {enabled}");
    }

    protected override void Buttons() => ShowButtons(playbackController.Show);
}

/// <summary>The films beside it.</summary>
public sealed class VideoRelatedDebugPanel : VideoDebugPanel
{
    public VideoRelatedController relatedController { get; set; } = null!;
    protected override string Title => "Related films";

    protected override void Buttons()
    {
        ShowButtons(relatedController.Show);
        Row(("LoadRelated", () => relatedController.RequestRelatedData(null)), ("UpdateBar", () => Log(relatedController.UpdateBar() ? "Bar updated" : "ERROR: data is not loaded or panel is not ready")));
    }
}

/// <summary>The whole evening, beginning with a film or with the menu.</summary>
public sealed class VideoSceneDebugPanel : VideoDebugPanel
{
    public VideoSceneController videoSceneController { get; set; } = null!;
    protected override string Title => "Evening";

    protected override void Buttons() => Row(("LoadVideo", () => Load(WithVideo())), ("LoadMenu", () => Load(WithMenu())));

    void Load(LevelBlock block)
    {
        ServiceLocator.Resolve<Director>()?.DebugInjectBlock(block);
        videoSceneController.Load();
    }

    /// <summary>A friend who is tapped leads to a story, and after a while a menu breaks in.</summary>
    public static LevelBlock WithVideo() => Evening(
        new() { type = ActionType.Transition, transitions = [new() { moduleType = ModuleType.Scenario, moduleName = "03_01.01.Engagement" }] },
        new TimeEventConfig { type = TimeEventType.Interruption, names = ["startUpMenu"], timeout = -1, immediately = true, timerType = TimerType.Scene, onFired = Menu(MenuItemType.VideoCategory, MenuItemType.GameCategory) });

    public static LevelBlock WithMenu() => Evening(Menu(MenuItemType.VideoCategory, MenuItemType.GameCategory, MenuItemType.ScenarioCategory));

    static LevelBlock Evening(ActionConfig onClick, params TimeEventConfig[] more) => new()
    {
        moduleType = ModuleType.Video,
        videoModel = new()
        {
            behaviourTreeType = VideoSceneTreeType.Attraction,
            actors = [new() { name = CharacterNamesEnum.Zimble, onClick = onClick, timeEvents = [new() { type = TimeEventType.Engagement, names = ["phase4"], timeout = 10 }, .. more] }]
        }
    };

    static ActionConfig Menu(params IEnumerable<MenuItemType> items) => new() { type = ActionType.Menu, menus = [new() { backButton = true, items = [.. items.Select(item => new MenuItemConfig { type = item })] }] };
}
