namespace Places.Games.Vehicles.GrumboAppRace.Land;

/// <summary>A roller coaster: the little train creeps up and shoots down, then comes again.</summary>
sealed class Coaster : Component
{
    /// <summary>The line of the track in its picture: level at each of these points.</summary>
    static readonly Curve Track = new(Level(0, 0.9f), Level(1.3f, 1.2f), Level(3.5f, 4.5f), Level(5.8f, 1.6f), Level(7, 1.45f), Level(8.9f, 3.45f), Level(10.9f, 1.25f), Level(12.3f, 1.35f), Level(14, 0.9f));
    const float End = 14, Gap = 0.52f;

    readonly List<SceneObject> cars = [];
    float x, speed = 1;

    public int Order { get; set; }

    static CurveKey Level(float x, float y) => new(x, y);

    public static void Put(SceneObject under, Vector3 foot, int order) =>
        new SceneObject("Coaster", under) { LocalPosition = foot, LocalScale = new(0.9f) }.Add<Coaster>(c => c.Order = order);

    public override void OnWake()
    {
        Object.AddSprite(Pictures.Coaster, 0, 0, Order);
        foreach (var picture in new[] { Pictures.CoasterCar_1, Pictures.CoasterCar_2, Pictures.CoasterCar_3 })
        {
            var car = Object.AddSprite(picture, 0, 0, Order + 1).Object;
            car.LocalScale = new(0.55f);
            cars.Add(car);
        }
        foreach (var part in Object.Children) part.Layer = Object.Layer;
    }

    public override void OnFrame()
    {
        speed = Math.Clamp(speed - Slope(x) * 6 * Clock.Delta, 1.3f, 7);
        // On a steep track it covers less ground.
        x = (x + speed * Clock.Delta / MathF.Sqrt(1 + Slope(x) * Slope(x))) % End;
        var at = x;
        foreach (var car in cars)
        {
            var slope = Slope(at);
            car.LocalPosition = new(at, Track.At(at), 0);
            car.LocalAngles = new(0, 0, MathF.Atan(slope) * Calc.ToDegrees);
            at = MathF.Max(0, at - Gap / MathF.Sqrt(1 + slope * slope));
        }
    }

    static float Slope(float x) => (Track.At(x + 0.1f) - Track.At(x - 0.1f)) / 0.2f;
}
