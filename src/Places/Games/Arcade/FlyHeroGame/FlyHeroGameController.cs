using Game.Effects.Cameras;
using Game.Ui.Numbers;
using Game.Ui.Progress;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;
using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>
/// He flies after the finger as long as it rests on the sky, and hovers when it is lifted. On the way he collects stars, until the time is over. Nobody can lose: a balloon only
/// knocks him over for a moment.
/// </summary>
public sealed partial class FlyHeroGameController : GameBaseController
{
    /// <summary>On the blackboard: what he cries for joy, which help he gives, and how often he has flown already.</summary>
    public const string Cheer = "rightReaction", HintType = "hintType", Level = "level";

    /// <summary>Seconds: the countdown, until a hint, until the hand shows where to press.</summary>
    const float CountdownTime = 3, timeToNextHintMax = 12, HandAfter = 4;
    /// <summary>Seconds that are left when he hurries.</summary>
    const float endingTime = 30;

    static readonly string[] Cheers = [Voices.Emotion_Joy_Zimble_kruto, Voices.Emotion_Joy_Zimble_klassno, Voices.Emotion_Joy_Zimble_uhuu, Voices.Emotion_Joy_Zimble_vuhuu];

    readonly FlyHeroGameOutputParameters outputParameters = new();
    readonly FlyHeroGameCharacterParameters characterParameters = new();
    readonly float[] starScore = [0.5f, 0.8f, 0.95f];
    string bonusName = "";
    int level, currentScore, hintType, lastRightReactionIndex = -1;
    float timeout = 180, timeFromGameStart, timeToStart, timeToNextHint, baseObstacleSpeed = 1, basePrizesSpeed = 1;
    bool inited, gameStarted, backTimerActive, isStanding, endingHelp, gameEnded, gameSuccess, rightReactionFlag = true;
    Vector3 baseGravity, lastCharacterPosition;

    /// <summary>The running game. What flies in the air looks for it.</summary>
    public static FlyHeroGameController? Instance { get; private set; }

    /// <summary>What carries him, if he doesn't fly himself.</summary>
    public ActiveObjectAnimationController? transport { get; set; }
    public FlyHeroGameBackground background { get; set; } = null!;
    /// <summary>The way from one to the other is ahead.</summary>
    public SceneObject centerPoint { get; set; } = null!;
    public SceneObject rightPoint { get; set; } = null!;
    public ScrollerGameCharacterCollider CharacterCollider { get; set; } = null!;
    public FlyHeroGameFlyEffect FlyEffect { get; set; } = null!;
    public FlyHeroGameFlyEffectSetter? flyEffectSetter { get; set; }
    public ProgressBarRadial? MagnetSlider { get; set; }
    public ProgressBarRadial? ThunderSlider { get; set; }
    public NumberImage? ScoreNumberImage { get; set; }
    public NumberImageTimer? TimerImage { get; set; }
    public NumberImageBackTimer? BackTimer { get; set; }
    /// <summary>He flies no higher.</summary>
    public float jetpackYLimit { get; set; }
    /// <summary>Units per second, to the side and up.</summary>
    public Vector2 FlySpeed { get; set; } = new(9, 12);
    /// <summary>Each star is its next note.</summary>
    public NoteTune? Tune { get; set; }

    CharacterAnimationController character => field ??= Host!.Object.Get<CharacterAnimationController>()!;
    /// <summary>He himself, or what carries him.</summary>
    SceneObject Flier => transport?.Object ?? character.Object;

    public FlyHeroGameCharacterParameters GetCharacterParameters() => characterParameters;
    public SceneObject GetCharacter() => character.Object;

    public override void OnWake()
    {
        Instance = this;
        base.OnWake();
    }

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        baseGravity = BodyWorld.Gravity;
        BodyWorld.Gravity = baseGravity with { Y = gameData.Within("gravity", baseGravity.Y, -100, 100) };
        string? jetpack = null;
        if (gameData is not null)
        {
            if (transport is null && gameData.ContainsKey("jetpack")) (bonusName, jetpack) = ("jetpack", $"{gameData["jetpack"]}");
            level = gameData.Within("level", level, 0, 999);
            targetScores = gameData.Within("targetScores", targetScores, 1, 99999);
            timeout = gameData.Within("timeout", timeout, 10, 3600);
            baseObstacleSpeed = gameData.Within("obstacleSpeed", baseObstacleSpeed, 0, 20);
            basePrizesSpeed = gameData.Within("prizesSpeed", basePrizesSpeed, 0, 20);
            for (var i = 0; i < starScore.Length; i++) starScore[i] = gameData.Within($"starScore{i + 1}", starScore[i], 0, 99999);
        }
        background.SetBaseSpeed(baseObstacleSpeed, basePrizesSpeed);
        if (jetpack is null) FlyEffect.Init(null, useSound: true);
        else flyEffectSetter?.Init(jetpack);
        if (transport is not null) bonusName = "rocket";
    }

    public override void OnStart() => VirtualCamera.Instance?.SetState(CameraType.ZoomOutScene, needSave: true, time: 0);

    public override void Init()
    {
        base.Init();
        lastCharacterPosition = Flier.Position;
        if (transport is null) StopDrag();
        inited = true;
        CharacterCollider.TriggerEnter += Touch;
        CharacterCollider.CollisionEnter += Hit;
        (characterParameters.SpeedSlider, characterParameters.MagnetSlider) = (ThunderSlider, MagnetSlider);
        characterParameters.BoostedChanged += ShowBoost;
        SendCommand(CharacterGameCommand.StartGame, Level, level);
    }

    void ShowBoost() => FlyEffect.IsBoosted = characterParameters.IsBoosted;

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        BodyWorld.Gravity = baseGravity;
        if (Instance == this) Instance = null;
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                InitPrestartTimer();
                return false;
            case CharacterGameCommand.Complete:
                HideProgress();
                ExitBlock(gameSuccess);
                return true;
            case CharacterGameCommand.SayHelp3:
                timeToNextHint = 0;
                return false;
            default: return false;
        }
    }

    void InitPrestartTimer()
    {
        if (backTimerActive || gameStarted || gameEnded) return;
        (timeToStart, backTimerActive) = (CountdownTime, true);
        ShowAll();
        ShowTransport(started: true);
    }

    void ShowTransport(bool started) => transport?.Object.GetBelow<Animator>()?.Set("gameStarted", started);

    /// <summary>The world moves along with him.</summary>
    public override void OnStep()
    {
        if (!inited || Flier.Alive() is not { } flier) return;
        background.Move(flier.Position - lastCharacterPosition);
        lastCharacterPosition = flier.Position;
    }

    public override void OnFrame()
    {
        if (gameStarted && DeveloperMode.Pressed(Key.F)) Win();
        characterParameters.Update();
        if (gameStarted) Count();
        ScoreNumberImage?.SetProgress(currentScore);
        if (!gameEnded) TimerImage?.SetTimeLeft((int)timeout);
        if (backTimerActive) CountToStart();
        if (gameStarted && isStanding) Wait();
        timeFromGameStart += PlayDelta;
        outputParameters.time = (int)timeFromGameStart;
        FollowFinger();
    }

    void Win()
    {
        currentScore = (int)starScore[^1];
        FinishGame();
    }

    void Count()
    {
        timeout = MathF.Max(timeout - Clock.Delta, 0);
        // He finishes what he is saying first.
        if (timeout < endingTime && !endingHelp && !isBeingInterrupted && !CharactersService.SomebodySpeaks)
        {
            endingHelp = true;
            SendCommand(CharacterGameCommand.SayHelp2);
        }
        if (timeout == 0) FinishGame();
    }

    void CountToStart()
    {
        timeToStart -= Clock.Delta;
        BackTimer?.SetProgress((int)MathF.Ceiling(timeToStart));
        if (timeToStart > 0) return;
        (backTimerActive, gameStarted) = (false, true);
        transport?.Object.Get<Collider>()?.Enabled = true;
        Stand();
    }

    /// <summary>He hovers and waits for the finger.</summary>
    void Stand() => isStanding = canBeInterrupted = true;

    void Wait()
    {
        var before = timeToNextHint;
        timeToNextHint += Clock.Delta;
        if (before < HandAfter && timeToNextHint >= HandAfter) ShowHand(Flier, Spot.Of(() => Ahead.Pixel));
        if (timeToNextHint < timeToNextHintMax || isBeingInterrupted) return;
        timeToNextHint = 0;
        SendCommand(CharacterGameCommand.SayHelp3, HintType, hintType);
        hintType = 1 - hintType;
    }

    void FinishGame()
    {
        if (gameEnded) return;
        (gameStarted, gameEnded, canBeInterrupted) = (false, true, false);
        characterParameters.SetGameEndFlag();
        // Who is falling comes to himself first.
        if (!isFalling) End();
    }

    void End()
    {
        StopDrag();
        ShowTransport(started: false);
        gameSuccess = true;
        PlayEndGameEffect();
        SendCommand(CharacterGameCommand.Complete);
        SendGameDataRequest();
    }

    void HideProgress()
    {
        MagnetSlider?.Object.Active = false;
        ThunderSlider?.Object.Active = false;
        ScoreNumberImage?.Object.Active = false;
        TimerImage?.Object.Active = false;
        TimerImage?.Plain?.Object.Active = false;
    }

    protected override bool ChildCanAct => gameStarted;

    public override Deed Wanted => !gameStarted || isFalling ? default : Deed.Rest(Ahead);

    /// <summary>The next star, or the sky before him until there is one.</summary>
    Spot Ahead => background.NextPrize(Flier)?.Object ?? Spot.Of(() => Camera.Main!.ToScreen(Flier.Position + new Vector3(3, 0, 0)));

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;

    public override void CalculateExitOutputParameters()
    {
        (outputParameters.success, outputParameters.level, outputParameters.bonus) = (gameSuccess, level, bonusName);
        (outputParameters.starsTargetForNext, outputParameters.scores, outputParameters.starsResult) = (2, currentScore, CountCurrentStars());
    }

    public override void RefreshOutputData(bool success) => CalculateExitOutputParameters();

    protected override void ExitBlock(bool success)
    {
        CalculateExitOutputParameters();
        base.ExitBlock(success);
    }

    public override int CountCurrentStars() => 1 + Array.FindLastIndex(starScore, least => currentScore >= least);
}
