using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The car feels what is done to it: it squints, wriggles and giggles, and flecks fly. It also honks when its horn is pressed.</summary>
sealed class TicklishCar : Component
{
    const float Breath = 0.35f;
    static readonly string[] Giggles = [Sounds.Squeak_1, Sounds.Squeak_2], Scale = [Sounds.Pop_1, Sounds.Pop_2, Sounds.Pop_3, Sounds.Pop_4, Sounds.Pop_5, Sounds.Pop_6];

    Speaker voice = null!;
    ParticleSource flecks = null!, bubbles = null!;
    CarLids? lids;
    double again;
    int touched;

    public CarFigure Car { get; set; } = null!;

    public override void OnWake()
    {
        voice = Object.Add<Speaker>();
        Car.Bulb.Add<HornBulb>(h => h.Car = Car);
        foreach (var (part, sound) in new[] { (CarPart.Body, Sounds.Knock_3), (CarPart.BackWheel, Sounds.Boing_1), (CarPart.FrontWheel, Sounds.Boing_2), (CarPart.Tool, Sounds.Knock_1), (CarPart.Face, Sounds.Squeak_2) })
        {
            Car.Part(part).Add<BoxShape>();
            Car.Part(part).Add<Springy>(s => (s.Sound, s.Give) = (Media.Find<Sound>(sound), part == CarPart.Body ? 0.03f : 0.1f));
        }
        flecks = new SceneObject("Flecks", Object).Add<ParticleSource>(p =>
        {
            Recipes.Drops(p);
            p.Tint = Color.White;
            p.Order = WashTools.Order + 2;
            p.Life = (0.4f, 0.8f);
            p.Speed = (2, 5);
            p.Size = (0.12f, 0.34f);
        });
        bubbles = new SceneObject("Bubbles", Object).Add<ParticleSource>(p =>
        {
            Recipes.Bubbles(p);
            (p.PlaysItself, p.Order, p.Life) = (false, WashTools.Order + 2, (1.6f, 3.2f));
        });
    }

    // By now the car has its own face.
    public override void OnStart()
    {
        var face = Car.Part(CarPart.Face);
        lids = face.Add<CarLids>(l => (l.Lamps, l.Order) = (CarLids.Of(face.Get<Sprite>()!.Picture!), WashCars.Lids));
    }

    /// <param name="strength">1 is the sponge.</param>
    public void Feel(WashGame_frothInstance blob, float strength)
    {
        flecks.Emit((int)(14 * strength), blob.Object.Position);
        bubbles.Emit(2, blob.Object.Position);
        voice.PlayOnce(Media.Find<Sound>(Scale[touched++ % Scale.Length]), 0.6f);
        if (Clock.Now < again) return;
        again = Clock.Now + Breath;
        lids?.Blink(0.4f * strength);
        Car.Part(CarPart.Face).Punch(new Vector3(0.16f, -0.26f, 0) * strength, 0.6f);
        Car.Object.PunchTurn(new Vector3(0, 0, World.Looks.Likely(0.5f) ? 3 : -3) * strength, 0.6f);
        if (strength >= 1) voice.PlayOnce(Media.Find<Sound>(World.Looks.Of(Giggles)), 0.5f);
    }
}
