using Game.Effects.Screens;
using Game.Script.Hints;
using Places.Games.Drawing.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>The child draws with light, and sees it four times. A photo ends the game.</summary>
public sealed class MirrorDrawingGameController : GameBaseController, IDrawGameController, IColorSetGame
{
    /// <summary>From this stroke on, there is a photo button.</summary>
    const int StrokesForPhoto = 5;
    /// <summary>After so many strokes the child is cheered, too. The photo comes later, or it would cut him off.</summary>
    const int StrokesForCheer = 4;
    /// <summary>Seconds of drawing for which the child is cheered, and seconds without a stroke after which he is helped.</summary>
    const float CheerEvery = 5, timeToNextHintMax = 20;

    readonly MirrorDrawingGameOutputParameters outputParameters = new();
    Routine? inspireRoutine;
    float gameTime, timeToNextHint = timeToNextHintMax;
    int touches, starScore1, starScore2, starScore3;
    bool gameStarted, photographed;

    public ScreenShoter screenShoter { get; set; } = null!;
    public MirrorDrawable DrawableController { get; set; } = null!;
    public ColorSelectionPanel colorSelector { get; set; } = null!;
    public DrawingGameUiHidingController panel { get; set; } = null!;
    public DrawModeController? bubblesController { get; set; }
    /// <summary>How the host names each colour, by its id.</summary>
    public IReadOnlyList<string> ColorReplicsIds { get; set; } = [];
    public Action? GameStarted { get; set; }

    protected override bool ChildCanAct => gameStarted && !photographed;
    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override Deed Wanted => !ChildCanAct ? default : panel.photoButtonEnabled ? Deed.Tap(panel.photoButtonElement.Object) : Snail.Stroke(NextSnail);

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        starScore1 = JSonParseUtility.TryGetInt(gameData, "starScore1", starScore1);
        starScore2 = JSonParseUtility.TryGetInt(gameData, "starScore2", starScore2);
        starScore3 = JSonParseUtility.TryGetInt(gameData, "starScore3", starScore3);
    }

    public override void Init()
    {
        base.Init();
        SendCommand(StartGame);
        DrawableController.Init();
        DrawableController.Touched += DrawableControllerTouched;
        DrawableController.Untouched += DrawableControllerUntouched;
        screenShoter.OnScreenshotReady += OnScreenshotReady;
        DrawableController.SetActive(true);
        colorSelector.SetRandomColor();
        Silence.After(8, ShowHelpingHand);
    }

    void DrawableControllerTouched()
    {
        timeToNextHint = timeToNextHintMax;
        outputParameters.tries++;
        panel.photoButtonEnabled = ++touches >= StrokesForPhoto;
        screenShoter.CountStroke();
        inspireRoutine = StartRoutine(Inspire());
        ChildActed();
        // Small children draw many short lines, none of which lasts until the next cheer.
        if (touches % StrokesForCheer == 0) PraisePart();
    }

    void DrawableControllerUntouched() => inspireRoutine?.Stop();

    IEnumerator<Wait> Inspire()
    {
        while (true)
        {
            yield return Wait.Seconds(CheerEvery);
            SendCommand(RightReaction);
        }
    }

    public void SetColor(Color color, int id)
    {
        DrawableController.Pen_Colour = color;
        Log.Info($"color id number {id}, id {ColorReplicsIds[id]}");
        if (!gameStarted) return;
        ChildActed();
        if (canBeInterrupted) SendCommand(SayHelp2, DrawingGameController.ColorReplic, ColorReplicsIds[id]);
    }

    public void DrawModeActiveSelf(bool isActive) => DrawableController.SetActive(isActive);

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case StartGame:
                gameStarted = true;
                GameStarted?.Invoke();
                return false;
            case Complete or FinishGame:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    public override void OnFrame()
    {
        if (photographed) return;
        gameTime += PlayDelta;
        outputParameters.time = (int)gameTime;
        if (!gameStarted) return;
        // A long line is no pause.
        timeToNextHint = inspireRoutine is { Running: true } ? timeToNextHintMax : timeToNextHint - Clock.Delta;
        if (timeToNextHint > 0) return;
        timeToNextHint = timeToNextHintMax;
        SendCommand(SayHelp);
    }

    /// <summary>A hand draws a snail. When there is a photo button, it points there instead.</summary>
    void ShowHelpingHand()
    {
        if (panel.photoButtonEnabled) ShowHand(panel.photoButtonElement.Object);
        else ShowHand(new DragHintMultiplePointsCommand(0, NextSnail));
    }

    IReadOnlyList<Vector3> NextSnail
    {
        get
        {
            var (at, size) = Snails[touches % Snails.Length];
            return [.. Snail.At(at, size, DrawableController.Size).Select(point => DrawableController.Object.ToWorld((point - new Vector2(0.5f)).Deep()))];
        }
    }

    /// <summary>All in one quarter: the others come by themselves.</summary>
    static readonly (Vector2 At, float Size)[] Snails = [(new(0.65f, 0.74f), 0.6f), (new(0.56f, 0.58f), 0.28f), (new(0.8f, 0.62f), 0.28f), (new(0.8f, 0.88f), 0.28f), (new(0.54f, 0.9f), 0.25f)];

    void OnScreenshotReady(Texture texture)
    {
        (outputParameters.screenShot, photographed) = (texture, true);
        OwnPictures.Keep(texture);
        bubblesController?.End();
        DrawableController.SetActive(false);
        panel.SetGameEndFlag();
        SendCommand(Complete);
    }

    protected override void ExitBlock(bool success)
    {
        Log.Info("MirrorDrawingGame: exit block");
        outputParameters.brushClickCount = screenShoter.BrushClickCount;
        base.ExitBlock(success);
    }

    /// <summary>By time. Who takes longer than all scores isn't in a hurry: he gets all three.</summary>
    public override int CountCurrentStars() => Stars.ByTime(gameTime, starScore3, starScore2, starScore1, slowest: 3);
}
