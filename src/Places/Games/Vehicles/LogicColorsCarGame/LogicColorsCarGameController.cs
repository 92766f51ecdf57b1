using Game.Core.Data;
using Game.Effects.Cameras;
using Game.Flow.Models;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>The rules: the child lays towel to towel, colour to colour, until the road is long enough. The other file has the race along it.</summary>
public sealed partial class LogicColorsCarGameController : GameBaseController
{
    /// <summary>What the host says to who is stuck, on the blackboard.</summary>
    public const string Advice = "advice";
    const int Offered = 4;
    /// <summary>From one offered towel to the next.</summary>
    const float Step = 2.5f;
    /// <summary>How high over them the finger carries one.</summary>
    const float HeldHigh = 0.3f;

    readonly LogicColorsCarGameOutputParameters outputParameters = new();
    CarsGameIntroMode introMode;
    int rounds = 5, helpsSaid;
    float timer;
    Plane plane;
    /// <summary>The greeting is over; a towel was taken and none has joined the road since; meanwhile he was advised; the road is ready; the race has begun.</summary>
    bool gameStarted, isDragging, wasAdvised, waitingStart, rideStarted;

    public LogicColorsCarGameLevel GameLevel { get; set; } = null!;
    public IReadOnlyList<Color> LevelColors { get; set; } = [];
    /// <summary>The towels with which the road begins.</summary>
    public List<LogicColorsCarGameLevelElement> TestElements { get; set; } = [];
    public Template ElementTemplate { get; set; } = null!;
    /// <summary>Where the first offered towel lies.</summary>
    public SceneObject StartPlace { get; set; } = null!;
    /// <summary>What the offered towels lie on.</summary>
    public SceneObject podlojka { get; set; } = null!;
    /// <summary>The camera that shows the road.</summary>
    public Camera Eye { get; set; } = null!;
    public VirtualCamera CCamera { get; set; } = null!;
    public SceneObject Canvas { get; set; } = null!;
    public float hintTimeout { get; set; } = 20;

    /// <summary>The towels on offer.</summary>
    public List<LogicColorsCarGameLevelElement> BuildingElements { get; private set; } = [];

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    /// <summary>Nobody loses: the second one gets his ice cream and his stars.</summary>
    public override int CountCurrentStars() => outputParameters.success ? 3 : rideStarted ? 2 : 0;

    /// <summary>Leaves the place of the game to the scene.</summary>
    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is null) return;
        introMode = gameData.OneOf("introMode", introMode);
        rounds = gameData.Within("rounds", rounds, 1, 1000);
    }

    public override void Init()
    {
        base.Init();
        GameLevel.LevelColors = LevelColors;
        plane = new(Vector3.UnitY, -(StartPlace.Position.Y + HeldHigh));
        foreach (var tile in TestElements)
        {
            tile.Object.Active = true;
            var first = World.Luck.Int(0, LevelColors.Count);
            var second = (first + World.Luck.Int(1, LevelColors.Count)) % LevelColors.Count;
            tile.SetParams(first, second, LevelColors[first], LevelColors[second]);
            GameLevel.AddElement(tile);
        }
        CreateNewElements();
        GameLevel.Init();
        GameLevel.SetCameraInstant();
        Host?.Object.Get<InteractableObject>()?.OnInteractableInput += TouchedHost;
        Silence.After(hintTimeout, HelpToBuild);
        SendCommand(introMode == CarsGameIntroMode.Full ? CharacterGameCommand.StartGame : CharacterGameCommand.SayTask);
    }

    void TouchedHost(InputType type, InteractableObject host)
    {
        if (type != InputType.MouseDown || rideStarted) return;
        _ = new ActionGesture(host.Object.Get<CharacterAnimationController>()!, GestureTypeEnum.GigleOneHand);
        PlaySoundOneShot(Media.Find<Sound>(World.Looks.Of([Sounds.Giggle_1, Sounds.Giggle_2, Sounds.Giggle_3])));
    }

    public override void OnFrame() => outputParameters.time = (int)(timer += PlayDelta);

    // ---- the towels ----

    void CreateNewElements()
    {
        foreach (var tile in BuildingElements) tile.Object.Destroy();
        BuildingElements = [];
        foreach (var plan in GameLevel.GenerateNextElements(Offered))
        {
            var tile = ElementTemplate.Create(StartPlace).Get<LogicColorsCarGameLevelElement>()!;
            (tile.Object.LocalPosition, tile.Object.LocalAngles) = (new(Step * BuildingElements.Count, 0, 0), new(0, plan.angle, 0));
            (tile.Info, tile.Level) = (plan, GameLevel);
            tile.SetParams(plan.Squares[0].Index, plan.Squares[1].Index, plan.Squares[0].Color, plan.Squares[1].Color);
            tile.Taken += ElementTaken;
            tile.Added += ElementAdded;
            GameLevel.AddElementToHint(tile);
            var drag = tile.Object.Get<LogicColorsGameDraggableElement>()!;
            (drag.Plane, drag.platform, drag.Eye) = (plane, podlojka, Eye);
            drag.Tapped += ElementTapped;
            tile.Look.LocalScale = new(0.01f);
            tile.Look.ScaleTo(1, 0.35f).Ease(Ease.BackOut).Delay(0.06f * BuildingElements.Count);
            BuildingElements.Add(tile);
        }
    }

    void ElementTaken(LogicColorsCarGameLevelElement tile)
    {
        if (!gameStarted)
        {
            gameStarted = true;
            SendCommand(CharacterGameCommand.StartGame3);
        }
        isDragging = true;
        HideHand();
        // Only a towel that joins the road gets the child on.
        ChildActed(inVain: true);
    }

    void ElementAdded(LogicColorsCarGameLevelElement tile)
    {
        SendCommand(CharacterGameCommand.RightReaction);
        BuildingElements.Remove(tile);
        outputParameters.solvedParts++;
        isDragging = wasAdvised = false;
        // A road that has run into itself at both ends is long enough.
        if (--rounds > 0 && GameLevel.CanGrow) CreateNewElements();
        else waitingStart = true;
    }

    /// <summary>Who taps a towel sees where it wants to be dragged, or that it fits nowhere.</summary>
    void ElementTapped(LogicColorsCarGameLevelElement tile)
    {
        if (waitingStart) return;
        ChildActed();
        tile.Look.PunchTurn(new Vector3(0, 9, 0), 0.6f);
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Squeak_2));
        if (Places().FirstOrDefault(place => place.Tile == tile) is { Tile: not null } place) ShowHand(tile.Object, place.Side);
    }

    /// <summary>Which of the offered towels fits where.</summary>
    IEnumerable<(LogicColorsCarGameLevelElement Tile, Vector3 Side)> Places() =>
        from end in GameLevel.Ends
        let sides = GameLevel.FreeSides(end)
        where sides.Count > 0
        let tile = BuildingElements.Find(tile => tile.Has(end.ColorIndex))
        where tile is not null
        // Otherwise all roads would be straight.
        select (tile, sides[GameLevel.elements.Count % sides.Count]);

    // ---- help ----

    protected override bool ChildCanAct => gameStarted && !waitingStart && !rideStarted && !BuildingElements.Exists(static tile => tile.Object.Get<LogicColorsGameDraggableElement>()!.isDragging);

    public override Deed Wanted => Racing ? Deed.Tap(Pixel(() => car1.Object.Position))
        : ChildCanAct && Places().FirstOrDefault() is { Tile: not null } next ? Deed.Drag(Pixel(() => next.Tile.Middle), Pixel(() => next.Side)) : default;

    /// <summary>The picture moves while the road grows.</summary>
    Spot Pixel(Func<Vector3> place) => Spot.Of(() => Eye.ToScreen(place()) with { Z = 0 });

    void HelpToBuild()
    {
        // After a towel that didn't fit, the child first hears advice only, and finds the right one himself. If not, the next help shows it.
        if (isDragging && !wasAdvised) wasAdvised = true;
        else ShowHint();
        SetValue(Advice, helpsSaid++ % 2 == 0 ? Voices.ColorRoad_help : Voices.ColorRoad_task);
        SayHelp();
    }

    public void ShowHint()
    {
        if (Places().ToList() is { Count: > 0 } places && World.Luck.Of(places) is var (tile, side)) ShowHand(tile.Object, side);
    }

    public void HideHint() => HideHand();
    public void SayHelp() => SendCommand(CharacterGameCommand.SayHelp);

    // ---- what the friends answer ----

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.SayTask:
                gameStarted = true;
                return false;
            case CharacterGameCommand.RightReaction when waitingStart:
                StartRace();
                return true;
            case CharacterGameCommand.StartGame2:
                StartRoutine(WaitAndStart());
                return true;
            case CharacterGameCommand.FinishGame or CharacterGameCommand.FinishGame2:
                Canvas.Active = false;
                ExitBlock(command == CharacterGameCommand.FinishGame);
                return true;
            default: return false;
        }
    }

    /// <summary>Who comes second isn't comforted as after a lost game, and the next road is longer for him, too.</summary>
    protected override void ExitBlock(bool success)
    {
        outputParameters.success = success;
        Levels.GoOn(Director.CurrentBlock);
        ExitCurrentBlock(outputParameters);
    }
}
