namespace Game.Games.Vehicles.Shared;

/// <summary>
/// What makes a truck a truck for the simulation: a heavy body whose weight sits low, and two wheels on soft springs.
/// How it looks is up to the game, which hangs its pictures on the object and on the wheels.
/// </summary>
public sealed record TruckFrame
{
    public Vector2 Length { get; init; } = new(4.2f, 0.9f);
    /// <summary>From the truck's own place to the axle of each wheel.</summary>
    public Vector2 BackAxle { get; init; } = new(-1.35f, -0.6f);
    public Vector2 FrontAxle { get; init; } = new(1.35f, -0.6f);
    public float WheelRadius { get; init; } = 0.75f;
    public float Mass { get; init; } = 60;
    public float WheelMass { get; init; } = 10;
    public Vector2 MassCenter { get; init; } = new(0.2f, -0.35f);
    /// <summary>Swings a second: soft ones rock, hard ones rattle.</summary>
    public float Spring { get; init; } = 3;
    public float Damping { get; init; } = 0.5f;
    public float Grip { get; init; } = 1;
    /// <summary>Trucks of one layer may drive through each other when <see cref="Layers.Meet"/> says so.</summary>
    public int Layer { get; init; }

    /// <summary>Puts body and wheels under a new object, which stays where it is; the truck is its first child.</summary>
    public Truck Build(string name, Vector3 place, SceneObject? under = null)
    {
        var root = new SceneObject(name, under) { Position = place };
        var body = Part("Body", Vector2.Zero, root);
        body.Add<FlatBox>(b => b.Size = Length);
        var weight = body.Add<FlatBody>(b => (b.Mass, b.MassCenter, b.Grip) = (Mass, MassCenter, 0.3f));
        var (back, front) = (Wheel(BackAxle, root, weight), Wheel(FrontAxle, root, weight));
        return body.Add<Truck>(t => (t.Driven, t.Others) = (back, [front]));
    }

    Wheel Wheel(Vector2 axle, SceneObject root, FlatBody body)
    {
        var wheel = Part("Wheel", axle, root);
        wheel.Add<FlatBall>(b => b.Radius = WheelRadius);
        wheel.Add<FlatBody>(b => (b.Mass, b.Grip) = (WheelMass, Grip));
        return wheel.Add<Wheel>(w => (w.Chassis, w.Spring, w.Damping) = (body, Spring, Damping));
    }

    SceneObject Part(string name, Vector2 place, SceneObject root) => new(name, root) { LocalPosition = place.Deep(), Layer = Layer };
}
