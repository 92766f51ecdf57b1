using Game.Flow.Models;
using Game.Flow.Server.Commands;
using Game.Play;
using Game.Ui.Result;

namespace Game.Ui;

/// <summary>
/// What follows a game: its block's <see cref="LevelBlock.endActions"/> one after another in the result window, or the panel with the stars, or nothing. Whatever
/// fails on the way, it ends with one call of the <see cref="Director"/>.
/// </summary>
[RuntimeService(Order = 14)]
public sealed partial class GameResultService : IStateLoad
{
    /// <summary>The record of the game that ended last.</summary>
    GameOutputParametersBase? gameOutputParameters;
    int StarsToShow => gameOutputParameters is { Lost: false } record ? record.starsResult : 0;
    GameResultWindow? gameResultWindow;
    GameResultWindowElementsStateController elementsController => gameResultWindow!.animationController;
    Queue<ActionConfig?> endGameActionsQueue = [];
    // Each game gets a new number. A late answer, for example of the server, is ignored when it belongs to an older one.
    int run;

    /// <summary>The film that the window shows as a reward.</summary>
    public string VideoId { get; set; } = "";

    static Director? Director => ServiceLocator.Resolve<Director>();
    static T? Window<T>() where T : UIWindow => ServiceLocator.Resolve<UIService>()?.GetWindow<T>();

    // ---- the block around it ----

    public void LoadState() { }

    public void OnGameStarted(GameBaseController game) => PrepareFor(game.Host.Alive()?.Object.Get<CharacterPivot>()?.CharacterName ?? CharacterNamesEnum.Zimble);

    /// <summary>Builds the window while the curtain of a game or an exercise is still closed.</summary>
    /// <param name="host">The friend who will clap.</param>
    public static void PrepareFor(CharacterNamesEnum host)
    {
        if (Director.CurrentBlock is { endActions.Count: > 0 }) Window<GameResultWindow>()?.PrepareFor(host);
    }

    /// <summary>Closes everything, because a block can also end while its result is shown: at bedtime, or when the server ends it.</summary>
    public void UnloadState()
    {
        run++;
        gameResultWindow?.HideNow();
        Window<GameResultPanel>()?.Hide();
    }

    // ---- the way from the game to the Director ----

    /// <summary>A game calls it with its record. From here the way leads back to the <see cref="Director"/>.</summary>
    public void OnGameFinished(GameOutputParametersBase record)
    {
        run++;
        SubscribeToEndGamePanels();
        gameOutputParameters = record;
        var block = Director.CurrentBlock;
        // Before the stars come: the child may be called away from them.
        if (record is { success: true, Lost: false }) Levels.GoOn(block);
        if (record.LeadsOn)
        {
            Director?.ExitCurrentBlock(GetExitData());
            return;
        }
        if (TryToShowResultWindows(block?.endActions))
        {
            ServiceLocator.Resolve<BackButtonService>()?.ShowBackBtnMain(false);
            return;
        }
        if (block?.gameModel is { showGameResultPanel: true } game && Window<GameResultPanel>() is { } panel)
        {
            panel.Show(StarsToShow, game.needStarsForNext, OnClose, record.starsTargetForNext);
            return;
        }
        record.exitAction = GameResultPanel.ExitActionType.NoResultPanel;
        Director?.ExitCurrentBlock(GetExitData());
    }

    void SubscribeToEndGamePanels()
    {
        if (gameResultWindow is not null) return;
        gameResultWindow = Window<GameResultWindow>();
        if (gameResultWindow is not null) gameResultWindow.ClickEvent += ActionConfigResolver;
    }

    bool TryToShowResultWindows(List<ActionConfig>? list)
    {
        endGameActionsQueue = new(list ?? []);
        if (list is not { Count: > 0 })
        {
            // An empty list says that what follows begins at once.
            if (list is null) Log.Warning("GameResultService: end game actions not found");
            return false;
        }
        if (gameResultWindow is null) return false;
        var hard = list.Exists(a => a is { window.skin: ResultWindowSkin.HardGameLoop });
        gameResultWindow.BaseInit(StarsToShow, Director.CurrentBlock?.gameModel?.needStarsForNext == true, gameOutputParameters!.starsTargetForNext,
            hard ? ResultWindowSkin.HardGameLoop : ResultWindowSkin.Default, gameOutputParameters.Lost);
        ActionConfigResolver(null);
        return true;
    }

    /// <summary>Carries out the child's choice. If there is none, the next end action of the block follows.</summary>
    void ActionConfigResolver(ActionConfig? action)
    {
        while (true)
        {
            while (action is null)
                if (!endGameActionsQueue.TryDequeue(out action))
                {
                    Log.Warning("GameResultService: not found next instruction");
                    StartRoutine(HideBehindCurtain());
                    GoToDirector(null);
                    return;
                }
            Log.Info($"GameResultService: action type {action.type}");
            switch (action)
            {
                case { type: ActionType.Transition }:
                    if (action == gameResultWindow?.onRestart) Levels.GoBack(Director.CurrentBlock);
                    StartRoutine(DoTransition(action));
                    return;
                case { type: ActionType.ServerRequest, request: { } request }:
                    Ask(request);
                    return;
                case { type: ActionType.Window, window: { } window }:
                    Log.Info($"GameResultService: try to show {window.name}");
                    if (Fill(window))
                    {
                        gameResultWindow!.Show(window.name);
                        return;
                    }
                    break;
                default:
                    Log.Error("GameResultService: ActionType is not valid");
                    break;
            }
            action = null;
        }
    }

    void Ask(ServerRequestData request)
    {
        var asked = run;
        _ = new ServerCommandCustom(request.url ?? "", false, request.data, _ => GoOn("complete"), _ => GoOn("failed"));

        void GoOn(string how)
        {
            Log.Info($"GameResultService: ActionConfig type 'ServerRequest' is {how}");
            if (asked == run) ActionConfigResolver(null);
        }
    }

    IEnumerator<Wait> DoTransition(ActionConfig action)
    {
        var begun = run;
        LoadingScreenService.ShowLoadingWindow();
        yield return Wait.Frame;
        yield return Wait.For(HideBehindCurtain());
        if (begun == run) GoToDirector(action);
    }

    /// <summary>The window stays until the curtain covers it, so that the finished game isn't seen again.</summary>
    IEnumerator<Wait> HideBehindCurtain()
    {
        const float longest = 1;
        bool Covered() => Window<UILoadingWindow>() is { Visible: true, Covers: true };
        for (var left = longest; left > 0 && Window<UILoadingWindow>() is not null && !Covered(); left -= Clock.Delta) yield return Wait.Frame;
        // Behind the curtain the window needs no animation to close.
        if (Covered()) gameResultWindow?.HideNow();
        else if (gameResultWindow is not null) yield return Wait.For(gameResultWindow.HideRoutine());
    }

    void GoToDirector(ActionConfig? action)
    {
        if (action is not null) Director?.DoAction(action, GetExitData(), false);
        else
        {
            Log.Warning("GameResultService: transition action is null");
            Director?.ExitCurrentBlock(GetExitData());
        }
    }

    void OnClose(GameResultPanel.ExitActionType exitActionType)
    {
        gameOutputParameters!.exitAction = exitActionType;
        if (exitActionType == GameResultPanel.ExitActionType.Replay) Levels.GoBack(Director.CurrentBlock);
        GoToDirector(null);
    }

    static void StartRoutine(IEnumerator<Wait> steps) => ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(steps);

    // ---- records ----

    /// <summary>The result of the running game up to now; null when no game runs.</summary>
    public ExitData? GetExitDataForCurrentGame()
    {
        if (Director?.gameBaseController.Alive() is not { } game) return null;
        gameOutputParameters = game.GetExitParameters();
        return GetExitData();
    }

    ExitDataGame GetExitData() => new() { success = gameOutputParameters?.success ?? false, data = gameOutputParameters };
}
