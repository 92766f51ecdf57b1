using Game.Audio;
using Game.Edu.Catalogue;
using Game.Ui;

namespace Game.DevTools.Start;

/// <summary>
/// A tester's window: it starts anything, ends it as he likes, and changes how the server sees him. <see cref="StartPanel"/> draws it; each of its buttons calls a
/// method here. What it says to a game that runs stands in Running.cs, what it says to the server in Server.cs.
/// </summary>
public sealed partial class UICustomLoaderWindow : UIWindow
{
    const string GenerateJsons = "Generate jsons", NoLocale = "locale";

    public event Action<StateData>? OnRunScenario;
    public event Action? OnStopScenario;

    /// <summary>The main controls are shown, otherwise only those for a running game.</summary>
    public bool visible { get; private set; }
    /// <summary>Only a list of games, for families who try the game for us.</summary>
    public bool playTestMode { get; private set; }
    /// <summary>A game runs that was started from that list.</summary>
    public bool playTestModeInGame { get; private set; }

    public Choice sceneDropdown { get; } = new();
    public Choice sessionDropdown { get; } = new();
    public Choice localeDropdown { get; } = new(NoLocale, "ru-RU", "en-US");
    public Choice playtestDropdown { get; } = new();
    public Choice languageDropdown { get; } = new(Enum.GetNames<Language>())
    {
        Chosen = static name => ServiceLocator.Resolve<LocalizationService>()?.CurrentLanguage = Enum.Parse<Language>(name)
    };

    /// <summary>The next exercise is written to a file, event by event.</summary>
    public bool toggleEduSaveGameplay { get => Director.EduGameSaveGameplay; set => Director.EduGameSaveGameplay = value; }
    /// <summary>How dirty our friend comes into each new block.</summary>
    public int? DirtStage { get; set; }

    static Director? Director => ServiceLocator.Resolve<Director>();
    static bool Busy => ServiceLocator.Resolve<StateService>() is { IsTransition: true };

    public override void OnWake()
    {
        if (!DeveloperMode.On) return;
        TestGameLauncher.Init();
        EduGameMockDataBuilder.InitMockData();
        sceneDropdown.Fill(StateSettingsData.Instance.StateContainers.SelectMany(container => container.States).Where(state => Scenes.Names.Contains(state.Scene.sceneName)).Select(state => state.Name));
        sessionDropdown.Fill(["", .. EduGameMockDataBuilder.GetAllGameNames(), GenerateJsons]);
        playtestDropdown.Fill(["Нажмите, чтобы выбрать игру", .. TestGameLauncher.playTestGameNames, .. EduGameMockDataBuilder.GetAllGameAliases()]);
        TestGameDropdown.Fill(TestGameLauncher.gameNames);
        // It shows how things are. Only a choice changes them.
        languageDropdown.Fill(languageDropdown.Options, (ServiceLocator.Resolve<LocalizationService>()?.CurrentLanguage ?? CommonSettings.Instance.Language.Value).ToString());
        playTestMode = CommonSettings.Instance.PlayTestBuild.Value;
        Panels.Add(StartPanel.Name, () => StartPanel.Draw(this), this, size: new(900, 860));
    }

    /// <summary>What the tester wants to be told to the server in place of the true one.</summary>
    public string? GetLocaleDebug() => localeDropdown.Text is NoLocale ? null : localeDropdown.Text;

    /// <param name="running">True in the empty state, from which a tester chooses another.</param>
    public void SetState(bool visible, bool running)
    {
        (Object.Active, playTestMode) = (visible, CommonSettings.Instance.PlayTestBuild.Value);
        if (!playTestMode) this.visible = running;
    }

    /// <summary>Shows the main controls, or those for a running game.</summary>
    public void SetVisible(bool visible) => this.visible = visible;

    // ---- what can be started ----

    public void RunScenario() => Run(sceneDropdown.Text);

    public void Run(string? stateName)
    {
        if (StateSettingsData.GetStateDataByName(stateName) is { } state) OnRunScenario?.Invoke(state);
        else Log.Error("Scenario not found");
    }

    public void RunSession(bool replay)
    {
        if (Busy) return;
        // Recording would take the place of the file that is replayed.
        if (Director.EduGameReplayMode = replay) toggleEduSaveGameplay = false;
        if (sessionDropdown.Text == GenerateJsons) EduGameMockDataBuilder.GenerateJsons();
        else Play(EduGameMockDataBuilder.GetBlockByGameName(sessionDropdown.Text));
    }

    public void RunBlock(int blockId, int baseBlockId)
    {
        if (Busy) return;
        visible = false;
        Director?.DebugLoadBlockLocal(blockId, baseBlockId);
    }

    void Play(LevelBlock? block)
    {
        if (block is null) return;
        visible = false;
        Director?.DebugLoadBlockLocal(Json.Write(block));
    }
}
