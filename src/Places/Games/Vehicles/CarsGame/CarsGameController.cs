using Game.Effects.Cameras;
using Game.Ui;
using Game.Ui.Numbers;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

public enum CarsGameMode { SinglePlayer, MultiPlayer }
public enum CarsGameHintMode { DontShowHint, ShowHint }

/// <summary>The rules: the child lays cards, the postman drives as they say, and the mail has to arrive within a few tries.</summary>
public sealed partial class CarsGameController : GameBaseController
{
    /// <summary>Lines on the blackboard: for whom the mail is, and what he does with it.</summary>
    public const string MailFor = "mailFor", Thanks = "thanks";
    /// <summary>What the child shall do, and what the postman says after a detour.</summary>
    public const string Advice = "advice", Comfort = "comfort";
    const string HostOnBoard = "ZIMBLE";
    const float RoundEnd = 3;
    static readonly string[] Helps = [Voices.Cars_help_1, Voices.Cars_help_2, Voices.Cars_task];

    CarsGameOutputParameters outputParameters = new();
    CarsGameMode gameMode;
    CarsGameIntroMode introMode;
    int roundsMax = 3, levelIndex, starScore1 = 3, starScore2 = 2, starScore3 = 1;
    int roundsLeft = 3, tries = 1, helpsSaid;
    /// <summary>The postman explains, the car drives, and it is clear whether the mail arrives.</summary>
    bool showingIntro, inited, finished;

    /// <summary>A template for each town, easy ones first.</summary>
    public IReadOnlyList<Template> Levels { get; set; } = [];
    /// <summary>Who waits for the mail in each of them.</summary>
    public IReadOnlyList<string> Residents { get; set; } = [];
    public NumberImage? LifesCounter { get; set; }
    public CarsGameUI UI { get; set; } = null!;
    public VirtualCamera CCamera { get; set; } = null!;
    public Shot StaticCamera { get; set; } = null!;
    public Shot IntroCamera { get; set; } = null!;
    public Shot FollowCamera { get; set; } = null!;
    public Sound? GameStartSound { get; set; }
    public Sound? RaceStartSound { get; set; }
    public Sound? WinSound { get; set; }
    public Sound? LoseSound { get; set; }
    /// <summary>Shown where the car has stopped and doesn't know where to go.</summary>
    public SceneObject QuestionSign { get; set; } = null!;
    public SceneObject GameCanvas { get; set; } = null!;
    /// <summary>Seconds in which the child does nothing, until he is shown what to do.</summary>
    public float timeFromLastHintMax { get; set; } = 30;

    public CarsGameLevel Level { get; private set; } = null!;
    public CarsGameHintMode HintMode { get; private set; }
    public static IReadOnlyList<string> SoundBankIds => CarsGameCar.SoundBankIds;

    /// <summary>The steps of the child's car; the first one, which needs no card, isn't told.</summary>
    public Signal<(CarsGameDirection Direction, bool Ok)> CommandExecute { get; set; } = new();
    public Signal<(CarsGameDirection Direction, bool Ok)> CommandFinished { get; set; } = new();
    public Signal LevelLoaded { get; set; } = new();

    /// <summary>Other rows of cards with which the mail arrives.</summary>
    IReadOnlyList<IReadOnlyList<CarsGameDirection>> otherWays = [];

    IReadOnlyList<CarsGameDirection> RightCards => [.. Level.RightRoute.Skip(1)];

    /// <summary>The cards that lead to the goal. Who has begun another good way is helped along that one.</summary>
    IReadOnlyList<CarsGameDirection> Expected
    {
        get
        {
            var (laid, right) = (UI.Route, RightCards);
            return Begins(right) ? right : otherWays.FirstOrDefault(Begins, right);

            bool Begins(IReadOnlyList<CarsGameDirection> way) => way.Take(laid.Count).SequenceEqual(laid);
        }
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => tries <= starScore3 ? 3 : tries <= starScore2 ? 2 : tries <= starScore1 ? 1 : 0;
    protected override bool ChildCanAct => !showingIntro && !inited && !finished;

    public override Deed Wanted => !ChildCanAct ? default : UI.NextStep(Expected) switch
    {
        var (from, to) when to is not null => Deed.Drag(from, to),
        var (button, _) => Deed.Tap(button)
    };

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        roundsLeft = roundsMax = gameData.Within("rounds", roundsMax, 1, 20);
        levelIndex = gameData.Within("level", levelIndex, 0, Levels.Count - 1);
        gameMode = gameData.OneOf("gameMode", gameMode);
        introMode = gameData.OneOf("introMode", introMode);
        HintMode = gameData.OneOf("hintMode", HintMode);
        (starScore1, starScore2, starScore3) = (gameData.Within("starScore1", starScore1, 0, 99), gameData.Within("starScore2", starScore2, 0, 99), gameData.Within("starScore3", starScore3, 0, 99));
        LoadLevel();
    }

    void LoadLevel()
    {
        outputParameters = new() { level = levelIndex, rounds = [.. Enumerable.Range(0, roundsMax).Select(_ => new CarsGameRoundOutputParameters())] };
        Level = Levels[levelIndex].Create(Object).Get<CarsGameLevel>()!;
        Level.Init();
        currentRound = 0;
        if (gameMode == CarsGameMode.SinglePlayer)
        {
            Level.EnemyCar?.Active = false;
            var firstTurn = Level.GetClosestRoadElement(Level.PlayerCar.Position)!.GetNextTurnElement(Level.RightRoute[0]);
            otherWays = [.. CarsGameLevel.FindWays(firstTurn, Level.CommandsCount)];
        }
        foreach (var (placement, shot) in new[] { (Level.StaticCamera, StaticCamera), (Level.IntroCamera, IntroCamera), (Level.FollowCamera, FollowCamera) })
            if (placement is not null) (shot.Object.Position, shot.Object.Turn) = (placement.Position, placement.Turn);
        Level.Character?.Object.Get<InteractableObject>()?.OnInteractableInput += TouchedPostman;
        LevelLoaded.Send();
    }

    public override void Init()
    {
        base.Init();
        CCamera.SetState(CameraType.Static, needSave: true, 0);
        UI.CommandSlotsCount = Level.CommandsCount;
        LifesCounter?.SetProgress(roundsLeft);
        Silence.After(timeFromLastHintMax, ShowHelp);
        BeginIntro();
        PlaySoundOneShot(GameStartSound);
    }

    // ---- the beginning ----

    void BeginIntro()
    {
        SetValue(HostOnBoard, Level.Character?.Object);
        SetValue(MailFor, $"Cars.{Residents[levelIndex]}.mail");
        SetValue(Thanks, $"Cars.{Residents[levelIndex]}.thanks");
        SetValue(Advice, Voices.Cars_task);
        // Only now, because at the start of a scene all friends put on their own hats.
        After(0.1f, () => Level.Character?.Object.Get<CharacterCustomization>()?.Change(CustomizationGroup.Head, "Cap"));
        showingIntro = true;
        if (introMode == CarsGameIntroMode.Short)
        {
            ShowGameView();
            SendCommand(OneOrTwo(CharacterGameCommand.SayHelp, CharacterGameCommand.SayHelp2));
            return;
        }
        UI.Hide();
        LifesCounter?.Object.Active = false;
        CCamera.SetState(CameraType.LookAtTarget, needSave: true, 1);
        SendCommand(OneOrTwo(CharacterGameCommand.StartGame, CharacterGameCommand.StartGame2));
    }

    CharacterGameCommand OneOrTwo(CharacterGameCommand one, CharacterGameCommand two) => gameMode == CarsGameMode.SinglePlayer ? one : two;

    /// <summary>The whole town, with the postman in his car, and the cards.</summary>
    void ShowGameView()
    {
        CCamera.SetState(CameraType.Static, needSave: true, 0);
        Board();
        LifesCounter?.Object.Active = true;
        UI.Show();
    }

    /// <summary>A gesture has perhaps taken his hands off the wheel.</summary>
    void Board()
    {
        if (Level.Character?.Object.Get<CharacterAnimationController>() is not { } postman || Level.PlayerCar.Get<CarsGameCar>()!.CharacterSitPlace is not { } seat) return;
        _ = new ActionSitInCar(postman, seat);
        _ = new ActionLookAt(postman, Camera.Main?.Object);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2:
                // A quick child is on the road before the greeting is over.
                if (inited) return false;
                if (showingIntro) ShowGameView();
                SendCommand(OneOrTwo(CharacterGameCommand.StartGame3, CharacterGameCommand.StartGame4));
                ShowNextStep();
                return true;
            case CharacterGameCommand.SayHelp or CharacterGameCommand.SayHelp2 or CharacterGameCommand.StartGame3 or CharacterGameCommand.StartGame4:
                showingIntro = false;
                return false;
            case CharacterGameCommand.FinishGame:
                told = true;
                return false;
            default: return false;
        }
    }

    void TouchedPostman(InputType type, InteractableObject postman)
    {
        // He gets in at once, and goes on with what he is saying.
        if (type == InputType.MouseDown && showingIntro) ShowGameView();
    }

    /// <summary>The child has understood and wants to begin.</summary>
    public void CloseIntro()
    {
        if (!showingIntro) return;
        SendCommand(CharacterGameCommand.Idle);
        ShowGameView();
        EndIntro();
    }

    public void EndIntro()
    {
        showingIntro = false;
        UIAction();
    }

    // ---- help ----

    /// <summary>The child has done something.</summary>
    public void UIAction()
    {
        UI.HideHint();
        Silence.Restart();
    }

    /// <summary>The hand drags from one thing to the other, or taps the first one. With nothing it goes away.</summary>
    public void Point(SceneObject? from, SceneObject? to = null)
    {
        if (from is null) HideHand();
        else if (to is null) ShowHand(from);
        else ShowHand(from, to);
    }

    void ShowHelp()
    {
        showingIntro = true;
        ShowNextStep();
        SetValue(Advice, UI.NextStep(Expected).To is null ? Voices.Cars_horn : Helps[helpsSaid++ % Helps.Length]);
        SendCommand(OneOrTwo(CharacterGameCommand.StartGame3, CharacterGameCommand.StartGame4));
    }

    /// <summary>The hand lays the next card of the right way, or blows the horn.</summary>
    public void ShowNextStep()
    {
        var expected = Expected;
        if (UI.NextStep(expected) is not (_, { } slot)) UI.ShowTapHint();
        else if (UI.Slots.ToList().IndexOf(slot) is var at) UI.ShowDragHint(expected[at], at);
    }

    /// <summary>Notes how many cards lie as they should.</summary>
    public void RefreshGeneratedRoute(IReadOnlyList<CarsGameDirection> route) =>
        outputParameters.rounds[currentRound].userRightCount = route.Zip(RightCards).TakeWhile(pair => pair.First == pair.Second).Count();
}
