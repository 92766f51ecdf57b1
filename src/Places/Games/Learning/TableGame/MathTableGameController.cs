using Places.Games.Learning.Shared;

namespace Places.Games.Learning.TableGame;

/// <summary>
/// The rules: a table of sums or differences. Its upper row and left column show the numbers, and where a row and a column meet is the answer. In the demonstrations the child
/// taps the cells, in the quizzes he drags the answer of an example to its cell.
/// </summary>
public sealed partial class MathTableGameController : GameBaseController, IMathTable
{
    /// <summary>The number that has just been found, for the friends.</summary>
    public const string Found = "found";
    /// <summary>Both tables are for the numbers 0 to 9, or -1 to -9. With small numbers they end at 5.</summary>
    public const int AllNumbers = 10, SmallNumbers = 6;
    /// <summary>After so many windows the hint hand also shows the way out.</summary>
    const int EnoughWindows = 5;

    MathTableGameOutputParameters outputParameters = new();
    readonly HashSet<MathTableNumberImage> answered = [];
    MathTableGameRoundOutputParameters[] rounds = [];
    MathTableGameMode mode = MathTableGameMode.SubtractionQuiz;
    int size = AllNumbers, roundsCount = 9, windowsSeen;
    bool gameActive, selectionClear = true;
    float time;

    /// <summary>The block may name it, but no rule depends on it.</summary>
    public int difficulty { get; private set; } = 10;
    /// <summary>Says an example and its result: the lines of a number and of the signs.</summary>
    public Func<int, string> NumberLine { get; set; } = static number => $"{number}";
    public string HowMuch { get; set; } = "";
    public string PlusLine { get; set; } = "";
    public string MinusLine { get; set; } = "";
    public Sound? TakeSound { get; set; }
    public Sound? WrongSound { get; set; }
    /// <summary>Called for a window behind which the answer has been found.</summary>
    public Action<SceneObject>? Awake { get; set; }
    public Image? EndButton { get; set; }
    /// <summary>Makes a number plate of a cell.</summary>
    public Action<SceneObject> Plate { get; set; } = static _ => { };
    /// <summary>Shows who lives behind a window, by its column and row.</summary>
    public Action<SceneObject, int, int> Furnish { get; set; } = static (_, _, _) => { };

    public static MathTableGameMode ModeOf(IReadOnlyDictionary<string, object?>? gameData) => gameData.OneOf("gameMode", MathTableGameMode.SubtractionQuiz);
    /// <summary>How many numbers the tables are for, with the 0.</summary>
    public static int NumbersOf(IReadOnlyDictionary<string, object?>? gameData) => gameData?.GetValueOrDefault("smallNumbers") is true ? SmallNumbers : AllNumbers;
    bool Addition => mode < MathTableGameMode.SubtractionDemo;
    public bool Quiz => mode is MathTableGameMode.AdditionQuiz or MathTableGameMode.SubtractionQuiz;
    MathTableGameRoundOutputParameters? Example => currentRound < rounds.Length ? rounds[currentRound] : null;

    /// <summary>All examples are answered, and nobody speaks about the last one any more.</summary>
    public bool Over => Quiz && rounds.Length > 0 && Example is null && currentCommand != nameof(CharacterGameCommand.RightReaction);

    protected override bool ChildCanAct => gameActive;
    public override Deed Wanted => !gameActive ? default : Quiz ? Deed.Drag(RightTile.Object, RightCell.Object) : Deed.Tap(NextTap);
    public override GameOutputParametersBase GetOutputParameters() => outputParameters;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        mode = ModeOf(gameData);
        size = NumbersOf(gameData);
        roundsCount = gameData.Within("rounds", Math.Min(roundsCount, size - 1), 1, size - 1);
        difficulty = gameData.Within("difficulty", difficulty, 1, 10);
    }

    public override void Init()
    {
        base.Init();
        (outputParameters, gameActive) = (new(), true);
        (AdditionTable.Active, SubtractionTable.Active, QuestionCloud.Active) = (Addition, !Addition, false);
        if (Addition) CreateAdditionTable();
        else CreateSubtractionTable();
        if (Quiz)
        {
            CreateAnswers();
            CreateRounds();
            AskQuestion();
        }
        Silence.After(5, ShowHow).After(12, () => SendCommand(CharacterGameCommand.SayHelp)).After(8, ShowHow).After(20, ShowHow);
        SendCommand(CharacterGameCommand.StartGame);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command is CharacterGameCommand.SayHelp or CharacterGameCommand.SayHelp2) Silence.Wait();
        if (command != CharacterGameCommand.FinishGame) return false;
        ExitBlock(true);
        return true;
    }

    /// <summary>The child has seen enough windows.</summary>
    public void OnVideoButton()
    {
        gameActive = false;
        SendCommand(CharacterGameCommand.FinishGame);
    }

    public override void OnFrame()
    {
        if (!gameActive) return;
        time += PlayDelta;
        outputParameters.time = (int)time;
        if (Example is { } example) example.time = (int)time;
    }

    // ---- examples ----

    /// <summary>All examples of a game have one number in common.</summary>
    void CreateRounds()
    {
        var same = World.Luck.Int(1, size);
        int[] others = [.. Enumerable.Range(1, roundsCount)];
        World.Luck.Shuffle(others);
        outputParameters.rounds = rounds = [.. others.Select(other => Addition
            ? new MathTableGameRoundOutputParameters { num1 = same, num2 = other, answer = same + other }
            : new MathTableGameRoundOutputParameters { num1 = same + other, num2 = same, answer = other })];
        totalRounds = rounds.Length;
    }

    void AskQuestion()
    {
        if (Example is not { } example)
        {
            gameActive = false;
            QuestionCloud.Active = false;
            Wish();
            PlayEndGameEffect();
            return;
        }
        ShowExample().SetNumbers(example.num1, example.num2);
        Wish(HowMuch, NumberLine(example.num1), Addition ? PlusLine : MinusLine, NumberLine(example.num2));
    }

    MathTableExampleImage ShowExample()
    {
        QuestionCloud.Active = true;
        CurrentExample.SetSign(Addition);
        return CurrentExample;
    }

    /// <summary>Whether this number belongs into this cell and answers the example.</summary>
    public bool Answer(MathTableNumberImage tile, MathTableNumberImage cell)
    {
        if (Example is not { } example) return false;
        var (first, second) = (cell.X, Math.Abs(cell.Y));
        var asked = (first, second) == (example.num1, example.num2) || Addition && (second, first) == (example.num1, example.num2);
        if (!asked || tile.Number != cell.Number)
        {
            example.userWrongCount++;
            PlaySoundOneShot(WrongSound);
            SendCommand(CharacterGameCommand.WrongReaction);
            return false;
        }
        foreach (var found in Addition ? new[] { cell, ciphers[cell.Y, cell.X]! }.Distinct() : [cell])
        {
            answered.Add(found);
            found.SetNumber(found.Number, true);
            var glass = found.Object.Get<MathTableGameColoringSquare>()!;
            glass.baseColor = glass.selectColor;
        }
        tile.Object.Active = false;
        ListExample(example);
        Awake?.Invoke(cell.Object);
        currentRound++;
        SendCommand(CharacterGameCommand.RightReaction, Found, cell.Number);
        AskQuestion();
        return true;
    }

    // ---- help ----

    public void Taken()
    {
        ChildActed();
        PlaySoundOneShot(TakeSound);
    }

    MathTableNumberImage RightTile => tiles.First(tile => tile.Number == Example!.answer);
    MathTableNumberImage RightCell => Inner.First(cell => cell.X == Example!.num1 && Math.Abs(cell.Y) == Example.num2);
    /// <summary>The hand shows the way out.</summary>
    public bool SeenEnough => windowsSeen >= EnoughWindows && EndButton is not null;
    /// <summary>Any window behind which the child hasn't looked, and later the way out.</summary>
    SceneObject NextTap => SeenEnough ? EndButton!.Object : Inner.ElementAt((windowsSeen * 31 + 12) % Inner.Count()).Object;

    void ShowHow()
    {
        if (Quiz) ShowHand(RightTile.Object, RightCell.Object);
        else ShowHand(NextTap);
        SendCommand(CharacterGameCommand.SayHelp2);
    }
}
