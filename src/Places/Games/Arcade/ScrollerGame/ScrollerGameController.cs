using Game.Audio;
using Game.Effects.Cameras;
using Game.Input;
using Game.Script.Hints;
using Game.Ui.Numbers;
using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>
/// He runs, and a tap anywhere lets him jump over what lies on the way. After a while comes what he runs for. If he has fallen too often by then,
/// he gets there all the same, but has lost.
/// </summary>
public sealed partial class ScrollerGameController : GameBaseController, IScrollerGameController
{
    public enum ScrollerGameMode { Score, Range }

    /// <summary>The destination, on the blackboard.</summary>
    public const string Target = "target";

    const string jumpReply = "ScrollerJump", fallReply = "ScrollerFall";
    const float rangeKoeficient = 1.9f, jumpTimeBase = 0.9f, speakJumpPercent = 0.2f;
    /// <summary>Metres before somebody who sleeps: the best place to jump, and how long before it a child begins to think of it.</summary>
    const float Best = 1.5f, Seen = 3;

    readonly ScrollerGameOutputParameters outputParameters = new();
    readonly List<int> touches = [];
    ScrollerGameTargetType targetType = ScrollerGameTargetType.Strawberry;
    int fallsToLoose = 5, rangeToComplete = 100;
    float jumpTime = 0.9f, timeFromGameStart;
    bool gameActive, waitingFirstTap, firstSpeakJump = true, ending, goodEnd;
    int score;

    public ScrollerGameMode gameMode { get; set; }
    /// <summary>Metres a second.</summary>
    public float runSpeed { get; set; } = 2;
    /// <summary>After so many falls he says once more what to do.</summary>
    public int fallsToHint { get; set; } = 5;
    public ScrollerGameBackground background { get; set; } = null!;
    public NumberImage? progressBar { get; set; }
    /// <summary>A scene can have one: he runs while it is held, and a touch on it is no jump.</summary>
    public InteractableObject? runButton { get; set; }
    /// <summary>Hears which prizes he touches.</summary>
    public ScrollerGameCharacterCollider CharacterCollider { get; set; } = null!;
    /// <summary>Shown while he falls.</summary>
    public SceneObject? FallStarsEffect { get; set; }
    /// <summary>Where the hand shows that one can tap anywhere.</summary>
    public SceneObject HintPlace { get; set; } = null!;
    /// <summary>The prizes that he collects play this tune.</summary>
    public NoteTune? Tune { get; set; }
    /// <summary>What he gets from falling.</summary>
    public SnowBeard? Beard { get; set; }

    CharacterAnimationController character => field ??= Host!.Object.Get<CharacterAnimationController>()!;
    ScrollerGameRoundOutputParameters? Round => outputParameters.rounds is [var round] ? round : null;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        if (gameData is null) return;
        gameMode = ScrollerGameMode.Score;
        outputParameters.rounds = [new()];
        fallsToLoose = gameData.Within("fallsToLoose", fallsToLoose, 1, 999);
        if (gameData.ContainsKey("rangeToComplete")) rangeToComplete = (int)(gameData.Within("rangeToComplete", rangeToComplete / rangeKoeficient, 5, 1000) * rangeKoeficient);
        if (gameData.ContainsKey("jumpTime")) jumpTime = gameData.Within("jumpTime", 1f, 0.3f, 2) * jumpTimeBase;
        targetType = gameData.OneOf("targetObject", targetType);
    }

    public override void Init()
    {
        base.Init();
        initPos = character.Object.Position;
        (background.DestinationType, background.character, background.prizesEnabled) = (targetType, character.Object, gameMode == ScrollerGameMode.Score);
        background.OnNeedJump = SpeakJump;
        if (gameMode == ScrollerGameMode.Score) progressBar?.SetProgress(score);
        Silence.After(7, () => SendCommand(CharacterGameCommand.SayTask));
        SendCommand(gameMode == ScrollerGameMode.Range ? CharacterGameCommand.StartGame2 : CharacterGameCommand.StartGame);
        waitingFirstTap = true;
        ShowTap();
    }

    /// <summary>He looks where he runs, but a little towards the child.</summary>
    void FaceTheWay() => character.Object.TurnTo(new(0, 114, 0), 0.3f);

    void ShowTap() => ShowHand(new HintCommandTapScreen(0, HintPlace, true));

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2:
                _ = new ActionScrollerGameStart(character, OnStartGameComplete);
                if (command == CharacterGameCommand.StartGame2) canBeInterrupted = true;
                return false;
            case CharacterGameCommand.SayHelp:
                gameActive = true;
                _ = new ActionScrollerGameStart(character, Run);
                return false;
            case CharacterGameCommand.Complete or CharacterGameCommand.Complete2 or CharacterGameCommand.Timeout:
                progressBar?.Object.Active = false;
                ExitBlock(command != CharacterGameCommand.Timeout);
                return true;
            default: return false;
        }
    }

    void OnStartGameComplete()
    {
        Idle();
        (falls, ending, gameActive) = (0, false, true);
        StopListening();
        if (ServiceLocator.Resolve<MultiTouchService>() is { } hands)
        {
            hands.TouchDetected += TouchDetected;
            hands.TouchDestroyed += TouchDestroyed;
        }
        runButton?.OnInteractableInput += RunButtonTouched;
        character.TriggerEnter += CharacterTouches;
        character.TriggerExit += CharacterLeaves;
        CharacterCollider.TriggerEnter += TakePrize;
    }

    void StopListening()
    {
        if (ServiceLocator.Resolve<MultiTouchService>() is { } hands)
        {
            hands.TouchDetected -= TouchDetected;
            hands.TouchDestroyed -= TouchDestroyed;
        }
        runButton.Alive()?.OnInteractableInput -= RunButtonTouched;
        if (Host.Alive() is null) return;
        character.TriggerEnter -= CharacterTouches;
        character.TriggerExit -= CharacterLeaves;
        CharacterCollider.TriggerEnter -= TakePrize;
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        gameActive = false;
        StopListening();
    }

    /// <summary>A finger counts once, when it comes down; a press that begins on a button is the button's.</summary>
    void TouchDetected((Finger Touch, InteractableObject? Target) on)
    {
        if (touches.Contains(on.Touch.Id)) return;
        touches.Add(on.Touch.Id);
        if (!gameActive || Pointers.BeganOnInterface(on.Touch.Id)) return;
        ChildActed();
        if (!waitingFirstTap)
        {
            if (runButton is null || on.Target != runButton) Jump();
            return;
        }
        waitingFirstTap = false;
        VirtualCamera.Instance?.SetState(CameraType.ZoomOutScene, needSave: false, time: 1.2f);
        Run();
        // In the same frame this tap would end what he says now, as it ends his greeting.
        After(0, () => SendCommand(CharacterGameCommand.StartGame3));
    }

    void RunButtonTouched(InputType type, InteractableObject button)
    {
        if (!gameActive) return;
        if (type == InputType.MouseDown) Run();
        if (type == InputType.MouseUp) Idle();
    }

    void TouchDestroyed(Finger touch) => touches.Remove(touch.Id);

    public override void OnFrame()
    {
        if (!gameActive) return;
        if (Host.Alive() is null)
        {
            gameActive = false;
            return;
        }
        KeepRunning();
        if (isRunning && !isFalling) Move(runSpeed * Clock.Delta);
        timeFromGameStart += PlayDelta;
        outputParameters.time = (int)timeFromGameStart;
        Round?.time = (int)timeFromGameStart;
    }

    public float GetCurrentSpeed() => runSpeed;
    public void Move(float distance) => Move(new Vector3(distance, 0, 0));

    public void Move(Vector3 distance)
    {
        background.Move(distance);
        Round?.percentPassed = background.GetPassedRange() / rangeToComplete;
        if (!ending)
        {
            if (background.GetPassedRange() >= rangeToComplete) End(true);
            return;
        }
        if (!gameActive || !background.DestinationIsReached()) return;
        Idle();
        gameActive = canBeInterrupted = false;
        HideHand();
        VirtualCamera.Instance?.SetState(CameraType.ZoomInScene, needSave: false, time: 1.5f);
        if (goodEnd) PlayEndGameEffect();
        // Whoever waits there can speak now.
        if (background.GetDestination()?.GetBelow<CharacterPivot>() is { } friend) SetValue(friend.Object.Name, friend.Object);
        SendCommand(!goodEnd ? CharacterGameCommand.Timeout : gameMode == ScrollerGameMode.Range ? CharacterGameCommand.Complete2 : CharacterGameCommand.Complete, Target, background.GetDestination());
    }

    void End(bool passed)
    {
        (ending, goodEnd) = (true, passed);
        // What he has lost is shared, and nobody can share Zuri.
        if (!passed && background.GetDestination() is null) background.DestinationType = ScrollerGameTargetType.Strawberry;
        background.PlaceDestination();
    }

    void TakePrize(SceneObject other)
    {
        if (other.Get<ScrollerGamePrize>() is not { collected: false } prize) return;
        prize.collected = true;
        prize.Destroy();
        Tune?.Next();
        if (gameMode != ScrollerGameMode.Score) return;
        score++;
        Round?.prizesCollected = score;
        progressBar?.SetProgress(score);
    }

    /// <summary>Somebody lies ahead. The first time he always says that it is time to jump, later now and then.</summary>
    public void SpeakJump()
    {
        if (!firstSpeakJump && World.Luck.Float() >= speakJumpPercent) return;
        // Who taps at once is still being told what to do: then the hand alone shows it, and he says it at the next one.
        firstSpeakJump &= CharactersService.SomebodySpeaks;
        var call = Voices.Common_CallToAction_Zimble_zhmi;
        if (!character.HasJustSaid(call) && !CharactersService.SomebodySpeaks) _ = new ActionSpeak(character, ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(call));
        ShowTap();
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => falls >= 999 ? 1 : falls == 5 ? 2 : 3;

    public override Deed Wanted
    {
        get
        {
            if (waitingFirstTap) return Deed.Tap(HintPlace);
            if (!gameActive || isJumping || isFalling || background.NextObstacle is not { } next) return default;
            var way = next.Position.X - character.Object.Position.X - Best;
            return way > Seen ? default : Deed.Tap(HintPlace, MathF.Max(0, way / runSpeed));
        }
    }

    protected override bool ChildCanAct => gameActive && waitingFirstTap;

    public override void RefreshOutputData(bool success)
    {
        if (Round is { } round) (round.success, round.userWrongCount, round.userRightCount) = (success, falls, score);
    }

    protected override void ExitBlock(bool success)
    {
        RefreshOutputData(success);
        base.ExitBlock(success);
    }
}
