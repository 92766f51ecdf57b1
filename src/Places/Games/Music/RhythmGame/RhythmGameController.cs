using Game.Audio;
using Game.Audio.Rhythm;
using Game.Effects;
using Game.Input;
using Game.Script.Hints;
using Game.Ui.Numbers;
using Game.Ui.Progress;

namespace Places.Games.Music.RhythmGame;

/// <summary>
/// He leaps over the sea in time with a tune, and the child steers him to the side. The islands come out of the tune's markers, so every landing falls on the music. Who misses one falls, and the music
/// waits until he is back. The game ends with the tune.
/// </summary>
public sealed class RhythmGameController : GameBaseController
{
    /// <summary>Points that a fall costs.</summary>
    const int FallCosts = 3;
    /// <summary>In the last seconds of the tune nothing stops it any more.</summary>
    const float LastSeconds = 4;
    const int ColorEvery = 128, DecorEvery = 8, SafeRows = 3;
    /// <summary>He cheers at some landings, by chance. After so many seconds without a word the next one is enough.</summary>
    const float JumpReplicChance = 0.05f, JumpReplicPause = 8, JumpReplicLatest = 40;
    /// <summary>A touch in the first second may still be meant for the curtain.</summary>
    const float Curtain = 1;

    readonly RhythmGameOutputParameters outputParameters = new();
    readonly List<SceneObject> groundContacts = [];
    RhythmGameTerrain terrain = null!;
    RhythmService rhythmService = null!;
    CharacterAnimationController character = null!;
    Vector3 defaultCharacterPosition;
    int starScore1 = 10, starScore2 = 20, starScore3 = 40, track = -1, t, lastJumpSoundIndex, currentScore;
    float difficulty = 5, prizeSpawnRate = 0.2f, runSpeed = 1, timeFromGameStart, musicOffset = 5, pauseTime, swing = 0.5f, seen;
    double lastJumpReplicTime;
    bool pauseOnMouseUp, isRunning, isFalling, gameActive, backTimerActive, flyStarted, exited, introComplete, inited;

    public List<RhythmGamePresetMelody> melodies { get; set; } = [];
    /// <summary>Called with the number of the tune that was chosen.</summary>
    public Action<int> Chosen { get; set; } = static _ => { };
    public Template? RestoreEffect { get; set; }
    public Template? SplashEffect { get; set; }
    public NumberImage ScoreNumberImage { get; set; } = null!;
    public NumberImageBackTimer BackTimer { get; set; } = null!;
    public List<string> SuccessfullJumpSounds { get; set; } = [];
    public SceneObject Canvas { get; set; } = null!;
    public ProgressBarRadial MelodyProgressBar { get; set; } = null!;
    public SliderIndicator SliderIndicator { get; set; } = null!;
    public SceneObject SliderIndicatorOutline { get; set; } = null!;
    /// <summary>Seen while the game waits for a finger.</summary>
    public SceneObject PauseScreen { get; set; } = null!;

    /// <summary>Whether a finger leads him. On the arrow or on the parents' page it means something else.</summary>
    public static bool IsHeld => Hands.Held && !Pointers.BeganOnWindow();

    /// <summary>What prizes count now.</summary>
    public int superMultiplier { get; set; } = 1;
    public bool Paused
    {
        get;
        private set
        {
            field = value;
            SliderIndicatorOutline.Active = !value;
            PauseScreen.Active = SteeringHint.Active = value;
        }
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByPoints(currentScore, starScore1, starScore2, starScore3);
    // While he leaps, a child who does nothing only listens.
    protected override bool ChildCanAct => gameActive && (!flyStarted || Paused);
    public bool IsFalling => isFalling;
    /// <summary>Until the music begins he stands on the first island.</summary>
    public bool IsWaiting => backTimerActive;
    /// <summary>Where the hand shows how one steers.</summary>
    public SceneObject SteeringHint { get; set; } = null!;

    /// <summary>The finger rests where the next island is.</summary>
    public override Deed Wanted => !inited || exited || isFalling && !Paused ? default
        : !flyStarted ? Deed.Tap(SliderIndicator.Object)
        : Deed.Rest(Camera.Main!.ToScreen(new(terrain.NextIsland ?? character.Object.Position.X, defaultCharacterPosition.Y + 0.5f, defaultCharacterPosition.Z)) with { Z = 0 });

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        starScore1 = JSonParseUtility.TryGetInt(gameData, "starScore1", starScore1);
        starScore2 = JSonParseUtility.TryGetInt(gameData, "starScore2", starScore2);
        starScore3 = JSonParseUtility.TryGetInt(gameData, "starScore3", starScore3);
        track = JSonParseUtility.TryGetInt(gameData, "track", track);
        if (gameData is null) return;
        difficulty = gameData.Within("difficulty", difficulty, 0, 10);
        prizeSpawnRate = gameData.Within("prizeSpawnRate", prizeSpawnRate, 0, 1);
        if (gameData.TryGetValue("autoPause", out var pauses) && pauses is bool on) pauseOnMouseUp = on;
    }

    public override void Init()
    {
        base.Init();
        (terrain, rhythmService) = (Object.Get<RhythmGameTerrain>()!, ServiceLocator.Resolve<RhythmService>()!);
        if (track < 0 || track >= melodies.Count) track = World.Luck.Int(0, melodies.Count);
        rhythmService.Init(melodies[track]);
        Chosen(outputParameters.track = track);
        character = Host!.Object.Get<CharacterAnimationController>()!;
        defaultCharacterPosition = character.Object.Position;
        rhythmService.AddTimedMarkersListener(melodies[track].tact * terrain.SpawnRange).MusicMarker += SpawnIsland;
        rhythmService.MusicTact += OnMusicTact;
        rhythmService.MusicUpdate += MoveOn;
        terrain.Init();
        terrain.SetGameParameters(difficulty, prizeSpawnRate);
        SendCommand(CharacterGameCommand.StartGame);
        Silence.After(9, () => SendCommand(CharacterGameCommand.SayHelp));
        After(Curtain, () => { if (!flyStarted) ShowSteering(SliderIndicator.Grip); });
        ResetSpeed();
        inited = true;
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!inited || character.Alive() is null) return;
        character.TriggerEnter -= CollisionEnter;
        character.TriggerExit -= CollisionExit;
    }

    /// <summary>One cube for each beat.</summary>
    public void ResetSpeed() => terrain.MoveSpeed = runSpeed = terrain.cubeSize / melodies[track].tact;

    // ---- beginning ----

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                OnStartGameComplete();
                return false;
            case CharacterGameCommand.StartGame2:
                OnStartGameComplete();
                BeginFlight();
                return false;
            case CharacterGameCommand.Complete:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    void OnStartGameComplete()
    {
        if (gameActive) return;
        gameActive = introComplete = true;
        character.TriggerEnter += CollisionEnter;
        character.TriggerExit += CollisionExit;
    }

    void BeginFlight()
    {
        if (flyStarted) return;
        flyStarted = true;
        lastJumpReplicTime = Clock.Now;
        HideHand();
        character.Object.TurnTo(default, 0.5f);
        MelodyProgressBar.SetProgress(0);
        MelodyProgressBar.Object.Active = true;
        Run();
    }

    void Run()
    {
        musicOffset = melodies[track].tact * (terrain.SpawnRange + 1);
        backTimerActive = true;
        rhythmService.StartMusic(musicOffset);
        SliderIndicatorOutline.Active = true;
        ResumeFly();
    }

    /// <summary>He flies, and whatever displaces that only interrupts it.</summary>
    public void ResumeFly()
    {
        if (!exited && character.Alive() is not null) _ = new ActionRhythmGameFly(character, terrain, this, SliderIndicator, defaultCharacterPosition, 0, 0, 0, () => After(0, ResumeFly));
    }

    public void PrepareComplete() => isRunning = true;

    // ---- what he touches ----

    public SceneObject? GetCurrentGroundContact() => groundContacts.Find(static thing => thing.Alive() is not null);

    void CollisionEnter(Collider other)
    {
        if (other.Object.Layer == RhythmGame.Ground) groundContacts.Add(other.Object);
        else if (other.Object.Get<RhythmGamePrize>() is { isAirPrize: true } prize) CollectPrize(prize);
    }

    void CollisionExit(Collider other) => groundContacts.Remove(other.Object);

    public void CollectPrize(RhythmGamePrize prize)
    {
        var points = prize.score * superMultiplier;
        SetScore(currentScore + points);
        // It stays as far away as he is, so that it keeps its size.
        var depth = Camera.Main!.ToView(character.Object.Position).Z;
        prize.Collect(superMultiplier)?.MoveTo(Camera.Main.ToWorld(ScoreNumberImage.Object.Position with { Z = depth }));
    }

    void SetScore(int score)
    {
        currentScore = Math.Max(0, score);
        ScoreNumberImage.SetProgress(currentScore);
    }

    // ---- falling ----

    public void Fall()
    {
        rhythmService.Pause(withSound: true);
        isFalling = true;
        outputParameters.falls++;
        SetScore(currentScore - FallCosts);
    }

    public void FallForward()
    {
        rhythmService.Pause(withSound: true);
        isFalling = true;
    }

    /// <summary>He drops into the water.</summary>
    public void Sink()
    {
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Splash));
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(SplashEffect, character.Object.Position, autoRemove: true);
    }

    public void FallRestoreStart() => ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(RestoreEffect, character.Object.Position, autoRemove: true);

    /// <summary>He is back. Without a finger on the glass the game waits for one, whatever the block says.</summary>
    public void FallRestoreComplete()
    {
        if (!IsHeld && !Paused && rhythmService.GetTimeLeft() > LastSeconds) Pause();
        else if (!Paused) rhythmService.Resume();
        isFalling = false;
        terrain.SetSafeZone(SafeRows);
    }

    void Pause()
    {
        Paused = true;
        rhythmService.Pause(withSound: false);
        outputParameters.pausesCount++;
        ShowSteering(SteeringHint);
    }

    /// <summary>The hand stays until a finger comes: without it the mark and the arrows would slide about by themselves.</summary>
    void ShowSteering(SceneObject grip) => ShowHand(new TapHintCommand(grip, visibleDelay: 600, invisibleDelay: 0));

    public void JumpSuccessfull(bool super, bool alternative)
    {
        if (alternative && super) outputParameters.platformAlternativeGoodHits++;
        else if (alternative) outputParameters.platformAlternativeNormalHits++;
        else if (super) outputParameters.platformGoodHits++;
        else outputParameters.platformNormalHits++;
        var quiet = Clock.Now - lastJumpReplicTime;
        if (SuccessfullJumpSounds.Count == 0 || quiet <= JumpReplicPause || !World.Luck.Likely(JumpReplicChance) && quiet < JumpReplicLatest) return;
        lastJumpReplicTime = Clock.Now;
        _ = new ActionSpeak(character, ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(SuccessfullJumpSounds[lastJumpSoundIndex++ % SuccessfullJumpSounds.Count]), priority: 50);
    }

    // ---- the music ----

    void SpawnIsland((string Name, int Index) marker)
    {
        if (!isRunning) return;
        if (marker.Name == "Fall") terrain.CreateIsland(marker.Index);
        else if (marker.Name == "Air") terrain.CreateAirPrize(marker.Index);
    }

    void OnMusicTact((int Divisor, float Phase) beat)
    {
        if (!isRunning) return;
        if (beat.Divisor == 1 && ++t % ColorEvery == 0) terrain.ChangeColor();
        if (beat.Divisor == DecorEvery) terrain.CreateDecor();
    }

    /// <summary>The sea moves with the music itself, or the landings would drift away from it.</summary>
    void MoveOn(float delta)
    {
        if (gameActive && isRunning && !isFalling && !exited) terrain.Move(runSpeed * delta);
    }

    // ---- each frame ----

    public override void OnFrame()
    {
        if (!inited || exited) return;
        if (gameActive && flyStarted && musicOffset <= 0.1f) WatchFinger();
        if (Paused) pauseTime += Clock.Delta;
        CountDown();
        if (!flyStarted)
        {
            SliderIndicator.SetProgress(Calc.PingPong(swing += Clock.Delta, 1));
            seen += Clock.Delta;
            if (seen > Curtain && Pointers.Pressed)
            {
                // The picture explains itself: who touches it needs no greeting.
                if (!introComplete) SendCommand(CharacterGameCommand.StartGame2);
                else BeginFlight();
            }
        }
        if (!gameActive) return;
        timeFromGameStart += PlayDelta;
        outputParameters.time = timeFromGameStart;
        if (!flyStarted) return;
        MelodyProgressBar.SetProgress(rhythmService.GetPercent());
        if (rhythmService.IsPlaying) outputParameters.passedPercent = MathF.Max(outputParameters.passedPercent, rhythmService.GetPercent());
        if (rhythmService.GetTimeLeft() > 0) return;
        exited = true;
        Canvas.Active = false;
        character.Object.TurnTo(new(0, 180, 0), 0.5f);
        SendCommand(CharacterGameCommand.Complete);
    }

    /// <summary>With the last notes he stays where he has landed, and so does the sea. False while there is more to come.</summary>
    public bool Arrive()
    {
        if (!terrain.IsAtLastRow || rhythmService.GetTimeLeft() > LastSeconds) return false;
        isRunning = false;
        return true;
    }

    void WatchFinger()
    {
        if (IsHeld && Paused)
        {
            Paused = false;
            HideHand();
            if (!isFalling) rhythmService.Resume();
        }
        else if (!IsHeld && pauseOnMouseUp && !Paused && !isFalling && rhythmService.GetTimeLeft() > LastSeconds) Pause();
    }

    void CountDown()
    {
        if (!backTimerActive) return;
        musicOffset -= Clock.Delta;
        if (musicOffset <= 3) BackTimer.SetProgress(Math.Max(0, (int)MathF.Ceiling(musicOffset)));
        if (musicOffset > 0) return;
        backTimerActive = false;
        // Now the music begins, and he takes off.
        character.Animator.Fire(AnimatorNames.RhythmGameStartFlyTrigger);
    }

    protected override void ExitBlock(bool success)
    {
        (outputParameters.success, outputParameters.score, outputParameters.pausesTime) = (success, currentScore, (int)pauseTime);
        ExitCurrentBlock(outputParameters);
    }
}

public sealed class RhythmGameOutputParameters : GameOutputParametersBase
{
    public int score { get; set; }
    public int falls { get; set; }
    public int track { get; set; }
    public float passedPercent { get; set; }
    public int platformGoodHits { get; set; }
    public int platformNormalHits { get; set; }
    public int platformAlternativeGoodHits { get; set; }
    public int platformAlternativeNormalHits { get; set; }
    public int pausesCount { get; set; }
    public int pausesTime { get; set; }
}
