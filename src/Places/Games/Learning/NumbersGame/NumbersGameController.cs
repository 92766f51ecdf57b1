using Game.Characters.Props;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.NumbersGame;

/// <summary>The rules: which balloons the child shall burst, what a tap means, and when a round is over. What the block asks for is read in the other half.</summary>
public sealed partial class NumbersGameController : GameBaseController
{
    /// <summary>Longer pauses between two right balloons are worth a word.</summary>
    const float PraiseAgain = 10;
    const int ManyWrong = 5;
    const float BubbleTime = 10;

    readonly NumbersGameOutputParameters outputParameters = new();
    readonly List<NumbersGameStrawberry> generatedObjects = [];
    int[] roundNumbers = [];
    int currentNumber, clickedBalloons, wrongReactions;
    bool gameStarted, gameFinished, waitingEnd, waitingForEnd;
    float waitingForEndTime, timeFromGameStart, timeFromRoundStart;
    double lastRightReactionTime;

    /// <summary>Who eats the strawberries.</summary>
    public StrawberryEater character { get; set; } = null!;
    public Template strawberryOriginal { get; set; } = null!;
    /// <summary>What the friends say and do: for each way to play a table of its own.</summary>
    public CommandGraph fixedNumberTree { get; set; } = null!;
    public CommandGraph fixedLetterTree { get; set; } = null!;
    public CommandGraph numbersLineTree { get; set; } = null!;
    public CommandGraph limitedNumberTree { get; set; } = null!;
    public Sound? startSound { get; set; }
    public NumbersGameBalloon[] ballons { get; set; } = [];
    public NumbersGameNumberBubble bubble { get; set; } = null!;
    public float waitingForEndTimeMax { get; set; } = 4;
    /// <summary>So many balloons come now.</summary>
    public Action<int>? RoundBegins { get; set; }

    /// <summary>Taps count.</summary>
    public bool InputEnabled { get; private set; }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override bool ShowsLetters => letterMode;
    protected override bool ChildCanAct => InputEnabled && !gameFinished && !waitingForEnd;
    public override Deed Wanted => ChildCanAct && Targets is [var first, ..] ? Deed.Tap(first.Object) : default;

    public override int CountCurrentStars() =>
        Stars.ByMistakes(outputParameters.rounds.Sum(round => round.userWrongCount), outputParameters.rounds.Sum(round => round.userRightCount), one: 0.5f, two: 0.2f);

    /// <summary>The balloons that would be right now.</summary>
    List<NumbersGameBalloon> Targets => [.. ballons.Where(balloon => balloon.Floats && (mode == NumbersGameMode.LimitedNumber || balloon.number == currentNumber))];
    NumbersGameRoundOutputParameters Record => outputParameters.rounds[Math.Min(currentRound, outputParameters.rounds.Length - 1)];

    public override void Init()
    {
        base.Init();
        foreach (var balloon in ballons) balloon.Object.Get<InteractableObject>()!.OnInteractableInput += OnBalloonClick;
        Silence.After(timeToHelpFrase, Remind);
        StartGame();
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var balloon in ballons) balloon.Object.Get<InteractableObject>()?.OnInteractableInput -= OnBalloonClick;
        ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();
    }

    void StartGame()
    {
        Play(mode switch { NumbersGameMode.NumbersLine => numbersLineTree, NumbersGameMode.LimitedNumber => limitedNumberTree, _ => letterMode ? fixedLetterTree : fixedNumberTree });
        PrepareRound();
        TellTask();
        SendCommand(CharacterGameCommand.StartGame);
        StartRound();
    }

    void Play(CommandGraph tree)
    {
        Table = tree;
        SwitchFSM(tree.Plan);
    }

    /// <summary>What the friends' lines are about.</summary>
    void TellTask()
    {
        SetValue("taskNumber", currentNumber);
        SetValue("letterMode", letterMode);
        SetValue("taskLetter", letterMode ? NumbersGameLines.Letter(currentNumber) : "");
        SetValue("taskMessage", NumbersGameLines.Name(currentNumber, letterMode));
        SetValue("taskWord", letterMode ? NumbersGameLines.Word(currentNumber) : null);
        var (hides, pop) = mode == NumbersGameMode.FixedNumber ? NumbersGameLines.Task(currentNumber, letterMode) : (null, null);
        SetValue("taskMessage3", hides);
        SetValue("taskMessage4", pop);
    }

    void StartRound()
    {
        (timeFromRoundStart, wrongReactions, clickedBalloons) = (0, 0, 0);
        PlaySoundOneShot(startSound);
        var count = Math.Min(mode == NumbersGameMode.LimitedNumber ? ballons.Length : roundNumbers.Length, ballons.Length);
        RoundBegins?.Invoke(count);
        for (var i = 0; i < count; i++)
        {
            if (mode != NumbersGameMode.LimitedNumber)
            {
                if (letterMode) ballons[i].ChangeLetter(NumbersGameLines.Letter(roundNumbers[i]), roundNumbers[i]);
                else ballons[i].ChangeNumber(roundNumbers[i]);
            }
            StartRoutine(ShowLater(ballons[i], mode == NumbersGameMode.NumbersLine || mode == NumbersGameMode.FixedNumber && currentRound > 0));
        }
        if (mode != NumbersGameMode.FixedNumber) InputEnabled = true;
    }

    static IEnumerator<Wait> ShowLater(NumbersGameBalloon balloon, bool number)
    {
        yield return Wait.Seconds(World.Luck.Float());
        balloon.Object.Active = true;
        balloon.Show();
        if (number) balloon.ShowNumber();
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                Begin();
                if (mode != NumbersGameMode.LimitedNumber)
                    foreach (var balloon in ballons) if (balloon.Floats && !balloon.numberShown) balloon.ShowNumber();
                SendCommand(StartGameLate);
                return true;
            case CharacterGameCommand.StartRound:
                StartRound();
                Begin();
                return false;
            case Complete or Complete2:
                ExitBlock(true);
                return true;
            case CharacterGameCommand.Timeout:
                ExitBlock(false);
                return true;
            default: return false;
        }
    }

    /// <summary>The clock runs and taps count.</summary>
    void Begin() => (gameStarted, InputEnabled) = (true, true);

    // ---- a tap ----

    void OnBalloonClick(InputType inputType, InteractableObject target)
    {
        if (inputType != InputType.MouseDown || target.Object.Get<NumbersGameBalloon>() is not { isDead: false } balloon) return;
        if (!InputEnabled || gameFinished)
        {
            balloon.WrongReaction();
            return;
        }
        // A quick child doesn't wait for the end of the greeting.
        Begin();
        ChildActed();
        if (mode == NumbersGameMode.LimitedNumber) Any(balloon);
        else if (balloon.number == currentNumber) Right(balloon);
        else Wrong(balloon);
    }

    void Any(NumbersGameBalloon balloon)
    {
        clickedBalloons++;
        Burst(balloon);
        CheckRound(true);
    }

    void Right(NumbersGameBalloon balloon)
    {
        if (mode == NumbersGameMode.NumbersLine) currentNumber++;
        Record.userRightCount++;
        wrongReactions = 0;
        Burst(balloon);
        SetValue("taskNumber", balloon.number);
        var command = lastRightReactionTime == 0 || Clock.Now - lastRightReactionTime > PraiseAgain ? RightReaction : RightReaction2;
        SendCommand(command, "taskMessage", World.Luck.Of(NumbersGameLines.Praise));
        lastRightReactionTime = Clock.Now;
        CheckRound(false);
    }

    void Wrong(NumbersGameBalloon balloon)
    {
        Record.userWrongCount++;
        balloon.WrongReaction();
        SetValue("taskMessage", World.Luck.Of(NumbersGameLines.Comfort));
        if (++wrongReactions < ManyWrong)
        {
            SendCommand(WrongReaction);
            return;
        }
        wrongReactions = 0;
        SetValue("taskNumber", currentNumber);
        SendCommand(ManyWrongReactions, "taskMessage2", NumbersGameLines.Name(currentNumber, letterMode));
    }

    void Burst(NumbersGameBalloon balloon)
    {
        balloon.Kill(true);
        CreateStrawberry(balloon);
    }

    void CreateStrawberry(NumbersGameBalloon balloon)
    {
        var strawberry = strawberryOriginal.Create(Object).Get<NumbersGameStrawberry>()!;
        strawberry.Object.Position = balloon.Object.Position;
        generatedObjects.Add(strawberry);
        character.Feed(strawberry, balloon.Object.Get<BerryOnString>()?.Take() ?? balloon.Object.Position, () => ItemTaken(strawberry));
    }

    void ItemTaken(NumbersGameStrawberry strawberry)
    {
        strawberry.Explode();
        generatedObjects.Remove(strawberry);
        CheckRound(true);
    }

    // ---- the round ----

    bool Solved => mode == NumbersGameMode.LimitedNumber ? clickedBalloons >= difficulty
        : mode == NumbersGameMode.NumbersLine ? !ballons.Any(balloon => balloon.Floats && balloon.number > 0) : currentRound >= totalRounds || Targets.Count == 0;

    void CheckRound(bool end)
    {
        if (!gameStarted || waitingEnd) return;
        if (!Solved)
        {
            // More balloons have come since then.
            waitingForEnd = false;
            return;
        }
        if (!end)
        {
            (waitingForEnd, waitingForEndTime) = (true, waitingForEndTimeMax);
            return;
        }
        Record.success = true;
        currentRound++;
        FinishRound();
    }

    void FinishRound()
    {
        waitingForEnd = false;
        InputEnabled = false;
        FireInterruptBreak();
        foreach (var balloon in ballons) if (balloon.Floats) balloon.KillWithRandomTimeout();
        if (currentRound >= totalRounds)
        {
            FinishGame();
            return;
        }
        gameStarted = false;
        PrepareRound();
        TellTask();
        SendCommand(CharacterGameCommand.StartRound);
    }

    void FinishGame()
    {
        gameFinished = waitingEnd = true;
        bubble.Hide();
        SendCommand(firstLaunch ? Complete2 : Complete);
        PlayEndGameEffect();
    }

    /// <summary>Ends the game kindly, but without success.</summary>
    public void FinishGameOnTimeout()
    {
        InputEnabled = false;
        gameFinished = waitingEnd = true;
        outputParameters.time = timeFromGameStart;
        SendCommand(CharacterGameCommand.Timeout);
    }

    public override void OnFrame()
    {
        if (!gameStarted || waitingEnd) return;
        timeFromGameStart += PlayDelta;
        timeFromRoundStart += PlayDelta;
        (Record.time, outputParameters.time) = ((int)timeFromRoundStart, timeFromGameStart);
        if (!waitingForEnd) return;
        waitingForEndTime -= Clock.Delta;
        if (waitingForEndTime <= 0 || generatedObjects.Count == 0) CheckRound(true);
    }

    // ---- help ----

    /// <summary>The child has done nothing for a while.</summary>
    void Remind()
    {
        wrongReactions = 0;
        TellTask();
        SetValue("taskMessage2", NumbersGameLines.Name(currentNumber, letterMode));
        SendCommand(LongPause, "taskMessage", World.Luck.Of(NumbersGameLines.Reminders(currentNumber, letterMode)));
        if (Targets is not { Count: > 0 } targets) return;
        ShowHand(World.Luck.Of(targets).Object);
        Record.hints++;
    }

    /// <summary>Shows what is sought beside the host.</summary>
    public void ShowBubble()
    {
        ShowSign();
        Record.hints++;
    }

    /// <summary>The same as part of the task, which is no help yet.</summary>
    internal void ShowSign()
    {
        if (letterMode) bubble.SetLetter(NumbersGameLines.Letter(currentNumber));
        else bubble.SetNumber(currentNumber);
        bubble.Show(BubbleTime);
    }
}
