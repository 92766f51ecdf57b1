using Game.Script.Hints;
using Places.Games.Arcade.Shared;
using static Places.Games.Arcade.SkyscraperGame.SkyScrapperHandlePosControl;

namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>The rules: a floor swings on a rope, a touch drops it, and it has to land on the one below. After three falls the game is over.</summary>
public sealed partial class SkyscraperGameController : GameBaseController, INodeActivated
{
    /// <summary>Variables on the blackboard: which greeting is played, how many floors stand, and what Zimble says about them.</summary>
    public const string IntroMode = "introMode", FloorsNow = "currentFloor", Right = "rightReaction", Wrong = "wrongReaction", Done = "completeReaction";

    const int RightReactionCount = 3, WrongReactionCount = 8, CompleteReactionCount = 6, MaxFloors = 12;
    const float hadleMaxAngleDefault = 30, handleSpeedDefault = 20;
    /// <summary>A floor that lies less than this off, as a share of its width, lies exactly.</summary>
    const float Exact = 0.1f;
    /// <summary>Seconds that the rope needs to come down, that a floor needs to fall, and in which the house comes to rest.</summary>
    const float Hanging = 1.5f, Falling = 0.8f, Resting = 1.5f;

    static readonly string[] ReplicsIds =
    [
        Voices.Game_Skyscraper_Zimble_u_nas_otlichno_p, Voices.Game_Skyscraper_Zimble_da_molodchina, Voices.Game_Skyscraper_Zimble_da_ty_nastoyashij,
        Voices.Game_Skyscraper_Zimble_eshe_raz_davaj_p, Voices.Game_Skyscraper_Zimble_bobry_treniruyut, Voices.Game_Skyscraper_Zimble_eh_opyat_upalo,
        Voices.Game_Skyscraper_Zimble_nu_ka_eshe_razok, Voices.Game_Skyscraper_Zimble_nu_chto_zh__nachne, Voices.Game_Skyscraper_Zimble_nichego_my_bystr,
        Voices.Game_Skyscraper_Zimble_eh_nu_nichego, Voices.Game_Skyscraper_Zimble_snachala_davaj_p,
        Voices.Game_Skyscraper_Zimble_da_poluchilos, Voices.Game_Skyscraper_Zimble_vot_eto_domik, Voices.Game_Skyscraper_Zimble_takoj_vysokoj_h,
        Voices.Game_Skyscraper_Zimble_naznachayu_tebya_p, Voices.Game_Skyscraper_Zimble_takoj_vysokoj_h, Voices.Game_Skyscraper_Zimble_otlichno_poluchil
    ];
    static readonly string[] rightReactionReplics = ReplicsIds[..RightReactionCount], wrongReactionReplics = ReplicsIds[RightReactionCount..^CompleteReactionCount],
        completeReactionReplics = ReplicsIds[^CompleteReactionCount..];

    readonly SkyscraperGameOutputParameters outputParameters = new();
    readonly List<SkyscraperGameElement> createdFloors = [];
    SkyscraperGameElement? currentFloor;
    Routine? gameRoutine;
    float[] scoreArray = new float[5];
    string? lastRight;
    int floorsTarget = 5, level, introMode, currentFloorsCount, fallsClipCount, failsCount;
    float handleMaxAngle = hadleMaxAngleDefault, handleSpeed = handleSpeedDefault, lastFloorXPos, floorWidth;
    double hangsAt;
    bool canPlace, isFloorsPlaced, roundEnd, gameActive, isLose;

    public IReadOnlyList<Template> floorPrefs { get; set; } = [];
    public Template roofPref { get; set; } = null!;
    /// <summary>Carries the next floor until it is dropped.</summary>
    public SceneObject floorsParent { get; set; } = null!;
    public SceneObject FloorStartPoint { get; set; } = null!;
    /// <summary>Where the house stands. Heights are counted from here.</summary>
    public SceneObject Site { get; set; } = null!;
    public SkyscraperGameCameraController cameraControl { get; set; } = null!;
    public SkyScrapperHandlePosControl handlePosControl { get; set; } = null!;
    public Sound? detachClip { get; set; }
    public Sound? loseClip { get; set; }
    public Sound? winClip { get; set; }
    public Sound? preciseHitClip { get; set; }
    /// <summary>One after the other, for the floors that land.</summary>
    public IReadOnlyList<Sound?> fallClips { get; set; } = [];
    public ParticleSource? preciseHitEffect { get; set; }
    public int maxFailsCount { get; set; } = 3;

    /// <summary>No floor will be dropped any more.</summary>
    public bool IsOver => failsCount >= maxFailsCount;
    public IReadOnlyList<SkyscraperGameElement> Floors => createdFloors;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        floorsTarget = gameData.Within("targetFloorsCount", 5, 0, MaxFloors);
        level = gameData.Within("level", level, 0, 999);
        introMode = gameData.Within(IntroMode, introMode, 0, 1);
        handleMaxAngle = gameData.Within("handleMaxAngle", handleMaxAngle, 1, 120);
        handleSpeed = gameData.Within("handleSpeed", handleSpeed, 1, 200);
        handlePosControl.Init(handleMaxAngle, handleSpeed);
        scoreArray = new float[floorsTarget];
    }

    public override void Init()
    {
        base.Init();
        SetValue(IntroMode, introMode);
        Silence.After(8, ShowMoment).After(10, ShowMoment);
        SendCommand(CharacterGameCommand.StartGame);
    }

    /// <summary>1 shows who waits for the house, 0 begins to build it.</summary>
    public void Init(float num)
    {
        if (num == 1) cameraControl.MoveToZimble();
        if (num != 0) return;
        cameraControl.MoveToStartPos();
        if (gameRoutine is not { Running: true }) gameRoutine = StartRoutine(Build());
    }

    protected override bool ChildCanAct => canPlace && gameActive;
    /// <summary>He sees the floor swing while it still comes down.</summary>
    public override Deed Wanted => currentFloor is not null && gameActive && !roundEnd ? Deed.Tap(Spot.Of(Screen.Width * 0.5f, Screen.Height * 0.4f), SecondsUntilOver(MathF.Max(0, (float)(hangsAt - Clock.Now)))) : default;

    /// <summary>Seconds until the next floor hangs over the last one.</summary>
    float SecondsUntilOver(float least) => handlePosControl.SecondsUntil(AngleOver, least);

    /// <summary>How far the rope leans when the next floor hangs over the last one.</summary>
    float AngleOver
    {
        get
        {
            var away = (lastFloorXPos - floorsParent.Position.X) / Vector3.Distance(FloorStartPoint.Position, floorsParent.Position);
            return MathF.Asin(Math.Clamp(away, -1, 1)) * Calc.ToDegrees;
        }
    }

    // ---- the building ----

    IEnumerator<Wait> Build()
    {
        while (currentFloorsCount <= floorsTarget)
        {
            if (currentFloorsCount > 1 || floorsTarget == currentFloorsCount + 1) cameraControl.GoUp(HouseHeight);
            CreateFloor(isRoof: currentFloorsCount == floorsTarget);
            handlePosControl.SetHandleState(HandleState.Show);
            hangsAt = Clock.Now + Hanging;
            yield return Wait.Seconds(Hanging);
            canPlace = true;
            while (!isFloorsPlaced) yield return Wait.Frame;
            handlePosControl.SetHandleState(HandleState.Hide);
            yield return Wait.Seconds(Falling);
            CalculateFloorScore();
            currentFloorsCount++;
            SetValue(FloorsNow, currentFloorsCount);
            isFloorsPlaced = false;
            yield return Wait.Seconds(Resting);
        }
        yield return Wait.Seconds(1);
        Win();
    }

    /// <summary>The height of the highest block.</summary>
    float HouseHeight => createdFloors.Count == 0 ? 0 : MathF.Max(0, createdFloors.Max(floor => HeightOf(floor)));
    float HeightOf(SkyscraperGameElement floor) => floor.Object.Position.Y - Site.Position.Y;

    void CreateFloor(bool isRoof)
    {
        // Nobody lives in the house twice, as long as there are others.
        var free = floorPrefs.Where(floor => !createdFloors.Exists(stands => stands.Object.Name == floor.Name)).DefaultIfEmpty(floorPrefs[0]).ToList();
        var made = (isRoof ? roofPref : World.Luck.Of(free)).Create(floorsParent);
        (made.Position, made.Turn) = (FloorStartPoint.Position, FloorStartPoint.Turn);
        currentFloor = made.Get<SkyscraperGameElement>()!;
        currentFloor.ElemNumber = currentFloorsCount;
        currentFloor.OnCrash += CrashHandler;
        currentFloor.OnPlaced += OnPlaced;
    }

    public override void OnFrame()
    {
        if (Pointers.Pressed && canPlace && gameActive) Drop();
    }

    void Drop()
    {
        // At once, so that ten fingers drop one floor.
        canPlace = false;
        handlePosControl.WaitAt(null);
        ChildActed();
        PlaySoundOneShot(detachClip);
        currentFloor!.StartStabilization();
        Release();
        isFloorsPlaced = true;
    }

    void Release()
    {
        if (currentFloor is null) return;
        currentFloor.Object.MoveUnder(Site);
        currentFloor.Object.Get<FlatBody>()!.Simulated = true;
        createdFloors.Add(currentFloor);
        currentFloor = null;
    }

    void OnPlaced(SkyscraperGameElement element)
    {
        // In a fall they land again and again.
        if (roundEnd) return;
        if (fallClips.Count > 0) PlaySoundOneShot(fallClips[fallsClipCount++ % fallClips.Count]);
        outputParameters.userRightCount++;
    }

    void CalculateFloorScore()
    {
        var floor = createdFloors[^1];
        var x = floor.Object.Position.X;
        if (currentFloorsCount == 0) floorWidth = floor.GetWidth();
        else
        {
            var off = MathF.Abs(x - lastFloorXPos) / floorWidth;
            scoreArray[currentFloorsCount - 1] = off;
            if (off < Exact) PraiseExact(floor);
        }
        lastFloorXPos = x;
    }

    void PraiseExact(SkyscraperGameElement floor)
    {
        PlaySoundOneShot(preciseHitClip);
        preciseHitEffect?.Object.Position = floor.Object.Position;
        preciseHitEffect?.Play();
        if (currentFloorsCount >= floorsTarget) return;
        lastRight = World.Luck.Of(rightReactionReplics.Where(line => line != lastRight).ToList());
        SendCommand(CharacterGameCommand.RightReaction, Right, lastRight);
    }

    // ---- how it ends ----

    public override void OnStep()
    {
        if (!gameActive || currentFloorsCount <= 1) return;
        for (var i = 1; i < createdFloors.Count; i++)
            if (HeightOf(createdFloors[i]) < HeightOf(createdFloors[i - 1])) CrashHandler(createdFloors[i]);
    }

    void CrashHandler(SkyscraperGameElement element)
    {
        if (roundEnd) return;
        Log.Info("SkyScraper: lose sound");
        PlaySoundOneShot(loseClip);
        gameRoutine?.Stop();
        Log.Info("SSGC: block crash");
        (roundEnd, canPlace, isLose) = (true, false, true);
        failsCount++;
        HideHand();
        cameraControl.MoveToStartPos();
        Bounce();
        // When the camera is down they hop once more, for the child to see, and what still hangs on the rope comes after them.
        After(1.1f, () =>
        {
            if (!roundEnd) return;
            Bounce();
            Release();
        });
        SendCommand(CharacterGameCommand.FinishGame, Wrong, World.Luck.Of(wrongReactionReplics));
    }

    void Bounce()
    {
        foreach (var floor in createdFloors) floor.Object.Get<Cushion>()!.Bounce();
    }

    void Win()
    {
        (isLose, roundEnd) = (false, true);
        Log.Info("ScyscraperGame: FREEZE");
        foreach (var floor in createdFloors)
        {
            var body = floor.Object.Get<FlatBody>()!;
            (body.Kind, body.Velocity, body.Spin, body.LockedTurn) = (BodyKind.Kinematic, default, 0, true);
        }
        PlaySoundOneShot(winClip);
        SendCommand(CharacterGameCommand.Complete, Done, World.Luck.Of(completeReactionReplics));
        After(1, PlayEndGameEffect);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                gameActive = true;
                Init(0);
                return false;
            case CharacterGameCommand.Complete:
                cameraControl.ShowFullHouse(HouseHeight);
                SendCommand(CharacterGameCommand.Complete2);
                return true;
            case CharacterGameCommand.FinishGame when !IsOver:
                Log.Info("SSGC: game reset");
                ResetLevel();
                gameRoutine = StartRoutine(Build());
                return false;
            case CharacterGameCommand.FinishGame:
                Log.Info("SSGC: show final screen");
                ExitBlock(false);
                return true;
            case CharacterGameCommand.Complete2:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    void ResetLevel()
    {
        (currentFloorsCount, lastFloorXPos, roundEnd, isFloorsPlaced) = (0, 0, false, false);
        foreach (var floor in createdFloors)
        {
            PlayEffect(Bursts.Puff, floor.Object);
            Remove(floor);
        }
        createdFloors.Clear();
        if (currentFloor is not null) Remove(currentFloor);
        currentFloor = null;
        handlePosControl.WaitAt(null);
        handlePosControl.SetHandleState(HandleState.Hide);
        cameraControl.MoveToStartPos();
    }

    void Remove(SkyscraperGameElement floor)
    {
        floor.OnCrash -= CrashHandler;
        floor.OnPlaced -= OnPlaced;
        floor.Object.Destroy();
    }

    protected override void ExitBlock(bool success)
    {
        (outputParameters.level, outputParameters.starsTargetForNext) = (level, 2);
        base.ExitBlock(success);
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;

    public override int CountCurrentStars()
    {
        if (isLose) return 1;
        var mediumScore = scoreArray.Length == 0 ? 1 : scoreArray.Average(off => 1 - off);
        return mediumScore > 0.9f ? 3 : mediumScore > 0.8f ? 2 : 1;
    }

    // ---- help ----

    /// <summary>The floor comes to rest over the house, and a hand taps.</summary>
    void ShowMoment()
    {
        handlePosControl.WaitAt(AngleOver);
        SendCommand(CharacterGameCommand.SayHelp);
        After(1, () => { if (ChildCanAct) ShowHand(new HintCommandTapScreen(0, HintAt, true)); });
    }

    /// <summary>Before the house, in the world of the friends.</summary>
    public Vector3 HintAt { get; set; }
}
