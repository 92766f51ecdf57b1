namespace Places.Games.Learning.NumbersGame;

// What the block asks for, and which balloon gets which number.
public sealed partial class NumbersGameController
{
    /// <summary>A round as blocks write it. Without a share of right balloons every third one is right.</summary>
    sealed record BlockRound(List<int>? numbers = null, List<string>? letters = null, int rightRatio = 34, int? answersTotal = null, int exactNumber = -1, string? exactLetter = null);

    const int MostNumber = 99;

    List<NumbersGameFixedNumberRound> fixedNumberRounds = [];
    readonly List<NumbersGameFixedLetterRound> fixedLetterRounds = [];
    NumbersGameMode mode = NumbersGameMode.FixedNumber;
    bool letterMode, firstLaunch;
    int difficulty = 4;
    float timeToHelpFrase = 3;
    /// <summary>Blocks may say these too, but nothing happens by them yet.</summary>
    float timeToHelpBubble = 20, timeToHelpHint = 30, timeFromLastActionToGameOver = 60, timeFromGameStartToGameOver = 240;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        mode = gameData.OneOf("gameMode", mode);
        difficulty = gameData.Within("difficulty", difficulty, 1, ballons.Length);
        timeToHelpFrase = gameData.Within("timeToHelpFrase", timeToHelpFrase, 1, 600);
        timeToHelpBubble = gameData.Within("timeToHelpBubble", timeToHelpBubble, 1, 600);
        timeToHelpHint = gameData.Within("timeToHelpHint", timeToHelpHint, 1, 600);
        timeFromLastActionToGameOver = gameData.Within("timeFromLastActionToGameOver", timeFromLastActionToGameOver, 1, 3600);
        timeFromGameStartToGameOver = gameData.Within("timeFromGameStartToGameOver", timeFromGameStartToGameOver, 1, 3600);
        (letterMode, firstLaunch) = (mode == NumbersGameMode.FixedLetter, mode == NumbersGameMode.FixedNumberFirstLaunch);
        if (mode is not (NumbersGameMode.NumbersLine or NumbersGameMode.LimitedNumber)) mode = NumbersGameMode.FixedNumber;

        var rounds = gameData.Each<BlockRound>("rounds", []);
        fixedNumberRounds = [];
        fixedLetterRounds.Clear();
        IEnumerable<NumbersGameBaseRound> configs = mode switch
        {
            NumbersGameMode.NumbersLine => [new NumbersGameNumbersLineRound { roundNumbers = [.. Enumerable.Range(1, difficulty)], answersTotal = difficulty + 1 }],
            NumbersGameMode.LimitedNumber => [new NumbersGameLimitedNumberRound { roundNumbers = null, answersTotal = difficulty }],
            _ => ReadRounds(rounds)
        };
        outputParameters.rounds = [.. configs.Select(config => new NumbersGameRoundOutputParameters { config = config })];
        totalRounds = outputParameters.rounds.Length;
    }

    IEnumerable<NumbersGameBaseRound> ReadRounds(List<BlockRound> rounds)
    {
        foreach (var round in rounds) Read(round);
        if (fixedNumberRounds.Count == 0)
        {
            letterMode = false;
            fixedNumberRounds = [.. Enumerable.Range(0, 2).Select(_ => new NumbersGameFixedNumberRound { roundNumbers = [.. Enumerable.Range(1, 9)], rightRatio = 40, answersTotal = ballons.Length })];
        }
        return letterMode ? fixedLetterRounds : fixedNumberRounds;
    }

    /// <summary>What no balloon can show is left out.</summary>
    void Read(BlockRound round)
    {
        List<int> numbers = letterMode ? [.. (round.letters ?? []).Select(NumbersGameLines.NumberOf)] : round.numbers ?? [];
        if (numbers.RemoveAll(number => number is < 0 or > MostNumber) > 0) Log.Warning("The block asks for something that no balloon can show: it is left out");
        var (exact, letter) = (round.exactNumber > MostNumber ? -1 : round.exactNumber, round.exactLetter is { } wanted && NumbersGameLines.NumberOf(wanted) >= 0 ? wanted.ToLowerInvariant() : "");
        if (numbers.Count == 0 && (letterMode ? letter == "" : exact < 0)) return;
        var total = Math.Clamp(round.answersTotal ?? ballons.Length, 1, ballons.Length);
        fixedNumberRounds.Add(new() { roundNumbers = numbers, rightRatio = round.rightRatio, answersTotal = total, exactNumber = exact });
        if (letterMode) fixedLetterRounds.Add(new() { roundLetters = [.. numbers.Select(NumbersGameLines.Letter)], rightRatio = round.rightRatio, answersTotal = total, exactLetter = letter });
    }

    void PrepareRound()
    {
        switch (mode)
        {
            case NumbersGameMode.NumbersLine:
                roundNumbers = [.. Enumerable.Range(1, difficulty)];
                ArrayUtil.Shuffle(roundNumbers);
                currentNumber = 1;
                break;
            case NumbersGameMode.LimitedNumber:
                currentNumber = difficulty;
                break;
            default:
                InitFixedNumberRound(fixedNumberRounds[currentRound]);
                break;
        }
    }

    /// <summary>Draws what is sought and deals it out among other numbers.</summary>
    void InitFixedNumberRound(NumbersGameFixedNumberRound round)
    {
        if (letterMode && fixedLetterRounds[currentRound] is { exactLetter: { Length: > 0 } letter } letters && !letters.roundLetters.Contains(letter))
        {
            Log.Info($"adding letter: {letter}");
            letters.roundLetters.Add(letter);
            round.roundNumbers.Add(NumbersGameLines.NumberOf(letter));
        }
        if (!letterMode && round.exactNumber >= 0 && !round.roundNumbers.Contains(round.exactNumber)) round.roundNumbers.Add(round.exactNumber);

        int[] candidates = [.. round.roundNumbers];
        ArrayUtil.Shuffle(candidates);
        // Another one than in the last round, when there is a choice.
        if (candidates.Length > 1 && candidates[0] == currentNumber) candidates.AsSpan().Reverse();
        if (letterMode)
        {
            var sought = fixedLetterRounds[currentRound];
            currentNumber = sought.exactLetter is { Length: > 0 } exact ? NumbersGameLines.NumberOf(exact) : candidates[0];
            sought.exactLetter = NumbersGameLines.Letter(currentNumber);
        }
        else round.exactNumber = currentNumber = round.exactNumber >= 0 ? round.exactNumber : candidates[0];

        int[] wrong = [.. candidates.Where(number => number != currentNumber)];
        // At least one is right, or there is nothing to do; and with nothing else to show all of them are.
        var right = wrong.Length == 0 ? round.answersTotal : Math.Clamp((int)(round.rightRatio / 100f * round.answersTotal), 1, round.answersTotal);
        roundNumbers = [.. Enumerable.Range(0, round.answersTotal).Select(i => i < right ? currentNumber : World.Luck.Of(wrong))];
        ArrayUtil.Shuffle(roundNumbers);
    }
}
