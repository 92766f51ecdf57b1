using Game.Audio.Rhythm;

namespace Places.Games.Music.PianoGame;

/// <summary>
/// A toy piano with ten keys. The child plays whatever he likes and listens to it again, or learns a song: a friend plays a part on her flute, then the keys glow one after the other. Any other key sounds,
/// too, and nothing is ever wrong.
/// </summary>
public sealed partial class PianoGameController : GameBaseController
{
    const float timeFromLastHintMax = 15, timeFromLastHintWithActionMax = 60, timeFromLastHintOKMax = 20;
    /// <summary>Who has touched a key within so many seconds is playing, and is praised.</summary>
    const float Lately = 5;
    /// <summary>As long after a note they go on dancing.</summary>
    const float Echo = 1.6f;

    float timeFromLastKey, timeFromLastKeyPressed = float.MaxValue, timeFromLastHint, timeFromLastHintWithAction, timeFromLastHintOK, timeFromGameStart, sinceSound = float.MaxValue;
    bool pianoShown, needShowNextBtn, isHGL, stopped;
    CharacterAnimationController hostBody = null!;

    public static PianoGameController? Instance { get; private set; }

    public SceneObject Piano { get; set; } = null!;
    /// <summary>The flute.</summary>
    public ActiveObjectBehaviorController Stick { get; set; } = null!;
    public List<PianoButtonController> pianoButtons { get; } = [];
    public Template KeySound { get; set; } = FxPlayer.Template;
    public PianoGamePlayer player { get; set; } = null!;
    public PianoGameTeachingPlayer teachingPlayer { get; set; } = null!;
    public DancingFriends Dancers { get; set; } = null!;
    public SceneObject EndButton { get; set; } = null!;

    public PianoMode mode { get; private set; } = PianoMode.DoMajor;
    public PianoGameState gameState { get; private set; }
    /// <summary>A note was played, by whomever.</summary>
    public Signal Sounded { get; set; } = new();

    /// <summary>For parents who want the game to end by itself; it doesn't yet.</summary>
    public float timeFromLastActionToGameOver { get; private set; } = 120;
    public float timeFromGameStartToGameOver { get; private set; } = 300;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        if (gameData is null) return;
        timeFromLastActionToGameOver = gameData.Within(nameof(timeFromLastActionToGameOver), timeFromLastActionToGameOver, 0, float.MaxValue);
        timeFromGameStartToGameOver = gameData.Within(nameof(timeFromGameStartToGameOver), timeFromGameStartToGameOver, 0, float.MaxValue);
    }

    public override void Init()
    {
        base.Init();
        Instance = this;
        hostBody = Host!.Object.Get<CharacterAnimationController>()!;
        isHGL = needShowNextBtn = Director.CurrentBlock?.commonModel?.isHGL == true;
        if (isHGL) player.EnableHGLMode();
        else player.EnableReplayMode();
        EndButton.Active = !isHGL;
        player.PlayStarted += ReplayStarted;
        player.PlayComplete += ReplayComplete;
        player.ExitGame += () => ExitBlock(true);
        teachingPlayer.Complete += TeachingPlayerComplete;
        InitMenus();
        SendCommand(CharacterGameCommand.StartGame);
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        back.GiveBack();
        if (ServiceLocator.Resolve<InputService>() is { } input) input.OnEmptyMouseUp -= OnClickOutside;
        if (Instance == this) Instance = null;
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        canBeInterrupted = true;
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                Host!.Object.Get<InteractableObject>()!.OnInteractableInput += OnCharacterInteract;
                ShowPiano();
                if (freeTrack is null && learningTrack is null) NewTrack(null);
                break;
            case CharacterGameCommand.Timeout:
                ExitBlock(false);
                break;
            case CharacterGameCommand.FinishGame:
                ExitBlock(true);
                break;
        }
        return false;
    }

    /// <summary>The keys are there, and she takes her flute.</summary>
    public void ShowPiano()
    {
        if (pianoShown) return;
        (pianoShown, gameState, Piano.Active) = (true, PianoGameState.FreePlay, true);
        _ = new ActionTakeItem(hostBody, Stick, () => ShowGesture(PianoKey.None), takeType: TakeTypeEnum.NoteStick);
        if (!isHGL) PlayStopPad.ShowByIndex(PlayIndex);
    }

    public override void OnFrame()
    {
        if (stopped) return;
        var delta = Clock.Delta;
        currentTime += delta;
        currentTrackTime += PlayDelta;
        timeFromLastKey += delta;
        timeFromLastKeyPressed += delta;
        timeFromGameStart += PlayDelta;
        sinceSound += delta;
        Dancers.Dancing = sinceSound < Echo;
        record.time = timeFromGameStart;
        Remind(delta);
    }

    void Remind(float delta)
    {
        if (gameState == PianoGameState.FreePlay)
        {
            timeFromLastHintWithAction += delta;
            timeFromLastHintOK += delta;
            if (timeFromLastKey > timeFromLastHintMax || timeFromLastHintWithAction > timeFromLastHintWithActionMax && !melodiesPadsShown)
                Remind(melodiesPadsShown ? CharacterGameCommand.LongPause2 : CharacterGameCommand.LongPause);
            else if (timeFromLastHintOK > timeFromLastHintOKMax)
            {
                timeFromLastHintOK = 0;
                if (timeFromLastKeyPressed < Lately) SendCommand(CharacterGameCommand.SayHelp5);
            }
        }
        // Whoever listens, to her or to his own song, is not reminded of anything.
        if (gameState is PianoGameState.None or PianoGameState.TeachingMelody or PianoGameState.Repeating || (timeFromLastHint += delta) < timeFromLastHintMax) return;
        if (gameState != PianoGameState.Melody || isBeingInterrupted) return;
        timeFromLastHint = 0;
        SendCommand(CharacterGameCommand.LongPauseHint2);
    }

    /// <summary>After it all clocks begin anew, so that neither another reminder nor praise cuts it off.</summary>
    void Remind(CharacterGameCommand command)
    {
        timeFromLastKey = timeFromLastHintWithAction = timeFromLastHintOK = 0;
        canBeInterrupted = false;
        SendCommand(command);
    }

    public void ResetTimers() => timeFromLastHint = timeFromLastKey = 0;
    public bool GameIsStopped() => stopped;
    public void SetMode(PianoMode mode) => this.mode = mode;

    // ---- notes ----

    /// <summary>A key went down.</summary>
    public void ButtonPressed(PianoButtonInfo info)
    {
        ResetTimers();
        if (gameState != PianoGameState.Melody) HideHand();
        currentLearningTrackClicks++;
        if (freeTrack is not null) freeTrack.keys[info.id].clicks++;
        player.Stop();
        if (info.units.Find(unit => unit.mode == mode) is not { } sound) return;
        PlaySound(sound.clip);
        Save(sound.clip);
        if (gameState == PianoGameState.Melody) CheckMelodyKey(info);
        if (menuIsShown)
        {
            HideMainMenu();
            if (IsLearning) ShowMelodies();
        }
        if (needShowNextBtn)
        {
            needShowNextBtn = false;
            player.ShowExit();
        }
        timeFromLastKeyPressed = 0;
    }

    /// <summary>The clip sounds, and the bird sings whose note it is.</summary>
    public new void PlaySound(Sound? clip)
    {
        KeySound.Create(Object).Get<FxPlayer>()!.PlaySound(clip);
        pianoButtons.Find(button => button.info.units.Exists(unit => ReferenceEquals(unit.clip, clip)))?.Bird.Sing();
        Sing();
    }

    /// <summary>Everybody has heard a note.</summary>
    public void Sing()
    {
        sinceSound = 0;
        Sounded.Send();
    }

    // ---- the end ----

    public override GameOutputParametersBase GetOutputParameters() => record;

    /// <summary>Also when the game is ended from outside, nobody plays on.</summary>
    public override void RefreshOutputData(bool success)
    {
        stopped = true;
        player.Stop();
        EndMelody();
        (record.freeTracks, record.learningTracks, record.success) = ([.. freeTracks], [.. learningTracks], success);
    }

    protected override void ExitBlock(bool success)
    {
        if (stopped) return;
        RefreshOutputData(success);
        HideMelodies();
        base.ExitBlock(success);
    }

    /// <summary>What a child would do who knows the game: play a little, learn a song, and go home.</summary>
    public override Deed Wanted => stopped || !pianoShown ? default : gameState switch
    {
        PianoGameState.Melody => currentMelodyKey is { } key ? Deed.Tap(key.Object) : default,
        PianoGameState.FreePlay when currentCommand is nameof(CharacterGameCommand.StartGame) or nameof(CharacterGameCommand.FinishGame) || freeTrack is null => default,
        PianoGameState.FreePlay when isHGL => Deed.Tap(freeTrack!.keys.Sum(key => key.clicks) < 12 ? World.Looks.Of(pianoButtons).Object : player.ExitButton.Object),
        PianoGameState.FreePlay when songsLearned > 0 => Deed.Tap(EndButton),
        PianoGameState.FreePlay => Deed.Tap(melodiesPadsShown ? MelodyButtons[0].Object : Host!.Object),
        _ => default
    };
}
