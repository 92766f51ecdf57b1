using Game.Audio;
using Game.Audio.Rhythm;
using Game.Ui.Numbers;

namespace Places.Games.Music.RhythmShooterGame;

/// <summary>The parts of a tune, and of the one for who has lost.</summary>
public sealed record MelodyParts(List<RhythmGamePresetMelody> parts);

/// <summary>
/// He guards a cake with a tuba: on each marker of the tune a piece of cheese flies out, to where the finger points. Who catches cheese goes home glad, and who reaches the cake takes some of it along. A
/// try lasts as long as the tune, and there are three of them.
/// </summary>
public sealed class RhythmShooterGameController : GameBaseController
{
    const int maxLoseGameCount = 3, LastPlaces = 3, Grandfather = 6;
    const float rightReactionDelay = 4, LoseDelay = 0.5f, EndDelay = 2;
    const float Curtain = 1;
    /// <summary>The line of praise, on the blackboard.</summary>
    public const string Praise = "rightReaction";

    static readonly string[] ReplicsIds = [Voices.Game_RhythmShooter_Zimble_da_otlichno, Voices.Game_RhythmShooter_Zimble_syromet_na_zashi, Voices.Game_RhythmShooter_Zimble_ura_popal];

    readonly RhythmShooterGameOutputParameters record = new() { starsTargetForNext = 2 };
    readonly List<RhythmShooterGameEnemy> mice = [];
    readonly Queue<SceneObject> lastSpawnPlaces = [];
    RhythmService rhythmService = null!;
    RhythmCompoundTrackService tracks = null!;
    RhythmShooterGameTimer gameTimer = null!;
    CharacterAnimationController character = null!;
    ActionRotateAiming? aiming;
    List<RhythmGamePresetMelody>? selectedMelody;
    RhythmGamePresetMelody? losePart;
    int sent, melodyIndex, melodyLength = 1, currentLoseGameCount;
    float enemySpeed = 0.5f, seen;
    bool gameOnPause = true, gameStarted, rightReactionComplete = true, tryIsOver;

    public RhythmShooterCakeControl cakeControl { get; set; } = null!;
    public SceneObject shootSource { get; set; } = null!;
    public SceneObject instrument { get; set; } = null!;
    public Template Mouse { get; set; } = null!;
    public Template Cheese { get; set; } = null!;
    public MelodyParts[] melodies { get; set; } = [];
    public List<SceneObject> spawnPlaces { get; set; } = [];
    /// <summary>Those of them beside the room. In a narrow picture they move to its edge, or a mouse would run unseen for a while.</summary>
    public List<SceneObject> sideSpawnPlaces { get; set; } = [];
    public SceneObject enemyIndicationCanvas { get; set; } = null!;
    public NumberImageBackTimer backTimer { get; set; } = null!;
    /// <summary>Seconds between two mice.</summary>
    public float spawnDelay { get; set; } = 3;
    /// <summary>Called with the number of a view: 0 shows the kitchen, 1 shows him.</summary>
    public Action<int> Views { get; set; } = static _ => { };

    /// <summary>A mouse has got cheese: called with how many there are by now.</summary>
    public Signal<int> Fed { get; set; } = new();

    public bool HasLost => currentLoseGameCount >= maxLoseGameCount;
    public override GameOutputParametersBase GetOutputParameters() => record;
    public override int CountCurrentStars() => HasLost ? 0 : cakeControl.GetCakeLooseCount() switch { 0 => 3, <= 4 => 2, <= 7 => 1, _ => 0 };
    protected override bool ChildCanAct => gameStarted && !gameOnPause;

    /// <summary>The finger rests on the mouse that is nearest to the cake.</summary>
    public override Deed Wanted => !gameStarted ? Deed.Tap(cakeControl.Object) : Nearest() is { } mouse ? Deed.Rest(mouse.Object) : default;

    RhythmShooterGameEnemy? Nearest() => mice.Where(mouse => mouse.Alive() is { IsFull: false }).MinBy(mouse => Vector3.Distance(mouse.Object.Position, cakeControl.Object.Position));

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        if (gameData is null) return;
        if (gameData.Within("partsPerMouse", 0, 0, 12) is > 0 and var parts) cakeControl.SetPartsPerMouse(parts);
        melodyIndex = gameData.Within("melodyIndex", melodyIndex, 0, 99);
        melodyLength = gameData.Within("melodyLength", melodyLength, 0, 9);
        enemySpeed = gameData.Within("enemySpeed", enemySpeed, 0.05f, 5);
        spawnDelay = gameData.Within("spawnDelay", spawnDelay, 1, 9);
        record.level = JSonParseUtility.TryGetInt(gameData, "level", 0);
    }

    public override void Init()
    {
        base.Init();
        (rhythmService, tracks, gameTimer) = (ServiceLocator.Resolve<RhythmService>()!, ServiceLocator.Resolve<RhythmCompoundTrackService>()!, Object.Get<RhythmShooterGameTimer>()!);
        character = Host!.Object.Get<CharacterAnimationController>()!;
        rhythmService.MusicMarker += Shoot;
        gameTimer.TargetTimeComplete += () => EndTry(lost: false);
        cakeControl.LoseAction = () => EndTry(lost: true);
        cakeControl.OnPartLoose += () => record.piecesLeft = cakeControl.GetCakePartsLeft();
        foreach (var place in sideSpawnPlaces) MoveToEdge(place);
        character.Object.Get<CharacterPivot>()!.SoundsEnabled = false;
        gameTimer.SetActiveSelf(false);
        record.piecesLeft = cakeControl.GetCakePartsLeft();
        // The mice run on, so the hand comes soon, and at once for who has lost a try.
        Silence.After(1.7f, () => { if (currentLoseGameCount > 0) ShowAim(); }).After(1.7f, ShowAim);
        SendCommand(CharacterGameCommand.StartGame);
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        rhythmService.Alive()?.MusicMarker -= Shoot;
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                StartGame();
                return false;
            case CharacterGameCommand.Complete:
                ExitBlock(true);
                return true;
            case CharacterGameCommand.FinishGame when HasLost:
                ExitBlock(false);
                return true;
            case CharacterGameCommand.FinishGame:
                cakeControl.Reset();
                record.piecesLeft = cakeControl.GetCakePartsLeft();
                StartRoutine(GameCycle());
                return false;
            default: return false;
        }
    }

    /// <summary>Also three lost tries are a whole game for its record: the stars tell how it went.</summary>
    protected override void ExitBlock(bool success)
    {
        (record.success, record.Lost) = (true, !success);
        ExitCurrentBlock(record);
    }

    public override void OnFrame()
    {
        // The picture explains itself: who touches it needs no greeting.
        if (gameStarted || character is null || (seen += Clock.Delta) < Curtain || !Pointers.Pressed) return;
        Views(0);
        character.Object.Get<CharacterPivot>()!.AudioSource?.Stop();
        StartGame();
        SendCommand(CharacterGameCommand.StartGame3);
    }

    void StartGame()
    {
        if (gameStarted) return;
        gameStarted = true;
        instrument.Active = true;
        instrument.Punch(0.3f, 0.5f);
        HoldTuba(true);
        Aim();
        if (ServiceLocator.Resolve<MusicService>() is { } background) background.Pause = true;
        StartRoutine(GameCycle());
        StartRoutine(SendMice());
    }

    /// <summary>Whatever displaces it, he aims again, until he puts the tuba down.</summary>
    void Aim() => aiming = new ActionRotateAiming(character, onCancel: () => After(0, () => { if (instrument.Active) Aim(); }));

    /// <summary>At the end he guards nothing any more.</summary>
    public void PutDown()
    {
        instrument.Active = false;
        HoldTuba(false);
        aiming?.Stop();
    }

    void HoldTuba(bool holds)
    {
        const int BothHands = 3;
        character!.Animator.Set(AnimatorNames.HoldActionIndex, BothHands);
        character.Animator.Set(AnimatorNames.IsCarrying, holds);
    }

    /// <summary>He leaves his post.</summary>
    public void JumpTo(Vector3 place, float facing)
    {
        PutDown();
        _ = new ActionJump(character, place, () => character.Object.TurnTo(new(0, facing, 0), 0.4f), enableReplics: false);
    }

    // ---- a try ----

    IEnumerator<Wait> GameCycle()
    {
        tryIsOver = false;
        for (var left = 3; left >= 0; left--)
        {
            backTimer.SetProgress(left);
            yield return Wait.Seconds(1);
        }
        gameOnPause = false;
        gameTimer.SetActiveSelf(true);
        PlayTune();
    }

    void PlayTune()
    {
        selectedMelody ??= Choose();
        tracks.SetTrackList([.. selectedMelody]);
        var seconds = tracks.GetTrackListLength();
        tracks.PlayTrackList();
        gameTimer.Reset();
        gameTimer.StartTimer(seconds > 0 ? seconds : 20);
    }

    List<RhythmGamePresetMelody> Choose()
    {
        var parts = melodies[Math.Min(melodyIndex, melodies.Length - 1)].parts;
        losePart = parts.Find(static part => part.Name.Contains("partLose", StringComparison.Ordinal));
        LoopMelodyRule? rule = melodyIndex switch { 0 => new Rhythmshooter_melody1Rule(), 1 => new Rhythmshooter_melody2Rule(), 2 => new Rhythmshooter_melody3Rule(), _ => null };
        return rule?.ConfigurateMelody(parts, melodyLength) ?? parts;
    }

    /// <summary>Two mice may reach the cake at once, or the tune ends just then: a try ends once.</summary>
    void EndTry(bool lost)
    {
        if (tryIsOver || gameOnPause) return;
        (tryIsOver, gameOnPause) = (true, true);
        HideHand();
        gameTimer.StopTimer();
        if (lost) currentLoseGameCount++;
        StartRoutine(Close(lost));
    }

    IEnumerator<Wait> Close(bool lost)
    {
        if (lost)
        {
            yield return Wait.Seconds(LoseDelay);
            if (losePart is not null) tracks.PlayLose(losePart);
        }
        foreach (var mouse in mice) mouse.Alive()?.StopGameHandler();
        if (lost) RemoveMice();
        gameTimer.SetActiveSelf(false);
        yield return Wait.Seconds(EndDelay);
        RemoveMice();
        SendCommand(lost ? CharacterGameCommand.FinishGame : CharacterGameCommand.Complete);
    }

    void RemoveMice()
    {
        foreach (var mouse in mice) mouse.Alive()?.Object.Destroy();
        mice.Clear();
    }

    // ---- mice and cheese ----

    IEnumerator<Wait> SendMice()
    {
        while (true)
        {
            if (!gameOnPause) SendMouse();
            yield return Wait.Seconds(spawnDelay);
        }
    }

    static void MoveToEdge(SceneObject place)
    {
        const float Mouse = 0.55f;
        var (eye, at) = (Camera.Main!, place.Position);
        var side = MathF.Sign(at.X);
        var edge = eye.FromView(eye.ToView(at) with { X = side > 0 ? 1 : 0 }).X;
        place.Position = at with { X = MathF.MinMagnitude(at.X, edge + side * Mouse) };
    }

    void SendMouse()
    {
        mice.RemoveAll(static mouse => mouse.Alive() is null);
        var place = World.Luck.Of(spawnPlaces.FindAll(place => !lastSpawnPlaces.Contains(place)));
        lastSpawnPlaces.Enqueue(place);
        if (lastSpawnPlaces.Count > Math.Min(LastPlaces, spawnPlaces.Count - 1)) lastSpawnPlaces.Dequeue();
        var mouse = Mouse.Create().Get<RhythmShooterGameEnemy>()!;
        mouse.Object.Position = place.Position;
        mouse.Object.LookAt(cakeControl.Object.Position with { Y = place.Position.Y });
        // Now and then the grandfather comes along, slow and hungry.
        var grandfather = ++sent % Grandfather == 0;
        var size = grandfather ? 1.6f : 1;
        mouse.Object.Get<Walker>()!.Radius *= size;
        mouse.Object.LocalScale = new(0.01f);
        mouse.Object.ScaleTo(size, 0.35f).Ease(Ease.BackOut);
        mouse.Init(place.Position, enemySpeed * (grandfather ? 0.75f : 1), enemyIndicationCanvas, RightReaction);
        mouse.OnHit += () =>
        {
            Fed.Send(++record.userRightCount);
            if (grandfather) After(0.9f, () => PlaySoundOneShot(Media.Find<Sound>(Sounds.Burp)));
        };
        mice.Add(mouse);
    }

    void Shoot((string Name, int Index) marker)
    {
        if (!gameStarted || gameOnPause) return;
        instrument.LocalScale = Vector3.One;
        instrument.Punch(0.22f, 0.3f);
        _ = new RhythmShooterActionShoot(character, shootSource, Cheese, enemyIndicationCanvas);
    }

    void RightReaction()
    {
        ChildActed();
        if (!rightReactionComplete) return;
        rightReactionComplete = false;
        After(rightReactionDelay, () => rightReactionComplete = true);
        var lines = Array.FindAll(ReplicsIds, line => !character.HasJustSaid(line));
        SendCommand(CharacterGameCommand.RightReaction, Praise, lines.Length > 0 ? World.Looks.Of(lines) : null);
    }

    void ShowAim()
    {
        if (Nearest() is { } mouse) ShowHand(mouse.Object);
    }
}
