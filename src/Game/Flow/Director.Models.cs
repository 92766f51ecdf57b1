using Game.Flow.Models;
using Game.Flow.Server.Commands;
using Game.Flow.Server;
using Game.Parents;
using Game.Ui;

namespace Game.Flow;

/// <summary>Which model gives the blocks, and what depends on it.</summary>
public partial class Director
{
    public DirectorModelLocal modelLocal { get; } = new();
    public DirectorModelOffline modelOffline { get; } = new();
    public DirectorModelOnline modelOnline { get; } = new();
    public DirectorModelMiniApp modelMiniApp { get; } = new();
    public DirectorModelOfflineNoPlay modelOfflineNoPlay { get; } = new();

    /// <summary>Null until the session hands over.</summary>
    public IDirectorModel? model { get; private set; }

    /// <summary>Plays the blocks that came with the game.</summary>
    public void GoMiniAppMode()
    {
        SwitchModel(DirectorModelType.MiniApp);
        DoTransition(null, null, false);
    }

    /// <summary>Plays what the server chooses, beginning where a link or a message led.</summary>
    public void GoOnlineMode()
    {
        SwitchModel(DirectorModelType.Online);
        if (PushService.OpenFromPush) PushService.HaveTransition += ItsOwn => { if (!ItsOwn) DoTransition(DeepLinkService.Transition, null, false); };
        else DoTransition(DeepLinkService.Transition, null, false);
    }

    /// <summary>The world stands still until the network is back.</summary>
    public void GoOfflineMode()
    {
        SwitchModel(DirectorModelType.OfflineNoPlay);
        SetServerUpdater(true);
        PauseGameService.PauseByOffline();
    }

    public void SwitchModel(DirectorModelType modelType)
    {
        if (model is not null)
        {
            model.OnBlockLoaded -= OnBlockLoaded;
            model.OnGoToSleep -= GoSleepForce;
            model.OnTransactionError -= OnTransactionError;
            model.Kill();
        }
        model = modelType switch
        {
            DirectorModelType.Offline => modelOffline,
            DirectorModelType.Online => modelOnline,
            DirectorModelType.MiniApp => modelMiniApp,
            DirectorModelType.OfflineNoPlay => modelOfflineNoPlay,
            _ => modelLocal,
        };
        model.OnBlockLoaded += OnBlockLoaded;
        model.OnGoToSleep += GoSleepForce;
        model.OnTransactionError += OnTransactionError;
    }

    void OnBlockLoaded(LevelBlock block)
    {
        answered = true;
        Levels.FillIn(block);
        RunBlock(block);
    }

    void OnTransactionError(string error) => GoOfflineMode();

    public void SetServerUpdater(bool enable)
    {
        var updater = ServiceLocator.Resolve<ServerUpdater>();
        if (enable && model?.modelType is DirectorModelType.Offline or DirectorModelType.OfflineNoPlay) updater?.StartPinging(ServerPingType.WaitingInternet);
        else if (enable && model?.modelType == DirectorModelType.Online) updater?.StartPinging(ServerPingType.UserStatus);
        else updater?.StopPinging();
    }

    public void SetServerUpdaterForCurrentBlock() => SetServerUpdater(CurrentBlock?.moduleType
        is ModuleType.Video or ModuleType.Sleep or ModuleType.Scenario or ModuleType.Special or ModuleType.EduGame or ModuleType.Game);

    /// <summary>The network is back and has brought a block, which is treated like any other answer of the server.</summary>
    public void OnServerUpdaterResponse(ServerPingType pingType, ServerCommandBase command)
    {
        if (pingType != ServerPingType.WaitingInternet || command is not ServerCommandTransition transition) return;
        SwitchModel(DirectorModelType.Online);
        // Whether it is time to sleep is decided anew: the outage may have lasted longer than the sleep.
        waitingNextSceneForSleep = false;
        if (SleepsOn())
        {
            SetServerUpdaterForCurrentBlock();
            LoadingScreenService.HideLoadingWindow();
        }
        else modelOnline.onComplete(transition);
        PauseGameService.ResumeByOffline();
    }

    /// <summary>The friends already sleep, and their night isn't over yet.</summary>
    bool SleepsOn() => CurrentBlock?.moduleType == ModuleType.Sleep && !Leaving && ServiceLocator.Resolve<DayLimitService>()?.ProcessTimersAndCheckSleep(true, true) == true;

    public void OnServerUpdaterFailed(ServerPingType pingType, ServerCommandBase command)
    {
        if (pingType == ServerPingType.UserStatus) GoOfflineMode();
    }

    /// <summary>Another user has come: the server chooses anew.</summary>
    public void LoginNewUser()
    {
        ResetCurrentBlock();
        DoTransition(null, null, false);
    }

    public void DebugLoadBlockLocal(int blockId, int baseBlockId)
    {
        UseLocalModel();
        modelLocal.LoadBlock(blockId, baseBlockId);
    }

    public void DebugLoadBlockLocal(string blockText)
    {
        UseLocalModel();
        modelLocal.LoadBlock(blockText);
    }

    void UseLocalModel()
    {
        if (model != modelLocal) SwitchModel(DirectorModelType.Local);
    }

    public void DebugInjectBlock(LevelBlock block) => CurrentBlock = block;
    public static void ResetCurrentBlock() => (CurrentBlock, GameIsOver, PlaysAgain) = (null, false, false);
    public static void CleanUser() => ResetCurrentBlock();
}
