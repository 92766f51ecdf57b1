using Game.Application.Start;
using Game.Flow.States.Bundles;
using Game.Parents;
using Game.Play;
using Game.Ui;

namespace Game.Flow;

/// <summary>What the child's time counts as.</summary>
public enum DirectorTimerMode { General, Scenario, ScenarioReplay, Game, GameReplay, EduGame, EduGameReplay, House, Parent, RewardVideo }

/// <summary>
/// Plays the world as a sequence of blocks: runs one, hears how it ended, and asks its model for the next. A game ends with
/// <c>ServiceLocator.Resolve&lt;Director&gt;()?.ExitCurrentBlock(new ExitDataGame { data = result })</c>.
/// </summary>
[RuntimeService(Order = 8)]
public sealed partial class Director : IInitialisable, IStateStart
{
    StateService state = null!;
    // A request that came while a state was changing. Only the newest is kept; it runs when the change is over.
    Action? waiting;
    int requests;

    public Director() => ResetCurrentBlock();

    /// <summary>A block that has ended stays the current one until the next one runs.</summary>
    [Inspected] public static LevelBlock? CurrentBlock { get; internal set; }
    public static int CurrentBlockId => CurrentBlock?.id ?? 0;
    /// <summary>The last block that the server sent, unchanged.</summary>
    public static Dictionary<string, object?>? RawBlock { get; set; }
    /// <summary>The child left with the back button; a game's own end then shows no result.</summary>
    public static bool ExitingBlockFromMenu { get; set; }
    /// <summary>Set by a game that has ended: the back button doesn't come back.</summary>
    public static bool GameIsOver { get; set; }
    /// <summary>The child has ended this game and plays it once more. He has just heard its story, and seen the friends.</summary>
    public static bool PlaysAgain { get; private set; }
    public static bool EditorModeForBlock { get; set; }
    public static bool EduGameReplayMode { get; set; }
    public static bool EduGameSaveGameplay { get; set; }

    /// <summary>True from the start of a block until its scenes are in place. Meanwhile the old scene's reports are ignored, or a double tap would skip a game.</summary>
    public bool Leaving { get; private set; }

    public DirectorTimerMode TimerMode { get; private set; }
    public GameBaseController? gameBaseController { get; private set; }
    public StateData? stateDataToLoad { get; private set; }
    public float blockStartTime { get; private set; }
    /// <summary>States whose content the server wants to be fetched with the next one.</summary>
    public HashSet<string>? downloadScenes { get; set; }

    static BackButtonService? BackButton => ServiceLocator.Resolve<BackButtonService>();
    static UIParentPanel? ParentPanel => ServiceLocator.Resolve<UIService>()?.GetWindow<UIParentPanel>();

    public void Initialize()
    {
        state = ServiceLocator.Resolve<StateService>()!;
        state.OnTransitionEnd += RunWaiting;
        state.OnStateFailed += OnStateFailed;
        if (BackButton is { } button) button.OnBackBtnClicked += OnBackButtonPressed;
    }

    public void Shutdown() { }

    public void RunBlock(LevelBlock block)
    {
        if (state.IsTransition)
        {
            waiting = () => RunBlock(block);
            return;
        }
        // A game also begins anew in its middle, when parents have chosen another language: then the friends tell all in that one.
        PlaysAgain = GameIsOver && block.moduleType == ModuleType.Game && block.moduleName == CurrentBlock?.moduleName && block.id == CurrentBlock?.id;
        CurrentBlock = block;
        // Parents may have chosen it in the middle of the good night. The next one then begins from the start.
        if (block.moduleType != ModuleType.Sleep) SaidGoodNight = goingToSleepOnCurrentScene = wakingUpOnCurrentScene = false;
        ExitingBlockFromMenu = false;
        GameIsOver = false;
        lost = false;
        blockStartTime = (float)Clock.Now;
        Statistics.OnBlockLoaded(block.id);
        BackButton?.ShowBackBtnMain(false);
        SetServerUpdaterForCurrentBlock();
        ParentPanel?.Object.GetBelow<UIMutePanel>(sleeping: true)?.UpdateMute();

        var report = new Dictionary<string, object?> { ["blockId"] = block.id, ["moduleType"] = block.moduleType.ToString(), ["moduleName"] = block.moduleName ?? "" };
        if (block.eduGameModel is { } exercise) report["eduGameName"] = exercise.gameName;
        Statistics.SendEvent(StatEvent.RunBlock, report);
        if (!StatSettings.Instance.FirstRunBlockSent.Value) StatSettings.Instance.FirstRunBlockSent.Value = true;

        LoadState(block.GetModuleName(), block);
    }

    /// <summary>
    /// Loads a state. Without a block, the lists in the state's record are left alone and the current block stays. An unknown state leaves the old scene open;
    /// when that ends, the game goes on from the current block.
    /// </summary>
    public void LoadState(string? stateName, LevelBlock? block)
    {
        if (state.IsTransition)
        {
            waiting = block is null ? () => LoadState(stateName, null) : () => RunBlock(block);
            return;
        }
        if (StateSettingsData.GetStateDataByName(stateName) is not { } data)
        {
            Log.Error($"no state date for stateName: {stateName}");
            FindWayOn();
            return;
        }
        StopAsking();
        if (block is not null) TakeLists(data, block);
        (stateDataToLoad, Leaving) = (data, true);
        var request = ++requests;
        if (!SceneFieldUtility.IsStateDownloadable(data.Name))
        {
            EnterState(data);
            return;
        }
        Log.Info($"Director, Check bundle: {data.Name}");
        BundleLoaderHelper.CheckBundle(data.Name, correct =>
        {
            Log.Info($"Director, OnBundleChecked: {data.Name}, correct: {correct}");
            if (request != requests) return;
            if (!correct) OnStateFailed(data);
            else if (state.IsTransition) waiting = block is null ? () => LoadState(stateName, null) : () => RunBlock(block);
            else EnterState(data);
        });
    }

    static void TakeLists(StateData data, LevelBlock block)
    {
        var common = block.commonModel;
        data.AdditionalScenes = Names([.. common?.additionalScenes ?? [], .. (common?.additionalBlocks ?? []).Select(b => b?.moduleName)]);
        data.EduResourcePacks = Names(block.eduGameModel?.resourcePacks);
        data.EduSoundPacks = Names(block.eduGameModel?.soundPacks);

        // A list in JSON may hold nulls, whatever its type here says.
        static HashSet<string> Names(IEnumerable<string?>? names) => [.. (names ?? []).OfType<string>()];
    }

    void EnterState(StateData data)
    {
        LoadingScreenService.ChangeLoadingWindowType(LoadingScreenType.Logo);
        state.SetState(data, () =>
        {
            (Leaving, failedState) = (false, null);
            if (!SaysYes("openOnStart")) return;
            var parents = ServiceLocator.Resolve<ParentControlService>();
            parents?.PauseServices();
            parents?.ShowParentPanel(false);
        });
    }

    void RunWaiting()
    {
        var next = waiting;
        waiting = null;
        next?.Invoke();
    }

    /// <summary>Each state's start shows the buttons that its block allows.</summary>
    public void StartState()
    {
        if (CurrentBlock is null) return;
        SetTimerMode();
        var message = CurrentBlock.parentParams?.GetValueOrDefault("iconLabel") as string;
        var banner = CurrentBlock.gameModel?.parentBanner;
        if (banner is null) ParentPanel?.HideParentBanner();
        else ParentPanel?.ShowParentBanner(banner);
        if (SaysYes("disabled") || banner is not null) ParentPanel?.ShowParentBtn(false);
        else if (message is not null) ParentPanel?.ShowParentBtn(true, UIParentPanel.HintType.Custom, message);
        else ParentPanel?.ShowParentBtn(true, ServiceLocator.Resolve<AppServiceSession>()?.HasNotice == true ? UIParentPanel.HintType.OnBoarding : UIParentPanel.HintType.None);
    }

    public void StopState() { }

    void SetTimerMode()
    {
        if (CurrentBlock is not { } block)
        {
            Log.Info("Director.SetTimerMode: block is null");
            TimerMode = DirectorTimerMode.General;
            return;
        }
        Log.Info($"Director.SetTimerMode: block type = {block.moduleType}, block name = {block.moduleName}");
        (var mode, var back) = block switch
        {
            { moduleType: ModuleType.Special, moduleName: "House" } => (DirectorTimerMode.House, false),
            { moduleType: ModuleType.EduGame } => (DirectorTimerMode.EduGame, block.onMenuButton is not null && !GameIsOver),
            { moduleType: ModuleType.Game } => (DirectorTimerMode.Game, (block.onMenuButton ?? block.gameModel?.onMenuButton) is not null && !GameIsOver),
            { scenarioModel: { } scenario } => (DirectorTimerMode.Scenario, (block.onMenuButton ?? scenario.onMenuButton) is not null),
            { unlockContentModel: { } boxes } => (TimerMode, boxes.onBackButton is not null),
            _ => (DirectorTimerMode.General, false),
        };
        TimerMode = mode;
        if (back) BackButton?.ShowBackBtnMain(true);
    }

    /// <summary>Only the whole number 1 means yes.</summary>
    static bool SaysYes(string parentParam) => CurrentBlock?.parentParams?.GetValueOrDefault(parentParam) is 1L;
}
