using Game.Script.Hints;
using Game.Ui;
using Game.Ui.Progress;

namespace Places.Games.Puzzles.TargetGame;

/// <summary>
/// The rules: each ball flies through a new set of balloons. After each ball that hits one, there is a big balloon less and a small one more. The other file makes balls and balloons.
/// </summary>
public sealed partial class TargetGameController : GameBaseController
{
    /// <summary>The line about what has happened, and whether the child sees first how it is done. Both stand on the blackboard.</summary>
    public const string Line = "line", IntroMode = "introMode";
    /// <summary>Seconds before the next ball, before a hand helps, and after which a ball flies by itself because nobody has kicked it.</summary>
    const float Pause = 2, Patience = 10, LatestKick = 1.5f;
    /// <summary>From the beginning of the kick until the foot meets the ball.</summary>
    const float KickTime = 0.32f;
    /// <summary>From here he reaches the ball.</summary>
    const float NearBall = 1.5f;

    // What he says by turns. The last one of the misses promises another ball.
    static readonly string[] Hits = [Voices.TargetGame_hit1, Voices.TargetGame_hit2, Voices.TargetGame_hit3], Misses = [Voices.TargetGame_miss1, Voices.TargetGame_miss3, Voices.TargetGame_miss2];
    static readonly string[] Swallows = [Voices.TargetGame_frog, Voices.TargetGame_frog2], Helps = [Voices.TargetGame_help, Voices.TargetGame_help2, Voices.TargetGame_help3];

    readonly TargetGameOutputParameters outputParameters = new();
    CharacterAnimationController animationController = null!;
    TargetGameStartTutor startTutor = null!;
    TargetGameBalloonFactory balloonFactory = null!;
    int currentScore, ballsCount, winLevelsCount, hits, misses, swallows, helps;
    bool started, strikeSuccess, previousLvlWin, tutorMode = true;

    public int ballsCountMax { get; set; } = 5;
    /// <summary>How many big, middle and small balloons there are.</summary>
    public int[] balloonTypesArray { get; } = [4, 2, 2];
    public int starScore1 { get; set; } = 1;
    public int starScore2 { get; set; } = 3;
    public int starScore3 { get; set; } = 5;
    public int balloonsCount { get; set; } = 8;
    public float baseBalloonSpeed { get; set; } = 0.4f;

    public SceneObject character { get; set; } = null!;
    /// <summary>The balls that are left.</summary>
    public ProgressBar progressBar { get; set; } = null!;
    public TargetGameNumberIndicator scoreIndicator { get; set; } = null!;
    public Template ballInstance { get; set; } = null!;
    public SceneObject Gate { get; set; } = null!;
    public SceneObject ballPlace { get; set; } = null!;
    public Template? SpawnEffect { get; set; }
    public Template? GateStrikeEffect { get; set; }
    public Template? FailEffect { get; set; }
    public IReadOnlyList<TargetGameBalloonsPathf> BalloonsPaths { get; set; } = [];
    public SceneObject Ground { get; set; } = null!;
    public IReadOnlyList<SceneObject> Borders { get; set; } = [];
    public Sound? StrikeSound { get; set; }
    public Sound? HitSound { get; set; }
    public Sound? AllBalloonsHitSound { get; set; }

    /// <summary>Rings for each balloon.</summary>
    public Speaker Bell { get; set; } = null!;
    /// <summary>Raised with the new score.</summary>
    public Signal<int> Scored { get; set; } = new();

    public TargetGameBall? currentBall { get; private set; }
    public IReadOnlyList<SceneObject> CurrentBalloons => currentBalloons;

    protected override bool ChildCanAct => started && currentBall.Alive() is { isTutorBall: false, isLaunched: false, isDragging: false };

    /// <summary>A child who understands it pulls down and away from the balloons.</summary>
    public override Deed Wanted => ChildCanAct ? Deed.Drag(currentBall!.Object, Spot.Of(() => Camera.Main!.ToScreen(PulledBack))) : default;
    Vector3 PulledBack => ballPlace.Position + new Vector3(-0.5f, -0.5f, 0);

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        if (gameData is not null)
        {
            ballsCountMax = gameData.Within("balls", ballsCountMax, 1, 100);
            tutorMode = JSonParseUtility.TryGetBool(gameData, "needTutor", tutorMode);
            foreach (var (type, key) in new[] { "bigBalloonsCount", "middleBalloonsCount", "smallBalloonsCount" }.Index())
                balloonTypesArray[type] = gameData.Within(key, balloonTypesArray[type], 0, 20);
            starScore1 = JSonParseUtility.TryGetInt(gameData, "starScore1", starScore1);
            starScore2 = JSonParseUtility.TryGetInt(gameData, "starScore2", starScore2);
            starScore3 = JSonParseUtility.TryGetInt(gameData, "starScore3", starScore3);
        }
        progressBar.SetProgress(ballsCount, ballsCountMax);
    }

    public override void Init()
    {
        base.Init();
        ballsCount = ballsCountMax;
        balloonsCount = Math.Min(balloonsCount, BalloonsPaths.Count);
        (startTutor, balloonFactory) = (Object.Get<TargetGameStartTutor>()!, Object.Get<TargetGameBalloonFactory>()!);
        animationController = character.Get<CharacterAnimationController>()!;
        scoreIndicator.SetActive(false);
        // They float there already while he greets.
        SpawnBalloons();
        Silence.After(Patience, () =>
        {
            ShowPull();
            SendCommand(CharacterGameCommand.SayHelp, Line, Next(Helps, ref helps));
        });
        SendCommand(CharacterGameCommand.StartGame, IntroMode, tutorMode ? 1 : 0);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame: Begin(); return false;
            case CharacterGameCommand.Complete or CharacterGameCommand.Complete2: ExitBlock(true); return true;
            default: return false;
        }
    }

    void Begin()
    {
        SpawnLvl();
        if (tutorMode)
        {
            currentBall!.MarkAsTutorBall();
            startTutor.StartRoutine(startTutor.PlayTutor(currentBall));
            TakeAim();
            After(startTutor.LetsGoAfter - KickTime, () => Kick(KickBallStage.Kick, null));
        }
        progressBar.SetProgress(ballsCount, ballsCountMax);
        scoreIndicator.SetActive(true);
        scoreIndicator.ShowNumber(currentScore);
        started = true;
        SendCommand(CharacterGameCommand.SayTask, Line, tutorMode ? Voices.TargetGame_watch : Voices.TargetGame_task);
    }

    void ShowPull() => ShowHand(HintPlace.Beside(ballPlace, Vector3.Zero), HintPlace.Beside(ballPlace, PulledBack - ballPlace.Position));

    public override void OnFrame()
    {
        // The greeting is no play.
        if (started) outputParameters.time += PlayDelta;
    }

    // ---- what the ball tells ----

    void AimingStarts(TargetGameBall ball)
    {
        ChildActed();
        TakeAim();
    }

    void TakeAim() => Kick(KickBallStage.Prepare, null);

    /// <summary>Who was carried away is left in peace until he is back.</summary>
    void Kick(KickBallStage stage, Action? met)
    {
        var kicker = character.Get<CharacterBehaviorController>()!;
        if (kicker.State == CharacterStateEnum.Available && Vector3.Distance(character.Position, ballPlace.Position) < NearBall) _ = new ActionKickBall(animationController, stage, onKick: met);
    }

    void AimingIsComplete(TargetGameBall ball)
    {
        Kick(KickBallStage.Kick, () => Strike(ball));
        // In case that the kicker isn't there.
        ball.After(LatestKick, () => Strike(ball));
    }

    void Strike(TargetGameBall ball)
    {
        if (ball.Alive() is null or { isLaunched: true }) return;
        ball.Strike();
        PlaySoundOneShot(StrikeSound);
    }

    void BalloonIsHit((TargetGameBall Ball, SceneObject Balloon) hit)
    {
        var balloon = hit.Balloon;
        if (!currentBalloons.Remove(balloon)) return;
        var type = balloon.Get<TargetGameBalloon>()!.Type;
        PlayEffect(GateStrikeEffect, balloon);
        balloon.Destroy();
        if (!strikeSuccess) React(type);
        Ring(HitSound, type);
        if (type == TargetGameBalloonType.Small)
        {
            PlaySoundOneShot(AllBalloonsHitSound);
            React(type);
        }
        if (tutorMode) return;
        strikeSuccess = true;
        currentScore += (int)type + 1;
        scoreIndicator.ShowNumber(currentScore);
        Scored.Send(currentScore);
    }

    static string Next(string[] lines, ref int said) => lines[said++ % lines.Length];

    void React(TargetGameBalloonType type)
    {
        if (!tutorMode) SendCommand(CharacterGameCommand.RightReaction, Line, type == TargetGameBalloonType.Small ? Voices.TargetGame_small : Next(Hits, ref hits));
    }

    /// <summary>The smaller the balloon, the higher it rings.</summary>
    void Ring(Sound? sound, TargetGameBalloonType type)
    {
        Bell.Pitch = type switch { TargetGameBalloonType.Big => 0.75f, TargetGameBalloonType.Middle => 1, _ => 1.5f };
        Bell.PlayOnce(sound);
    }

    void GoalIsHit(TargetGameBall ball)
    {
        Remove(ball, GateStrikeEffect);
        SendCommand(CharacterGameCommand.RightReaction, Line, Next(Swallows, ref swallows));
        StartRoutine(NextBall());
    }

    void BallFailed(TargetGameBall ball)
    {
        Remove(ball, FailEffect);
        if (!strikeSuccess && !tutorMode) SendCommand(CharacterGameCommand.WrongReaction, Line, Next(ballsCount > 0 ? Misses : Misses[..^1], ref misses));
        StartRoutine(NextBall());
    }

    void Remove(TargetGameBall ball, Template? effect)
    {
        ball.OnFail -= BallFailed;
        ball.OnStrikeTarget -= GoalIsHit;
        PlayEffect(effect, ball.Object);
        ball.Object.Destroy();
    }

    IEnumerator<Wait> NextBall()
    {
        yield return Wait.Seconds(Pause);
        previousLvlWin = strikeSuccess;
        if (strikeSuccess) winLevelsCount++;
        var learned = tutorMode;
        strikeSuccess = tutorMode = false;
        if (ballsCount > 0)
        {
            SpawnLvl();
            if (learned) SendCommand(CharacterGameCommand.SayTask, Line, Voices.TargetGame_you);
        }
        else
        {
            started = false;
            if (currentScore > 0) PlayEndGameEffect();
            SendCommand(currentScore < 1 ? CharacterGameCommand.Complete2 : CharacterGameCommand.Complete);
        }
    }

    // ---- the record ----

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override void RefreshOutputData(bool success) => (outputParameters.tries, outputParameters.score, outputParameters.success) = (ballsCountMax - ballsCount, currentScore, success);
    public override int CountCurrentStars() => Stars.ByPoints(currentScore, starScore1, starScore2, starScore3);

    protected override void ExitBlock(bool success)
    {
        scoreIndicator.SetActive(false);
        RefreshOutputData(success);
        base.ExitBlock(success);
    }
}
