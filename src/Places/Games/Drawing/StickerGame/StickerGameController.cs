using Game.Effects;
using Game.Play.Kit;

namespace Places.Games.Drawing.StickerGame;

public enum StickerGameMode { Default, Scenario }

/// <summary>
/// An animal falls apart, and the child puts it together again. The panel offers one piece of it and up to two pieces of others; each right piece brings a new offer. A block can list several animals.
/// </summary>
public sealed partial class StickerGameController : GameBaseController, IPuzzleGameHintGetter
{
    /// <summary>The lines that name the animal, on the friends' blackboard.</summary>
    public const string PicturePrefix = "picturePrefix", PictureName = "pictureName";

    const float HintAfter = 3;
    /// <summary>Seconds until the host says once more what to do.</summary>
    const float HelpAfter = 20;

    readonly StickerGameOutputParameters outputParameters = new();
    readonly List<StickerGameRoundOutputParameters> rounds = [];
    StickerGameRoundOutputParameters currentGameRound = new();
    PuzzleGameHints hintController = null!;
    EduFXEffectsControl globalReactionController = null!;
    Routine? hintRoutine;
    float roundTime, timeFromLastAction;
    bool gameStarted, isDragging;

    public StickerGamePanel itemsPanel { get; set; } = null!;
    public PuzzleGame_itemsPanelElemsAnim panelBackAnim { get; set; } = null!;
    /// <summary>Who can be put together; at least six.</summary>
    public List<Template> StickerTemplates { get; set; } = [];
    /// <summary>True for animals that the child could mistake for each other.</summary>
    public Func<Template, Template, bool> LookAlike { get; set; } = static (one, other) => one == other;
    /// <summary>True for two pieces that nobody could tell apart by their form.</summary>
    public Func<StickerGamePiece, StickerGamePiece, bool> SamePart { get; set; } = static (_, _) => false;
    /// <summary>Where pieces fly when an animal falls apart; at least as many as it has.</summary>
    public IReadOnlyList<SceneObject> StickerPartsPlaces { get; set; } = [];
    /// <summary>What the animal lies on, and its place there.</summary>
    public StickerStand Stand { get; set; } = null!;
    public SceneObject PuzzlePlace { get; set; } = null!;
    /// <summary>No piece can be dragged beyond these.</summary>
    public SceneObject TopPoint { get; set; } = null!;
    public SceneObject BottomPoint { get; set; } = null!;
    public SceneObject RightPoint { get; set; } = null!;
    public Template? CorrectEffect { get; set; }
    public Template? CompleteEffect { get; set; }
    public Sound? StartSound { get; set; }
    public Sound? PanelSlideSound { get; set; }
    public Sound? TakeSound { get; set; }
    public Sound? EmptyDropSound { get; set; }
    public Sound? RightPlaceSound { get; set; }
    public Sound? WrongPlaceSound { get; set; }
    public Sound? NewPictureSound { get; set; }
    public Sound? CompleteSound { get; set; }
    /// <summary>Called shortly before an animal falls apart.</summary>
    public Action Breaks { get; set; } = static () => { };
    /// <summary>The child has tried a piece: did it fit?</summary>
    public Action<bool> Tried { get; set; } = static _ => { };
    /// <summary>Called with the finished animal.</summary>
    public Action<SceneObject> Leaves { get; set; } = static _ => { };
    /// <summary>Called when the last one has left.</summary>
    public Action Ends { get; set; } = static () => { };

    public int roundsCount { get; set; } = 3;
    public int puzzlesPerLevel { get; set; } = 3;
    /// <summary>In a scenario the animal completes itself when nothing happens for so many seconds.</summary>
    public float completeStageTimeout { get; set; } = 30;
    public float scaleKoeficient { get; set; } = 1.6f;
    public StickerGameMode gameMode { get; set; }
    /// <summary>The numbers of the animals; without them it is any one.</summary>
    public IReadOnlyList<int> roundsArr { get; private set; } = [];

    public bool PicturesLeft => currentLevel < roundsArr.Count;
    /// <summary>The last animal is whole.</summary>
    public bool EndsNow => celebrated && !PicturesLeft;
    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByMistakes(rounds.Sum(round => round.userWrongCount), rounds.Sum(round => round.userRightCount), one: 0.7f, two: 0.5f);
    protected override bool ChildCanAct => gameStarted && Next is not null;
    public override Deed Wanted => ChildCanAct ? Deed.Drag(Next!.Cap!, currentSticker.GetHintPosGO(Next)!) : default;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is null) return;
        roundsCount = gameData.Within("rounds", roundsCount, 1, int.MaxValue);
        puzzlesPerLevel = gameData.Within("puzzlesPerLevel", puzzlesPerLevel, 1, int.MaxValue);
        gameMode = gameData.OneOf("gameMode", gameMode);
        roundsArr = gameData.Each("roundsArr", [.. roundsArr]).FindAll(number => number >= 0 && number < StickerTemplates.Count);
    }

    public override void Init()
    {
        base.Init();
        usedStickers.Clear();
        roundsCount = Math.Min(roundsCount, StickerTemplates.Count);
        (hintController, globalReactionController) = (Object.Get<PuzzleGameHints>()!, Object.Get<EduFXEffectsControl>()!);
        hintController.Shown += () => currentGameRound.hints++;
        Silence.After(HelpAfter, () => SendCommand(CharacterGameCommand.SayHelp));
        SendCommand(CharacterGameCommand.StartGame);
        currentLevel = 0;
        CreateLevel();
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.RightReaction2 when PicturesLeft:
                CreateLevel();
                PlaySoundOneShot(NewPictureSound);
                break;
            case CharacterGameCommand.FinishGame:
                StartRoutine(GoOnToNext());
                return true;
            case not (CharacterGameCommand.StartGame or CharacterGameCommand.RightReaction or CharacterGameCommand.WrongReaction or CharacterGameCommand.RightReaction2): return false;
        }
        gameStarted = !currentSticker.IsComplete;
        // A finger that is quicker than the greeting has cut it off, so its answer may never come.
        if (hintRoutine is null) StartHint();
        return false;
    }

    /// <summary>Who is carried about says nothing, and answers at once. The animals still take their time.</summary>
    IEnumerator<Wait> GoOnToNext()
    {
        yield return Wait.Until(() => !celebrated || isOver);
        if (celebrated && PicturesLeft) SendCommand(CharacterGameCommand.RightReaction2);
        else ExitBlock(true);
    }

    /// <summary>A piece that belongs to the animal and waits in the panel.</summary>
    StickerGamePiece? Next => curentPieces.Find(piece => piece is { Right: true, Inited: true, Done: false, Object.Active: true });

    public KeyValuePair<SceneObject?, SceneObject?> GetHintTarget() => gameStarted && Next is { } piece ? new(piece.Object, currentSticker.GetHintPosGO(piece)) : default;

    void StartHint()
    {
        hintRoutine?.Stop();
        hintRoutine = StartRoutine(Hint());
    }

    IEnumerator<Wait> Hint()
    {
        yield return Wait.Seconds(HintAfter);
        hintController.InitStaticHints(true, StartHint);
    }

    public void ShowHint() => SendCommand(CharacterGameCommand.LongPauseHint);

    public void EndGame()
    {
        hintRoutine?.Stop();
        SendCommand(CharacterGameCommand.FinishGame);
    }

    /// <summary>A button ends the game.</summary>
    public void OnVideoButton() => ExitBlock(false);

    public override void OnFrame()
    {
        roundTime += PlayDelta;
        if (gameMode != StickerGameMode.Scenario || !gameStarted || isDragging) return;
        timeFromLastAction += Clock.Delta;
        if (timeFromLastAction < completeStageTimeout) return;
        timeFromLastAction = 0;
        gameStarted = false;
        currentSticker.AutoComplete();
    }

    public override void OnDestroyed()
    {
        foreach (var folder in fetched) Media.Free(folder);
        base.OnDestroyed();
    }

    public override void RefreshOutputData(bool success)
    {
        if (!success) currentGameRound.time = (int)roundTime;
        outputParameters.rounds = [.. rounds];
    }

    protected override void ExitBlock(bool success)
    {
        hintRoutine?.Stop();
        hintController.StopHints();
        RefreshOutputData(success);
        base.ExitBlock(success);
    }
}
