using Game.Characters.Friends;
using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>The child's own car, as it was built, with Zimble at the wheel. The film moves it: wheels and motor follow. It honks under a finger.</summary>
public sealed class HeroCar : Component, IPress
{
    public const float Size = 1.5f;
    /// <summary>How high the place of the car is above its road.</summary>
    public const float Height = CarDesign.Height * Size;
    const int Layer = 20;
    const float WheelRadius = 0.75f * Size;
    /// <summary>From the driver's feet up to his nose, when he sits.</summary>
    const float Nose = 0.86f;

    float before, turned;
    Speaker motor = null!;

    public CarFigure Car { get; private set; } = null!;
    public SceneObject Driver { get; private set; } = null!;
    /// <summary>How fast the wheels spin in mud or snow, in units per second.</summary>
    public float Slips { get; set; }

    public static HeroCar Create(SceneObject under)
    {
        var chosen = new SatelliteDataSaver_file().LoadGarage().targetCar;
        var car = CarFigure.Create(chosen.carNumber, Layer, chosen.detailsIndexes, under);
        (car.Object.LocalPosition, car.Object.LocalScale) = (new(0, 0, Layer * -0.1f), new(Size));
        car.Part(CarPart.Body).Add<BoxShape>();
        return car.Object.Add<HeroCar>(h => h.Car = car);
    }

    public override void OnWake()
    {
        Driver = Cast.Zimble.Create();
        Driver.LocalScale = new(2.4f);
        var seat = Spot(Car.Design.Window.X, Car.Design.Window.Y - Nose);
        (seat.LocalPosition, seat.LocalAngles) = (seat.LocalPosition with { Z = 0.6f }, new(0, 145, 0));
        Cast.Seat(Driver, true);
        _ = new ActionSitInCar(Driver.Get<CharacterAnimationController>()!, seat);
        motor = Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.Engine), true, 0));
        motor.Play();
    }

    public override void OnStart() => before = Object.Position.X;

    /// <summary>A place on the car, in the measures of its design.</summary>
    public SceneObject Spot(float x, float y, CarPart on = CarPart.Body) =>
        new("Spot", on == CarPart.Body ? Car.Part(on).Parent : Car.Part(on)) { LocalPosition = new(x, y, 0) };

    public void OnPress(Touch touch) => Car.Honk();
    public void OnRelease(Touch touch) { }

    public override void OnLateFrame()
    {
        var way = Object.Position.X - before + Slips * Clock.Delta;
        before = Object.Position.X;
        turned -= way / WheelRadius * Calc.ToDegrees;
        Car.Part(CarPart.BackWheel).LocalAngles = Car.Part(CarPart.FrontWheel).LocalAngles = new(0, 0, turned);
        var haste = Clock.Delta > 0 ? MathF.Min(1, MathF.Abs(way) / Clock.Delta / 9) : 0;
        motor.Pitch = Calc.Lerp(motor.Pitch, 0.75f + 0.8f * haste, 5 * Clock.Delta);
        motor.Volume = Calc.Lerp(motor.Volume, 0.1f + 0.25f * haste, 6 * Clock.Delta);
    }
}
