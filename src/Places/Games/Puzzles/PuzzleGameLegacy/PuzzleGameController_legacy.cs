using Game.Application.Services;
using Game.Effects;
using Game.Input.Pads;
using Game.Play.Kit;
using Places.Games.Puzzles.Shared;

namespace Places.Games.Puzzles.PuzzleGameLegacy;

/// <summary>One picture after the other: the child puts the scattered pieces together, then he chooses the next one from the album. The end button ends the game.</summary>
public sealed partial class PuzzleGameController_legacy : GameBaseController
{
    /// <summary>Quiet seconds until the hand comes, and pictures until it shows the end button.</summary>
    const float HandAfter = 8;
    const int Enough = 2;
    const float Pause = 0.3f, Pads = 0.4f, Calm = 0.5f, PadsGone = 1.2f;

    readonly PuzzleGameOutputParameters outputParameters = new();
    readonly BorrowedBackButton back;
    bool gameStarted, changingMenu, selectionMenuShowing, characterClicked;
    float timeFromLastHint;
    int nextHintType, completed;

    public Album album { get; set; } = null!;
    /// <summary>Names of the album's pictures.</summary>
    public IReadOnlyList<string> images { get; set; } = [];
    public JigsawDriver gameController { get; set; } = null!;
    /// <summary>The scatter places of the pieces, for so many of them.</summary>
    public Func<int, List<Vector3>> presetPlaces { get; set; } = static _ => [];
    public PadGridController padGridController { get; set; } = null!;
    public SceneObject endButton { get; set; } = null!;
    public Template? PuzzleEndGameEffect { get; set; }
    public SceneObject EndGameEffectPlace { get; set; } = null!;
    public Sound? ThrowPiecesSound { get; set; }
    public Sound? FlyOutSound { get; set; }
    public Sound? FlyInSound { get; set; }

    public int cols { get; set; } = 4;
    public int rows { get; set; } = 3;
    /// <summary>After an action the next spoken hint comes later than after a hint.</summary>
    public float timeFromLastHintInit { get; set; } = -20;
    public float timeFromLastHintMax { get; set; } = 20;
    public int nextHintTypeMax { get; set; } = 1;

    public PuzzleGameController_legacy() => back = new(BackButtonClicked);

    /// <summary>The album lies open, and the child chooses a picture.</summary>
    public bool ChoosesPicture => selectionMenuShowing;
    /// <summary>From now on the hand shows the way out of the open album.</summary>
    public bool PlayedEnough => completed >= Enough;

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    protected override bool ChildCanAct => gameStarted && !changingMenu;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is not null) (cols, rows) = (gameData.Within("cols", cols, 2, 35), gameData.Within("rows", rows, 2, 35));
        album.Open(images[0]);
    }

    public override void Init()
    {
        base.Init();
        Host!.Object.Get<InteractableObject>()!.OnInteractableInput += OnCharacterInput;
        gameController.Touched += _ => Acted();
        gameController.Tapped += piece => ShowHand(piece.Object, gameController.PlaceOf(piece));
        gameController.Assembled += OnAssembled;
        gameController.Completed += OnCompleted;
        padGridController.CreatePad([.. images.Select(image => Media.Find<Picture>(image)!)]);
        padGridController.OnPadClicked += click => OnSelectionPadClicked(click.Index);
        padGridController.Object.Active = false;
        Silence.After(HandAfter, ShowWay);
        Generate();
        SendCommand(CharacterGameCommand.StartGame);
    }

    void Generate()
    {
        album.LiesOn(gameController.Object, gameController.Size);
        gameController.Cut(cols, rows);
        After(1, () =>
        {
            PlaySoundOneShot(ThrowPiecesSound);
            var spots = presetPlaces(cols * rows);
            World.Luck.Shuffle(spots);
            gameController.Scatter(spots);
            gameController.Playing = true;
        });
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame: gameStarted = true; return false;
            case CharacterGameCommand.Complete: ShowSelectionMenu(true); return false;
            case CharacterGameCommand.SayHelp2: return ExplainNextPad();
            case CharacterGameCommand.FinishGame: ExitBlock(true); return true;
            default: return false;
        }
    }

    void Acted()
    {
        characterClicked = false;
        timeFromLastHint = timeFromLastHintInit;
        ChildActed();
    }

    void OnAssembled(PuzzleGame_piece piece)
    {
        Acted();
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Right));
        SendCommand(CharacterGameCommand.RightReaction);
    }

    void OnCompleted()
    {
        Acted();
        FireInterruptBreak();
        completed++;
        gameController.Playing = false;
        album.MakeWhole();
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Win));
        for (var i = 0; i < 5; i++)
        {
            var at = EndGameEffectPlace.ToWorld(new(0.5f * (i - 2), 0.3f * World.Looks.Float(0, 1), 0));
            After(World.Looks.Float(0, 1), () => ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(PuzzleEndGameEffect, at, autoRemove: true));
        }
        SendCommand(CharacterGameCommand.Complete);
    }

    // The menu of pictures.

    void OnCharacterInput(InputType inputType, InteractableObject character)
    {
        if (inputType != InputType.MouseDownOnTarget || characterClicked || !gameStarted || changingMenu || !gameController.Playing && !selectionMenuShowing) return;
        characterClicked = true;
        // A press that reaches a piece is not meant for the friend.
        After(0, () =>
        {
            if (!characterClicked) return;
            Acted();
            ShowSelectionMenu(!selectionMenuShowing);
        });
    }

    public void OnPicturesButton()
    {
        if (gameStarted && !changingMenu && (gameController.Playing || selectionMenuShowing)) ShowSelectionMenu(!selectionMenuShowing);
    }

    public void OnVideoButton()
    {
        if (gameStarted) SendCommand(CharacterGameCommand.FinishGame);
    }

    void BackButtonClicked() => ShowSelectionMenu(false);

    void OnSelectionPadClicked(int index)
    {
        if (changingMenu) return;
        album.Open(images[index]);
        Acted();
        changingMenu = true;
        StartRoutine(Hiding(another: true));
    }

    void ShowSelectionMenu(bool show)
    {
        if (changingMenu || show == selectionMenuShowing) return;
        // Behind the menu lies a whole picture, with which nobody can do anything.
        if (!show && gameController.LoosePieces.Count == 0)
        {
            OnSelectionPadClicked(0);
            return;
        }
        changingMenu = true;
        StartRoutine(show ? Showing() : Hiding(another: false));
    }

    IEnumerator<Wait> Showing()
    {
        gameController.Playing = false;
        gameController.FlyOut();
        gameController.Lift(away: true);
        PlaySoundOneShot(FlyOutSound);
        yield return Wait.Seconds(Pause);
        padGridController.Object.Active = true;
        padGridController.Show();
        yield return Wait.Seconds(Pads);
        selectionMenuShowing = true;
        back.Take();
        if (!isBeingInterrupted) SendCommand(CharacterGameCommand.SayHelp6);
        yield return Wait.Seconds(Calm);
        changingMenu = false;
    }

    IEnumerator<Wait> Hiding(bool another)
    {
        back.GiveBack();
        padGridController.Hide();
        yield return Wait.Seconds(Pads);
        PlaySoundOneShot(FlyInSound);
        gameController.Lift(away: false);
        if (another) Generate();
        else
        {
            gameController.FlyIn();
            gameController.Playing = true;
        }
        yield return Wait.Seconds(PadsGone);
        padGridController.Object.Active = false;
        (selectionMenuShowing, changingMenu) = (false, false);
    }

    // Help for a child who is stuck.

    public override Deed Wanted =>
        !ChildCanAct ? default
        : selectionMenuShowing ? Deed.Tap(PlayedEnough ? endButton : padGridController.padControllers[completed % images.Count].Object)
        : gameController.Playing && gameController.LoosePieces is [var piece, ..] ? Deed.Drag(piece.Object, gameController.PlaceOf(piece)) : default;

    void ShowWay()
    {
        if (selectionMenuShowing) ShowHand(PlayedEnough ? endButton : padGridController.padControllers[completed % images.Count].Object);
        else if (gameController.Playing && gameController.LoosePieces is [var piece, ..]) ShowHand(piece.Object, gameController.PlaceOf(piece));
    }

    /// <summary>Each tap sets the clock of the spoken hints back, so who only taps would never hear one.</summary>
    protected override bool ShowDrag()
    {
        if (!base.ShowDrag()) return false;
        SendCommand(CharacterGameCommand.SayHelp);
        return true;
    }

    public override void OnFrame()
    {
        if (!ChildCanAct || (timeFromLastHint += Clock.Delta) < timeFromLastHintMax) return;
        timeFromLastHint = 0;
        SendCommand(nextHintType == 0 ? CharacterGameCommand.LongPauseHint : CharacterGameCommand.LongPauseHint2);
        nextHintType = nextHintType < nextHintTypeMax ? nextHintType + 1 : 0;
    }

    public override void OnDestroyed()
    {
        back.GiveBack();
        base.OnDestroyed();
    }
}
