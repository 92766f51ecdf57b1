using Game.Effects.Screens;
using Game.Script.Hints;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.Shared;

public enum DrawingGameState { None, Starting, Menu, InGame }

/// <summary>
/// The rules of free painting: the child does as he likes, the host names the colours, cheers, and helps who pauses. After a few strokes there is a button
/// that takes a photo of the picture, and this ends the game. Colouring has the same rules, and also knows when the page is full.
/// </summary>
public partial class DrawingGameController : PaintingGameController, IDrawGameController, IColorSetGame
{
    /// <summary>The name of a colour, as the rows read it.</summary>
    public const string ColorReplic = "colorReplic";
    /// <summary>From this stroke on, there is a photo button.</summary>
    const int StrokesForPhoto = 5;
    /// <summary>Who pours, or makes short strokes, is cheered after so many, but not again within so many seconds.</summary>
    const int StrokesForCheer = 4, CheerEvery = 20;

    readonly DrawingGameOutputParameters outputParameters = new();
    readonly List<DrawingGameInstrumentLocalParameters> instrumentsInfos = [.. Enumerable.Range(0, 9).Select(id => new DrawingGameInstrumentLocalParameters { id = id })];
    DrawingGameInstrumentLocalParameters currentInstrument = null!;
    float timeFromGameStart, downTime;
    double lastCheer = double.NegativeInfinity;
    int touches, cheered;
    bool endingGame, wasDrawing;

    // ---- what it is made of ----

    public ScreenShoter? screenShoter { get; set; }
    public PaintKitGameControllerGlobal paintKitGameController { get; set; } = null!;
    public DrawingGameUiHidingController? panel { get; set; }
    public ColorSelectionPanel? colorSelectionPanel { get; set; }
    public DrawModeController? bubblesController { get; set; }
    /// <summary>How the host names each colour, by its id.</summary>
    public IReadOnlyList<string> ColorReplicsIds { get; set; } = [];
    public Action? GameStarted { get; set; }

    // ---- how it behaves ----

    /// <summary>Seconds of painting for which the child is cheered.</summary>
    public float downTimeMax { get; set; } = 5;

    public DrawingGameState state { get; private set; }
    protected Paper Canvas => paintKitGameController.canvas!;
    /// <summary>Strokes up to now.</summary>
    protected int Touches => touches;
    /// <summary>Quiet seconds until a hand helps.</summary>
    protected virtual float HandAfter => 8;
    /// <summary>The host doesn't cheer, because he will soon have something to say that matters more.</summary>
    protected virtual bool KeepsQuiet => false;
    protected override bool ChildCanAct => state == DrawingGameState.InGame && !endingGame;
    public override Deed Wanted => !ChildCanAct ? default
        : panel is { photoButtonEnabled: true, photoButtonElement: { } button } ? Deed.Tap(button.Object) : Snail.Stroke(Snail.On(Canvas, touches));

    public override GameOutputParametersBase GetOutputParameters()
    {
        RefreshOutputData(false);
        return outputParameters;
    }

    public override void Init()
    {
        base.Init();
        (endingGame, state) = (false, DrawingGameState.Starting);
        screenShoter?.OnScreenshotReady += OnScreenshotReady;
        paintKitGameController.OnDraw += OnDraw;
        currentInstrument = instrumentsInfos[1];
        SendCommand(StartGame);
        colorSelectionPanel?.SetRandomColor();
        Silence.After(HandAfter, ShowHelpingHand);
    }

    /// <summary>The child may paint.</summary>
    public virtual void InitDrawing()
    {
        state = DrawingGameState.InGame;
        paintKitGameController.Init();
        ForgetPicture();
    }

    public void SetColor(Color color, int id)
    {
        paintKitGameController.SetColor(color, id);
        currentInstrument = instrumentsInfos[id];
        if (state != DrawingGameState.InGame) return;
        OnDraw();
        if (!canBeInterrupted || id >= ColorReplicsIds.Count) return;
        canBeInterrupted = false;
        SendCommand(SayHelp, ColorReplic, ColorReplicsIds[id]);
    }

    public void EndGame()
    {
        endingGame = true;
        SendCommand(CharacterGameCommand.Timeout);
    }

    public void DrawModeActiveSelf(bool isActive) { }

    protected override void BeginPainting()
    {
        InitDrawing();
        GameStarted?.Invoke();
    }

    public override void OnFrame()
    {
        if (endingGame || state == DrawingGameState.None) return;
        if (Canvas.Touched) Painting();
        else (wasDrawing, downTime) = (false, 0);
        timeFromGameStart += PlayDelta;
        currentInstrument.time += PlayDelta;
        outputParameters.time = timeFromGameStart;
        if (state != DrawingGameState.InGame) return;
        CountPause();
        ComparePictures();
    }

    void Painting()
    {
        OnDraw();
        if (!wasDrawing)
        {
            (wasDrawing, touches) = (true, touches + 1);
            currentInstrument.touches++;
            screenShoter?.CountStroke();
            if (touches >= StrokesForPhoto) panel?.photoButtonEnabled = true;
            if (canBeInterrupted && !KeepsQuiet && touches >= cheered + StrokesForCheer && Clock.Now >= lastCheer + CheerEvery) Cheer();
        }
        currentInstrument.usageTime += PlayDelta;
        downTime += Clock.Delta;
        if (downTime >= downTimeMax) Cheer();
    }

    /// <summary>A colour that is chosen meanwhile isn't named, or he would cut himself off.</summary>
    void Cheer()
    {
        (downTime, cheered, lastCheer, canBeInterrupted) = (0, touches, Clock.Now, false);
        SendCommand(RightReaction);
    }

    /// <summary>A hand draws a snail. When there is a photo button, it points there instead.</summary>
    protected virtual void ShowHelpingHand()
    {
        if (panel is { photoButtonEnabled: true, photoButtonElement: { } button }) ShowHand(button.Object);
        else ShowHand(new DragHintMultiplePointsCommand(0, Snail.On(Canvas, touches)));
    }

    /// <summary>The photo of the picture is there.</summary>
    protected virtual void OnScreenshotReady(Texture texture)
    {
        KeepPhoto(texture);
        ExitBlock(true);
    }

    /// <summary>Puts it into the record. From now on nobody paints.</summary>
    protected void KeepPhoto(Texture texture)
    {
        (outputParameters.screenShot, endingGame) = (texture, true);
        bubblesController?.End();
        OwnPictures.Keep(texture);
        Canvas.TakesFingers = false;
        panel?.SetGameEndFlag();
    }

    protected override void ExitBlock(bool success)
    {
        endingGame = true;
        RefreshOutputData(success);
        base.ExitBlock(success);
    }

    public override void RefreshOutputData(bool success) => outputParameters.Count(instrumentsInfos);
}
