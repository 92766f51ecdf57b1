namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>
/// A car that stands in the world and breathes on its springs. It hops when it honks, and squats when it gets a new part.
/// <code>var car = CarFigure.Create(garage.targetCar.carNumber, variants: garage.targetCar.detailsIndexes);</code>
/// </summary>
public sealed class CarFigure : Component
{
    /// <summary>From the foot of the springs to the floor of the car.</summary>
    const float SpringLength = 0.85f;
    const float BreathDepth = 0.035f, BreathSeconds = 2.4f;

    readonly Dictionary<CarPart, SceneObject> parts = [];
    readonly int[] variants = new int[CarDesign.Parts.Count];
    SceneObject cabin = null!;
    Speaker horn = null!;
    Spring bounce;
    float breath;

    public int Number { get; private set; }
    /// <summary>The variant of each part, as it is saved.</summary>
    public IReadOnlyList<int> Variants => variants;
    public CarDesign Design => CarDesign.All[Number];
    /// <summary>Presses of the horn are heard here.</summary>
    public SceneObject Bulb { get; private set; } = null!;

    public SceneObject Part(CarPart part) => parts[part];

    /// <param name="order">The car uses ten numbers from here.</param>
    /// <param name="variants">Without them, each part is the first variant.</param>
    public static CarFigure Create(int number, int order = 0, IReadOnlyList<int>? variants = null, SceneObject? under = null)
    {
        var root = new SceneObject(CarDesign.All[number].Name, under);
        var car = root.Add<CarFigure>(c => c.Number = number);
        for (var i = 0; i < car.variants.Length; i++) car.variants[i] = variants?[i] ?? 0;
        car.Build(order);
        return car;
    }

    void Build(int order)
    {
        horn = Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Design.Horn));
        // Everything above the springs moves together.
        cabin = new SceneObject("Cabin", Object);
        Show("Shadow", Media.Find<Picture>(Pictures.CarShadow)!, new(0, -CarDesign.Height), order, 0, Object);
        for (var i = 0; i < CarDesign.BackToFront.Count; i++)
        {
            var part = CarDesign.BackToFront[i];
            var above = part is CarPart.Body or CarPart.Face or CarPart.Tool;
            parts[part] = Show(part.ToString(), Design.Picture(part, variants[(int)part]), Design.Anchor(part), order, i + 1, above ? cabin : Object);
        }
        Bulb = Show("Horn", Media.Find<Picture>(Pictures.CarHorn)!, Design.Bulb, order, CarDesign.BackToFront.Count + 1, cabin);
    }

    /// <summary>Nearer parts are also nearer to the camera, so that a finger finds the one that it sees.</summary>
    static SceneObject Show(string name, Picture picture, Vector2 place, int order, int layer, SceneObject under)
    {
        var thing = new SceneObject(name, under) { LocalPosition = new(place, layer * -0.1f) };
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (picture, order + layer));
        return thing;
    }

    /// <summary>Pushes it up on its springs, or down.</summary>
    public void Bounce(float speed) => bounce.Speed += speed;

    /// <summary>Changes a part, and the car feels it.</summary>
    public void Wear(CarPart part, int variant)
    {
        variants[(int)part] = variant;
        var thing = parts[part];
        thing.Get<Sprite>()!.Picture = Design.Picture(part, variant);
        thing.Punch(0.18f, 0.6f);
        bounce.Speed -= 1.6f;
    }

    public void Honk()
    {
        horn.Stop();
        horn.Play();
        Bulb.Punch(new Vector3(0.35f, -0.2f, 0), 0.5f);
        bounce.Speed += 2.2f;
    }

    // Cars that stand side by side don't breathe in step.
    public override void OnWake() => breath = World.Looks.Float(0, BreathSeconds);

    public override void OnFrame()
    {
        breath += Clock.Delta;
        var lift = BreathDepth * MathF.Sin(breath / BreathSeconds * MathF.Tau) + bounce.Next(0, Clock.Delta, swings: 2.6f, calm: 0.2f);
        cabin.LocalPosition = new(0, lift, 0);
        parts[CarPart.Suspension].LocalScale = new(1, 1 + lift / SpringLength, 1);
    }
}
