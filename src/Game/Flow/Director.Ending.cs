using Game.Flow.Models;
using Game.Parents;
using Game.Play;
using Game.Ui;
using Game.Video;

namespace Game.Flow;

/// <summary>How a block ends and what comes after it.</summary>
public partial class Director
{
    // The last request named no place to go to, so the model chose its first block.
    bool wantedAny;
    bool answered;
    // The next block could not be found. The back button then leads to the first block, whatever the current block says.
    bool lost;
    string? failedState;
    Routine? askingForTap;

    public bool transitionCalledFromMenu { get; private set; }

    public void OnGameStarted(GameBaseController controller)
    {
        gameBaseController = controller;
        ServiceLocator.Resolve<GameResultService>()?.OnGameStarted(controller);
    }

    /// <summary>Ends the current block and goes on to the next. Without exit data the block counts as a success.</summary>
    public void ExitCurrentBlock(ExitData? exitData)
    {
        Log.Info("Director, ExitCurrentBlock");
        if (IsLeaving()) return;
        goingToSleepOnCurrentScene = goingToSleepOnStartUp = wakingUpOnCurrentScene = false;
        if (exitData is null or { success: true, data: not GameOutputParametersBase { Lost: true } }) Levels.GoOn(CurrentBlock);
        gameBaseController = null;
        if (exitData?.param == "wakeUp")
        {
            (exitData.payload ??= [])["fromSleep"] = true;
            DoTransition(null, exitData, false);
        }
        else if (CurrentBlock is not { } block) Log.Warning("ExitCurrentBlock, no current scene");
        else if (exitData is { success: false })
        {
            if (block.onFailure is null) ErrorConfig($"exitData.success = false and onFailure = null, currentBlock.id: {block.id}");
            DoAction(block.onFailure ?? block.onComplete, exitData, false);
        }
        else if (exitData is ExitDataMenu menu) LoadState(menu.ItemChosen, null);
        else if (block.onComplete is { } action)
        {
            exitData ??= new();
            exitData.payload = action.payload;
            DoAction(action, exitData, false);
        }
    }

    /// <summary>Carries out transitions. Menus and windows are opened by the code that owns them.</summary>
    public void DoAction(ActionConfig? action, ExitData? exitData, bool fromMenu)
    {
        transitionCalledFromMenu = fromMenu;
        if (action?.type == ActionType.Menu) Log.Warning("Wrong way, DoAction ActionType.Menu");
        if (action?.type == ActionType.Transition) DoTransitionFromAction(action, exitData);
    }

    public void DoTransitionFromAction(ActionConfig action, ExitData? exitData)
    {
        if (action.type != ActionType.Transition)
        {
            Log.Warning("Action is not a Transition");
            return;
        }
        if (IsLeaving()) return;
        exitData ??= new();
        exitData.payload = action.payload;
        DoTransition(action.transition, exitData, false);
    }

    /// <summary>Builds the current block once more, because something has changed that its scene shows.</summary>
    public void BeginAgain()
    {
        if (CurrentBlock is { } block) DoTransition(new() { moduleType = block.moduleType, moduleName = block.moduleName, id = block.id }, null, false);
    }

    /// <summary>Asks for the next block; without a transition the model chooses.</summary>
    public void DoTransition(Transition? transition, ExitData? exitData, bool repeatLastTransition)
    {
        Log.Info($"DoTransition {transition?.moduleName} waitingNextSceneForSleep {waitingNextSceneForSleep}");
        if (CurrentBlock is { } block)
        {
            if (block.moduleType is ModuleType.Sleep or ModuleType.Game or ModuleType.Scenario or ModuleType.Special or ModuleType.Init
                || block.moduleType == ModuleType.Video && transition is not null && transition.moduleType != ModuleType.Video)
            {
                ParentPanel?.ShowParentBtn(false);
                ParentPanel?.HideParentBanner();
            }
            if (block.moduleType == ModuleType.Video) ServiceLocator.Resolve<VideoSceneController>()?.SwitchOffFullScreenIfNeeded();
        }
        (wantedAny, answered) = (transition is null && !repeatLastTransition, false);
        var limit = ServiceLocator.Resolve<DayLimitService>();
        var sleepVerySoon = limit?.IsSleepVerySoon() == true;
        if (sleepVerySoon) limit!.UpdateUnavailableTime(-1);
        if (waitingNextSceneForSleep || transition?.moduleType == ModuleType.Sleep || sleepVerySoon)
        {
            waitingNextSceneForSleep = false;
            RunBlock(new() { moduleType = ModuleType.Sleep, moduleName = SleepState });
            return;
        }
        if (model is null)
        {
            Log.Warning("DoTransition, no model yet");
            return;
        }
        if (repeatLastTransition) model.RepeatLastTransition();
        else
        {
            if (exitData is not null) exitData.common.time = (float)Clock.Now - blockStartTime;
            model.DoTransition(CurrentBlock, transition, exitData);
        }
        // A model that reads files has answered by now, or it never will.
        if (!answered && model?.modelType is DirectorModelType.MiniApp or DirectorModelType.Local or DirectorModelType.Offline) FindWayOn();
    }

    void OnBackButtonPressed()
    {
        if (CurrentBlock is not { } block || IsLeaving()) return;
        var action = block.onMenuButton
            ?? (block.scenarioModel is { } scenario ? scenario.onMenuButton : block.gameModel is { } game ? game.onMenuButton : block.unlockContentModel?.onBackButton);
        // Where no way leads back, the game goes on and may end by itself.
        if (!lost && action?.transitions is not { Count: > 0 }) return;
        ExitingBlockFromMenu = true;
        var exitData = (block.gameModel is not null ? ServiceLocator.Resolve<GameResultService>()?.GetExitDataForCurrentGame()
            : block.eduGameModel is not null ? ServiceLocator.Resolve<EduInjectionService>()?.EduBaseGameController.Alive()?.GetExitDataForCurrentGame(true) : null) ?? new();
        exitData.exitByBackButton = true;
        if (lost) DoTransition(null, exitData, false);
        else DoAction(action, exitData, false);
    }

    bool IsLeaving()
    {
        if (Leaving) Log.Info("Director, the block is being left already");
        return Leaving;
    }

    /// <summary>The state's content or its scene could not be loaded. The model is asked for another block, unless it would only name the same one again.</summary>
    void OnStateFailed(StateData data)
    {
        Leaving = false;
        if (waiting is not null)
        {
            RunWaiting();
            return;
        }
        if (model is null) return;
        var again = model.modelType == DirectorModelType.Online ? failedState == data.Name : wantedAny;
        failedState = data.Name;
        if (again) FindWayOn();
        else DoTransition(null, new() { param = $"error loading bundle: {data.Name}" }, false);
    }

    /// <summary>There is no next block. The child gets a back button out of the old scene; if no scene is open, the game begins anew.</summary>
    void FindWayOn()
    {
        if (state.IsTransition)
        {
            waiting ??= FindWayOn;
            return;
        }
        Leaving = false;
        if (state.IsInPlace && CurrentBlock is not null)
        {
            ExitingBlockFromMenu = false;
            // A finished game may have closed the curtain already.
            LoadingScreenService.HideLoadingWindow();
            if (ServiceLocator.Resolve<VideoSceneController>()?.BringBack() == true)
            {
                ParentPanel?.ShowParentBtn(true);
                return;
            }
            lost = true;
            BackButton?.ShowBackBtnMain(true);
        }
        else if (!wantedAny) DoTransition(null, null, false);
        else AskForTap();
    }

    /// <summary>Even the first block could not be loaded. The game tries again when the child taps, not in an endless loop.</summary>
    void AskForTap()
    {
        StopAsking();
        LoadingScreenService.ShowTrouble(true);
        askingForTap = ServiceLocator.Resolve<CoroutineService>()?.CoroutineCallback(Tap(), () =>
        {
            StopAsking();
            DoTransition(null, null, false);
        });

        static IEnumerator<Wait> Tap()
        {
            yield return Wait.Until(() => Hands.Down);
        }
    }

    void StopAsking()
    {
        if (askingForTap is null) return;
        askingForTap.Stop();
        askingForTap = null;
        LoadingScreenService.ShowTrouble(false);
    }

    public static void ErrorConfig(string text) => ErrorManager.ErrorConfig(text, CurrentBlock);
}
