namespace Places.Showrooms.Lights;

/// <summary>Goes from morning to night, and lets everything go dark when the light is switched off.</summary>
public sealed class DayAndNight : Component
{
    static readonly (SkyLook Sky, Color Sun, Color Room, bool Night)[] Times =
    [
        (SkyLook.Day, new(1.04f, 1, 0.94f), new(0.84f, 0.7f, 0.93f), false), (SkyLook.Evening, new(1.1f, 0.82f, 0.7f), new(0.78f, 0.56f, 0.84f), false),
        (SkyLook.Night, new(0.8f, 0.82f, 1.06f), new(0.56f, 0.52f, 0.8f), true), (SkyLook.Morning, new(1.08f, 0.93f, 0.84f), new(0.8f, 0.7f, 0.95f), false),
    ];

    SceneObject? set;
    Light sun = null!, shade = null!;
    int now = -1;

    /// <summary>Builds the places for the day or the night.</summary>
    public Func<bool, SceneObject> Build { get; set; } = null!;
    public GameBaseController Game { get; set; } = null!;
    public SceneLightService Room { get; set; } = null!;
    /// <summary>The room's main light. With some of its switches off it is weaker.</summary>
    public Light Lamp { get; set; } = null!;
    public Image Sign { get; set; } = null!;

    public override void OnWake() => Room.Switched += Shine;

    public void Next()
    {
        var before = now < 0 ? (bool?)null : Times[now].Night;
        now = (now + 1) % Times.Length;
        var night = Times[now].Night;
        if (before != night)
        {
            set?.DestroyNow();
            set = Build(night);
            // Setting it again shows the right part of the new set.
            Game.Environment = Game.Environment;
            (sun, shade) = (set.Find("Sun")!.Get<Light>()!, set.Find("Room")?.Get<Light>() ?? new SceneObject("Room", set).Add<Light>(l => l.Kind = LightKind.Room));
        }
        Sign.Picture = Media.Find<Picture>(night ? Pictures.SignMoon : Pictures.Sun);
        Shine();
    }

    void Shine()
    {
        var (sky, light, dark, _) = Times[now];
        set!.Find("Sky")!.Get<Sky>()!.Look = (Room.IsLightOn ? sky : SkyLook.Night) with { SunPlace = new(13, 10), SunSize = 1.6f };
        (sun.Color, shade.Color) = (light, dark);
        sun.Strength = shade.Strength = !Room.IsLightOn ? 0.14f : Lamp.Strength > 0.2f ? 1 : 0.66f;
    }
}
