using Game.Games.Vehicles.Shared.Cars;

namespace Game.Games.Vehicles.RescuoWashGame;

/// <summary>The car feels what is done to it: it squints, wriggles and giggles. It also honks when its horn is pressed.</summary>
sealed class TicklishCar : Component, IPress
{
    const float Breath = 0.35f;
    static readonly string[] Giggles = [Sounds.Squeak_1, Sounds.Squeak_2];

    Speaker voice = null!;
    double again;

    public CarFigure Car { get; set; } = null!;

    public override void OnWake()
    {
        voice = Object.Add<Speaker>();
        Car.Bulb.Add<BoxShape>();
    }

    public void OnPress(Touch touch) => Car.Honk();
    public void OnRelease(Touch touch) { }

    /// <param name="strength">1 is the sponge.</param>
    public void Tickle(float strength = 1)
    {
        if (Clock.Now < again) return;
        again = Clock.Now + Breath;
        Car.Part(CarPart.Face).Punch(new Vector3(0.16f, -0.26f, 0) * strength, 0.6f);
        Car.Object.PunchTurn(new Vector3(0, 0, World.Looks.Likely(0.5f) ? 3 : -3) * strength, 0.6f);
        if (strength >= 1) voice.PlayOnce(Media.Find<Sound>(World.Looks.Of(Giggles)), 0.5f);
    }
}
