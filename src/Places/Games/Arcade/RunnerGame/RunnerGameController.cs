using Game.Characters.Commands.Speaking;
using Game.Effects;
using Game.Effects.Cameras;
using Game.Script.Hints;
using Game.Ui.Progress;

namespace Places.Games.Arcade.RunnerGame;

/// <summary>
/// He runs round the planet, and rows of bushes come towards him. Two pads lead him from lane to lane, past the bushes and to the strawberries. The game is over when he has enough of them.
/// </summary>
public sealed partial class RunnerGameController : GameBaseController, IScrollerGameController
{
    const float runSpeedKoeficient = 2, strafeSpeedKoeficient = 2;
    /// <summary>Seconds without a touch after which the hand shows the way.</summary>
    const float Patience = 5;
    /// <summary>Seconds that a child takes for each lane, and how far beside the runner he taps, in pixels.</summary>
    const float Step = 1, Beside = 260;

    static readonly string[] ReplicsLeft = [Voices.Game_Runner_Zimble_nalevo, Voices.Game_Runner_Zimble_vlevo, Voices.Game_Runner_Zimble_levee];
    static readonly string[] ReplicsRight = [Voices.Game_Runner_Zimble_napravo, Voices.Game_Runner_Zimble_vpravo, Voices.Game_Runner_Zimble_pravee];

    readonly RunnerGameOutputParameters outputParameters = new();
    int roadsCount = 5, roundsCount = 5, obstaclesCountMin = 3, obstaclesCountMax = 4;
    float runSpeed = 1, strafeSpeed = 1, obstaclesRangeMin = 8, obstaclesRangeMax = 12, prizeRatio = 30;
    float rangeToNextObstacles, timeFromGameStart, lastTouch, lastStep;
    bool gameActive;
    int rightAnswers;
    InteractableObject? shown, told;
    CharacterCommandSpeak? way;

    /// <summary>The one who runs.</summary>
    public SceneObject character { get; set; } = null!;
    public RunnerGameBackground background { get; set; } = null!;
    public ProgressBar? progressBar { get; set; }
    /// <summary>Makes the bar when the block has said how many strawberries there are.</summary>
    public Func<int, ProgressBar>? MakeBar { get; set; }
    public InteractableObject leftButton { get; set; } = null!;
    public InteractableObject rightButton { get; set; } = null!;
    /// <summary>Where he runs in the outermost lanes.</summary>
    public SceneObject LeftSide { get; set; } = null!;
    public SceneObject RightSide { get; set; } = null!;
    /// <summary>Each strawberry goes on with this song, and then circles around him.</summary>
    public StarSong? Song { get; set; }
    public BerryMoons? Moons { get; set; }

    /// <summary>The lane in which he runs, or to which he is on his way.</summary>
    public int currentRoad { get; private set; } = 2;
    /// <summary>For each row ahead the lane of its strawberry, or -1.</summary>
    public IReadOnlyList<int> path => [.. background.ObstacleGroups.Where(row => !row.Passed).Select(row => row.Prize)];

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is not null)
        {
            roadsCount = gameData.Within("roadsCount", roadsCount, 3, 9);
            roundsCount = gameData.Within("roundsCount", roundsCount, 1, 99);
            // One lane always stays free.
            obstaclesCountMin = gameData.Within("obstaclesMin", obstaclesCountMin, 0, roadsCount - 1);
            obstaclesCountMax = gameData.Within("obstaclesMax", obstaclesCountMax, obstaclesCountMin + 1, roadsCount);
            runSpeed = gameData.Within("runSpeed", runSpeed, 0.1f, 20);
            strafeSpeed = gameData.Within("strafeSpeed", strafeSpeed, 0.1f, 20);
            obstaclesRangeMin = gameData.Within("obstaclesRangeMin", obstaclesRangeMin, 4, 180);
            obstaclesRangeMax = gameData.Within("obstaclesRangeMax", MathF.Max(obstaclesRangeMin, obstaclesRangeMax), obstaclesRangeMin, 180);
            prizeRatio = gameData.Within("prizeRatio", prizeRatio, 1, 100);
        }
        runSpeed *= runSpeedKoeficient;
        strafeSpeed *= strafeSpeedKoeficient;
    }

    public override void OnStart()
    {
        progressBar ??= MakeBar?.Invoke(roundsCount);
        progressBar?.SetProgress(rightAnswers, roundsCount);
        background.Init(roadsCount);
        initPos = character.Position;
    }

    public override void Init()
    {
        base.Init();
        (defaultCharacterPosition, currentRoad, rightAnswers) = (character.Position, 2, 0);
        progressBar?.SetProgress(rightAnswers, roundsCount);
        Silence.After(12, () => SendCommand(CharacterGameCommand.SayHelp));
        SendCommand(CharacterGameCommand.StartGame);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                VirtualCamera.Instance?.SetState(CameraType.ZoomOutScene, needSave: false, time: 1.5f);
                canBeInterrupted = true;
                _ = new ActionScrollerGameStart(animationController, OnStartGameComplete);
                return false;
            case CharacterGameCommand.Complete:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    void OnStartGameComplete()
    {
        gameActive = true;
        Run();
        StopListening();
        leftButton.OnInteractableInput += OnLeftButton;
        rightButton.OnInteractableInput += OnRightButton;
        ShowPads(true);
        animationController.TriggerEnter += CollisionEnter;
    }

    void StopListening()
    {
        leftButton.OnInteractableInput -= OnLeftButton;
        rightButton.OnInteractableInput -= OnRightButton;
        if (character.Alive() is not null) animationController.TriggerEnter -= CollisionEnter;
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        Clear();
        StopListening();
    }

    /// <summary>The game stands still from now on.</summary>
    public void Clear() => gameActive = false;

    void ShowPads(bool show)
    {
        foreach (var pad in new[] { leftButton.Object, rightButton.Object })
        {
            if (!show)
            {
                pad.ScaleTo(0, 0.3f).Ease(Ease.BackIn).Then(() => pad.Active = false);
                continue;
            }
            pad.Active = true;
            pad.Get<BumpEffect>()!.Bump();
        }
    }

    public override void OnFrame()
    {
        if (!gameActive) return;
        if (Host.Alive() is null)
        {
            Clear();
            return;
        }
        if (waits && !IsBesideABush) Run();
        KeepRunning();
        if (isRunning && !isFalling) Move(runSpeed * Clock.Delta);
        if (tellsWay && !isFalling && !IsInARow && !CharactersService.SomebodySpeaks) SpeakNextRoad();
        timeFromGameStart += PlayDelta;
        lastTouch += Clock.Delta;
        lastStep += Clock.Delta;
        outputParameters.time = timeFromGameStart;
        ShowTheWay();
    }

    public float GetCurrentSpeed() => runSpeed;

    /// <summary>Who falls rolls on, in metres.</summary>
    void IScrollerGameController.Move(float distance) => Move(distance / NightPlanet.Radius / Calc.ToRadians);

    /// <param name="distance">How far the planet turns, in degrees.</param>
    public void Move(float distance)
    {
        background.Move(distance);
        rangeToNextObstacles -= distance;
        if (rangeToNextObstacles > 0 || !gameActive) return;
        var first = background.ObstacleGroups.Count == 0;
        rangeToNextObstacles = World.Luck.Float(obstaclesRangeMin, obstaclesRangeMax);
        var prize = World.Luck.Float() < prizeRatio / 100;
        background.CreateObstacles(World.Luck.Int(0, roadsCount), roadsCount, obstaclesCountMin, obstaclesCountMax, prize, 0);
        tellsWay |= first;
    }

    /// <summary>Says to which side he wants when a strawberry is ahead.</summary>
    public void SpeakNextRoad()
    {
        tellsWay = false;
        if (isBeingInterrupted || Table?.IsNeeded(currentCommand) == true || path is not [>= 0, ..] || WantedPad is not { } pad) return;
        (told, way) = (pad, new(Host!, World.Looks.Of(pad == rightButton ? ReplicsRight : ReplicsLeft), showSubtitles: false));
    }

    /// <summary>The lane where a child who understands the game would want him now: where the next strawberry lies, if he gets there in time, or the nearest free one.</summary>
    int WantedRoad
    {
        get
        {
            if (background.ObstacleGroups.Find(row => !row.Passed) is not { } next) return currentRoad;
            var steps = background.RangeTo(next) / runSpeed / Step - 0.5f;
            if (next.Prize >= 0 && Math.Abs(next.Prize - currentRoad) <= steps) return next.Prize;
            return NearestFree(next);
        }
    }

    /// <summary>Of two that are equally near, the one with the strawberry.</summary>
    int NearestFree(ObstaclesGroup row) =>
        Enumerable.Range(0, roadsCount).Where(road => row.Obstacles[road].Alive()?.Get<Bush>() is null).MinBy(road => 2 * Math.Abs(road - currentRoad) - (road == row.Prize ? 1 : 0));

    /// <summary>Between two bushes one runs straight on.</summary>
    bool IsInARow => background.ObstacleGroups.Exists(row => row.Passed && background.RangeTo(row) > -2);

    InteractableObject? WantedPad => !gameActive || WantedRoad == currentRoad || IsInARow ? null : WantedRoad < currentRoad ? leftButton : rightButton;

    /// <summary>He taps beside the runner, once for each lane.</summary>
    public override Deed Wanted => WantedPad is { } pad ? Deed.Tap(Spot.Of(Screen.Width / 2f + (pad == leftButton ? -Beside : Beside), 400), Step - lastStep) : default;

    /// <summary>To whoever hasn't touched the pads for a while the hand shows the right one.</summary>
    void ShowTheWay()
    {
        var pad = lastTouch < Patience || isFalling ? null : WantedPad;
        if (pad == shown) return;
        shown = pad;
        if (pad is null)
        {
            HideHand();
            return;
        }
        // The pad itself is half the picture.
        ShowHand(pad.Object.GetBelow<Sprite>()!.Object);
        if (pad == told) return;
        // Nobody says "left" while the hand shows right.
        if (way is { Running: true }) way.Cancel();
        tellsWay = true;
    }

    protected override bool ChildCanAct => gameActive && !isFalling;

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override void RefreshOutputData(bool success) => (outputParameters.prizesCollected, outputParameters.falls) = (rightAnswers, falls);

    protected override void ExitBlock(bool success)
    {
        RefreshOutputData(success);
        base.ExitBlock(success);
    }
}
