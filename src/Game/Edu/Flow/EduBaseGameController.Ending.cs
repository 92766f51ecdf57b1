using Game.Audio;
using Game.Flow.Server.Commands;
using Game.Play;
using Game.Ui;

namespace Game.Edu.Flow;

// How an exercise ends: its result goes out once, and the way on waits for the answer, because the answer may change it.
public abstract partial class EduBaseGameController
{
    bool gameEnded, resultSent, resultReceived, waitResultResponseForExitGame;

    /// <summary>To be called when too many answers were wrong.</summary>
    protected void GameOver()
    {
        gameOver = true;
        Log.Info("game over! ");
        SaveStatsAndSendRequest();
        // He looks forward to the next exercise.
        Bedtime.OrBegin(() =>
        {
            var done = Once(CheckResultResponseAndExitGame);
            if (characterSpeakControl is { } host) host.PlayReplics(model.voiceData?.outro1, done);
            else done();
        });
    }

    protected void SaveStatsAndSendRequest()
    {
        SaveEndGameStatistics(false);
        SendGameDataRequestPrivate();
    }

    void SaveEndGameStatistics(bool exitByBackButton)
    {
        if (outputparameters.roundLogs is [.., var last]) (last.roundTime, last.exitByBackButton) = ((float)(Clock.Now - startRoundTime), exitByBackButton);
        (outputparameters.exitByBackButton, outputparameters.success) = (exitByBackButton, gameSuccess);
        outputparameters.gameTime = startGameTime < 0 ? 0 : (float)(Clock.Now - startGameTime);
        if (gameSuccess) outputparameters.starsResult = 3;
    }

    void SendGameDataRequestPrivate()
    {
        if (resultSent)
        {
            Log.Error("EDSRV result is already sent");
            return;
        }
        CheckName();
        resultSent = true;
        if (block is null || Director.CurrentBlock != block)
        {
            OnResultCompleteWait();
            return;
        }
        // An answer that never comes is as good as one that changes nothing.
        _ = new ServerCommandUpdateGameEndWindows(new() { id = block.id, moduleName = block.moduleName, moduleType = block.moduleType }, _ => OnResultCompleteWait(), _ => OnResultCompleteWait(), Exit());
    }

    ExitDataGame Exit() => new() { success = outputparameters.success, data = outputparameters, payload = block?.resultPayload };

    void CheckName()
    {
        if (string.IsNullOrEmpty(outputparameters.gameName)) Log.Error("EduOutputParameters, gameName is null");
    }

    void OnResultCompleteWait()
    {
        Log.Info("EDSRV OnResultCompleteWait");
        Log.Info("EDSRV set resultReceived");
        resultReceived = true;
        if (!waitResultResponseForExitGame || Object.Alive() is null) return;
        Log.Info("EDSRV waitResultResponseForExitGame=true");
        ExitGame();
    }

    protected void CheckResultResponseAndExitGame()
    {
        Log.Info("EDSRV CheckResultResponseAndExitGame");
        if (!resultSent) Log.Error("EDSRV try exit game but result was not sent");
        else if (resultReceived)
        {
            Log.Info("EDSRV resultReceived=true");
            ExitGame();
        }
        else
        {
            Log.Info("EDSRV set waitResultResponseForExitGame");
            waitResultResponseForExitGame = true;
        }
    }

    public virtual void ExitGame()
    {
        StopListening();
        if (ServiceLocator.Resolve<Director>() is { Leaving: true }) return;
        OnGameEnd.Send();
        Director.GameIsOver = true;
        Log.Info("EDSRV ExitGame");
        if (gameEnded)
        {
            Log.Error($"EduBaseGameController: ExitGame is already being called. GameName: {outputparameters.gameName}");
            return;
        }
        gameEnded = true;
        Log.Info("EduBaseGameController: GameEnd");
        eduGameplaySaver.ExitGame();
        eduGameplaySaver.SaveLogs();
        ServiceLocator.Resolve<LocalizationService>()?.DebugEduGameRunning = false;
        SaveEndGameStatistics(false);
        // Whom the child has touched in the middle of his praise would begin it anew behind the result.
        After(0, () => eduFsmController?.fsmOwner.Alive()?.End());
        ExitCurrentBlock(outputparameters);
    }

    protected virtual void ExitCurrentBlock(GameOutputParametersBase parameters) => ServiceLocator.Resolve<GameResultService>()?.OnGameFinished(parameters);

    void OnBackButtonPressed()
    {
        // The director has heard it first. Where no way leads back, the exercise goes on, and only its end has a result.
        if (!Director.ExitingBlockFromMenu) return;
        StopListening();
        SaveEndGameStatistics(true);
        if (!resultSent) SendGameDataRequestPrivate();
    }

    /// <summary>The result as it stands now, for the one who leaves.</summary>
    public ExitData GetExitDataForCurrentGame(bool exitByBackButton)
    {
        SaveEndGameStatistics(exitByBackButton);
        // The director leaves at once, and then it is too late to tell the server.
        if (exitByBackButton && !resultSent) SendGameDataRequestPrivate();
        else CheckName();
        return Exit();
    }

    protected void StopListening() => ServiceLocator.Resolve<BackButtonService>()?.OnBackBtnClicked -= OnBackButtonPressed;

    public override void OnDestroyed() => StopListening();
}
