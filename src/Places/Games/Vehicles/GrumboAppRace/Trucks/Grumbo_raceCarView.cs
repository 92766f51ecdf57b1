using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>Shows the child's own car on the truck, as it was built, and Zimble, who leans out of its window.</summary>
public sealed class Grumbo_raceCarView : Component
{
    /// <summary>One for each <see cref="CarPart"/>.</summary>
    public List<Sprite> carDetailRends { get; set; } = [];
    // One place for each car.
    public List<Vector2> bodyLocalPose { get; set; } = [.. CarDesign.All.Select(car => car.Anchor(CarPart.Body))];
    public List<Vector2> suspensionLocalPos { get; set; } = [.. CarDesign.All.Select(car => car.Anchor(CarPart.Suspension))];
    public List<Vector2> zimblePos { get; set; } = [.. CarDesign.All.Select(car => car.Window - new Vector2(0.1f, 0.52f))];
    public SceneObject? zimble { get; set; }
    /// <summary>Honks with the car's own horn.</summary>
    internal Hopper? hopper { get; set; }
    public Rescuo_carDetailsFactory detailsFactory { get; private set; } = null!;

    public override void OnWake() => detailsFactory = Object.Get<Rescuo_carDetailsFactory>() ?? Object.Add<Rescuo_carDetailsFactory>();

    public void Init(int carNumber, IReadOnlyList<int> detailIndexes)
    {
        for (var detail = 0; detail < detailIndexes.Count; detail++) carDetailRends[detail].Picture = detailsFactory.GetDetailSprite(carNumber, detail, detailIndexes[detail]);
        Place(carDetailRends[(int)CarPart.Body].Object, bodyLocalPose[carNumber]);
        Place(carDetailRends[(int)CarPart.Suspension].Object, suspensionLocalPos[carNumber]);
        if (zimble is not null) Place(zimble, zimblePos[carNumber]);
        hopper?.Horn = Media.Find<Sound>(CarDesign.All[carNumber].Horn);
        // The wheels are where their bodies are. These two sit elsewhere on each car.
        foreach (var part in new[] { CarPart.Face, CarPart.Tool }) Place(carDetailRends[(int)part].Object, CarDesign.All[carNumber].Anchor(part));
    }

    static void Place(SceneObject thing, Vector2 place) => thing.LocalPosition = place.Deep();
}
