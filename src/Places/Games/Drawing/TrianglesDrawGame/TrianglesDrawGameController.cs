namespace Places.Games.Drawing.TrianglesDrawGame;

public enum TrianglesGameMode { Free, PresetImage, Scenario, Editor }

/// <summary>
/// A picture of coloured glass. The child slides over the bright panes, and each takes the colour of the brush. When all panes of a stage are painted, the next
/// colour comes; at the end the dull panes fall out.
/// </summary>
public sealed partial class TrianglesDrawGameController : GameBaseController
{
    /// <summary>Seconds in which the panes appear, and in which a finished stage is looked at.</summary>
    const float Appears = 0.7f, Seen = 0.25f;

    readonly TrianglesDrawGameOutputParameters outputParameters = new();
    readonly List<TrianglesDrawGameRoundOutputParameters> rounds = [];
    TrianglesDrawGameRoundOutputParameters round = new();
    TrianglesDrawGameLevelStage? currentStage;
    TrianglesGameMode gameMode = TrianglesGameMode.PresetImage;
    int levelNum, currentColorIndex, trianglesTotal, trianglesDone, starScore1, starScore2, starScore3;
    float gameTime, roundTime, timeFromLastAction;
    bool gameStarted, isComplete, changing;

    public SceneObject SpriteParent { get; set; } = null!;
    public Template SquareTemplate { get; set; } = TrianglesDrawGameSquare.Template;
    public CharacterBehaviorController characterBehaviorController { get; set; } = null!;
    public ActiveObjectBehaviorController Brush { get; set; } = null!;
    public SceneObject colorBuckets { get; set; } = null!;
    public IReadOnlyList<SceneObject> instruments { get; set; } = [];
    public IReadOnlyList<TrianglesDrawGameColorInfo> Colors { get; set; } = [];
    /// <summary>Names of the pictures.</summary>
    public IReadOnlyList<string> levels { get; set; } = [];
    /// <summary>Friends who look on in a scenario.</summary>
    public IReadOnlyList<SceneObject> ExtraCharacters { get; set; } = [];
    /// <summary>Ends the free painting.</summary>
    public SceneObject EndButton { get; set; } = null!;
    /// <summary>Only for whoever makes pictures.</summary>
    public SceneObject NextStageButton { get; set; } = null!;
    /// <summary>The next one for each pane.</summary>
    public IReadOnlyList<Sound> SingleTriangleOpenSounds { get; set; } = [];
    public Sound? LevelCompleteSound { get; set; }
    public Sound? PictureCompleteSound { get; set; }
    public Sound? PictureAssembleSound { get; set; }
    public int cols { get; set; } = 5;
    public int rows { get; set; } = 5;
    public List<TrianglesDrawGameSquare> squares { get; } = [];
    public TrianglesDrawGameLevel level { get; private set; } = null!;

    /// <summary>A pane was painted, and what share of the whole picture is done.</summary>
    public Signal<(TrianglesDrawGameSingleTriangle Pane, float Share)> Painted { get; set; } = new();
    /// <summary>The window is finished.</summary>
    public Signal Finished { get; set; } = new();

    bool IsPreset => gameMode is TrianglesGameMode.PresetImage or TrianglesGameMode.Scenario;
    IEnumerable<TrianglesDrawGameSingleTriangle> Open => squares.SelectMany(square => square.GetUnchangedTriangles());

    public override GameOutputParametersBase GetOutputParameters()
    {
        outputParameters.rounds = [.. rounds];
        return outputParameters;
    }

    public override int CountCurrentStars() => Stars.ByTime(gameTime, starScore3, starScore2, starScore1, slowest: 3);
    protected override bool ChildCanAct => squares.Count > 0 && !isComplete && !changing;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        gameMode = Director.EditorModeForBlock ? TrianglesGameMode.Editor : gameData.OneOf("gameMode", gameMode);
        base.InitData(gameData);
        // The greenhouse is the only place for it, except in a scenario.
        if (gameMode != TrianglesGameMode.Scenario) Environment = EnvironmentEnum.None;
        outputParameters.level = levelNum = JSonParseUtility.TryGetInt(gameData, "level", levelNum);
        starScore1 = JSonParseUtility.TryGetInt(gameData, "starScore1", starScore1);
        starScore2 = JSonParseUtility.TryGetInt(gameData, "starScore2", starScore2);
        starScore3 = JSonParseUtility.TryGetInt(gameData, "starScore3", starScore3);
    }

    public override void OnStart()
    {
        colorBuckets.Active = false;
        EndButton.Active = gameMode == TrianglesGameMode.Free;
        NextStageButton.Active = gameMode == TrianglesGameMode.Editor;
    }

    public override void Init()
    {
        base.Init();
        foreach (var friend in ExtraCharacters) friend.Active = gameMode == TrianglesGameMode.Scenario;
        Silence.After(HandAfter, ShowHint).After(HandAfter * 2, SayHint);
        InitGame();
        ShowPanes();
        SendCommand(gameMode == TrianglesGameMode.Scenario ? CharacterGameCommand.StartGame2 : CharacterGameCommand.StartGame);
        InitNewRoundData();
        if (IsPreset) LoadStageInGame(level.stages[0]);
        else if (gameMode == TrianglesGameMode.Editor) LoadStageInEditor(0);
        else SetColor(1, true);    // the one before it is no colour
    }

    void ShowPanes()
    {
        foreach (var square in squares) square.ShowTriangles(Appears, true, true);
        PlaySoundOneShot(PictureAssembleSound);
    }

    void InitGame()
    {
        roundTime = 0;
        currentRound = 0;
        if (levelNum < 0 || levelNum >= levels.Count)
        {
            Log.Warning($"there is no window {levelNum}");
            outputParameters.level = levelNum = 0;
        }
        level = TrianglesDrawGameLevel.Read(levels[levelNum]);
        foreach (var square in squares) square.Object.Destroy();
        squares.Clear();
        for (var column = 0; column < cols; column++)
            for (var row = 0; row < rows; row++)
            {
                var square = SquareTemplate.Create(SpriteParent);
                square.LocalPosition = new(column * TrianglesDrawGameSquare.Size + 0.25f, row * TrianglesDrawGameSquare.Size + 0.25f, 0);
                square.Get<InteractableObject>()!.OnInteractableInput += OnPartInput;
                squares.Add(square.Get<TrianglesDrawGameSquare>()!);
                squares[^1].index = squares.Count - 1;
            }
        PutBuckets();
    }

    void InitNewRoundData()
    {
        trianglesDone = 0;
        trianglesTotal = level.stages.Sum(stage => stage.squares.Sum(square => square.triangles.Count(pane => pane.changed)));
        rounds.Add(round = new() { puictureId = levelNum });
    }

    void LoadStageInGame(TrianglesDrawGameLevelStage stage)
    {
        currentStage = stage;
        foreach (var (square, scheme) in squares.Zip(stage.squares))
        {
            square.Clear();
            square.LoadFromSchemeForGameRound(Colors, scheme);
        }
        SetColor(stage.squares.SelectMany(square => square.triangles).First(pane => pane.changed).colorIndex, currentRound == 0);
    }

    /// <summary>Tests whether the stage is done. While the next one is on its way, it was counted already.</summary>
    /// <param name="byItself">The child has only looked on, so nobody praises him.</param>
    void CheckStageComplete(bool byItself = false)
    {
        if (changing || isComplete || currentStage is null || !IsDone(currentStage)) return;
        changing = true;
        round.success = true;
        currentRound++;
        After(Seen, () =>
        {
            changing = false;
            timeFromLastAction = 0;
            if (currentRound < level.stages.Count)
            {
                LoadStageInGame(level.stages[currentRound]);
                PlaySoundOneShot(LevelCompleteSound);
                if (!byItself) PraisePart();
                // The panes that it shows are full.
                if (HandIsShown) ShowHint();
            }
            else FinishLevel();
        });
    }

    /// <summary>Any colour will do.</summary>
    bool IsDone(TrianglesDrawGameLevelStage stage) =>
        squares.Zip(stage.squares).All(pair => pair.First.parts.Zip(pair.Second.triangles).All(pane => !pane.Second.changed || pane.First.IsChanged() && pane.First.IsPainted));

    void FinishLevel()
    {
        if (isComplete) return;
        foreach (var square in squares)
        {
            square.BreakSquare(true);
            square.RestoreColors();
            foreach (var pane in square.parts) if (pane.IsPainted) pane.Shine();
        }
        isComplete = true;
        HideHand();
        PlaySoundOneShot(PictureCompleteSound);
        Finished.Send();
        SendCommand(gameMode == TrianglesGameMode.PresetImage ? CharacterGameCommand.FinishGame : CharacterGameCommand.FinishGame2);
    }

    /// <summary>The child has painted enough.</summary>
    public void OnEndButton() => FinishLevel();

    public override void OnFrame()
    {
        gameTime += PlayDelta;
        roundTime += PlayDelta;
        (outputParameters.time, round.time) = ((int)gameTime, (int)roundTime);
        PaintWithFingers();
        if (!gameStarted || gameMode != TrianglesGameMode.Scenario || isComplete) return;
        timeFromLastAction += Clock.Delta;
        if (timeFromLastAction >= completeStageTimeout) CompleteStage();
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command == CharacterGameCommand.StartGame) gameStarted = true;
        if (command is CharacterGameCommand.FinishGame or CharacterGameCommand.FinishGame2) ExitBlock(true);
        return false;
    }
}

public sealed class TrianglesDrawGameOutputParameters : GameOutputParametersBase
{
    public TrianglesDrawGameRoundOutputParameters[] rounds = [];
}

public sealed class TrianglesDrawGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    // The server knows it by this name.
    public int puictureId;
    public float passedLevelPart;
}
