namespace Game.Games.Vehicles.Shared;

/// <summary>
/// Builds the body of a truck for the simulation: a heavy body with its weight near the ground, and two wheels on soft springs.
/// The game decides how it looks and puts pictures on the object and the wheels.
/// </summary>
public sealed record TruckFrame
{
    public Vector2 Length { get; init; } = new(4.2f, 0.9f);
    /// <summary>Where each axle is, relative to the truck's own place.</summary>
    public Vector2 BackAxle { get; init; } = new(-1.35f, -0.6f);
    public Vector2 FrontAxle { get; init; } = new(1.35f, -0.6f);
    public float WheelRadius { get; init; } = 0.75f;
    public float Mass { get; init; } = 60;
    public float WheelMass { get; init; } = 10;
    public Vector2 MassCenter { get; init; } = new(0.2f, -0.35f);
    /// <summary>How often the springs swing in a second: soft ones rock, hard ones rattle.</summary>
    public float Spring { get; init; } = 3;
    public float Damping { get; init; } = 0.5f;
    public float Grip { get; init; } = 1;
    /// <summary>Trucks on one layer can drive through each other when <see cref="Layers.Meet"/> allows it.</summary>
    public int Layer { get; init; }

    /// <summary>Puts body and wheels below a new object, which stays where it is. The truck is the object's first child.</summary>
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
