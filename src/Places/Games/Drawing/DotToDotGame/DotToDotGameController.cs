using Game.Flow.States.Bundles;
using Game.Play.Kit;

namespace Places.Games.Drawing.DotToDotGame;

/// <summary>Loads a picture into the cloth, counts aloud with the child, and helps.</summary>
public sealed class DotToDotGameController : GameBaseController, IDotsEngineDelegate
{
    /// <summary>The line that names the animal, as the friends' rows read it.</summary>
    public const string PictureLine = "pictureLine";
    const float timeToNextHintMax = 20, timeToHandHintMax = 3;
    /// <summary>A child who taps the first dot again and again hears its number only every so many seconds.</summary>
    const float BetweenOnes = 4;

    readonly DotToDotGameOutputParameters outputParameters = new();
    DotToDotGameRoundOutputParameters round = new();
    DotToDotLevelData? levelData;
    int currentDotSoundIndex, starScore1, starScore2, starScore3;
    float timeToNextHint = timeToNextHintMax;
    double nextOne;
    bool gameActive;

    public Dot2DotIntroMode introMode { get; set; }
    public int currentPictureId { get; set; } = 1;
    public DotsEngine dotsEngine { get; set; } = null!;
    /// <summary>Played in turn, one for each dot.</summary>
    public IReadOnlyList<Sound?> RightPlaceSounds { get; set; } = [];
    public Sound? WrongPlaceSound { get; set; }
    public Sound? SegmentCompleteSound { get; set; }
    public Sound? PictureCompleteSound { get; set; }
    /// <summary>Where the animal gets up.</summary>
    public SceneObject animatedParent { get; set; } = null!;
    /// <summary>Where it jumps to, and where it runs.</summary>
    public SceneObject Ground { get; set; } = null!;
    public SceneObject Exit { get; set; } = null!;
    /// <summary>Until the picture is whole there is none.</summary>
    public WalksOff? Animal { get; private set; }
    /// <summary>Zuri is glad about each seam, and her machine runs with the thread.</summary>
    public CharacterAnimationController Tailor { get; set; } = null!;
    public SewingMachine Machine { get; set; } = null!;

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByTime(PlayTime, starScore3, starScore2, starScore1, slowest: 0);
    protected override bool ChildCanAct => gameActive;
    public override Deed Wanted => gameActive && dotsEngine.GetHintsTargetsList() is [var from, var to] ? Deed.Drag(from, to) : default;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        introMode = gameData.OneOf("introMode", introMode);
        outputParameters.level = JSonParseUtility.TryGetInt(gameData, "level", 1);
        currentPictureId = JSonParseUtility.TryGetInt(gameData, "pictureId", 1);
        starScore1 = JSonParseUtility.TryGetInt(gameData, "starScore1", starScore1);
        starScore2 = JSonParseUtility.TryGetInt(gameData, "starScore2", starScore2);
        starScore3 = JSonParseUtility.TryGetInt(gameData, "starScore3", starScore3);
    }

    public override void Init()
    {
        base.Init();
        dotsEngine.dotsEngineDelegate = this;
        if (Director.EditorModeForBlock) return;
        Silence.After(timeToHandHintMax, ShowNextLine);
        SendCommand(introMode == Dot2DotIntroMode.Short ? CharacterGameCommand.StartGame2 : CharacterGameCommand.StartGame);
        LoadLevel(RunActionType.StartGame);
    }

    /// <summary>For the editor.</summary>
    public void StartActionForEditMode(int level, RunActionType runActionType)
    {
        currentPictureId = level;
        LoadLevel(runActionType);
    }

    public void LoadLevel(RunActionType runActionType)
    {
        DropHintTimer();
        outputParameters.rounds.Add(round = new() { pictureId = currentPictureId });
        Log.Info($"DotToDotGameController, try LoadLevel from resources: DotToDotGame/DotToDotLevel{currentPictureId}");
        StartRoutine(DotToDotLevelData.Load(currentPictureId, data =>
        {
            if (data is null) LoadFromBundles(runActionType);
            else
            {
                Log.Info("DotToDotGameController, loaded from resources");
                Begin(data, runActionType);
            }
        }));
    }

    /// <summary>A picture that didn't come with the game may be among the content that is fetched.</summary>
    void LoadFromBundles(RunActionType runActionType)
    {
        var key = $"Assets/Sprites/DotToDotGame/levelData/DotToDotLevel{currentPictureId}.asset";
        Log.Info($"DotToDotGameController, try LoadLevel from content bundles: {key}");
        StartRoutine(BundleLoaderHelper.DownloadAssetsByLabel<DotToDotLevelData>(key, (_, asset) =>
        {
            if (asset is DotToDotLevelData data)
            {
                Log.Info("DotToDotGameController, loaded from content bundles");
                Begin(data, runActionType);
            }
            else Fail($"No leveldata for {key}", runActionType);
        }, onFail: _ => Fail($"error loading: {key}", runActionType)));
    }

    void Begin(DotToDotLevelData data, RunActionType runActionType)
    {
        levelData = data;
        dotsEngine.StartGame(currentPictureId, data, runActionType);
    }

    /// <summary>The child sews another animal then.</summary>
    void Fail(string why, RunActionType runActionType)
    {
        Log.Error(why);
        if (Director.EditorModeForBlock) return;
        if (currentPictureId == DotPictures.Usual)
        {
            OnNothingToPlay();
            return;
        }
        outputParameters.rounds.Remove(round);
        currentPictureId = DotPictures.Usual;
        LoadLevel(runActionType);
    }

    /// <summary>Nobody could ever finish an empty cloth.</summary>
    public void OnNothingToPlay()
    {
        if (!Director.EditorModeForBlock) ExitBlock(false);
    }

    public void SetPercent(int total, int connected) => round.passedLevelPart = Calc.Clamp01((connected + 1f) / total);

    public void DropHintTimer() => timeToNextHint = timeToNextHintMax;

    public override void OnFrame()
    {
        if (!gameActive) return;
        // Whoever holds the thread needs no hand.
        if (Hands.Held) ChildActed();
        if ((timeToNextHint -= Clock.Delta) > 0) return;
        DropHintTimer();
        SendCommand(CharacterGameCommand.SayHelp);
    }

    void ShowNextLine()
    {
        if (dotsEngine.GetHintsTargetsList() is [var from, var to]) ShowHand(from, to);
    }

    /// <param name="atFirstDot">Nobody joins it, but counting begins there.</param>
    public void OnThreadTaken(bool atFirstDot)
    {
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Tap));
        if (!atFirstDot || Clock.Now < nextOne) return;
        nextOne = Clock.Now + BetweenOnes;
        Count(dotsEngine.LastNumber);
    }

    public void OnDotConnected(int index, int number)
    {
        gameActive = true;
        DropHintTimer();
        PlaySound(RightPlaceSounds[currentDotSoundIndex]);
        currentDotSoundIndex = (currentDotSoundIndex + 1) % RightPlaceSounds.Count;
        Count(number);
        SendCommand(CharacterGameCommand.Idle);
    }

    public void OnSegmentComplete(int index, int number)
    {
        PlaySoundOneShot(SegmentCompleteSound);
        Count(number);
        _ = new ActionGesture(Tailor, World.Looks.Of(StandardRows.Joys));
    }

    void Count(int number)
    {
        Machine.Sew();
        // In a chain that isn't cut the dots have none.
        if (number > 0) _ = new CharacterCommandNumberReplic(Host!, number);
    }

    public void OnDotWrong(int index)
    {
        PlaySoundOneShot(WrongPlaceSound);
        Object.Get<EduFXEffectsControl>()?.PlayGlobalEffect(EduFXEffectType.RedLight);
    }

    public void OnGameAlmostDone() => SendCommand(CharacterGameCommand.RightReaction2);

    public void OnDotsComplete()
    {
        gameActive = false;
        HideHand();
        Count(dotsEngine.LastNumber);
        PlaySoundOneShot(PictureCompleteSound);
        SendCommand(CharacterGameCommand.Complete, PictureLine, DotPictures.LineOf(currentPictureId));
    }

    public void OnAnimReadyToPlay()
    {
        Animal = levelData!.animTemplate.Create(animatedParent).Add<WalksOff>(a => (a.Ground, a.Exit) = (Ground, Exit));
        PlaySoundOneShot(levelData.animalAudioClip);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2: gameActive = dotsEngine.dotGameMode == DotGameMode.PlayMode; break;
            case CharacterGameCommand.Complete: SendCommand(CharacterGameCommand.Complete2); break;
            case CharacterGameCommand.Complete2 when Director.EditorModeForBlock:
                Animal?.Object.Destroy();
                LoadLevel(RunActionType.LoadLevelEditor);
                break;
            case CharacterGameCommand.Complete2: ExitBlock(true); break;
        }
        return false;
    }
}
