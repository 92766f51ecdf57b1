using Places.Games.Learning.Shared;

namespace Places.Games.Learning.GeometryGame;

/// <summary>
/// The rules: each figure belongs to the place of its size. A round has six figures of one kind, and the next round another kind.
/// The other file builds the rounds.
/// </summary>
public sealed partial class GeometryGameController : GameBaseController
{
    /// <summary>The names on the blackboard: the line for the kind of figure, and the one for a mistake.</summary>
    public const string Kind = "taskMessage1", Mistake = "taskMessage2";

    readonly GeometryGameOutputParameters outputParameters = new();
    bool gameActive;
    float time;

    /// <summary>Seconds without an action before a hand helps.</summary>
    public float hintTimeout { get; set; } = 20;
    /// <summary>Washes the figures away. It calls back when it is over them.</summary>
    public Action<Action>? Wave { get; set; }
    public Template? placeFigureEffect { get; set; }
    public Sound? shakeScreenSound { get; set; }
    public Sound? takeFigureSound { get; set; }
    public Sound? releaseFigureSound { get; set; }
    public Sound? correctAnswerSound { get; set; }
    public Sound? wrongAnswerSound { get; set; }

    public override void Init()
    {
        base.Init();
        CreateFigures();
        Silence.After(hintTimeout, ShowHint);
        SendCommand(CharacterGameCommand.StartGame);
    }

    protected override bool ChildCanAct => gameActive && figures.Exists(figure => !figure.placed) && figures.TrueForAll(figure => !Answer(figure).Held);

    public override Deed Wanted => ChildCanAct && figures.Find(IsFree) is { } figure ? Deed.Drag(figure.Object, PlaceOf(figure).Object) : default;

    static GeometryGameDraggableAnswer Answer(GeometryGameFigure figure) => figure.Object.Get<GeometryGameDraggableAnswer>()!;
    static bool IsFree(GeometryGameFigure figure) => !figure.placed && Answer(figure).Enabled;
    static bool Fits(GeometryGameFigure figure, GeometryGameFigure place) => Calc.Near(figure.Size, place.Size);
    GeometryGameFigure PlaceOf(GeometryGameFigure figure) => figurePlaces.Find(place => Fits(figure, place))!;

    void Dragged(GeometryGameDraggableAnswer answer)
    {
        var figure = answer.Object.Get<GeometryGameFigure>()!;
        figure.Object.Get<TooBigHouse>()!.Leave();
        figure.Object.Get<AdditionGameMoveEffect>()!.Cancel();
        figure.Take();
        PlaySoundOneShot(takeFigureSound);
        if (!ShowsDrag) HideHand();
        // Until a crab has it.
        ChildActed(inVain: true);
    }

    void Dropped(GeometryGameDraggableAnswer answer)
    {
        var figure = answer.Object.Get<GeometryGameFigure>()!;
        figure.Put();
        if (figurePlaces.FindLast(place => !place.placed && Covers(place, figure.Object.LocalPosition)) is not { } place)
        {
            PlaySoundOneShot(releaseFigureSound);
            GoHome(figure);
            return;
        }
        ChildActed();
        if (Fits(figure, place)) Right(answer, figure, place);
        else Wrong(figure, place);
    }

    /// <summary>Small prints are as easy to hit as large ones.</summary>
    bool Covers(GeometryGameFigure place, Vector3 point)
    {
        var away = Vector3.Abs(point - place.basePos);
        return MathF.Max(away.X, away.Y) < baseSizeMax / 2;
    }

    void Right(GeometryGameDraggableAnswer answer, GeometryGameFigure figure, GeometryGameFigure place)
    {
        figure.Object.LocalPosition = place.basePos;
        // Fingers reach the loose ones first.
        figure.Object.Place = 0;
        (answer.placed, figure.placed, place.placed) = (true, true, true);
        MoveIn(figure, place);
        figure.Object.Punch(0.12f * figure.Size, 0.5f);
        outputParameters.userRightCount++;
        if (placeFigureEffect?.Create(figure.Object.Parent) is { } stars)
        {
            stars.LocalPosition = place.basePos;
            stars.Destroy(after: 2);
        }
        PlaySoundOneShot(correctAnswerSound);
        TryEndLevel();
    }

    void Wrong(GeometryGameFigure figure, GeometryGameFigure place)
    {
        outputParameters.userWrongCount++;
        PlaySoundOneShot(releaseFigureSound);
        PlaySoundOneShot(wrongAnswerSound);
        var tooBig = figure.Size > place.Size;
        if (tooBig) figure.Object.Get<TooBigHouse>()!.Swallow(place, () => GoHome(figure));
        else GoHome(figure);
        SendCommand(CharacterGameCommand.WrongReaction, Mistake, tooBig ? Voices.GeometryGame_big : Voices.GeometryGame_small);
    }

    static void GoHome(GeometryGameFigure figure) => Answer(figure).MoveTo(figure.basePos);

    void TryEndLevel()
    {
        if (figures.Exists(figure => !figure.placed))
        {
            SendCommand(CharacterGameCommand.RightReaction);
            return;
        }
        currentRound++;
        SendCommand(currentRound < totalRounds ? CharacterGameCommand.SayHelp3 : CharacterGameCommand.FinishGame);
        PlayEndGameEffect();
    }

    public void HideHint() => HideHand();

    void ShowHint()
    {
        var figure = World.Luck.Of(figures.FindAll(IsFree));
        ShowHand(figure.Object, PlaceOf(figure).Object);
    }

    public override void OnFrame()
    {
        if (gameActive) outputParameters.time = (int)(time += PlayDelta);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2:
                gameActive = true;
                Scatter();
                SendCommand(command == CharacterGameCommand.StartGame ? CharacterGameCommand.SayHelp : CharacterGameCommand.SayHelp2);
                return true;
            case CharacterGameCommand.SayHelp3:
                CreateFigures();
                SendCommand(CharacterGameCommand.StartGame2);
                return true;
            case CharacterGameCommand.FinishGame:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByMistakes(outputParameters.userWrongCount, outputParameters.userRightCount, one: 0.7f, two: 0.5f);
}
