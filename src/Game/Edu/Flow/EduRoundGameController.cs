using Game.Script;

namespace Game.Edu.Flow;

/// <summary>
/// What tapping and dragging have in common: rounds, each with a question, until all are answered or too many answers were wrong. A wrong answer that is repeated
/// within a round counts once.
/// </summary>
public abstract class EduRoundGameController<TRound> : EduBaseGameController where TRound : RoundData, IEduResources, new()
{
    /// <summary>The host is asking, and the child has answered before the end of the question.</summary>
    bool asks, cutOff;

    /// <summary>Wrong answers that end the exercise; below 1 there is no limit.</summary>
    protected int maxFails { get; set; } = -1;
    /// <summary>What the log calls these rules.</summary>
    protected abstract string Name { get; }
    protected abstract IEduView View { get; }
    protected List<TRound> rounds { get; private set; } = [];
    protected int currentDataIndex { get; set; }
    protected int currentFails { get; private set; }
    protected int currentCorrectAnswerCount { get; set; }
    protected int targetCorrectAnswersCount { get; private set; } = 1;
    protected HashSet<int> completeElements { get; } = [];

    protected bool IsRoundComplete() => currentCorrectAnswerCount >= targetCorrectAnswersCount;
    protected bool IsLastRound() => NextRound is null;
    protected bool IsGameLoose() => maxFails >= 1 && currentFails >= maxFails;
    /// <summary>What is still touched before the next round begins changes nothing.</summary>
    protected bool IsAnswered => IsRoundComplete() || IsGameLoose();
    protected TRound Round => rounds[currentDataIndex];
    protected TRound? NextRound => rounds.ElementAtOrDefault(NextIndex);
    /// <summary>A round in which nothing is right is left out: it would never end. -1 after the last one.</summary>
    int NextIndex => rounds.FindIndex(currentDataIndex + 1, round => PossibleAnswers(round) > 0);
    public override RoundData? CurrentRound => rounds.ElementAtOrDefault(currentDataIndex);
    public override bool RoundIsDone => IsRoundComplete();

    /// <summary>Builds the place, and calls back when it can be seen.</summary>
    protected abstract void InitLayout(SceneObject place, Action onComplete);
    /// <summary>Puts the things of the round there.</summary>
    protected abstract void ShowRound(TRound round);

    public override void InitData(EduGameModel model)
    {
        (maxFails, hintTimeout) = (model.maxFails, model.hintTimeout);
        rounds = ParseModelAndLoadResources<TRound>(model, () =>
        {
            var place = layoutTemplate!.Create(Object);
            place.Get<EduHintsBase>()?.SetTimeout(hintTimeout);
            EduFurniture.Colour(Object);
            InitLayout(place, StartGame);
        });
    }

    public override void StartGame()
    {
        base.StartGame();
        (startGameTime, currentDataIndex) = (Clock.Now, -1);
        if (NextRound is null)
        {
            Fail($"{Name}: no round can be played");
            return;
        }
        BringWhatIsMissing();
        OnGameStart.Send();
        GoOn();
    }

    /// <summary>A round may want to keep the things of one that is left out. Then it brings its own.</summary>
    void BringWhatIsMissing()
    {
        var missing = true;
        foreach (var round in rounds)
            if (PossibleAnswers(round) > 0) (round.clearContent, missing) = (round.clearContent || missing, false);
            else missing |= round.clearContent;
    }

    public override void StartNextRound(bool playReplic)
    {
        Log.Info($"{Name}: start round");
        outputparameters.roundLogs.Add(new() { roundIndex = currentDataIndex });
        (startRoundTime, currentCorrectAnswerCount) = (Clock.Now, 0);
        var round = Round;
        (reactionOnRightAction, reactionOnRoundComplete) = (round.reactionOnRightAction, round.reactionOnRoundComplete);
        TellRoundStart(round);
        OnUpdateRoundProgress.Send(0);
        BeginRound(round);
        ShowRound(round);
        // More right answers than there are on the board would be waited for for ever, and with none asked for every answer would count as too late.
        targetCorrectAnswersCount = Math.Clamp(round.correctAnswerCount, 1, Math.Max(1, PossibleAnswers(round)));
        View.PauseHints(true);
        if (playReplic) Ask();
        else InitHints();
        eduGameplaySaver.StartRound(currentDataIndex);
        Statistics.SendEvent(StatEvent.EduStartRound, new() { ["eduGameName"] = model.gameName, ["roundIndex"] = currentDataIndex });
    }

    /// <summary>Asked before a round and again when its things are on the board: what found no slot there isn't in the round any more.</summary>
    protected abstract int PossibleAnswers(TRound round);
    protected virtual void BeginRound(TRound round) => completeElements.Clear();

    /// <summary>Hints begin after the question, and when they are of no use, the host asks again.</summary>
    void Ask()
    {
        (asks, cutOff) = (true, false);
        if (characterSpeakControl is { } host) host.PlayReplics(Question(currentDataIndex), InitHints);
        else InitHints();
    }

    void InitHints()
    {
        asks = false;
        View.PauseHints(false);
        View.InitStaticHints(true, Ask);
    }

    /// <summary>The child has answered, perhaps in the middle of the question. Hints then come after the next quiet seconds, unless the round is over.</summary>
    protected void Answered()
    {
        (asks, cutOff) = (false, cutOff || asks);
        View.InitStaticHints(false, Ask);
        View.PauseHints(IsAnswered);
    }

    /// <summary>Whoever was wrong before he knew what is asked hears it now.</summary>
    protected void AskIfCutOff()
    {
        if (cutOff && !IsAnswered) Ask();
    }

    public override void PlayRoundReplic() => characterSpeakControl?.PlayReplics(Question(currentDataIndex));

    /// <summary>A new mistake. The last one that is allowed ends the exercise.</summary>
    protected void CountFail() => currentFails++;

    protected void Lose()
    {
        View.StopHints();
        SaveRoundStatistics(false, currentDataIndex);
        GameOver();
    }

    protected void GoOn()
    {
        currentDataIndex = NextIndex;
        StartNextRound(true);
    }

    protected void Win()
    {
        View.StopHints();
        gameSuccess = true;
        SaveRoundStatistics(true, currentDataIndex);
        SaveStatsAndSendRequest();
        Tell(CharacterGameCommand.FinishGame);
    }

    protected void SaveRoundStatistics(bool roundSuccess, int roundIndex)
    {
        var log = outputparameters.roundLogs[^1];
        (log.roundTime, log.failsCount, log.success, log.correctAnswerCount) = ((float)(Clock.Now - startRoundTime), currentFails, roundSuccess, currentCorrectAnswerCount);
        Log.Info($"{Name}: save round time {log.roundTime}");
        eduGameplaySaver.FinishRound(roundIndex);
        Statistics.SendEvent(StatEvent.EduFinishRound, new() { ["eduGameName"] = model.gameName, ["roundIndex"] = roundIndex, ["success"] = roundSuccess });
    }

    public override void OnCompleteFsmCommand(CharacterGameCommand command)
    {
        if (command is CharacterGameCommand.RightReaction or CharacterGameCommand.WrongReaction) ReplicComplete();
        if (command != CharacterGameCommand.FinishGame) return;
        Leaving();
        View.InteractionActiveSelf(false);
        CheckResultResponseAndExitGame();
    }

    protected virtual void Leaving() { }
}
