using Game.Play.Kit;

namespace Places.Games.Learning.MemoGame;

/// <summary>
/// The rules: two cards may be open, and two with the same picture stay open. When all are, more cards come. The other files say how cards are dealt and how a
/// hand helps.
/// </summary>
public sealed partial class MemoGameController : GameBaseController
{
    readonly MemoGameOutputParameters outputParameters = new();
    readonly List<MemoGameRoundOutputParameters> rounds = [];
    readonly List<MemoGameCard> selectedCards = [];
    MemoGameRoundOutputParameters currentGameRound = new();
    List<MemoGameCard> cards = [];
    List<MemoGameRound> roundsArr = [];
    MemoGameModeEnum gameMode;
    bool gameActive, roundOver;
    float reactionTime, roundTime, timeFromGameStart;

    /// <summary>The rounds of a block that names none.</summary>
    static readonly List<MemoGameRound> UsualRounds = [new() { pairs = 3 }, new() { pairs = 4 }, new() { pairs = 6 }];

    public List<MemoGameLevelParams> LevelParamsList { get; set; } = [new(3, 3, 2), new(4, 3, 3), new(6, 4, 3), new(8, 4, 4)];
    /// <summary>How many pairs share a picture.</summary>
    public int pairsMax { get; set; } = 1;
    public int roundsCount { get; set; } = 1;
    public float timeoutMax { get; set; } = 120;
    /// <summary>Seconds for which two cards that don't match stay open.</summary>
    public float reactionTimeMax { get; set; } = 2;
    public int currentLevel { get; private set; }
    public Sound? OpenSound { get; set; }
    public Sound? CloseSound { get; set; }
    public Sound? CorrectSound { get; set; }
    /// <summary>Two cards with the same picture show what they can do.</summary>
    public Action<MemoGameCard, MemoGameCard>? Trick { get; set; }

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        pairsMax = gameData.Within("pairsMax", pairsMax, 1, 8);
        gameMode = gameData.OneOf("gameMode", gameMode);
        timeoutMax = gameData.Within("timeout", timeoutMax, 0, 3600);
        roundsArr = Playable(gameData.Each("rounds", UsualRounds));
        if (roundsArr.Count == 0) roundsArr = Playable(UsualRounds);
        roundsCount = roundsArr.Count;
        (cols, rows) = (roundsArr[0].cols, roundsArr[0].rows);
    }

    List<MemoGameRound> Playable(List<MemoGameRound> wanted)
    {
        List<MemoGameRound> playable = [];
        foreach (var round in wanted)
            if (LevelParamsList.Find(l => l.pairs == round.pairs) is { } level) playable.Add(new() { pairs = level.pairs, cols = level.cols, rows = level.rows });
            else Log.Warning($"No table of cards has {round.pairs} pairs: the round is left out");
        return playable;
    }

    public override void Init()
    {
        base.Init();
        CreateCards(showAtStart: true);
        SendCommand(CharacterGameCommand.StartGame);
    }

    // What the buttons or the script of a scene can ask for. Zuri has nothing to say to two cards that don't match.
    public void OnVideoButton() => SendCommand(CharacterGameCommand.FinishGame);
    public void ShowHint() => SendCommand(CharacterGameCommand.LongPauseHint);
    public void RightSelection() => SendCommand(CharacterGameCommand.RightReaction);
    public void WrongSelection() { }

    protected override bool ChildCanAct => inited && !cardsBlocked && !roundOver;

    void OnCardInteract(InputType type, InteractableObject target)
    {
        if (cardsBlocked || roundOver) return;
        timeFromLastHint = timeFromLastHintInit;
        if (type == InputType.MouseDown) OpenCard(target.Object.Get<MemoGameCard>()!);
    }

    void OpenCard(MemoGameCard card)
    {
        if (card.isComplete || card.IsOpen) return;
        gameActive = true;
        PlaySoundOneShot(OpenSound);
        if (selectedCards.Count == 2) CloseUncompleteCards();
        card.IsOpen = true;
        selectedCards.Add(card);
        if (selectedCards.Count == 2) Compare(selectedCards[0], card);
        StopHandHint();
    }

    void Compare(MemoGameCard one, MemoGameCard other)
    {
        currentGameRound.triedPairs++;
        if (one.index != other.index)
        {
            currentGameRound.userWrongCount++;
            reactionTime = reactionTimeMax;
            return;
        }
        currentGameRound.userRightCount++;
        PlaySoundOneShot(CorrectSound);
        selectedCards.Clear();
        foreach (var card in new[] { one, other })
        {
            card.isComplete = true;
            card.After(0.4f, card.RightReaction);
        }
        if (Trick is { } trick) one.After(1.2f, () => trick(one, other));
        if (cards.Exists(card => !card.isComplete)) SendCommand(CharacterGameCommand.RightReaction);
        else GameComplete();
    }

    void CloseUncompleteCards()
    {
        foreach (var card in cards) if (!card.isComplete) card.IsOpen = false;
        PlaySoundOneShot(CloseSound);
        selectedCards.Clear();
        reactionTime = 0;
    }

    void GameComplete()
    {
        FireInterruptBreak();
        PlayEndGameEffect();
        (gameActive, roundOver) = (false, true);
        currentLevel++;
        (currentGameRound.success, currentGameRound.time) = (true, (int)roundTime);
        roundTime = 0;
        SendCommand(currentLevel < roundsCount ? CharacterGameCommand.RightReaction2 : CharacterGameCommand.Complete2);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command == CharacterGameCommand.RightReaction2) StartRoutine(NextRound());
        else if (command is CharacterGameCommand.Complete2 or CharacterGameCommand.FinishGame) ExitBlock(true);
        return false;
    }

    public override void OnFrame()
    {
        if (reactionTime > 0 && (reactionTime -= Clock.Delta) <= 0) CloseUncompleteCards();
        roundTime += PlayDelta;
        outputParameters.time = timeFromGameStart += PlayDelta;
        FitCamera();
        Remind();
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;

    public override void RefreshOutputData(bool success)
    {
        if (!success) currentGameRound.time = (int)roundTime;
        outputParameters.rounds = [.. rounds];
    }

    protected override void ExitBlock(bool success)
    {
        RefreshOutputData(success);
        base.ExitBlock(success);
    }

    public override int CountCurrentStars() => Stars.ByMistakes(rounds.Sum(r => r.userWrongCount), rounds.Sum(r => r.userRightCount), one: 0.7f, two: 0.5f);
}
