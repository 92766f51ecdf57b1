using Game.Core.Data;
using Game.Ui.Numbers;

namespace Places.Games.Puzzles.Match3DGame;

/// <summary>
/// The rules: two things of one kind on the place are a pair and leave the heap, and a thing of another kind flies back. The game is won when the heap is gone.
/// The other file lays out the heap.
/// </summary>
public sealed partial class Match3DGameController : GameBaseController
{
    readonly Match3DGameOutputParameters outputParameters = new();
    List<Match3DGameDraggableObject> objects = [];
    bool gameActive, timeEnded, firstHintShown;
    float timeout, gameTime;
    int score;

    public Match3DPlace place1 { get; set; } = null!;
    /// <summary>The second spot of the place, where the hand leads the partner.</summary>
    public SceneObject place2 { get; set; } = null!;
    public NumberImage? ScoreCounter { get; set; }
    /// <summary>Makes what shows the time that is left. A game without a limit has none.</summary>
    public Func<NumberImageTimer>? PutTimer { get; set; }
    public NumberImageTimer? TimerImage { get; private set; }

    public Sound? GrabSound { get; set; }
    public Sound? DropSound { get; set; }
    public Sound? PlaceSound { get; set; }
    public Sound? IncorrectSound { get; set; }
    public Sound? MatchSound { get; set; }

    public Match3DGameIntroMode introMode { get; set; }
    /// <summary>Seconds; 0 for no limit.</summary>
    public int timeoutMax { get; set; } = 120;
    /// <summary>Who needs less than so many seconds gets one, two or three stars.</summary>
    public int starScore1 { get; set; }
    public int starScore2 { get; set; }
    public int starScore3 { get; set; }
    /// <summary>Seconds without an action before a hand helps.</summary>
    public float hintTimeout { get; set; } = 20;

    public IReadOnlyList<Match3DGameDraggableObject> Objects => objects;
    public bool GameIsActive() => gameActive;
    public bool TimeEnded() => timeEnded;

    /// <summary>Leaves the place of the game to the scene.</summary>
    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is null) return;
        targetsCount = gameData.Within("targetsCount", targetsCount, 2, 80) / 2 * 2;
        timeoutMax = gameData.Within("timeout", timeoutMax, 0, 3600);
        introMode = gameData.OneOf("introMode", introMode);
        starScore1 = JSonParseUtility.TryGetInt(gameData, "starScore1", starScore1);
        starScore2 = JSonParseUtility.TryGetInt(gameData, "starScore2", starScore2);
        starScore3 = JSonParseUtility.TryGetInt(gameData, "starScore3", starScore3);
        timeout = timeoutMax;
    }

    public override void Init()
    {
        base.Init();
        outputParameters.targetsCount = targetsCount;
        PutWalls();
        Fill();
        if (timeout > 0) TimerImage = PutTimer?.Invoke();
        UIActiveSelf(true);
        Silence.After(hintTimeout, ShowHint);
        SendCommand(introMode == Match3DGameIntroMode.Full ? CharacterGameCommand.StartGame : CharacterGameCommand.SayTask);
    }

    /// <summary>The child begins before the host has said everything.</summary>
    public void StartGameInstant()
    {
        gameActive = true;
        SendCommand(CharacterGameCommand.StartGame2);
    }

    public override void OnFrame()
    {
        if (!gameActive) return;
        CountDown();
        TimerImage?.SetTimeLeft((int)timeout);
        outputParameters.time = (int)(gameTime += PlayDelta);
    }

    void CountDown()
    {
        // Once the last pair has been found, the time can't run out any more.
        if (timeout <= 0 || objects.TrueForAll(thing => thing.Paired)) return;
        timeout = MathF.Max(timeout - Clock.Delta, 0);
        if (timeout == 0) End(CharacterGameCommand.Timeout);
    }

    void End(CharacterGameCommand how)
    {
        (gameActive, timeEnded) = (false, true);
        SendCommand(how);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.SayTask:
                gameActive = !timeEnded;
                return false;
            case CharacterGameCommand.Timeout or CharacterGameCommand.FinishGame:
                UIActiveSelf(false);
                ExitBlock(command == CharacterGameCommand.FinishGame);
                return true;
            default: return false;
        }
    }

    public void UIActiveSelf(bool active)
    {
        ScoreCounter?.Object.Active = active;
        if (active) TimerImage?.SetTimeLeft((int)timeout);
        else
        {
            TimerImage?.Object.Active = false;
            TimerImage?.Plain?.Object.Active = false;
        }
    }

    // ---- what happens to the things ----

    public void ElementDrag()
    {
        PlaySoundOneShot(GrabSound);
        ChildActed();
    }

    public void ElementDrop()
    {
        PlaySoundOneShot(DropSound);
        ChildActed();
    }

    /// <summary>The first one of a pair lies on the place. Who was shown that is now shown its partner.</summary>
    public void ElementPlace()
    {
        PlaySoundOneShot(PlaceSound);
        ChildActed();
        if (!firstHintShown) return;
        firstHintShown = false;
        ShowHint();
    }

    public void ElementIncorrectPlace()
    {
        PlaySoundOneShot(IncorrectSound);
        SendCommand(CharacterGameCommand.WrongReaction);
    }

    public void ElementMatchPlace()
    {
        PlaySoundOneShot(MatchSound);
        ChildActed();
    }

    public void RemoveObject(Match3DGameDraggableObject thing) => objects.Remove(thing);

    public void IncreaseScore()
    {
        outputParameters.score = ++score;
        ScoreCounter?.SetProgress(score);
        if (objects.Count > 0) SendCommand(CharacterGameCommand.RightReaction);
        else
        {
            End(CharacterGameCommand.FinishGame);
            PlayEndGameEffect();
        }
    }

    // ---- help ----

    protected override bool ChildCanAct => gameActive && !objects.Exists(static thing => thing.Held) && objects.Exists(static thing => thing.Loose);

    public override Deed Wanted => ChildCanAct && Partner() is var partner && (partner ?? objects.Find(InReach)) is { } next && InReach(next)
        ? Deed.Drag(Pixel(next.Object), Pixel(partner is null ? place1.Place1 : place2)) : default;

    Vector3 Pixel(SceneObject thing) => MainCamera.ToScreen(thing.Position) with { Z = 0 };

    /// <summary>What is missing on the place; nothing while it is empty.</summary>
    Match3DGameDraggableObject? Partner() => place1.GetPlacedObject(0) is { } first ? objects.Find(thing => thing.Loose && thing.Type == first.Type) : null;

    /// <summary>Whether a finger on its middle finds it, and not something that lies on it.</summary>
    bool InReach(Match3DGameDraggableObject thing)
    {
        var at = Pixel(thing.Object);
        return thing.Loose && ServiceLocator.Resolve<MultiTouchService>()?.GetTouchTarget(at.X, at.Y)?.Object == thing.Object;
    }

    public void ShowHint()
    {
        if (Partner() is { } partner)
        {
            if (!InReach(partner)) partner.ComeUp();
            ShowHand(partner.Object, place2);
            SendCommand(CharacterGameCommand.SayHelp2);
            return;
        }
        var free = objects.FindAll(InReach);
        if (free.Count == 0) return;
        firstHintShown = true;
        ShowHand(World.Luck.Of(free).Object, place1.Place1);
        SendCommand(CharacterGameCommand.SayHelp);
    }

    public void HideHint() => HideHand();

    /// <summary>Who taps a thing sees that it wants to be dragged.</summary>
    public void ShowDrag(Match3DGameDraggableObject thing) => ShowHand(thing.Object, place1.GetPlacedObject(0) is null ? place1.Place1 : place2);

    // ---- the result ----

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByTime(gameTime, starScore3, starScore2, starScore1, slowest: 0);
}
