using Game.Ui.Progress;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>The rules: the host says a number, and the child types it. After a mistake he types the same number again.</summary>
public sealed class MathNumbersWriteQuizGameController : GameBaseController
{
    /// <summary>The number of the round, for the friends.</summary>
    public const string Number = "number";
    /// <summary>A number image has room for two digits.</summary>
    const int Most = 99;
    /// <summary>After so many mistakes at a number a hand shows its keys.</summary>
    const int Patience = 2;
    /// <summary>Nobody who means a digit twice is faster.</summary>
    const float Quickest = 0.5f;
    /// <summary>The key to which the hand points grows, so that it also hears who taps beside it. Its neighbours can still be read and touched.</summary>
    const float Grown = 1.7f;

    readonly MathNumbersWriteQuizGameOutputParameters outputParameters = new();
    readonly List<MathTableNumberImage> numberImages = [];
    readonly List<MathNumbersWriteQuizGameButton> keys = [];
    ProgressBar? progress;
    SceneObject? shownKey;
    int currentCipher, mistakes, lastTyped;
    bool gameActive, showsKeys;
    float time, roundTime;
    double typed;

    public SceneObject canvas { get; set; } = null!;
    /// <summary>A key, and the place of the first one.</summary>
    public Template ButtonInstance { get; set; } = null!;
    public SceneObject ButtonPlace { get; set; } = null!;
    /// <summary>A cell for a digit, and the place between the cells.</summary>
    public Template NumberInstance { get; set; } = null!;
    public SceneObject NumberPlace { get; set; } = null!;
    public SceneObject BackspaceButton { get; set; } = null!;
    public Template? completeEffect { get; set; }
    public SceneObject? completeEffectPlace { get; set; }
    public Color rightColor { get; set; }
    public Color wrongColor { get; set; }
    public Sound? TypeSound { get; set; }
    public Sound? WrongSound { get; set; }
    /// <summary>Makes a star for each round.</summary>
    public Func<int, ProgressBar>? Progress { get; set; }

    public float timeFromLastActionMax { get; set; } = 10;
    /// <summary>From one key or cell to the next, in pixels.</summary>
    public float buttonSize { get; set; } = 75;
    public float numberSize { get; set; } = 125;
    public int maxNumber { get; set; } = 20;
    public int roundsCount { get; set; } = 10;

    MathNumbersWriteQuizGameRoundOutputParameters Round => outputParameters.rounds[currentRound];

    protected override bool ChildCanAct => gameActive;
    public override Deed Wanted => gameActive ? Deed.Tap(NextKey) : default;
    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByMistakes(outputParameters.userWrongCount, outputParameters.userRightCount, one: 0.5f, two: 0.2f);

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is null) return;
        base.InitData(gameData);
        maxNumber = gameData.Within("maxNumber", maxNumber, 1, Most);
        // No number comes twice.
        roundsCount = gameData.Within("rounds", Math.Min(roundsCount, maxNumber), 1, maxNumber);
    }

    public override void Init()
    {
        base.Init();
        CreateRounds();
        CreateButons();
        Silence.After(timeFromLastActionMax, SayHelp).After(timeFromLastActionMax, ShowHow);
        ShowRound(true);
    }

    void CreateRounds()
    {
        var pool = Enumerable.Range(1, maxNumber).ToList();
        World.Luck.Shuffle(pool);
        outputParameters.rounds = [.. pool.Take(roundsCount).Select(number => new MathNumbersWriteQuizGameRoundOutputParameters { answer = number })];
        totalRounds = outputParameters.rounds.Length;
        progress = Progress?.Invoke(totalRounds);
    }

    void CreateButons()
    {
        for (var digit = 0; digit < 10; digit++)
        {
            var key = ButtonInstance.Create(ButtonPlace.Parent);
            key.Name = $"Key{digit}";
            key.LocalPosition = ButtonPlace.LocalPosition + new Vector3(buttonSize * (digit % 5), -buttonSize * (digit / 5), 0);
            key.Get<MathTableNumberImage>()!.SetNumber(digit, true);
            keys.Add(key.Get<MathNumbersWriteQuizGameButton>()!);
            keys[^1].SetParams(this, digit);
        }
    }

    /// <param name="firstSpeak">False when the child types the same number again.</param>
    void ShowRound(bool firstSpeak)
    {
        if (firstSpeak) (roundTime, mistakes) = (0, 0);
        (currentCipher, showsKeys) = (0, mistakes >= Patience);
        progress?.SetProgress(currentRound);
        foreach (var cell in numberImages) cell.Object.Destroy();
        numberImages.Clear();
        var count = $"{Round.answer}".Length;
        for (var i = 0; i < count; i++)
        {
            var cell = NumberInstance.Create(NumberPlace.Parent);
            cell.LocalPosition = NumberPlace.LocalPosition + new Vector3(count == 1 ? 0 : (i - 0.5f) * numberSize, 0, 0);
            numberImages.Add(cell.Get<MathTableNumberImage>()!);
            Cursor(i, i == 0);
        }
        SetValue(Number, Round.answer);
        SendCommand(!firstSpeak ? CharacterGameCommand.SayHelp : currentRound == 0 ? CharacterGameCommand.StartGame
            : World.Luck.Float() > 0.5f ? CharacterGameCommand.SayTask : CharacterGameCommand.SayHelp);
    }

    void Cursor(int cell, bool shown) => numberImages[cell].Object.Get<MathNumbersWriteQuizGameInsertableNumber>()!.SetActive(shown);

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.SayTask or CharacterGameCommand.SayHelp:
                if (showsKeys && !gameActive) ShowKey();
                gameActive = true;
                return false;
            case CharacterGameCommand.RightReaction:
                currentRound++;
                progress?.SetProgress(currentRound);
                if (currentRound < totalRounds) ShowRound(true);
                else SendCommand(CharacterGameCommand.FinishGame);
                return true;
            case CharacterGameCommand.WrongReaction:
                ShowRound(false);
                return true;
            case CharacterGameCommand.FinishGame:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    protected override void ExitBlock(bool success)
    {
        canvas.Active = false;
        base.ExitBlock(success);
    }

    public override void OnFrame()
    {
        if (!gameActive) return;
        time += PlayDelta;
        roundTime += PlayDelta;
        (outputParameters.time, Round.time) = ((int)time, (int)roundTime);
    }

    public bool HasJustTyped(int number) => number == lastTyped && Clock.Now < typed + Quickest;

    public void NumberButtonPressed(int number)
    {
        if (!gameActive) return;
        (typed, lastTyped) = (Clock.Now, number);
        KeyPressed();
        PlaySoundOneShot(TypeSound);
        numberImages[currentCipher].SetNumber(number, true);
        numberImages[currentCipher].Object.Punch(0.25f, 0.4f);
        Cursor(currentCipher, false);
        currentCipher++;
        if (currentCipher == numberImages.Count) Answer();
        else
        {
            Cursor(currentCipher, true);
            if (showsKeys) ShowKey();
        }
    }

    public void Backspace()
    {
        if (!gameActive || currentCipher == 0) return;
        KeyPressed();
        PlaySoundOneShot(TypeSound);
        Cursor(currentCipher, false);
        currentCipher--;
        Cursor(currentCipher, true);
        numberImages[currentCipher].SetNumber(0, false);
        if (showsKeys) ShowKey();
    }

    void KeyPressed()
    {
        ChildActed();
        if (shownKey is not null) Resize(shownKey, 1);
        shownKey = null;
    }

    /// <summary>Each time as slowly, so that what began later also ends later, however quick the child is.</summary>
    static void Resize(SceneObject key, float size) => key.ScaleTo(size, 0.4f).Ease(Ease.BackOut);

    void Answer()
    {
        gameActive = false;
        var right = int.Parse(string.Concat(numberImages.Select(cell => cell.Number))) == Round.answer;
        foreach (var cell in numberImages) cell.Object.Get<MathNumbersWriteQuizGameBlinkingNumber>()!.SetColor(right ? rightColor : wrongColor);
        if (right)
        {
            Round.success = true;
            outputParameters.userRightCount++;
            if (completeEffectPlace is not null) PlayEffect(completeEffect, completeEffectPlace);
            SendCommand(CharacterGameCommand.RightReaction);
            return;
        }
        mistakes++;
        outputParameters.userWrongCount++;
        PlaySoundOneShot(WrongSound);
        SendCommand(CharacterGameCommand.WrongReaction);
    }

    // ---- help ----

    void SayHelp() => SendCommand(CharacterGameCommand.SayHelp);

    /// <summary>Whoever needed the hand for the first digit gets it for the second one, too.</summary>
    void ShowHow()
    {
        showsKeys = true;
        Round.hints++;
        ShowKey();
        SayHelp();
    }

    void ShowKey()
    {
        shownKey = NextKey;
        ShowHand(shownKey);
        // Before its neighbours.
        shownKey.Place = int.MaxValue;
        Resize(shownKey, Grown);
    }

    /// <summary>The one that brings the child nearer to the number. A wrong digit has to go first.</summary>
    SceneObject NextKey
    {
        get
        {
            var digits = $"{Round.answer}";
            for (var i = 0; i < currentCipher; i++) if (numberImages[i].Number != digits[i] - '0') return BackspaceButton;
            return keys[digits[currentCipher] - '0'].Object;
        }
    }
}
