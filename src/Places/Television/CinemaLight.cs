using Game.Video;
using Places.House;

namespace Places.Television;

/// <summary>Lets it get dark when a film begins, and as bright as before when the television has to go. At night it stays dark.</summary>
public sealed class CinemaLight : Component
{
    /// <summary>Seconds in which it gets dark.</summary>
    const float Fades = 2;

    static readonly SkyLook Night = SkyLook.Night with { SunPlace = new(-13, 10), SunSize = 1.6f };
    // In the dark the friends are as bright as by day, but lawn and house are not.
    static readonly Color Moonlight = new(1.06f, 0.94f, 0.98f), NightAir = new(0.5f, 0.42f, 0.6f), DarkLawn = new(0.42f, 0.54f, 0.86f), DarkWall = new(0.72f, 0.68f, 0.92f);

    readonly SkyLook outside = HouseLook.Sky();
    readonly List<(Material Look, Color Bright, Color Dark)> parts = [];
    readonly List<Material> panes = [];
    Color sunshine, air;
    float swarm, lampStrength;
    Light lamp = null!;
    VideoViewMediator? film;

    public Sky Sky { get; set; } = null!;
    public Light Sun { get; set; } = null!;
    public Light Air { get; set; } = null!;
    public SceneObject Meadow { get; set; } = null!;
    public SceneObject House { get; set; } = null!;
    public ParticleSource Fireflies { get; set; } = null!;

    /// <summary>From 0, the hour outside, to 1, the night.</summary>
    public float Dark { get; private set; }

    public override void OnWake()
    {
        lamp = House.GetBelow<Light>()!;
        (sunshine, air, swarm, lampStrength) = (Sun.Color, Air.Color, Fireflies.Rate, lamp.Strength);
        foreach (var (under, name, dark) in new[] { (Meadow, "Far", DarkLawn), (Meadow, "Behind", DarkLawn), (Meadow, "Lawn", DarkLawn), (House, "Wall", DarkWall), (House, "Roof", DarkWall), (House, "Door", DarkWall) })
        {
            var look = under.Find(name)!.Get<Model>()!.Own();
            parts.Add((look, look.Color, look.Color * dark));
        }
        foreach (var part in House.Children) if (part.Name == "Pane") panes.Add(part.Get<Model>()!.Own());
        Show(outside == SkyLook.Night ? 1 : 0);
    }

    public override void OnStart() => film = ServiceLocator.Resolve<VideoViewMediator>();

    public override void OnFrame()
    {
        if (outside == SkyLook.Night) return;
        var goal = film?.IsVisible() == true ? 1 : 0;
        if (Dark != goal) Show(Calc.MoveTowards(Dark, goal, Clock.Delta / Fades));
    }

    void Show(float dark)
    {
        Dark = dark;
        // The sun goes, and then the moon comes.
        var disc = dark < 0.5f ? outside with { SunSize = outside.SunSize * (1 - dark * 2) } : Night with { SunSize = Night.SunSize * (dark * 2 - 1) };
        Sky.Look = disc with
        {
            Top = Color.Lerp(outside.Top, Night.Top, dark), Middle = Color.Lerp(outside.Middle, Night.Middle, dark), Horizon = Color.Lerp(outside.Horizon, Night.Horizon, dark),
            Stars = Calc.Lerp(outside.Stars, Night.Stars, dark)
        };
        (Sun.Color, Air.Color) = (Color.Lerp(sunshine, Moonlight, dark), Color.Lerp(air, NightAir, dark));
        foreach (var (look, bright, deep) in parts) look.Color = Color.Lerp(bright, deep, dark);
        foreach (var pane in panes) Outdoors.LightPane(pane, dark);
        (Fireflies.Rate, lamp.Strength) = (swarm * dark, lampStrength * dark);
    }
}
