using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>Shows the child's car as it was saved last.</summary>
public sealed class AnimatedAssemblingCarController : Component
{
    /// <summary>The picture of a part.</summary>
    public sealed record AssemblingCarElement(string name, Sprite Element);

    /// <summary>In the order of <see cref="CarPart"/>.</summary>
    public IReadOnlyList<AssemblingCarElement> Elements { get; set; } = [];

    public override void OnStart() => Init();

    public void Init()
    {
        var car = new SatelliteDataSaver_file().LoadGarage().targetCar;
        var pictures = Object.Get<Rescuo_carDetailsFactory>()!;
        for (var i = 0; i < Elements.Count; i++) Elements[i].Element.Picture = pictures.GetDetailSprite(car.carNumber, i, car.detailsIndexes[i]);
    }

    /// <summary>A car without pictures yet, with its wheels on the given place.</summary>
    public static AnimatedAssemblingCarController Create(SceneObject under, Vector2 ground, float size, int order)
    {
        var design = CarDesign.All[new SatelliteDataSaver_file().LoadGarage().targetCar.carNumber];
        var car = new SceneObject("SavedCar", under) { LocalPosition = (ground + new Vector2(0, CarDesign.Height * size)).Deep(), LocalScale = new(size) };
        car.Add<Rescuo_carDetailsFactory>();
        return car.Add<AnimatedAssemblingCarController>(c => c.Elements = [.. CarDesign.Parts.Select(part =>
        {
            var place = new SceneObject($"{part}", car) { LocalPosition = design.Anchor(part).Deep() };
            return new AssemblingCarElement(place.Name, place.Add<Sprite>(s => s.Order = order + CarDesign.BackToFront.ToList().IndexOf(part)));
        })]);
    }
}
