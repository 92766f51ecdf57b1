/*
 * Shows the car the child has chosen and puts Zimble in it. Create loads the saved garage, builds
 * the figure and adds this component to it; OnWake then makes the driver and seats him. After
 * that, OnLateFrame only watches how far the car has moved and turns the wheels to match, so
 * whoever moves the car needn't think of them.
 */
using Game.Characters.Friends;
using Game.Games.Vehicles.Shared.Cars;
using Game.Games.Vehicles.Shared.Saves;

namespace Game.Games.Vehicles.RescuoCartoonGame;

/// <summary>The child's own car, as it was built, with Zimble at the wheel. Its wheels turn with its way, and it honks under a finger.</summary>
public sealed class HeroCar : Component, IPress
{
    public const float Size = 1.5f;
    /// <summary>How high the place of the car is above its road.</summary>
    public const float Height = CarDesign.Height * Size;
    const int Layer = 20;
    const float WheelRadius = 0.75f;

    float before, wheels;

    public CarFigure Car { get; private set; } = null!;
    public SceneObject Driver { get; private set; } = null!;

    public static HeroCar Create(SceneObject under)
    {
        var chosen = new SatelliteDataSaver_file().LoadGarage().targetCar;
        var car = CarFigure.Create(chosen.carNumber, Layer, chosen.detailsIndexes, under);
        (car.Object.LocalPosition, car.Object.LocalScale) = (new(0, 0, Layer * -0.1f), new(Size));
        car.Part(CarPart.Body).Add<BoxShape>();
        // Car is set in the callback because OnWake already needs it for the seat.
        return car.Object.Add<HeroCar>(h => h.Car = car);
    }

    public override void OnWake()
    {
        Driver = Cast.Zimble.Create();
        Driver.LocalScale = new(2.9f);
        var seat = new SceneObject("Seat", Car.Part(CarPart.Body).Parent) { LocalPosition = (Car.Design.Window - new Vector2(0, 0.94f)).Deep(0.6f), LocalAngles = new(0, 145, 0) };
        Cast.Seat(Driver, true);
        _ = new ActionSitInCar(Driver.Get<CharacterAnimationController>()!, seat);
        // Starts from the present place, so that the wheels don't jump in the first frame.
        before = Object.Position.X;
    }

    public void OnPress(Touch touch) => Car.Honk();
    public void OnRelease(Touch touch) { }

    public override void OnLateFrame()
    {
        var way = Object.Position.X - before;
        before = Object.Position.X;
        if (way == 0) return;
        // Way divided by radius is the angle in radians. The scaled radius is 1.125, so 1.125
        // units to the right turn the wheels by about -57 degrees, which is clockwise.
        wheels -= way / (WheelRadius * Size) * Calc.ToDegrees;
        foreach (var wheel in new[] { CarPart.BackWheel, CarPart.FrontWheel }) Car.Part(wheel).LocalAngles = new(0, 0, wheels);
    }
}
