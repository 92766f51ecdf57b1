using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>
/// A car without its parts: a frame with a seat, on two stands. It tries each new part at once, and again whenever a finger touches it there. Its animator
/// drives it away.
/// </summary>
public sealed class BareCar : Component, IClipEvents
{
    public const int Order = 20;
    /// <summary>Seconds of its way out of the picture.</summary>
    public const float LeavingTime = 4.4f;
    const int Behind = Order - 4;
    /// <summary>Degrees a second of a wheel that a finger has pushed, and how soon it stands still again.</summary>
    const float Push = 1100, Brake = 1.1f;

    static readonly Clip Hide = new Clip("hide", LeavingTime)
        .Key(0, Pose.Rest)
        .Key(1.5f, Pose.Rest).Event(1.5f, "Honk").Event(1.95f, "Honk")
        .Key(2.5f, Pose.Rest).Event(2.4f, "Go")
        .Key(2.85f, "Self right-0.5 z3", Ease.SineOut)
        // It hops down from the lift.
        .Touch(3.46f, "Self up0 z3").Touch(3.7f, "Self up-0.95 z-6", Ease.QuadIn).Event(3.7f, "Down").Touch(3.9f, "Self z2")
        .Key(LeavingTime, "Self right19 up-0.95 z4", Ease.QuadIn);

    static readonly AnimatorPlan Plan = new AnimatorPlan("BareCar").Triggers("hide").State("Waiting").State("Leaving", Hide).Enter("hide", blend: 0);

    readonly Dictionary<CarPart, float> spins = new() { [CarPart.BackWheel] = 0, [CarPart.FrontWheel] = 0 };
    readonly List<SceneObject> stands = [];
    readonly HashSet<CarPart> tried = [];
    CarFigure figure = null!;
    Speaker speaker = null!;
    ParticleSource notes = null!;
    CarLids? lids;
    Vector3 before;
    bool drives;

    public static SceneObject Create(int number)
    {
        var car = new SceneObject("Car");
        var figure = CarFigure.Create(number, Order, under: car);
        figure.Object.LocalPosition = new(0, CarDesign.Height, 0);
        car.Add<Animator>(a => a.Plan = Plan);
        car.Add<BareCar>(c => c.figure = figure).Build();
        car.Add<CarConteinerController>(c => c.containers.AddRange(CarDesign.Parts.Select(part => EmptyPlace.Create(figure, part))));
        return car;
    }

    void Build()
    {
        speaker = Object.Add<Speaker>();
        // The horn comes with the body.
        figure.Bulb.Active = false;
        notes = new SceneObject("Notes", figure.Bulb) { LocalPosition = new(0.6f, 0.1f, 0) }.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Note);
            p.Colors = Recipes.Party;
            p.Order = Order + 12;
            p.PlaysItself = false;
            p.Loop = false;
            p.Shape = EmitShape.Fan(70);
            p.Speed = (2.5f, 4.5f);
            p.Drag = 1.6f;
            p.Life = (0.7f, 1.2f);
            p.Pull = new(0, 1.5f, 0);
            p.Sway = 0.3f;
            (p.Size, p.Angle, p.SizeOverLife) = ((0.5f, 0.75f), (-20, 20), Curve.Smooth((0, 0.3f), (0.2f, 1), (0.75f, 1), (1, 0)));
        });
        var frame = figure.Part(CarPart.Body).Parent!.AddSprite(Pictures.BareCar, 0, -0.12f, Behind + 1).Object;
        frame.Add<TriesPart>(t => (t.Car, t.Part, t.Around) = (this, CarPart.Suspension, frame.Get<Sprite>()!.LocalBounds));
        foreach (var side in new[] { -1, 1 }) stands.Add(Object.AddSprite(Pictures.CarStand, side * 0.72f, 0, Behind).Object);
    }

    /// <summary>Called when a part has arrived in its place.</summary>
    public void TryOut(CarPart kind, SceneObject part)
    {
        var picture = LoosePart.PictureOf(part);
        picture.Order = figure.Part(kind).Get<Sprite>()!.Order;
        tried.Add(kind);
        if (kind == CarPart.Body) figure.Bulb.Active = true;
        if (kind == CarPart.Face) lids = part.Add<CarLids>(l => (l.Lamps, l.Order) = (CarLids.Of(picture.Picture!), picture.Order));
        new SceneObject("Touch", part).Add<TriesPart>(t => (t.Car, t.Part, t.Around) = (this, kind, picture.LocalBounds));
        figure.Bounce(-1.5f);
        Try(kind);
        if (!stands.TrueForAll(s => s.Active) || !tried.Contains(CarPart.BackWheel) || !tried.Contains(CarPart.FrontWheel)) return;
        // Now it stands on its own wheels.
        foreach (var stand in stands) stand.ScaleTo(new Vector3(1, 0, 1), 0.3f).Ease(Ease.BackIn).Then(() => stand.Active = false);
    }

    /// <summary>Shows what a part can do.</summary>
    public void Try(CarPart kind)
    {
        var place = figure.Part(kind);
        switch (kind)
        {
            case CarPart.Body:
                Honk();
                break;
            case CarPart.Suspension:
                speaker.PlayOnce(Media.Find<Sound>(Sounds.Boing_1));
                figure.Bounce(5);
                break;
            case CarPart.BackWheel or CarPart.FrontWheel:
                speaker.PlayOnce(Media.Find<Sound>(Sounds.WheelSpin));
                spins[kind] = -Push;
                break;
            case CarPart.Face:
                speaker.PlayOnce(Media.Find<Sound>(Sounds.Squeak_1));
                lids?.Wink();
                place.PunchTurn(new(0, 0, -8), 0.8f);
                break;
            case CarPart.Tool:
                speaker.PlayOnce(Media.Find<Sound>(Sounds.Ratchet));
                place.PunchTurn(new(0, 0, figure.Design.Tool.X > 0 ? -14 : 14), 1.1f);
                lids?.Blink();
                break;
        }
    }

    void Honk()
    {
        figure.Honk();
        notes.Emit(3);
    }

    public void OnClipEvent(ClipEvent happened)
    {
        switch (happened.Name)
        {
            case "Honk":
                Honk();
                lids?.Blink();
                break;
            case "Go":
                drives = true;
                speaker.PlayOnce(Media.Find<Sound>(Sounds.CarOff));
                Bursts.Puff.Create(Object).LocalPosition = new(-2.5f, 0.4f, 0);
                break;
            case "Down":
                speaker.PlayOnce(Media.Find<Sound>(Sounds.Crash_1));
                figure.Bounce(-7);
                break;
        }
    }

    public override void OnStart() => before = Object.Position;

    public override void OnFrame()
    {
        var way = (Object.Position.X - before.X) / Object.WorldScale.X;
        before = Object.Position;
        for (var wheel = CarPart.BackWheel; wheel <= CarPart.FrontWheel; wheel++)
        {
            var speed = spins[wheel] *= MathF.Exp(-Clock.Delta * Brake);
            // The wheels have a radius of 0.75; before it gets going they spin.
            var turn = speed * Clock.Delta - (drives ? way / 0.75f * Calc.ToDegrees : 0);
            if (MathF.Abs(turn) > 0.01f) figure.Part(wheel).TurnBy(0, 0, turn);
        }
    }
}
