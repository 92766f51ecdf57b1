using Game.Input.Dragging;
using Game.Script.Hints;
using Game.Ui;
using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>
/// The child pulls the ground back under his feet, and he runs. Somebody else runs after him. In the first half one finger is enough, in the second half it takes two.
/// On the way they say something now and then. Whoever stops playing sees how it ends all the same.
/// </summary>
public sealed partial class GroundScrollerGameController : GameBaseController, IScrollerGameController
{
    /// <summary>What he calls to a child who has stopped.</summary>
    public static readonly string[] ReplicsIds =
        [Voices.Chase_Chase_Zimble_nu_zhe, Voices.Chase_Chase_Zimble_smelee_kruti_ee, Voices.Chase_Chase_Zimble_eshe_i_eshe, Voices.Chase_Chase_Zimble_davaj_davaj_eshe];

    static readonly CharacterGameCommand[] Phrases = [CharacterGameCommand.SayHelp, CharacterGameCommand.SayHelp2, CharacterGameCommand.SayHelp3, CharacterGameCommand.SayHelp4];

    readonly ScrollerGameOutputParameters outputParameters = new() { rounds = null };
    readonly bool[] fraseStarted = new bool[4], fraseComplete = new bool[4];
    bool gameActive, isRunning, isJumping, isFalling, isSpeakingReplic, ending, finishReached, zuriStarted, isTouchingBackObstacle;
    float timeFromGameStart;
    Vector3 initPos;

    /// <summary>1 runs to the right, -1 to the left.</summary>
    public int moveDirection { get; set; } = 1;
    /// <summary>Metres until the second one starts, and those of the whole run.</summary>
    public float secondCharacterStartRange { get; set; } = 2.25f;
    public int rangeToComplete { get; set; } = 120;
    /// <summary>Metres after which they say something.</summary>
    public float rangeToFrase1 { get; set; } = 20;
    public float rangeToFrase2 { get; set; } = 40;
    public float rangeToFrase3 { get; set; } = 80;
    public float rangeToFrase4 { get; set; } = 100;
    /// <summary>Nobody can walk back behind the start.</summary>
    public bool minusWalkBlocked { get; set; }
    /// <summary>At the end they stand instead of running on.</summary>
    public bool idleInEnd { get; set; }
    /// <summary>The short way: after the first words he runs by himself to the obstacle at the end.</summary>
    public bool fastEnd { get; set; }

    public CharacterAnimationController character { get; set; } = null!;
    /// <summary>The one who runs after him.</summary>
    public CharacterAnimationController character2 { get; set; } = null!;
    public CharacterAnimationController? character3 { get; set; }
    public ScrollerGameBackground background { get; set; } = null!;
    /// <summary>Hears what the first one touches.</summary>
    public ScrollerGameCharacterCollider CharacterCollider { get; set; } = null!;
    public SynchronizedDragDetector synchronyzedDragDetector { get; set; } = null!;
    /// <summary>Its first shape melts away while he runs, so many hundredths a metre.</summary>
    public SkinnedModel? CharacterMeshRenderer { get; set; }
    public float MeltsAMetre { get; set; } = 5;
    /// <summary>Sent when they lose their feet.</summary>
    public Signal FellBack { get; set; } = new();
    /// <summary>Sent when they are on their feet again after that.</summary>
    public Signal GotUp { get; set; } = new();

    CharacterAnimationController[] Followers => field ??= character3 is null ? [character2] : [character2, character3];
    float Passed => background.GetPassedRange() * moveDirection;
    bool NeedDoubleDrag => !fastEnd && Passed > rangeToComplete / 2;
    bool DrivesItself => forcedFinishing1 || forcedFinishing2;

    public override void OnStart() => initPos = character.Object.Position;

    public override void Init()
    {
        base.Init();
        background.character = character.Object;
        synchronyzedDragDetector.MovedSynchronized += OnSynchronizedMove;
        if (fastEnd) rangeToComplete = 0;
        SendCommand(CharacterGameCommand.StartGame);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                gameActive = true;
                _ = new ActionScrollerGameStart(character, OnStartGameComplete);
                SendCommand(CharacterGameCommand.SayHelp5);
                ShowDrag(says: false);
                return true;
            case CharacterGameCommand.Complete or CharacterGameCommand.Complete2 or CharacterGameCommand.Timeout:
                ExitBlock(command != CharacterGameCommand.Timeout);
                return true;
            case CharacterGameCommand.SayHelp5:
                if (fastEnd) StartRoutine(AutoEnd());
                return false;
            default:
                if (Array.IndexOf(Phrases, command) is >= 0 and var phrase) (isSpeakingReplic, fraseComplete[phrase]) = (false, true);
                return false;
        }
    }

    void OnStartGameComplete()
    {
        Idle();
        (ending, gameActive) = (false, true);
        Run();
        StopListening();
        character2.TriggerEnter += FollowerTouches;
        character2.TriggerExit += FollowerLeaves;
        CharacterCollider.TriggerEnter += TouchFinish;
    }

    void StopListening()
    {
        if (character2.Alive() is not null)
        {
            character2.TriggerEnter -= FollowerTouches;
            character2.TriggerExit -= FollowerLeaves;
        }
        CharacterCollider.Alive()?.TriggerEnter -= TouchFinish;
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        gameActive = false;
        StopListening();
        synchronyzedDragDetector.Alive()?.MovedSynchronized -= OnSynchronizedMove;
    }

    // ---- what they do ----

    void Run()
    {
        isRunning = true;
        if (isJumping || isFalling) return;
        FaceTheWay(character);
        _ = new ActionScrollerRun(character, this);
        if (zuriStarted) foreach (var follower in Followers) _ = new ActionScrollerRun(follower, this);
        canBeInterrupted = true;
    }

    void Idle()
    {
        isRunning = false;
        if (isJumping || isFalling) return;
        _ = new ActionScrollerIdle(character);
        if (zuriStarted) foreach (var follower in Followers) _ = new ActionScrollerIdle(follower);
    }

    /// <summary>They look where they run, but a little towards the child.</summary>
    void FaceTheWay(CharacterAnimationController who) => who.Object.TurnTo(new(0, 180 - 66 * moveDirection, 0), 0.3f);

    /// <summary>If something else has stopped him, such as an idle, he runs on.</summary>
    void KeepRunning()
    {
        if (isRunning && !isJumping && !isFalling && character.GetActionInChannel(BodyChanelEnum.Base) is not (ActionScrollerRun or ActionScrollerGameStart)) Run();
    }

    void StartFollowers()
    {
        zuriStarted = true;
        foreach (var follower in Followers)
        {
            FaceTheWay(follower);
            _ = new ActionScrollerGameStart(follower, () => _ = new ActionScrollerRun(follower, this));
        }
    }

    void FallBack()
    {
        if (isFalling) return;
        (isJumping, isFalling, canBeInterrupted) = (false, true, false);
        (runSpeed, desiredRunSpeed) = (0, 0);
        FellBack.Send();
        if (zuriStarted) foreach (var follower in Followers) _ = new ActionScrollerFallBack(follower, this);
        After(0.3f, () => _ = new ActionScrollerFallBack(character, this, OnFallBackComplete, OnFallBackComplete));
    }

    void OnFallBackComplete()
    {
        if (!isFalling) return;
        OnFallComplete();
        GotUp.Send();
    }

    void OnFallComplete()
    {
        if (!isFalling) return;
        (isFalling, runSpeed) = (false, 0);
        // While he sat there nobody could pull.
        if (doubleDrags > 0) lastTwoFingersMovedTime = Clock.Now;
        Run();
    }

    void FollowerTouches(Collider other)
    {
        if (runSpeed >= 0 || ending || other.Object.Get<ScrollerGameObstaclePart>() is not { PartType: ScrollerGameObstaclePartEnum.Back } part) return;
        isTouchingBackObstacle = true;
        part.BaseObstacle.EnterState(ScrollerGameObstacleStateEnum.Collide);
        FallBack();
    }

    void FollowerLeaves(Collider other)
    {
        if (other.Object.Get<ScrollerGameObstaclePart>() is not { PartType: ScrollerGameObstaclePartEnum.Back } part) return;
        isTouchingBackObstacle = false;
        part.BaseObstacle.EnterState(ScrollerGameObstacleStateEnum.Idle);
    }

    // ---- the way ----

    public override void OnFrame()
    {
        if (!gameActive) return;
        if (Host.Alive() is null)
        {
            gameActive = false;
            StopListening();
            return;
        }
        KeepRunning();
        // At the end he slides a little after he has stopped.
        if ((isRunning || finishReached && runSpeed > 0) && !isFalling) Move(runSpeed * moveDirection * Clock.Delta);
        timeFromGameStart += PlayDelta;
        outputParameters.time = (int)timeFromGameStart;
        if (DrivesItself || ending) runSpeed = Calc.MoveTowards(runSpeed, desiredRunSpeed, speedForwardTwoIncrease * Clock.Delta);
        else if ((timeoutNoAction -= Clock.Delta) <= 0)
        {
            timeoutNoAction = timeoutNoActionMax;
            StartRoutine(AutoEnd());
        }
        TellSecondGraph();
        if (!forcedFinishing2 && !isSpeakingReplic && !isFalling && !ending && !fastEnd) Help();
    }

    public float GetCurrentSpeed() => runSpeed;
    public void Move(float distance) => Move(new Vector3(distance, 0, 0));

    public void Move(Vector3 distance)
    {
        var way = distance.X * moveDirection;
        if (minusWalkBlocked && way < 0 && Passed + way < 0) return;
        background.Move(distance);
        if (Passed > rangeToComplete && (doubleDrags > 4 || forcedFinishing2) && !ending && (fraseComplete[3] || fastEnd))
        {
            ending = forcedFinishing2 = true;
            Final();
        }
        if (!zuriStarted)
        {
            foreach (var follower in Followers) follower.Object.Position -= distance;
            if (Passed > secondCharacterStartRange) StartFollowers();
        }
        if (CharacterMeshRenderer is { } body && body[0] > 0) body[0] -= MathF.Abs(way * MeltsAMetre);
        if (!ending && !fastEnd) SayPhrase();
    }

    void SayPhrase()
    {
        var next = Array.IndexOf(fraseComplete, false);
        var range = next switch { 0 => rangeToFrase1, 1 => rangeToFrase2, 2 => rangeToFrase3, _ => rangeToFrase4 };
        if (next < 0 || fraseStarted[next] || Passed <= range) return;
        fraseStarted[next] = isSpeakingReplic = true;
        SendCommand(Phrases[next]);
    }

    void Final()
    {
        if (finishReached) return;
        finishReached = true;
        HideHand();
        desiredRunSpeed = idleInEnd ? 0 : speedForwardBorderTwo;
        if (idleInEnd) Idle();
        SendCommand(CharacterGameCommand.Complete);
    }

    void TouchFinish(SceneObject other)
    {
        if (other.Get<ScrollerGameObstaclePart>() is { BaseObstacle.isPrize: true }) Final();
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;

    /// <summary>Short strokes back, one after the other.</summary>
    public override Deed Wanted => !gameActive || DrivesItself || ending || isFalling ? default : Deed.Drag(hintPoint, Spot.Of(() => Camera.Main!.ToScreen(HintEnd) with { Z = 0 })) with { Fingers = AsksForTwo ? 2 : 1 };
}
