using Game.Effects.Cameras;
using Game.Script.Hints;
using Game.Ui;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

// The race to the ice cream.
public sealed partial class LogicColorsCarGameController
{
    /// <summary>How far behind the start the camera stands.</summary>
    const float Behind = 8;
    /// <summary>The rival is late and doesn't let the child wait.</summary>
    const float Hurry = 2.4f;

    bool wrongEnd;

    /// <summary>Holds the two cars at the start.</summary>
    public SceneObject CarsStart { get; set; } = null!;
    /// <summary>The child's car and the rival.</summary>
    public CarsGameCar car1 { get; set; } = null!;
    public CarsGameCar car2 { get; set; } = null!;
    public IReadOnlyList<SceneObject> Drivers { get; set; } = [];
    public Shot FollowCamera { get; set; } = null!;
    public Sound? RaceStartSound { get; set; }
    public Sound? WinSound { get; set; }
    public Sound? LoseSound { get; set; }
    public Sound? BuildRoadSound { get; set; }

    LogicColorsGamePlayerCar Player => car1.Object.Get<LogicColorsGamePlayerCar>()!;
    bool Racing => rideStarted && car1.Drives;

    void StartRace()
    {
        waitingStart = false;
        foreach (var tile in BuildingElements) tile.Object.Destroy();
        BuildingElements = [];
        podlojka.Active = false;
        StartRide();
    }

    void StartRide()
    {
        rideStarted = true;
        GameLevel.PrepareRace();
        GameLevel.FindStartPosition(CarsStart, [car1, car2]);
        foreach (var (driver, car) in Drivers.Zip([car1, car2])) Board(driver, car);
        PlaySoundOneShot(BuildRoadSound);
        SetValue(Advice, Voices.ColorRoad_tap);
        SendCommand(CharacterGameCommand.StartGame2);
    }

    /// <summary>The faces of both drivers, from before their cars.</summary>
    public void ShowDrivers() => LookBack(CameraType.LookAtTarget, CarsStart, new(0.25f, 0.95f, 2.7f), 0.5f, 0);

    /// <summary>The whole road again, with the ice cream at its end. What stood behind the cars is put away, or it would hide them.</summary>
    public void ShowRoad()
    {
        CarsStart.Active = false;
        CCamera.SetState(CameraType.Static, needSave: true, 0);
    }

    /// <summary>Looks at a thing from a place that is seen from there.</summary>
    void LookBack(CameraType shot, SceneObject at, Vector3 from, float height, float time)
    {
        var camera = CCamera.Object.Find($"{shot}")!;
        camera.Position = at.ToWorld(from);
        camera.LookAt(at.Position + new Vector3(0, height, 0));
        CCamera.SetState(shot, needSave: true, time);
    }

    void Board(SceneObject driver, CarsGameCar car)
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Bursts.Puff, driver.Position + new Vector3(0, 0.5f, 0), autoRemove: true);
        driver.LocalScale = new(TownCar.Size);
        var body = driver.Get<CharacterAnimationController>()!;
        _ = new ActionSitInCar(body, car.CharacterSitPlace!);
        _ = new ActionLookAt(body, Eye.Object);
    }

    IEnumerator<Wait> WaitAndStart()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var driver in Drivers) _ = new ActionLookAt(driver.Get<CharacterAnimationController>()!, null);
        foreach (var car in new[] { car1, car2 })
        {
            car.FinishReached += FinishReached;
            car.Init(GameLevel.CreatePath(car.Object.Position, car), playerCar: car == car1, null);
            car.ShowSmoke();
        }
        Player.Init(true);
        SwitchCameraToCar();
        ShowTapping();
        PlaySoundOneShot(RaceStartSound);
    }

    void ShowTapping()
    {
        if (!HandIsShown) ShowHand(new HintCommand(0, HintPlace.Beside(car1.Object, new(0.7f, 0, -0.5f)), true, type: HintTypeEnum.TapFast));
    }

    /// <summary>For a child who doesn't tap, or no longer.</summary>
    public void HelpToDrive()
    {
        ShowTapping();
        SayHelp();
    }

    void SwitchCameraToCar()
    {
        var start = GameLevel.GetStartPosition();
        FollowCamera.Object.Position = new(start.X, FollowCamera.Object.Position.Y, start.Z - Behind);
        (FollowCamera.Follow, FollowCamera.LookAt) = (car1.Object, car1.Object);
        CCamera.SetState(CameraType.ZoomInScene, needSave: true, 1);
    }

    /// <summary>First the drivers with their ice cream, then the whole gate with the cherry on top.</summary>
    void ShowIceCream()
    {
        if (GameLevel.Gate is not { } gate) return;
        LookBack(CameraType.LookAtTarget, gate.Object, new(0.2f, 0.85f, 2.5f), 0.42f, 0);
        After(2.2f, () => LookBack(CameraType.LookAtTarget2, gate.Object, new(0.4f, 1.2f, 4.5f), 0.98f, 2));
    }

    void FinishReached(CarsGameCar car)
    {
        car.HideSmoke();
        GameLevel.Gate?.Serve(car.Object);
        if (car != car1)
        {
            wrongEnd = true;
            return;
        }
        car1.StopMotor();
        Player.Init(false);
        HideHand();
        GameLevel.Finish(!wrongEnd);
        ShowIceCream();
        PlaySoundOneShot(wrongEnd ? LoseSound : WinSound);
        if (!wrongEnd)
        {
            car2.speed = Hurry;
            PlayEndGameEffect();
        }
        SendCommand(wrongEnd ? CharacterGameCommand.FinishGame2 : CharacterGameCommand.FinishGame);
    }
}
