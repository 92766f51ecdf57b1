using Game.Audio;
using Game.Flow.Models;
using Game.Flow.Server;
using Game.Parents;
using Game.Play;
using Game.Ui;
using Game.Video;

namespace Game.DevTools.Start;

// What a tester can do while something runs.
public sealed partial class UICustomLoaderWindow
{
    /// <summary>The film seems to wait for the network.</summary>
    public bool buffering
    {
        get;
        set => VideoWebView.DebugAlwaysBuffering = field = value;
    }

    public void Stop()
    {
        starts++;
        ServiceLocator.Resolve<DayLimitService>()?.StopApp();
        ServiceLocator.Resolve<ServerUpdater>()?.StopPinging();
        ServiceLocator.Resolve<MusicService>()?.Pause = true;
        ServiceLocator.Resolve<BackButtonService>()?.ShowBackBtnMain(false);
        if (ServiceLocator.Resolve<UIService>()?.GetWindow<UIHintWindow>() is { } hints)
        {
            hints.Hide(HintTypeEnum.Tap);
            hints.Hide(HintTypeEnum.Drag);
        }
        OnStopScenario?.Invoke();
        Director.EditorModeForBlock = false;
        Director.ResetCurrentBlock();
    }

    public void StartAgain()
    {
        if (!Busy) Play(Director.CurrentBlock);
    }

    public void GoToBlock(int id)
    {
        if (Director is not { } director) return;
        if (Director.CurrentBlock is null) director.SwitchModel(DirectorModelType.Online);
        director.DoTransition(new() { id = id }, null, false);
    }

    public void SkipScenario() => Director?.ExitCurrentBlock(new() { success = true, param = "" });

    /// <summary>Returns the record with which the game has ended, or null when there is no game.</summary>
    public GameOutputParametersBase? WinGame() => End(success: true, stars: 3);
    public GameOutputParametersBase? LoseGame() => End(success: false, stars: 0);

    static GameOutputParametersBase? End(bool success, int stars)
    {
        if (Director.CurrentBlock?.gameModel is null || Scenes.All<GameBaseController>().FirstOrDefault() is not { } game) return null;
        var record = new GameOutputParametersBase { success = success, Lost = !success };
        game.ExitCurrentBlock(record, stars);
        return record;
    }

    /// <summary>Breaks into the evening before the television, as the server may do it.</summary>
    public void ForceInterrupt()
    {
        Log.Info("SWUS FORCE INTERRUPT");
        ServiceLocator.Resolve<VideoSceneBehavior>()?.ApplyTimerEvent(new()
        {
            type = TimeEventType.Interruption, names = ["default"], timerType = TimerType.Scene, timeout = 2,
            onFired = new()
            {
                type = ActionType.Transition, transitions = [new() { moduleType = ModuleType.Game, moduleName = "NumbersGame" }], payload = new() { ["isInterrupt"] = true }
            }
        });
    }

    public void ForceTransition(ModuleType moduleType, string moduleName) =>
        Director?.DoTransition(new() { moduleType = moduleType, moduleName = moduleName }, new() { payload = new() { ["force"] = true } }, false);
}
