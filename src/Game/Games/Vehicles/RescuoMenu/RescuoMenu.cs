using Game.Games.Vehicles.Shared.Cars;
using Game.Games.Vehicles.Shared.Saves;

namespace Game.Games.Vehicles.RescuoMenu;

/// <summary>Four cars in their garage. The one that is tapped goes on the road with the child.</summary>
public sealed class RescuoMenu : Scene
{
    public override void Build()
    {
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, 10.8f, new(0, 0, -10)));
        Put("Ears").Add<Listener>();
        var cars = new SatelliteDataSaver_file().LoadGarage().carsData;
        for (var i = 0; i < cars.Count; i++)
        {
            var car = CarFigure.Create(cars[i].carNumber, i * 10, cars[i].detailsIndexes);
            (car.Object.Position, car.Object.LocalScale) = (new((i - 1.5f) * 4.6f, -1, 0), new(0.75f));
            var body = car.Part(CarPart.Body);
            body.Add<BoxShape>();
            body.Add<CarDoor>(d => d.Car = car);
        }
    }
}

/// <summary>A tap chooses the car and leaves the garage with it.</summary>
public sealed class CarDoor : Component, IClick
{
    public CarFigure Car { get; set; } = null!;

    public void OnClicked(Touch touch)
    {
        Car.Honk();
        var saver = new SatelliteDataSaver_file();
        saver.SaveSelectedContent(Car.Number);
        saver.SaveSelectedCar(SatelliteDataSaver_file.Garage, Car.Number);
        ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(null);
    }
}
