using Game.Animation;
using Places.Games.Puzzles.Shared;

namespace Places.Games.Puzzles.RotatePuzzleGame;

public enum RotatePuzzleGameIntroMode { Full, Short }

public sealed class RotatePuzzleGameOutputParameters : GameOutputParametersBase
{
    public int cols, rows;
    /// <summary>Parts that the child has turned upright, each counted once.</summary>
    public int solvedParts;
}

/// <summary>A picture whose parts are twisted. Each tap turns one of them by a quarter, until all stand upright.</summary>
public sealed class RotatePuzzleGameController : SquarePictureController
{
    /// <summary>So often a child may turn an upright part away. Then upright parts hold fast, or some children would never see the whole picture.</summary>
    const int Patience = 3;

    readonly RotatePuzzleGameOutputParameters outputParameters = new();
    /// <summary>Parts that have stood upright.</summary>
    readonly HashSet<SceneObject> completeParts = [];
    /// <summary>Where the hand points, or last did.</summary>
    SceneObject? shown;
    int turnedAway;
    bool busy, whole;

    public RotatePuzzleGameIntroMode introMode { get; set; }
    /// <summary>Seconds without a tap until a hand shows a part.</summary>
    public float hintTimeout { get; set; } = 20;
    public Sound? RotateSound { get; set; }
    public Sound? CorrectSound { get; set; }
    /// <summary>Each part turns the wheels on.</summary>
    public Clockwork clockwork { get; set; } = null!;

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    protected override bool ChildCanAct => !whole;
    public override Deed Wanted => !busy && imageParts.Find(part => !IsUpright(part)) is { } part ? Deed.Tap(part) : default;

    public RotatePuzzleGameController() => (cols, rows) = (3, 3);

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        // The parts are square, and so is the picture.
        cols = rows = gameData.Within("rows", gameData.Within("cols", cols, 2, 8), 2, 8);
        introMode = gameData.OneOf("introMode", introMode);
        (outputParameters.cols, outputParameters.rows) = (cols, rows);
        base.InitData(gameData);
    }

    public override void Init()
    {
        base.Init();
        InitGame();
        Silence.After(hintTimeout, ShowHint).After(hintTimeout, Help);
        SendCommand(introMode == RotatePuzzleGameIntroMode.Short ? CharacterGameCommand.StartGame2 : CharacterGameCommand.StartGame);
    }

    void InitGame()
    {
        for (var c = 0; c < cols; c++)
            for (var r = 0; r < rows; r++) PutPart(c, r, OnPartInput).Add<ActiveObjectAnimationController>();
        // There is always something to do.
        while (imageParts.TrueForAll(IsUpright))
            foreach (var part in imageParts) part.LocalAngles = new(0, 0, World.Luck.Int(0, 4) * 90);
        completeParts.UnionWith(imageParts.FindAll(IsUpright));
        PutFrame();
    }

    void OnPartInput(InputType inputType, InteractableObject target)
    {
        if (inputType != InputType.Click || whole) return;
        // Until it stands upright.
        ChildActed(inVain: true);
        if (target.Object == shown) HideHand();
        if (busy || IsUpright(target.Object) && ++turnedAway > Patience)
        {
            Shiver(target.Object);
            return;
        }
        busy = true;
        PlaySoundOneShot(RotateSound);
        clockwork.Click();
        var part = target.Object;
        _ = new ActionPicturePartRotate(part.Get<ActiveObjectAnimationController>()!, imageCenter, (Quarters(part) + 1) % 4 * 90, () => RotateComplete(part));
    }

    void RotateComplete(SceneObject part)
    {
        busy = false;
        if (!IsUpright(part)) return;
        PlaySoundOneShot(CorrectSound);
        var at = imageParts.IndexOf(part);
        var (from, to) = Corners(at / rows, at % rows);
        album.PutBack(from, to);
        var solved = completeParts.Add(part);
        if (solved) outputParameters.solvedParts++;
        if (!imageParts.TrueForAll(IsUpright))
        {
            if (solved) PraisePart();
            // It may have shown this part, and leads on to another.
            if (HandIsShown) ShowHint();
            return;
        }
        busy = whole = true;
        HideHand();
        ShowWhole();
        clockwork.Run();
        SendCommand(CharacterGameCommand.FinishGame);
    }

    void ShowHint()
    {
        var twisted = imageParts.FindAll(part => !IsUpright(part));
        if (twisted.Count > 0) ShowHand(shown = World.Luck.Of(twisted));
    }

    public void HideHint() => HideHand();

    /// <summary>For the button of a scene. This puzzle has no menu that it could close.</summary>
    public void BackButtonClicked() { }

    void Help()
    {
        ShowHint();
        SayHelp();
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command != CharacterGameCommand.FinishGame) return false;
        ExitBlock(true);
        return true;
    }
}
