namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>The parts of a car that a child can exchange. Lamps and bumper are its face.</summary>
public enum CarPart { Body, Suspension, BackWheel, FrontWheel, Face, Tool }

/// <summary>
/// The four cars. Their pictures are called "TowTruck.Face.2": car, part, variant. Each lies with its pivot on the anchor of its part, and so every variant
/// fits every other. Anchors are measured from the place of a <see cref="GrumboAppRace.Trucks.CarController"/>, whose wheels touch the ground <see cref="Height"/> below it.
/// </summary>
/// <param name="Horn">The sound; all four together are a chord.</param>
/// <param name="Bulb">Where the horn is, to press it.</param>
/// <param name="Window">The middle of the driver's window.</param>
public sealed record CarDesign(string Name, string Horn, Vector2 Face, Vector2 Tool, Vector2 Bulb, Vector2 Window)
{
    public const int Variants = 3;
    public const float Height = 1.35f;

    public static readonly IReadOnlyList<CarPart> Parts = Enum.GetValues<CarPart>();
    public static readonly IReadOnlyList<CarPart> BackToFront = [CarPart.Tool, CarPart.Suspension, CarPart.Body, CarPart.BackWheel, CarPart.FrontWheel, CarPart.Face];

    /// <summary>A car's number is its place in this list.</summary>
    public static readonly IReadOnlyList<CarDesign> All =
    [
        new("TowTruck", Sounds.CarHorn_1, Face: new(1.72f, 0.62f), Tool: new(-1.6f, 0.7f), Bulb: new(0.3f, 0.44f), Window: new(0.14f, 1.44f)),
        new("FireEngine", Sounds.CarHorn_2, Face: new(1.6f, 0.64f), Tool: new(-1.26f, 1.58f), Bulb: new(-0.12f, 0.84f), Window: new(1.33f, 1.75f)),
        new("Digger", Sounds.CarHorn_3, Face: new(1.72f, 0.62f), Tool: new(-1.66f, 1.2f), Bulb: new(0.3f, 0.44f), Window: new(0.04f, 1.66f)),
        new("SnowPlough", Sounds.CarHorn_4, Face: new(1.68f, 0.56f), Tool: new(2.68f, -0.1f), Bulb: new(0.3f, 0.44f), Window: new(0, 1.5f)),
    ];

    public static bool Exists(int carNumber) => carNumber >= 0 && carNumber < All.Count;

    public Vector2 Anchor(CarPart part) => part switch
    {
        // These are the same for all, as all cars drive alike.
        CarPart.Suspension => new(0, -0.7f),
        CarPart.BackWheel => new(-1.35f, -0.6f),
        CarPart.FrontWheel => new(1.35f, -0.6f),
        CarPart.Face => Face,
        CarPart.Tool => Tool,
        _ => Vector2.Zero,
    };

    public Picture Picture(CarPart part, int variant) => Media.Find<Picture>($"{Name}.{part}.{variant}")!;
}
