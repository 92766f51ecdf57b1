using Game.Audio;
using Game.Script.Commands;
using Game.Ui.Progress;

namespace Places.House.Bathroom;

/// <summary>
/// A visit to the bathroom: washing, bubbles and the duck. Who is muddy can only wash. Between the games the friend chats, by a graph whose rows have the
/// names of <see cref="BathroomGameState"/>.
/// </summary>
public sealed class BathroomGameController : Component, IGraphCallback
{
    const string PlaysBubbles = "IsPlayingBubbles";

    readonly BorrowedBackButton back;
    Blackboard blackboard = null!;
    BathroomGameParameters outputParameters = new();
    float gameTime;
    int washesInARow;
    bool inited, wasLaunchedBefore, fromScenario;
    /// <summary>Where the duck lies between her games, and where she looks.</summary>
    (Vector3 Place, Vector3 Angles) duckHome;
    SimpleMoveWithRotateCommand? duckSwimsHome;

    public CharacterMaterialController CharacterMaterialController { get; set; } = null!;
    public SoapController Soap { get; set; } = null!;
    public ShowerController Shower { get; set; } = null!;
    public TowelController Towel { get; set; } = null!;
    /// <summary>The duck that waits in the tub. A touch begins its game.</summary>
    public InteractableObject DuckGameInitializer { get; set; } = null!;
    /// <summary>The wand.</summary>
    public InteractableObject BubblesGameInitializer { get; set; } = null!;
    public SceneObject BubblesGameBottle { get; set; } = null!;
    public BubblesSpawnerController BubblesSpawner { get; set; } = null!;
    public BathroomBubblesGameController BubblesGameController { get; set; } = null!;
    public CleaningGameController CleaningGameController { get; set; } = null!;
    public GraphOwner fsmOwner { get; set; } = null!;
    public InteractableObject Bath { get; set; } = null!;
    public ProgressBarRadial ProgressBar { get; set; } = null!;
    public MultiSceneAgent multiSceneAgent { get; set; } = null!;
    public SceneObject CharacterStartPosition { get; set; } = null!;
    public CharacterAnimationController Character { get; set; } = null!;
    public DuckGameController DuckGame { get; set; } = null!;

    public BathroomGameState currentState { get; private set; } = BathroomGameState.Prepare;
    public BathroomGameParameters OutputParameters => outputParameters;
    /// <summary>How often he has chatted since the child's last touch.</summary>
    public int Unanswered { get; private set; }
    /// <summary>One more wash would only come from another slip on the tub, and each takes minutes.</summary>
    public bool HasWashedEnough => washesInARow >= 2;
    /// <summary>He was only sent here to wash.</summary>
    public bool EndsWithWash => fromScenario;

    public BathroomGameController() => back = new(BackButtonClicked) { LeadsHome = true };

    public override void OnWake()
    {
        multiSceneAgent.OnSceneActivate += OnSceneActivate;
        duckHome = (DuckGameInitializer.Object.Position, DuckGameInitializer.Object.Angles);
    }

    public override void OnStart() => OnSceneActivate(null);

    public override void OnDisabled()
    {
        inited = false;
        back.GiveBack();
        // A wash may still be waiting for the server.
        ServiceLocator.Resolve<BackButtonService>()?.SetDisableMode(false);
    }

    public override void OnDestroyed()
    {
        if (multiSceneAgent.Alive() is { } agent) agent.OnSceneActivate -= OnSceneActivate;
    }

    /// <summary>Each visit begins afresh.</summary>
    void OnSceneActivate(string? arg)
    {
        if (inited) return;
        (gameTime, washesInARow, inited, outputParameters) = (0, 0, true, new());
        Unanswered = 0;
        GetAsMuddyAsTheBlockSays();
        // Scripts wait for the friends of the scene that is shown.
        var friend = Character.Object.Get<CharacterBehaviorController>()!;
        ServiceLocator.Resolve<ISceneController>()?.InitialiseScene([friend]);
        // The last visit may have ended in the middle of a game, while he was in the tub or in the air.
        EndGames();
        CleaningGameController.PutAway();
        friend.SavedState.SavedActions.Clear();
        _ = new CharacterActionIdle(Character, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        (Character.Object.Position, Character.Object.Turn) = (CharacterStartPosition.Position, CharacterStartPosition.Turn);
        (friend.SavedState.Position, friend.SavedState.ForwardLook) = (Character.Object.Position, Character.Object.Forward);
        blackboard = fsmOwner.Board;
        Listen(false);
        Listen(true);
        SendCommand(wasLaunchedBefore ? BathroomGameState.PrepareShort : BathroomGameState.Prepare);
        Statistics.SendEvent(StatEvent.EnterHouseRoom, "name", "Bathroom");
        CharacterMaterialController.WetLevel = 0;
        Soap.StartDirt = CharacterMaterialController.DirtyLevel;
        ServiceLocator.Resolve<MusicService>()?.PlayMusicInstant(StateMusicType.GameCalm);
        wasLaunchedBefore = true;
        back.Take();
        if (ServiceLocator.Resolve<Director>()?.GetCurrentScenarioBlockModel() is { } scenario) fromScenario = scenario.fromScenario;
    }

    /// <summary>A block can send him here from some muddy game. Who is muddier than that stays so.</summary>
    void GetAsMuddyAsTheBlockSays()
    {
        if (Director.CurrentBlock?.commonModel?.data is not { } told || JSonParseUtility.TryGetInt(told, "dirt", 0) is var stage && stage <= GetDirtLevel()) return;
        ServiceLocator.Resolve<DirtService>()?.SetDirtStage(stage, sendToServer: false);
        CharacterMaterialController.RefreshTexture();
    }

    void Listen(bool on)
    {
        if (on)
        {
            Bath.OnInteractableInput += OnBathInteract;
            DuckGameInitializer.OnInteractableInput += OnDuckInteract;
            BubblesGameInitializer.OnInteractableInput += OnBubblesBottleInteract;
            CleaningGameController.WashComplete += WashComplete;
            DuckGame.GameComplete += DuckGameComplete;
        }
        else
        {
            Bath.OnInteractableInput -= OnBathInteract;
            DuckGameInitializer.OnInteractableInput -= OnDuckInteract;
            BubblesGameInitializer.OnInteractableInput -= OnBubblesBottleInteract;
            CleaningGameController.WashComplete -= WashComplete;
            DuckGame.GameComplete -= DuckGameComplete;
        }
    }

    public void SendCommand(BathroomGameState state, string? paramName = null, object? param = null)
    {
        currentState = state;
        blackboard.Set(CommandGraph.ExternalCommand, $"{state}");
        if (!string.IsNullOrEmpty(paramName)) blackboard.Set(paramName, param);
        // The nearest shape gets a touch, so the tub must not cover what lies in it.
        Bath.Object.Get<Collider>()?.Enabled = state is not (BathroomGameState.Washing or BathroomGameState.DuckPlaying) && !DuckGame.Object.ActiveInTree;
        fsmOwner.Restart();
    }

    public void OnCommandFinish(string callBackName, string? param = null)
    {
        if (!Enum.TryParse(callBackName, out BathroomGameState done)) return;
        var dirty = GetDirtLevel() > 1;
        switch (done)
        {
            case BathroomGameState.Prepare or BathroomGameState.PrepareShort: SendCommand(dirty ? BathroomGameState.StandDirty : BathroomGameState.DuckAnounce); break;
            case BathroomGameState.DuckAnounce: SendCommand(BathroomGameState.BubblesAnnounce); break;
            case BathroomGameState.BubblesAnnounce or BathroomGameState.Ending or BathroomGameState.Ending2:
                SendCommand(dirty ? BathroomGameState.StandDirty : BathroomGameState.StandClean);
                break;
            case BathroomGameState.StandDirty or BathroomGameState.StandClean:
                Unanswered++;
                SendCommand(BathroomGameState.PrepareShort);
                break;
            case BathroomGameState.CantPlay: SendCommand(BathroomGameState.StandDirty); break;
            case BathroomGameState.BubblesPlaying: SendCommand(BathroomGameState.Ending2); break;
            case BathroomGameState.Exit: Exit(); break;
        }
    }

    /// <summary>The stage that he shows. <see cref="DirtService"/> has only heard of it when it was set since the start of the app.</summary>
    public int GetDirtLevel() => UserSettings.Instance.DirtStage.Value;

    bool Plays => currentState is BathroomGameState.Washing or BathroomGameState.BubblesPlaying or BathroomGameState.DuckPlaying;

    public void OnBathInteract(InputType input, InteractableObject target)
    {
        if (input != InputType.MouseDownOnTarget || Plays || HasWashedEnough) return;
        EndGames();
        BubblesGameInitializer.Object.Get<Collider>()?.Enabled = false;
        CleaningGameController.StartGame();
        SendCommand(BathroomGameState.Washing);
        outputParameters.showerGamePlays++;
    }

    /// <summary>Bubbles can be blown during the duck game, so both may still run.</summary>
    void EndGames()
    {
        BubblesSpawner.StopDrag();
        StopBubblesGame();
        if (DuckGame.Object.ActiveInTree) DuckGame.End();
    }

    public void OnBubblesBottleInteract(InputType input, InteractableObject target)
    {
        if (input == InputType.StartDrag && GetDirtLevel() < 2) StartBubblesGame();
    }

    public void StartBubblesGame()
    {
        if (currentState is BathroomGameState.Washing or BathroomGameState.Exit) return;
        outputParameters.bubbleGamePlays++;
        washesInARow = 0;
        SendCommand(BathroomGameState.BubblesPlaying);
        blackboard.Set(PlaysBubbles, true);
        BubblesGameController.StartBubblesGame();
    }

    public void StopBubblesGame()
    {
        if (currentState == BathroomGameState.BubblesPlaying) blackboard.Set(PlaysBubbles, false);
        // Another game may have begun meanwhile. The bubbling ends in any case.
        if (BubblesGameController.playingBubbles) BubblesGameController.StopBubblesGame();
    }

    public void OnDuckInteract(InputType input, InteractableObject target)
    {
        if (Plays || GetDirtLevel() >= 2) return;
        outputParameters.duckGamePlays++;
        washesInARow = 0;
        // She may still be on her way home.
        var duck = DuckGameInitializer.Object;
        duckSwimsHome?.Cancel();
        duck.StopMotion();
        (DuckGame.duck.Position, DuckGame.duck.Turn) = (duck.Position, duck.Turn);
        DuckGame.Object.Active = true;
        DuckGame.StartGame();
        SendCommand(BathroomGameState.DuckPlaying);
    }

    public void DuckGameComplete()
    {
        var duck = DuckGameInitializer.Object;
        (duck.Active, duck.Position, duck.Turn) = (true, DuckGame.duck.Position, DuckGame.duck.Turn);
        duckSwimsHome = new(duck, duckHome.Place, 0.4f, 360) { OnComplete = () => duck.TurnTo(duckHome.Angles) };
        duckSwimsHome.Start();
        DuckGame.Object.Active = false;
        SendCommand(BathroomGameState.Ending2);
    }

    public void WashComplete(bool complete)
    {
        DuckGameInitializer.Object.Active = BubblesGameInitializer.Object.Active = BubblesGameBottle.Active = true;
        BubblesGameInitializer.Object.Get<Collider>()?.Enabled = true;
        if (complete) washesInARow++;
        if (inited) SendCommand(complete ? BathroomGameState.Ending2 : BathroomGameState.Ending);
        if (complete) TellThatHeIsClean();
        else LeaveAfterWash();
    }

    /// <summary>Until the server knows it, the next block could bring him back muddy.</summary>
    void TellThatHeIsClean()
    {
        var button = ServiceLocator.Resolve<BackButtonService>();
        button?.SetDisableMode(true);
        if (ServiceLocator.Resolve<DirtService>() is { } dirt) dirt.Clean(Told);
        else Told();

        void Told()
        {
            button.Alive()?.SetDisableMode(false);
            LeaveAfterWash();
        }
    }

    /// <summary>He goes on with his story. He may have left long before the server has answered, or the room is just being hidden.</summary>
    void LeaveAfterWash()
    {
        if (EndsWithWash && this.Alive() is not null && inited && Object.ActiveInTree) Exit();
    }

    public override void OnFrame()
    {
        gameTime += Clock.Delta;
        if (Hands.Held) Unanswered = 0;
        (outputParameters.time, outputParameters.soapProgress) = (gameTime, Soap.GetProgress());
        (outputParameters.showerProgress, outputParameters.towelProgress) = (Shower.GetProgress(), Towel.GetProgress());
        ProgressBar.SetProgress(outputParameters.soapProgress + outputParameters.showerProgress + outputParameters.towelProgress, 3);
    }

    public void BackButtonClicked() => Exit();

    public void Exit()
    {
        EndGames();
        outputParameters.success = GetDirtLevel() < 1;
        Statistics.SendEvent(StatEvent.BathroomActions, new()
        {
            ["success"] = outputParameters.success, ["time"] = outputParameters.time, ["showerGamePlays"] = outputParameters.showerGamePlays,
            ["bubbleGamePlays"] = outputParameters.bubbleGamePlays, ["duckGamePlays"] = outputParameters.duckGamePlays, ["soapProgress"] = outputParameters.soapProgress,
            ["showerProgress"] = outputParameters.showerProgress, ["towelProgress"] = outputParameters.towelProgress
        });
        back.GiveBack();
        var scenes = ServiceLocator.Resolve<MultiSceneService>();
        if (scenes is null || scenes.IsMainScene) ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new() { success = true });
        else scenes.CloseModalScene();
    }
}
