namespace Places.Games.Learning.CubesGame;

public enum AdditionGameMode { Addition, Subtraction }

/// <summary>
/// The rules: two caterpillars are a task, and the child finds the one that is as long as the answer. The first task solves itself, so that everybody sees how it goes.
/// </summary>
public sealed partial class AdditionGameController : GameBaseController
{
    /// <summary>The numbers of the task and the answer on the blackboard, and what was wrong with a caterpillar.</summary>
    public const string First = "taskMessage1", Second = "taskMessage2", Result = "taskMessage3", Misfit = "misfit";

    const int answerNumberMin = 2, BigPiecesTo = 5;
    const float timeToNextHintMax = 15, HandStays = 5, SlotMargin = 15, SlotHeight = 116;

    readonly AdditionGameOutputParameters outputParameters = new();
    readonly HashSet<(int, int)> usedNumbers = [];
    readonly List<AdditionGameCubeNumber> numberObjects = [];
    readonly List<SceneObject> numberImages = [];
    int rounds = 4, answerNumberMax = 10, firstTaskNumber, secondTaskNumber, answerNumber;
    float time, roundTime;
    bool gameActive, answerable, solved, handIsNext;
    AdditionGameMode gameMode;
    AdditionGameCubeNumber firstNumber = null!, secondNumber = null!;
    LeafPlaces places;

    /// <summary>All caterpillars lie under it; its place is the middle of the picture's lower edge.</summary>
    public SceneObject TasksParent { get; set; } = null!;
    /// <summary>The place for the answer.</summary>
    public Box AnswerField { get; set; } = null!;
    public SceneObject Plus { get; set; } = null!;
    public SceneObject Minus { get; set; } = null!;
    public SceneObject Equal { get; set; } = null!;
    /// <summary>Lets a number appear as digits.</summary>
    public Func<int, Picture> NumberImage { get; set; } = null!;
    public Sound? TakeSound { get; set; }
    public Sound? FallSound { get; set; }
    public Sound? CorrectSound { get; set; }
    public Sound? WrongSound { get; set; }

    AdditionGameRoundOutputParameters Round => outputParameters.rounds[currentRound];
    bool Adds => gameMode == AdditionGameMode.Addition;
    float elementWidth => answerNumberMax <= BigPiecesTo ? 94 : 70;
    AdditionGameCubeNumber RightBar => numberObjects.First(bar => bar.Number == answerNumber && bar != firstNumber && bar != secondNumber);

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        rounds = gameData.Within("rounds", rounds, 1, 20);
        answerNumberMax = gameData.Within("maxNumber", answerNumberMax, 3, 10);
        gameMode = gameData.OneOf("gameMode", gameMode);
        outputParameters.rounds = [.. Enumerable.Range(0, rounds).Select(_ => new AdditionGameRoundOutputParameters())];
    }

    public override void Init()
    {
        base.Init();
        foreach (var thing in new[] { Plus, Minus, Equal, AnswerField.Object }) thing.Active = false;
        Silence.After(timeToNextHintMax, Help);
        SendCommand(Adds ? CharacterGameCommand.StartGame : CharacterGameCommand.StartGame2);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2:
                gameActive = true;
                NextRound();
                return true;
            case CharacterGameCommand.RightReaction or CharacterGameCommand.RightReaction2:
                ShowResult();
                return false;
            case CharacterGameCommand.FinishGame:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    // ---- a round ----

    void NextRound()
    {
        foreach (var old in numberObjects) old.Object.Destroy();
        foreach (var old in numberImages) old.Destroy();
        numberObjects.Clear();
        numberImages.Clear();
        roundTime = 0;
        GenerateNumbers();
        places = new(gameMode, firstTaskNumber, secondTaskNumber, answerNumber, answerNumberMax, elementWidth);
        PlaceSigns();
        firstNumber = Bar(firstTaskNumber, places.FirstBar);
        secondNumber = Bar(secondTaskNumber, places.SecondBar);
        ShowNumber(firstTaskNumber, places.Above(places.FirstBar, firstTaskNumber));
        ShowNumber(secondTaskNumber, places.Above(places.SecondBar, secondTaskNumber));
        for (var number = 1; number <= answerNumberMax; number++)
        {
            Bar(number, places.Choice(number));
            ShowNumber(number, places.Beside(places.Choice(number)));
        }
        SetValue(First, $"{firstTaskNumber}");
        SetValue(Second, $"{secondTaskNumber}");
        SetValue(Result, $"{answerNumber}");
        if (currentRound == 0 && !Director.PlaysAgain)
        {
            SendCommand(Adds ? CharacterGameCommand.SayHelp : CharacterGameCommand.SayHelp2);
            StartRoutine(Demonstrate());
            return;
        }
        answerable = true;
        foreach (var bar in numberObjects) bar.SetDraggable(bar != firstNumber && bar != secondNumber);
        SayTask();
    }

    /// <summary>A task that hasn't been asked yet. When there is none left, all may come again.</summary>
    void GenerateNumbers()
    {
        var possible = Enumerable.Range(answerNumberMin, answerNumberMax - answerNumberMin).Sum(whole => Math.Max(1, whole - 2));
        if (usedNumbers.Count == possible) usedNumbers.Clear();
        int whole, part;
        do
        {
            whole = World.Luck.Int(answerNumberMin, answerNumberMax);
            part = World.Luck.Int(1, Math.Max(2, whole - 1));
        }
        while (!usedNumbers.Add((whole, part)));
        (firstTaskNumber, secondTaskNumber, answerNumber) = Adds ? (part, whole - part, whole) : (whole, part, whole - part);
        Round.number = answerNumber;
    }

    void PlaceSigns()
    {
        (Plus.Active, Minus.Active, Equal.Active, AnswerField.Object.Active) = (Adds, !Adds, true, true);
        (Plus.LocalPosition, Minus.LocalPosition, Equal.LocalPosition) = (places.Sign, places.Sign, places.EqualSign);
        AnswerField.Size = new(elementWidth * answerNumber + SlotMargin, SlotHeight);
        AnswerField.Object.LocalPosition = places.AnswerBar + new Vector3(elementWidth * (answerNumber - 1) / 2, 0, 0);
    }

    AdditionGameCubeNumber Bar(int number, Vector3 place)
    {
        var bar = new SceneObject($"Caterpillar{number}", TasksParent) { LocalPosition = place }.Add<AdditionGameCubeNumber>(b => (b.elementLength, b.Controller, b.AnswerZone) = (elementWidth, this, AnswerField));
        bar.SetNumber(number);
        bar.Object.LocalScale = default;
        bar.Object.ScaleTo(1, 0.5f).Ease(Ease.BackOut).Delay(World.Looks.Float(0, 0.3f));
        numberObjects.Add(bar);
        return bar;
    }

    void ShowNumber(int number, Vector3 place)
    {
        var image = new SceneObject($"Number{number}", TasksParent).Add<Image>(i => (i.Picture, i.TakesTouches) = (NumberImage(number), false));
        image.Object.LocalPosition = place;
        numberImages.Add(image.Object);
    }

    void ShowAnswerNumber()
    {
        ShowNumber(answerNumber, places.Beside(places.AnswerBar));
        numberImages[^1].Punch(0.4f, 0.6f);
    }

    void SayTask() => SendCommand(Adds ? CharacterGameCommand.SayTask : CharacterGameCommand.SayTask2);

    IEnumerator<Wait> Demonstrate()
    {
        yield return Wait.Seconds(2);
        RightBar.MoveTo(GetAnswerPosition());
        ShowAnswerNumber();
        yield return Wait.Seconds(2);
        solved = true;
        ShowResult();
    }

    // ---- answers ----

    public Vector3 GetAnswerPosition() => places.AnswerBar;

    public void StartDrag()
    {
        PlaySoundOneShot(TakeSound);
        if (!ShowsDrag) HideHand();
        // Until it lies in the place for the answer.
        ChildActed(inVain: true);
    }

    /// <summary>A caterpillar falls back to its place.</summary>
    public void Drop()
    {
        PlaySoundOneShot(FallSound);
        ChildActed(inVain: true);
    }

    /// <summary>Judges a caterpillar that was put into the place for the answer.</summary>
    public bool Answer(int num)
    {
        if (!answerable) return false;
        if (num != answerNumber)
        {
            Round.userWrongCount++;
            PlaySoundOneShot(WrongSound);
            SendCommand(CharacterGameCommand.WrongReaction, Misfit, num > answerNumber ? Voices.CubesGame_long : Voices.CubesGame_short);
            return false;
        }
        (answerable, solved) = (false, true);
        foreach (var bar in numberObjects) bar.SetDraggable(false);
        ShowAnswerNumber();
        PlaySoundOneShot(CorrectSound);
        SendCommand(Adds ? CharacterGameCommand.RightReaction : CharacterGameCommand.RightReaction2);
        return true;
    }

    void EndRound()
    {
        if (currentRound + 1 < rounds)
        {
            currentRound++;
            NextRound();
            return;
        }
        gameActive = false;
        SendCommand(CharacterGameCommand.FinishGame);
    }

    // ---- help and time ----

    protected override bool ChildCanAct => answerable && !numberObjects.Exists(static bar => bar.isDragging);
    public override Deed Wanted => answerable ? Deed.Drag(RightBar.Object, AnswerField.Object) : default;

    /// <summary>The task once more; next time a hand that solves it.</summary>
    void Help()
    {
        if (handIsNext)
        {
            ShowHand(RightBar.Object, AnswerField.Object);
            After(HandStays, HideHand);
        }
        else SayTask();
        handIsNext = !handIsNext;
    }

    public override void OnFrame()
    {
        if (!gameActive) return;
        outputParameters.time = (int)(time += PlayDelta);
        Round.time = (int)(roundTime += PlayDelta);
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
}
