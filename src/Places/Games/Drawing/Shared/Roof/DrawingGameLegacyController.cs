using Game.Effects;
using Game.Effects.Screens;
using Game.Input.Pads;
using Game.Script.Hints;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.Shared.Roof;

/// <summary>
/// Painting with things that lie about instead of a palette: paint to touch, a brush, and something that takes paint away. The host holds in his hand what the child paints with.
/// A photo ends the game. Its button comes with the first stroke, if the block is marked "isHGL".
/// </summary>
public partial class DrawingGameLegacyController : PaintingGameController
{
    const float TalksAboutPaint = 0.4f;
    /// <summary>After so many more strokes the host says that he likes them, but not again within so many seconds: quick fingers pour two patches a second.</summary>
    const int Pleasing = 4, PraiseEvery = 20;

    readonly DrawingGameOutputParameters outputParameters = new();
    List<DrawingGameInstrumentLocalParameters> instrumentsInfos = [];
    DrawingGameInstrumentLocalParameters? currentInstrument, lastColorInstrument;
    float timeFromGameStart;
    double lastPraise = double.NegativeInfinity;
    bool endingGame, wasDrawing, isSpeakingHelp, eraserButtonPressed, brushButtonPressed;

    // ---- what it is made of ----

    public ScreenShoter? screenShoter { get; set; }
    public PaintKitGameController paintKitGameController { get; set; } = null!;
    /// <summary>Holds the paint.</summary>
    public SceneObject colorBuckets { get; set; } = null!;
    /// <summary>Come one after the other.</summary>
    public List<SceneObject> instruments { get; set; } = [];
    public InteractableObject? EraserButton { get; set; }
    public InteractableObject? BrushButton { get; set; }
    public List<InteractableObject> ColorButtons { get; set; } = [];
    public PadController? videoButton { get; set; }
    /// <summary>Called when the photo has been taken.</summary>
    public Action<Texture>? PhotoTaken { get; set; }

    public DrawingGameState state { get; protected set; }
    protected Paper Canvas => paintKitGameController.canvas!;
    /// <summary>Strokes and taps up to now.</summary>
    protected int Touches { get; private set; }
    /// <summary>Those that need no praise any more.</summary>
    protected int Praised { get; set; }
    protected override bool ChildCanAct => state == DrawingGameState.InGame && !endingGame;
    /// <summary>Quiet seconds until a hand helps.</summary>
    protected virtual float HandAfter => 8;

    public override void OnStart()
    {
        paintKitGameController.Object.Active = false;
        colorBuckets.Active = false;
    }

    public override void OnDestroyed()
    {
        ServiceLocator.Resolve<InputService>()?.OnEmptyMouseUp -= OnClickOutside;
        base.OnDestroyed();
    }

    public override void Init()
    {
        base.Init();
        (endingGame, state) = (false, DrawingGameState.Starting);
        screenShoter?.OnScreenshotReady += OnScreenshotReady;
        paintKitGameController.OnDraw += OnDraw;
        videoButton?.OnPadClicked += OnVideoButton;
        ServiceLocator.Resolve<InputService>()?.OnEmptyMouseUp += OnClickOutside;
        foreach (var button in ColorButtons.Append(EraserButton).Append(BrushButton)) button?.OnInteractableInput += OnColorInteractableInput;
        // The first one is the eraser's.
        instrumentsInfos = [.. Enumerable.Range(0, ColorButtons.Count + 1).Select(id => new DrawingGameInstrumentLocalParameters { id = id })];
        BeginWithFirstColour();
        SendCommand(StartGame);
        Silence.After(HandAfter, ShowHelpingHand);
    }

    /// <summary>The child may paint.</summary>
    public virtual void InitDrawing(bool fast)
    {
        state = DrawingGameState.InGame;
        paintKitGameController.Object.Active = true;
        colorBuckets.Active = true;
        paintKitGameController.Init();
        BeginWithFirstColour();
        foreach (var (i, tool) in instruments.Index())
            if (tool.Get<UnhideEffect>() is { } effect)
            {
                effect.VisibleOnStart = false;
                effect.Unhide(i * (fast ? 0.1f : 0.3f), fast);
            }
    }

    void BeginWithFirstColour() => currentInstrument = lastColorInstrument = instrumentsInfos.ElementAtOrDefault(1);

    public void EnableColorBuckets(bool enable) => colorBuckets.Active = enable;

    void OnColorInteractableInput(InputType type, InteractableObject target)
    {
        if (type != InputType.MouseDownOnTarget) return;
        OnDraw();
        if (state == DrawingGameState.Menu) HideMenu();
        if (target == EraserButton)
        {
            if (!eraserButtonPressed) eraserButtonPressed = Talk(SayHelp3);
            currentInstrument = instrumentsInfos[0];
        }
        else if (target == BrushButton)
        {
            if (!brushButtonPressed) brushButtonPressed = Talk(SayHelp4);
            currentInstrument = lastColorInstrument;
        }
        else if (target.Object.Get<PaintKitGamePaintButton>() is { } paint)
        {
            if (World.Luck.Likely(TalksAboutPaint)) Talk(SayHelp5);
            currentInstrument = lastColorInstrument = instrumentsInfos.Find(i => i.id == paint.id);
        }
    }

    void OnClickOutside()
    {
        OnDraw();
        if (state == DrawingGameState.Menu) HideMenu();
    }

    /// <returns>False while he is still talking.</returns>
    protected bool Talk(CharacterGameCommand command)
    {
        if (isSpeakingHelp) return false;
        isSpeakingHelp = true;
        SendCommand(command);
        return true;
    }

    void OnVideoButton(PadController pad) => Finish();

    void Finish()
    {
        endingGame = true;
        Canvas.TakesFingers = false;
        SendCommand(FinishGame);
    }

    public void EndGame()
    {
        endingGame = true;
        SendCommand(CharacterGameCommand.Timeout);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        isSpeakingHelp = false;
        return base.Answered(command, param);
    }

    protected override void BeginPainting() => InitDrawing(fast: false);

    public override void OnFrame()
    {
        if (endingGame || state == DrawingGameState.None) return;
        if (Canvas.Touched) Painting();
        else wasDrawing = false;
        timeFromGameStart += PlayDelta;
        currentInstrument?.time += PlayDelta;
        if (state != DrawingGameState.InGame) return;
        CountPause();
        if (Touches < Praised + Pleasing || Clock.Now < lastPraise + PraiseEvery) return;
        Praised = Touches;
        if (Talk(RightReaction)) lastPraise = Clock.Now;
    }

    void Painting()
    {
        OnDraw();
        currentInstrument?.usageTime += PlayDelta;
        if (wasDrawing) return;
        wasDrawing = true;
        Touches++;
        screenShoter?.CountStroke();
        if (currentInstrument is not { } tool) return;
        tool.touches++;
        if (tool.id >= 1 && Director.CurrentBlock?.commonModel?.isHGL == true) screenShoter?.BrushClicked();
    }

    /// <summary>A hand draws a snail. When there is a photo button, it points there instead.</summary>
    protected virtual void ShowHelpingHand()
    {
        if (PhotoButton is { } button) ShowHand(button);
        else ShowHand(new DragHintMultiplePointsCommand(0, Snail.On(Canvas, Touches)));
    }

    /// <summary>Null until it has come.</summary>
    protected SceneObject? PhotoButton => screenShoter?.screenShotButton is { skin.Object.ActiveInTree: true } button ? button.Object : null;

    protected virtual void OnScreenshotReady(Texture texture)
    {
        outputParameters.screenShot = texture;
        OwnPictures.Keep(texture);
        PhotoTaken?.Invoke(texture);
        Finish();
    }

    protected override void ExitBlock(bool success)
    {
        endingGame = true;
        base.ExitBlock(success);
    }

    public override void RefreshOutputData(bool success)
    {
        outputParameters.time = timeFromGameStart;
        outputParameters.Count(instrumentsInfos);
    }

    public override GameOutputParametersBase GetOutputParameters()
    {
        RefreshOutputData(false);
        return outputParameters;
    }
}
