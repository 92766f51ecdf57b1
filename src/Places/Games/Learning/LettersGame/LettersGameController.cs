using Game.Effects.Painters;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.LettersGame;

/// <summary>How the game is introduced.</summary>
public enum LettersGameMode { None, FirstLaunch, Default }

/// <summary>
/// The child writes letters and digits with his finger, line by line. Before each letter he sees how all of its lines run. A line is done as soon as nearly all of it
/// is painted, whichever way the finger went.
/// </summary>
public sealed partial class LettersGameController : GameBaseController
{
    public enum LettersGameState { None, Intro, ChoosingBucket, UserDrawing, FinalRoundMessage, FinishRound, FinalMessage, FinishGame }

    /// <summary>The names of the values that the friends' rows read.</summary>
    public const string Letter = "letterId", LetterName = "replicId", HintLine = "hintReplicId", IsNumber = "isNumber", AltEnd = "altEnd";

    const float BrushRadius = 0.12f, CheckDistance = 0.02f, Full = 0.9f, Progress = 0.0001f, HintSeconds = 5;
    const int WrongStrokesToBlink = 5;

    readonly LettersGameOutputParameters record = new();
    /// <summary>Takes one picture after the other.</summary>
    readonly Texture sheet = LetterPicture.Sheet();
    List<LettersGameUnit> units = [];
    LettersTextureInfo[] pictures = [];
    MaterialPainter painter = null!;
    LettersGameState state;
    LettersGameMode mode = LettersGameMode.Default;
    Vector2 checkPoint;
    Vector3? liftedAt;
    float fillAtEnd, drawingTime;
    int letter, wrongStrokes;
    bool shuffle, gameActive, speaks, drewBefore, mustShowLetter;

    // What the scene puts here.
    /// <summary>The plane on which the letter is written.</summary>
    public SceneObject maskLayer { get; set; } = null!;
    public BrushDragController brush { get; set; } = null!;
    /// <summary>Moves along the lines to show how they run.</summary>
    public SceneObject tutorialBrush { get; set; } = null!;
    public Color paintColor { get; set; } = Color.White;
    public Color tutorialColor { get; set; } = Color.White;
    /// <summary>In widths of the picture a second.</summary>
    public float paintSpeed { get; set; } = 1;
    public LettersGameLetterBubble? bubble { get; set; }
    public Template? appearEffect { get; set; }
    public LetterGameSettings settings { get; set; } = null!;
    public Sound? letterSide { get; set; }
    public Sound? drawLetter { get; set; }
    public Sound? positiveAction { get; set; }
    public Sound? letterApear { get; set; }

    /// <summary>Another letter lies there, or another of its lines waits.</summary>
    public Signal<LettersGameController> OnPicture { get; set; } = new();
    /// <summary>All that is written in this game, in its order.</summary>
    public IReadOnlyList<LettersGameUnit> Units => units;
    /// <summary>The letter that lies there.</summary>
    public LettersGameUnit Unit => units[Math.Min(letter, units.Count - 1)];
    /// <summary>False while the friends still greet.</summary>
    public bool HasBegun => pictures.Length > 0;
    /// <summary>True from the last line of a letter until the next one comes.</summary>
    public bool IsWritten => state == LettersGameState.FinishRound;
    /// <summary>The child has written nothing of this letter yet.</summary>
    public bool IsUntouched => drawingTime == 0;
    /// <summary>The line that the child shall write now.</summary>
    public BezierData? Waiting => gameActive ? pictures[currentRound].Data : null;
    /// <summary>Where in the world the child goes on with it.</summary>
    public Vector3? NextStart => gameActive ? liftedAt ?? StartOf(currentRound) : null;
    LettersGameRoundOutputParameters Round => record.rounds[Math.Min(letter, units.Count - 1)];

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        mode = gameData.OneOf("gameMode", LettersGameMode.Default);
        // In this mode nothing would begin the game.
        if (mode == LettersGameMode.None) mode = LettersGameMode.Default;
        shuffle = JSonParseUtility.TryGetBool(gameData, "shuffle", shuffle);
        var names = (gameData?.GetValueOrDefault("rounds") as List<object?> ?? []).Select(name => $"{name}").ToArray();
        if (shuffle) ArrayUtil.Shuffle(names);
        units = [.. names.Select(Find).OfType<LettersGameUnit>()];
        if (units.Count == 0) units = [.. "АБВГ".Select(name => Find($"{name}")!)];
        record.rounds = [.. units.Select(_ => new LettersGameRoundOutputParameters())];
    }

    LettersGameUnit? Find(string name)
    {
        var unit = Array.Find(settings.Letters, unit => unit.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (unit is null) Log.Warning($"LettersGame: nobody knows how to write \"{name}\"");
        return unit;
    }

    public override void OnStart()
    {
        painter = new(maskLayer, isReplaceColor: true, isFillTexture: false, paintColor, LetterPicture.Mask, default, LetterPicture.Size, LetterPicture.Size);
        // It takes its memory as long as the curtain is down.
        maskLayer.Get<Model>()!.Own().Texture = sheet;
        painter.Restart();
        maskLayer.Active = tutorialBrush.Active = false;
    }

    public override void OnDestroyed()
    {
        Hint.Hide();
        painter.Destroy();
        base.OnDestroyed();
    }

    public override void Init()
    {
        base.Init();
        foreach (var unit in units) SetValue(unit.IsNumber ? "hasNumbers" : "hasLetters", true);
        var (numbers, letters) = (units.Exists(unit => unit.IsNumber), units.Exists(unit => !unit.IsNumber));
        TellLetter();
        state = LettersGameState.Intro;
        Silence.After(HintSeconds, SayTask).After(HintSeconds, ShowLine).After(HintSeconds * 2, ShowLine);
        if (mode == LettersGameMode.FirstLaunch) SendCommand(StartGame2);
        else if (mode == LettersGameMode.Default) SendCommand(numbers && letters ? StartGame3 : letters ? StartGame : StartGame4);
    }

    void TellLetter()
    {
        SetValue(Letter, Unit.Name);
        SetValue(LetterName, Unit.LetterNameReplyId);
        SetValue(IsNumber, Unit.IsNumber);
    }

    public void ChangeState(LettersGameState newState) => state = newState;

    /// <summary>Shows a letter in the speech bubble for some seconds.</summary>
    public void ShowLetterBubble(string letter, float time)
    {
        if (Find(letter) is not { } unit || bubble is null) return;
        bubble.SetImage(unit.Sprite);
        bubble.Show(time);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        speaks = false;
        switch (command)
        {
            case StartGame or StartGame2 or StartGame3 or StartGame4:
                BeginLetter();
                SendCommand(StartGameLate);
                return true;
            case StartGameLate or SayTaskStartRound:
                NextLine();
                canBeInterrupted = true;
                return false;
            case CharacterGameCommand.StartRound or RightReaction:
                BeginLetter();
                SendCommand(SayTaskStartRound);
                return true;
            case LongPause:
                if (World.Luck.Likely(0.5f)) return false;
                if (World.Luck.Likely(0.5f)) SendCommand(LongPauseHint);
                else SendCommand(LongPauseHint2, HintLine, World.Luck.Of(HintLines));
                return true;
            case CharacterGameCommand.Timeout or FinishGame:
                ExitBlock(command == FinishGame);
                return true;
            default: return false;
        }
    }

    /// <summary>The letter comes, still without lines to write.</summary>
    void BeginLetter()
    {
        mustShowLetter = true;
        shownLine = 0;
        wrongStrokes = 0;
        drawingTime = 0;
        currentRound = 0;
        state = LettersGameState.UserDrawing;
        pictures = Unit.TextureInfos;
        totalRounds = pictures.Length - 2;
        Show(0);
        PlayAppearEffect();
    }

    /// <summary>Shows the next line to write. Before the first one comes the demonstration, and after the last one the letter is done.</summary>
    void NextLine()
    {
        if (mustShowLetter)
        {
            StartRoutine(ShowLetter());
            return;
        }
        (drewBefore, fillAtEnd, checkPoint) = (false, 0, new(-1));
        gameActive = ++currentRound <= totalRounds;
        if (gameActive)
        {
            Show(currentRound);
            PlaySound(letterSide);
            PlayAppearEffect();
            brush.Active = true;
            brush.StopDrawingAndWaitingForNextTap();
            state = LettersGameState.UserDrawing;
        }
        else FinishLetter();
    }

    void FinishLetter()
    {
        canBeInterrupted = brush.Active = false;
        FireInterruptBreak();
        brush.StopDrawing();
        state = LettersGameState.FinishRound;
        Round.success = true;
        Show(totalRounds + 1);
        PlaySound(positiveAction);
        letter++;
        if (letter < units.Count)
        {
            TellLetter();
            SendCommand(RightReaction);
            PlayAppearEffect();
        }
        else
        {
            SendCommand(FinishGame, AltEnd, World.Luck.Likely(0.5f));
            PlayEndGameEffect();
        }
    }

    void Show(int picture)
    {
        // The stage's hands follow the line that waits.
        if (gameActive && pictures[picture].Data is { } line) Hint.Show([.. OnScreen(line)]);
        else Hint.Hide();
        maskLayer.Active = true;
        liftedAt = null;
        pictures[picture].PaintOn(sheet);
        maskLayer.Get<Model>()!.Own().Texture = sheet;
        painter.Restart();
        OnPicture.Send(this);
    }

    void PlayAppearEffect()
    {
        if (NextStart is { } start) tutorialBrush.Position = start;
        PlayEffect(appearEffect, tutorialBrush);
        PlaySoundOneShot(letterApear);
    }

    public override GameOutputParametersBase GetOutputParameters() => record;
    public override int CountCurrentStars() => 3;
    public override bool ShowsLetters => true;
    protected override bool ChildCanAct => gameActive && demonstration is null;
}
