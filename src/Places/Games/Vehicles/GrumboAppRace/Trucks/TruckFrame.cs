namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>
/// Builds the body of a truck for the simulation: a heavy body with its weight near the ground, and two wheels on soft springs. All trucks drive alike;
/// <see cref="RaceTruck"/> adds what is seen.
/// </summary>
public static class TruckFrame
{
    /// <summary>Trucks drive through each other.</summary>
    public const int Layer = 9;
    /// <summary>From the place of a truck that stands down to the ground.</summary>
    public const float Height = 1.35f;
    public const float WheelRadius = 0.75f;

    /// <summary>Relative to the truck's own place.</summary>
    static readonly Vector2 BackAxle = new(-1.35f, -0.6f), FrontAxle = new(1.35f, -0.6f);

    /// <summary>Puts body and wheels below a new object, which stays where it is. The truck is the object's first child.</summary>
    public static T Build<T>(string name) where T : CarController, new()
    {
        var root = new SceneObject(name);
        var body = Part("Body", Vector2.Zero, root);
        body.Add<FlatBox>(b => (b.Size, b.Pickable) = (new(4.2f, 0.9f), false));
        var weight = body.Add<FlatBody>(b => (b.Mass, b.Grip) = (60, 0.3f));
        var back = Wheel(BackAxle, root, weight);
        Wheel(FrontAxle, root, weight);
        // The driven wheel is the back one.
        back.MaxTorque = 900;
        var truck = body.Add<T>(t =>
        {
            (t.motorWheel, t.mainWheel) = (back, back.Object.Get<FlatBody>());
            t.centerOfMass = Part("Weight", new(0.2f, -0.35f), body);
        });
        body.Add<BackOnWheels>();
        return truck;
    }

    static Wheel Wheel(Vector2 axle, SceneObject root, FlatBody body)
    {
        var wheel = Part("Wheel", axle, root);
        wheel.Add<FlatBall>(b => (b.Radius, b.Pickable) = (WheelRadius, false));
        wheel.Add<FlatBody>(b => (b.Mass, b.Grip) = (10, 1));
        return wheel.Add<Wheel>(w => (w.Chassis, w.Spring, w.Damping) = (body, 3, 0.5f));
    }

    static SceneObject Part(string name, Vector2 place, SceneObject under) => new(name, under) { LocalPosition = place.Deep(), Layer = Layer };
}
