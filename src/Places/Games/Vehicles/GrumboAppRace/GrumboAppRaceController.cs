using Game.Effects.Switches;
using Places.Games.Vehicles.GrumboAppRace.Pickups;
using Places.Games.Vehicles.GrumboAppRace.Road;
using Places.Games.Vehicles.GrumboAppRace.Start;
using Places.Games.Vehicles.GrumboAppRace.Trucks;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.GrumboAppRace;

/// <summary>
/// The rules of the race: a countdown, two friends to drive against, and a place for everybody behind the finish. The next race is driven in the other land.
/// </summary>
public sealed partial class GrumboAppRaceController : GameBaseController
{
    /// <summary>So many seconds he presses the gas, or he doesn't know yet that he has to hold it.</summary>
    const float Holds = 1;

    readonly SatelliteDataSaver_file saver = new();
    readonly GameOutputParametersBase record = new();
    GrumboModel model = new();
    int carNumber, helped;
    float startModuleTime, pressed;

    public CarController car { get; set; } = null!;
    public List<CarController> bots { get; set; } = [];
    /// <summary>The same trucks once more, for those who are brought forward at the end.</summary>
    public List<Template> botPrefs { get; set; } = [];
    public Grumbo_raceCarView carView { get; set; } = null!;
    /// <summary>The wheels that slip until the race starts.</summary>
    public List<FlatBody> wheels { get; set; } = [];
    public float nullFriction { get; set; }
    public float normal { get; set; } = 1;

    public Grumbo_gasBtn gasBtn { get; set; } = null!;
    public Grumbo_magnetArea magnet { get; set; } = null!;
    public ParticleSource getBonusEffect { get; set; } = null!;
    public Shot startCamera { get; set; } = null!;
    public Shot mainCamera { get; set; } = null!;
    public Shot finishCamera { get; set; } = null!;

    /// <summary>The loops for the two lands.</summary>
    public Speaker musicSource { get; set; } = null!;
    public Sound? music1 { get; set; }
    public Sound? music2 { get; set; }

    // On the controller's own object.
    Grumbo_startController startController = null!;
    Grumbo_raceHint hintController = null!;
    Grumbo_trackGenerator generator = null!;
    SnapshotSetter callToActionSnapshot = null!;

    Grumbo_obstacleDetector playerTrigger = null!;
    List<Grumbo_obstacleDetector> botDetectors = [];
    FinishRaceController finishGameController = null!;

    public Grumbo_roadGenerator Road => generator.roadGenerator!;

    public override GameOutputParametersBase GetOutputParameters() => record;
    protected override bool ChildCanAct => car.gameStarted && !car.finished && !hintController.isPressed;

    /// <summary>Comes before <see cref="Init"/>: the race is ready when the curtain opens.</summary>
    public override void OnStart()
    {
        startController = Object.Get<Grumbo_startController>()!;
        hintController = Object.Get<Grumbo_raceHint>()!;
        generator = Object.Get<Grumbo_trackGenerator>()!;
        callToActionSnapshot = Object.Get<SnapshotSetter>()!;
        playerTrigger = car.GetDetector()!;

        model = saver.LoadProgress<GrumboModel>(GarageRecords.Race) ?? model;
        if (!Enum.IsDefined(model.trackSkin)) model.trackSkin = Grumbo_trackSkin.Candy;
        generator.Generate(model.trackSkin);

        playerTrigger.OnRaceFinish += FinishRace;
        playerTrigger.OnGetMagnet += ActiveMagnet;
        playerTrigger.OnGetForce += ActiveForce;

        carNumber = saver.SelectedCar();
        var garage = saver.LoadGarage();
        if (garage.targetCar.carNumber != carNumber) garage.Choose(carNumber);
        carView.Init(carNumber, garage.targetCar.detailsIndexes);
        InitBots();
        Grip(nullFriction);

        startController.OnRaceStart += StartRaceHandler;
        startController.Activate();
        finishGameController = generator.GetFinishRaceController()!;
        finishCamera.Object.Position = finishGameController.GetFinishCamerPoint() with { Z = finishCamera.Object.Position.Z };

        if (ServiceLocator.Resolve<BackButtonService>() is { } back) back.OnBackBtnClicked += OnClickBackBtnHandler;
        startModuleTime = (float)Clock.Now;
        Tell(StatEvent.StartModule, new() { ["trackId"] = (int)model.trackSkin, ["time"] = startModuleTime });
    }

    public override void Init()
    {
        base.Init();
        Log.Info("Grumbo: init");
        musicSource.Sound = model.trackSkin == Grumbo_trackSkin.Lunapark ? music2 : music1;
        musicSource.Play();
        // Whoever doesn't drive is told how. Then Zimble drinks some fizz, so that the race has an end for everybody.
        Silence.After(8, () => SendCommand(CharacterGameCommand.SayHelp)).After(6, HelpAlong);
    }

    void InitBots()
    {
        botDetectors = [.. bots.Select(bot => bot.GetDetector()!)];
        for (var i = 0; i < bots.Count; i++) HookBot(i);
    }

    void HookBot(int i) => botDetectors[i].OnRaceFinish += () => FinishBot(i);

    void Grip(float grip)
    {
        foreach (var wheel in wheels) wheel.Grip = grip;
    }

    void StartRaceHandler()
    {
        Grip(normal);
        car.GameStarted();
        foreach (var bot in bots) bot.GameStarted();
        hintController.Enable();
        gasBtn.Show();
        startCamera.Enabled = false;
    }

    void ActiveForce()
    {
        getBonusEffect.Play();
        car.ActiveForce();
    }

    void HelpAlong()
    {
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Fizz_1));
        ActiveForce();
        if (++helped % 4 == 0) SendCommand(CharacterGameCommand.SayHelp);
    }

    void ActiveMagnet()
    {
        getBonusEffect.Play();
        magnet.Activate();
    }

    // ---- what others are told ----

    void Tell(StatEvent happened, Dictionary<string, object?> more)
    {
        (more["level_id"], more["moduleName"]) = (carNumber, "race");
        Statistics.SendEvent(happened, more);
    }

    void OnClickBackBtnHandler()
    {
        hintController.Disable();
        Tell(StatEvent.BackButton, new() { ["startModuleTime"] = startModuleTime, ["endModuleTime"] = (float)Clock.Now });
    }

    public override void OnAppFocus(bool focused) => Tell(StatEvent.UserLeave, new() { ["status"] = focused, ["eventType"] = "applicationFocus" });
    public override void OnAppPause(bool paused) => Tell(StatEvent.UserLeave, new() { ["status"] = paused, ["eventType"] = "applicationPause" });

    public override void OnFrame()
    {
        pressed = hintController.isPressed ? pressed + Clock.Delta : 0;
        if (pressed > Holds) ChildActed();
        // A way without a goal: the game then begins again with its first block.
        if (DeveloperMode.Pressed(Key.F))
            ServiceLocator.Resolve<Director>()?.DoAction(new() { type = ActionType.Transition }, null, false);
    }

    public override void OnDestroyed()
    {
        if (ServiceLocator.Resolve<BackButtonService>() is { } back) back.OnBackBtnClicked -= OnClickBackBtnHandler;
        base.OnDestroyed();
    }
}
