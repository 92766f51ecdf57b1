namespace Places.House.Furniture;

/// <summary>By these things one sees in the living room how late it is: the window's light on the floor moves on, and in the evening lamps and lanterns shine.</summary>
static class HourLight
{
    /// <param name="Beam">The colour of the window's light on the floor.</param>
    /// <param name="Falls">Where it lies.</param>
    /// <param name="Lanterns">How brightly they shine, 0 to 1.</param>
    readonly record struct Hour(string Clouds, string Beam, Vector3 Falls, Vector2 Size, Color Lamp, float Lanterns);

    /// <summary>One for each <see cref="Daytime"/>.</summary>
    static readonly Hour[] Hours =
    [
        new("#FFEBDD", "#D9A566", new(-1.45f, 0, -0.5f), new(1.7f, 1.8f), default, 0),
        new("#FFFFFF", "#8F7F4A", new(-0.75f, 0, 0.1f), new(1, 1.3f), default, 0),
        new("#FFC9B8", "#D9702F", new(0.1f, 0, -0.5f), new(2.1f, 1.8f), new(0.3f, 0.2f, 0.08f), 0.7f),
        new("#5F69B0", "#3459C9", new(-0.4f, 0, -0.4f), new(1.5f, 1.6f), new(1.05f, 0.62f, 0.26f), 1)
    ];

    static Hour Now => Hours[(int)HouseLook.Now];

    public static Color Clouds => Color.Of(Now.Clouds);

    /// <summary>The window's four panes on the floor.</summary>
    public static void Beam(SceneObject room, OpenWindowController window)
    {
        var beam = new SceneObject("Sunbeam", room) { LocalPosition = Now.Falls with { Y = 0.014f }, LocalAngles = new(90, 0, 0) };
        beam.Add<Sprite>(s => (s.Picture, s.FixedSize, s.Tint, s.Glow) = (Media.Find<Picture>(Pictures.Sunbeam), Now.Size, Color.Of(Now.Beam), 1));
        beam.Add<ShinesWith>(s => s.IsOn = () => window.Open);
    }

    /// <summary>Warms what is near the lamp.</summary>
    public static void Glow(HouseLampController lamp)
    {
        var glow = new SceneObject("Glow", lamp.Object) { LocalPosition = new(-0.4f, -0.8f, -1) };
        glow.Add<Light>(l => (l.Kind, l.Color, l.Reach) = (LightKind.Lamp, Now.Lamp, 4.2f));
        glow.Add<ShinesWith>(s => s.IsOn = () => lamp.On);
    }

    /// <summary>Paper lanterns on a string below the ceiling. They are lit in the evening.</summary>
    public static void Lanterns(SceneObject room, float width, float height, float z)
    {
        const int bows = 6, each = 4;
        string[] colors = ["#FF9EB0", "#FFD95E", "#9FE0A0", "#9CCBF5"];
        var bow = width / bows;
        for (var i = 0; i < bows; i++)
        {
            var from = i * bow - width / 2;
            room.Show("String", Forms.Tube([.. Enumerable.Range(0, 13).Select(k => Hang(from, k / 12f))], static _ => 0.008f, 6), default, "#7B4A38", ink: 0);
            for (var k = 0; k < each; k++)
            {
                var lantern = room.Show("Lantern", Forms.Ball(0.045f, 16), Hang(from, (k + 0.5f) / each) - new Vector3(0, 0.05f, 0), colors[(i + k) % colors.Length], ink: 2, glow: Now.Lanterns);
                if (Now.Lanterns > 0)
                    new SceneObject("Shine", lantern).Add<Sprite>(s => (s.Picture, s.FixedSize, s.Tint, s.Glow) = (Media.Find<Picture>(Pictures.Glow), new(0.42f), Color.Of(colors[(i + k) % colors.Length]).Fade(0.5f * Now.Lanterns), 1));
            }
        }

        Vector3 Hang(float from, float share) => new(from + share * bow, height - 0.1f * Calc.Arc(share), z);
    }
}

/// <summary>A light or a patch of it that fades away while its source is off.</summary>
sealed class ShinesWith : Component
{
    const float Fades = 3;
    float strength = 1;
    Color full;

    public Func<bool> IsOn { get; set; } = null!;

    public override void OnStart() => full = Object.Get<ITinted>()!.Tint;

    public override void OnFrame()
    {
        var wanted = IsOn() ? 1f : 0;
        if (strength == wanted) return;
        strength = Calc.MoveTowards(strength, wanted, Fades * Clock.Delta);
        Object.Get<ITinted>()!.Tint = Color.Lerp(Color.Black, full, strength);
    }
}
