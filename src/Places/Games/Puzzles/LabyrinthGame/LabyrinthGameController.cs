using Game.Animation;
using Game.Animation.Actions;
using Game.Core.Data;
using Game.Effects.Cameras;

namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>
/// The rules: the child draws a way from cell to cell, and the runner follows it. With prizes the gate opens when he has all of them. Behind each gate somebody is found.
/// The other file draws the ways and shows hints.
/// </summary>
public sealed partial class LabyrinthGameController : GameBaseController
{
    /// <summary>The line for who is found, on the blackboard.</summary>
    public const string Found = "found";

    /// <summary>After so many cells the runner cries out for joy: a small child may need minutes for a maze.</summary>
    const int StepsForCheer = 8;

    LabyrinthGameOutputParameters outputParameters = new();
    bool gameActive;
    float time, roundTime;
    int width = 8, height = 6, prizesLeft, dwellers = World.Looks.Int(0, 2), eaten;

    public CharacterBehaviorController Character { get; set; } = null!;
    CharacterAnimationController Runner => Character.Object.Get<CharacterAnimationController>()!;
    public MazeSpawnerHorizontal MazeSpawner { get; set; } = null!;
    public LabyrinthPathDrawer PathDrawer { get; set; } = null!;
    public Sound? WinSound { get; set; }
    public IReadOnlyList<Sound?> EatSounds { get; set; } = [];
    /// <summary>Who can live in a maze. Another one does in the next.</summary>
    public IReadOnlyList<Template> Dwellers { get; set; } = [];
    public VirtualCamera CCamera { get; set; } = null!;
    /// <summary>They move to the middle of the maze.</summary>
    public IReadOnlyList<SceneObject> Cameras { get; set; } = [];
    /// <summary>The shot in which he finds somebody, and its place as seen from the exit.</summary>
    public SceneObject MeetingCamera { get; set; } = null!;
    public Vector3 MeetingView { get; set; }
    /// <summary>Hides how the next maze takes the place of the last one.</summary>
    public HedgeCurtain Curtain { get; set; } = null!;
    public IReadOnlyList<LabyrinthGameDifficulty> DifficultySettings { get; set; } = [];

    public int roundsCount { get; set; } = 1;
    public int prizesCountMin { get; set; } = 1;
    /// <summary>One more than the most prizes of a round.</summary>
    public int prizesCountMax { get; set; } = 2;
    public LabirinthGameMode gameMode { get; set; }
    public int difficulty { get; set; } = 1;
    /// <summary>Seconds without an action before a hand helps.</summary>
    public float timeFromLastActionMax { get; set; } = 15;

    LabyrinthGameRoundOutputParameters Round => outputParameters.rounds[currentRound];

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is null) return;
        roundsCount = gameData.Within("rounds", roundsCount, 1, 20);
        gameMode = gameData.OneOf("gameMode", gameMode);
        prizesCountMin = gameData.Within("prizesMin", prizesCountMin, 0, 20);
        prizesCountMax = gameData.Within("prizesMax", prizesCountMax, 0, 20);
        difficulty = gameData.Within("difficulty", difficulty, 1, 3);
    }

    public override void Init()
    {
        base.Init();
        // A single tap that leads nowhere tells that he doesn't know how to draw.
        Object.Get<DragHelp>()!.Enough = 1;
        outputParameters.rounds = [.. Enumerable.Range(0, roundsCount).Select(static _ => new LabyrinthGameRoundOutputParameters())];
        // A finger finds the cell beneath him.
        Runner.BeTouchable(false);
        CreateRound();
        Silence.After(timeFromLastActionMax, Help);
        SendCommand(gameMode == LabirinthGameMode.WithPrizes ? CharacterGameCommand.StartGame2 : CharacterGameCommand.StartGame);

        CCamera.SetState(height switch
        {
            >= 8 => CameraType.StaticSwitchOff, 7 => CameraType.Static, 6 => CameraType.LookAtTarget, 5 => CameraType.ZoomInScene, _ => CameraType.ZoomOutScene
        }, needSave: true, time: 0);
        var middle = (MazeSpawner.GetCell(0, 0).Object.Position.X + MazeSpawner.GetCell(width - 1, 0).Object.Position.X) / 2;
        foreach (var camera in Cameras) camera.Position = camera.Position with { X = middle };
    }

    void CreateRound()
    {
        GenerateMaze();
        roundTime = 0;
        Character.Object.Position = MazeSpawner.GetEntrancePoint();
        Character.Object.Active = true;
        RunTo(MazeSpawner.GetStartPoint(), 4, () =>
        {
            FaceChild();
            gameActive = true;
        });
    }

    /// <summary>Nothing may keep him from arriving, or the game would stand still.</summary>
    void RunTo(Vector3 place, float speed, Action arrived) => _ = new ActionTune(Runner, place, place, MoveType.Run, arrived, () =>
    {
        Character.Object.Position = place;
        arrived();
    }, speed);

    /// <param name="aside">To which side he looks a little, positive to the right.</param>
    void FaceChild(float aside = 0.3f) => _ = new ActionRotateAnimated(Runner, Character.Object.Position + new Vector3(aside, 0, -1));

    void GenerateMaze()
    {
        var level = Math.Clamp(difficulty, 1, 3);
        var screen = (float)Screen.Width / Screen.Height;
        if (DifficultySettings.First(setting => setting.difficulty == level).MapSizes.LastOrDefault(size => screen > size.screenResolutionCap) is { } size)
            (width, height) = (size.width, size.height);
        prizesLeft = gameMode == LabirinthGameMode.WithPrizes ? Math.Clamp(World.Luck.Int(prizesCountMin, prizesCountMax), 0, width * height - 1) : 0;
        MazeSpawner.Generate(this, prizesLeft, width, height);
        if (prizesLeft > 0) MazeSpawner.OpenGate(false);
        else MazeSpawner.OpenInstant();

        cells.Clear();
        for (var x = 0; x < width; x++) for (var y = 0; y < height; y++) cells.Add(MazeSpawner.GetCell(x, y));
        foreach (var cell in cells.Append(MazeSpawner.GetExitCell())) cell.Object.Get<InteractableObject>()!.OnInteractableInput += OnMazeCellInput;
        Settle();
    }

    /// <summary>Somebody lives at the end of a wrong way, or, where there is none, beside the right one.</summary>
    void Settle()
    {
        if (Dwellers.Count == 0) return;
        var way = FindPath(cells[0], MazeSpawner.GetExitCell()) ?? [];
        var free = cells.Where(cell => cell != cells[0] && cell.prize is null).OrderBy(cell => way.Contains(cell)).ThenBy(static cell => cell.Neightbors.Count).ToList();
        if (free.Count == 0) return;
        var dweller = Dwellers[dwellers++ % Dwellers.Count].Create(free[0].Object);
        // So neither the hedge before him nor the one behind him hides him.
        dweller.LocalPosition = new(0.1f, 0, -0.25f);
        dweller.GetBelow<MazeDweller>()!.Listen(free[0].Object.Get<InteractableObject>()!);
    }

    public override void OnFrame()
    {
        if (!gameActive) return;
        outputParameters.time = (int)(time += PlayDelta);
        Round.time = (int)(roundTime += PlayDelta);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2:
                if (!isDrawingPath && currentMoveCommand is null && gameActive) ShowHint();
                return false;
            case CharacterGameCommand.Complete:
                EndRound();
                return true;
            default: return false;
        }
    }

    // ---- what the runner tells ----

    public void StepDone()
    {
        if (++Round.steps % StepsForCheer == 0) Exclaim("EmotionJoy");
        // Who taps from cell to cell gets on, too, and need not be shown how to draw.
        ChildActed(right: true);
    }

    /// <summary>He has reached a strawberry. While he only waits for his way, he leaves it alone.</summary>
    public void Eat(Vector3 berry)
    {
        if (currentMoveCommand is null) return;
        Strawberries.Feed(Character.Object, berry);
        if (eaten++ % 3 == 0) PlaySoundOneShot(EatSounds[eaten / 3 % EatSounds.Count]);
    }

    public void CollectPrize()
    {
        Round.prizesCollected++;
        if (--prizesLeft <= 0) MazeSpawner.OpenGate(true);
        else SendCommand(CharacterGameCommand.SayHelp3);
    }

    void LeaveMaze()
    {
        gameActive = false;
        (Round.success, isDrawingPath) = (true, false);
        PathDrawer.Cancel();
        HideHand();
        MeetingCamera.Position = MazeSpawner.GetExitPoint() + MeetingView;
        CCamera.SetState(CameraType.LookAtTarget2, needSave: false, time: 1.2f);
        RunTo(MazeSpawner.GetExitPoint(), 5, () =>
        {
            FaceChild(aside: -0.8f);
            PlaySound(WinSound);
            var hideout = MazeSpawner.Exit.Object.GetBelow<Hideout>()!;
            hideout.Cheer();
            if (currentRound == roundsCount - 1) PlayEndGameEffect();
            SendCommand(CharacterGameCommand.Complete, Found, hideout.Line);
        });
    }

    void EndRound()
    {
        if (currentRound >= roundsCount - 1)
        {
            ExitBlock(true);
            return;
        }
        Curtain.Pass(() =>
        {
            currentRound++;
            MazeSpawner.Reset();
            CCamera.Restore();
            CreateRound();
        });
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => 3;
}
