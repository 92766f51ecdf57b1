namespace Places.House;

/// <summary>What all rooms of the house have in common, so that a child knows his home: honey-coloured wood, a round window, and light from the upper left.</summary>
static class HouseLook
{
    public const string Wood = "#E9B777", DarkWood = "#B97C48", Plaster = "#FFE3C4", Beam = "#A56B3E", Frame = "#FFF6E4";

    /// <summary>Sun through the window, redder in the evening. At night only lamps shine: everybody keeps his colour, and the walls are dim.</summary>
    /// <param name="time">Another time of day than now.</param>
    public static Light[] Light(Scene scene, Daytime? time = null)
    {
        var (sun, air) = (time ?? Now) switch
        {
            Daytime.Morning => (new Color(1.1f, 0.92f, 0.74f), new Color(0.68f, 0.59f, 0.66f)),
            Daytime.Evening => (new(0.98f, 0.74f, 0.55f), new(0.62f, 0.53f, 0.6f)),
            Daytime.Night => (new(0.72f, 0.6f, 0.52f), new(0.7f, 0.57f, 0.6f)),
            _ => (new(1.05f, 0.99f, 0.9f), new(0.68f, 0.61f, 0.62f))
        };
        return
        [
            scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (sun, new(46, 38, 0))),
            scene.Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, air))
        ];
    }

    /// <summary>The same for a small room, in which a lamp burns above the picture as soon as it gets dark.</summary>
    public static void RoomLight(Scene scene)
    {
        var daylight = Light(scene);
        if (Now is Daytime.Morning or Daytime.Day) return;
        // The walls are cool. A red sun alone would turn them grey.
        (daylight[0].Color, daylight[1].Color, var shine) = Now == Daytime.Evening
            ? (new Color(0.74f, 0.6f, 0.66f), new Color(0.58f, 0.52f, 0.8f), new Color(0.75f, 0.54f, 0.3f))
            : (new(0.42f, 0.4f, 0.62f), new(0.5f, 0.45f, 0.68f), new(1.25f, 0.9f, 0.5f));
        scene.Put("Lamp").Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Object.Position) = (LightKind.Lamp, shine, 5.5f, new(-0.3f, 2.9f, -2)));
    }

    /// <summary>Boards from left to right.</summary>
    public static SceneObject Floor(SceneObject room, float width, float depth, float near)
    {
        var floor = new SceneObject("Boards", room);
        floor.Show("Boards", Forms.Box(new(width, 0.1f, depth), 0.01f), new(0, -0.05f, near + depth / 2), Wood, ink: 0);
        var boards = (int)MathF.Round(depth / 0.36f);
        for (var i = 1; i < boards; i++) floor.Show("Gap", Forms.Box(new(width, 0.008f, 0.014f), 0.002f), new(0, 0, near + i * depth / boards), "#CF965A", ink: 0);
        return floor;
    }

    /// <summary>Light plaster between beams, with a skirting board.</summary>
    public static SceneObject Wall(SceneObject room, float width, float height, float z)
    {
        var wall = new SceneObject("Wall", room) { LocalPosition = new(0, 0, z) };
        wall.Show("Plaster", Forms.Box(new(width, height, 0.1f), 0.01f), new(0, height / 2, 0.05f), Plaster, ink: 0);
        wall.Show("Skirting", Forms.Box(new(width, 0.16f, 0.06f), 0.02f), new(0, 0.08f, -0.02f), DarkWood, ink: 2);
        wall.Show("Beam", Forms.Box(new(width, 0.14f, 0.12f), 0.03f), new(0, height - 0.07f, -0.04f), Beam, ink: 3);
        return wall;
    }

    /// <summary>The living room's wall: striped paper with little flowers above, painted boards below. Both are darker than they look: sun and lamp shine on them.</summary>
    public static void Paper(SceneObject wall, float width, float height)
    {
        const float boards = 0.86f, stripe = 0.36f;
        var half = width / 2;
        wall.Show("Paper", Forms.Box(new(width, height - boards, 0.012f), 0.004f), new(0, (height + boards) / 2, -0.002f), "#8FBDB6", ink: 0);
        for (var x = -half + stripe / 2; x < half; x += stripe * 2)
        {
            wall.Show("Stripe", Forms.Box(new(stripe, height - boards, 0.012f), 0.004f), new(x, (height + boards) / 2, -0.006f), "#9CCAC1", ink: 0);
            for (var y = boards + 0.24f; y < height - 0.2f; y += 0.42f) wall.Show("Flower", Forms.Ball(0.03f, 12), new(x + stripe, y, -0.012f), "#F3E3B8", ink: 0).LocalScale = new(1, 1, 0.15f);
        }
        wall.Show("Boards", Forms.Box(new(width, boards, 0.03f), 0.005f), new(0, boards / 2, -0.01f), "#D8C09A", ink: 0);
        for (var x = -half + 0.22f; x < half; x += 0.22f) wall.Show("Gap", Forms.Box(new(0.012f, boards, 0.01f), 0.003f), new(x, boards / 2, -0.026f), "#BFA47C", ink: 0);
        wall.Show("Rail", Forms.Box(new(width, 0.07f, 0.07f), 0.025f), new(0, boards, -0.03f), Frame, ink: 2);
        wall.Show("Foot", Forms.Box(new(width, 0.16f, 0.06f), 0.02f), new(0, 0.08f, -0.035f), Frame, ink: 2);
    }

    /// <summary>Wide stripes of a cool colour for the small rooms, so that Zimble stands out.</summary>
    public static void CoolPaper(SceneObject wall, float width, float height)
    {
        wall.Show("Paper", Forms.Box(new(width, height, 0.012f), 0.004f), new(0, height / 2, -0.002f), "#A8DCEB", ink: 0);
        for (var i = -4; i <= 4; i++) wall.Show("Stripe", Forms.Box(new(0.34f, height, 0.012f), 0.004f), new(i * 0.7f, height / 2, -0.006f), "#BCE8F2", ink: 0);
    }

    /// <summary>The round window that every room has. Behind its glass it is as late as on the clock.</summary>
    /// <param name="hour">Another hour than now.</param>
    /// <param name="open">No cloud is painted behind its glass, because others drift by there: sprites with <see cref="MaskUse.Inside"/>.</param>
    public static SceneObject Window(SceneObject wall, Vector2 at, float size = 0.45f, int? hour = null, bool open = false)
    {
        var window = new SceneObject("Window", wall) { LocalPosition = new(at.X, at.Y, -0.03f) };
        var (upright, time) = (new Vector3(90, 0, 0), TimeOf(hour ?? App.WallClock().Hour));
        window.Show("Frame", Forms.Cylinder(size, 0.12f, 0.04f, 48), default, Frame, ink: 4).LocalAngles = upright;
        window.Show("Glass", Forms.Cylinder(size * 0.82f, 0.14f, 0.01f, 48), default, Glass[(int)time], ink: 1, glow: 0.5f).LocalAngles = upright;
        PutView(new("View", window) { LocalPosition = new(0, 0, -0.07f), LocalScale = new(size, size, 0.03f) }, time, cloud: !open);
        if (open) new SceneObject("Pane", window) { LocalScale = new(size * 0.82f / (Shapes.Disc.Size.X / 2)) }.Add<SpriteMask>(m => m.Picture = Shapes.Disc);
        foreach (var turn in new[] { 0, 90 }) window.Show("Bar", Forms.Box(new(size * 1.66f, 0.045f, 0.16f), 0.015f), default, Frame, ink: 2).LocalAngles = new(0, 0, turn);
        return window;
    }

    /// <summary>The sky follows the clock on the wall.</summary>
    public static SkyLook Sky() => new[] { SkyLook.Morning, SkyLook.Day, SkyLook.Evening, SkyLook.Night }[(int)Now];

    static readonly string[] Glass = ["#FFE0B8", "#A9E0FA", "#F5A38F", "#38428F"];

    public static Daytime Now => TimeOf(App.WallClock().Hour);

    static Daytime TimeOf(int hour) => hour switch { >= 4 and < 10 => Daytime.Morning, >= 10 and < 18 => Daytime.Day, >= 18 and < 21 => Daytime.Evening, _ => Daytime.Night };

    /// <summary>Flat things on a glass whose radius is 0.82: two birds and dew in the morning, the sun and a cloud at noon, a low sun in the evening, moon and stars at night.</summary>
    static void PutView(SceneObject view, Daytime time, bool cloud)
    {
        void Disc(float x, float y, float size, string color, float glow = 0) => view.Show("Disc", Forms.Ball(size, 24), new(x, y, 0), color, ink: 0, glow: glow);

        switch (time)
        {
            case Daytime.Morning:
                foreach (var (x, y) in new[] { (-0.45f, 0.3f), (0.3f, 0.42f) })
                    view.Show("Bird", Forms.Tube([new(-0.13f, 0.07f, 0), new(-0.05f, 0.08f, 0), new(0, 0, 0), new(0.05f, 0.08f, 0), new(0.13f, 0.07f, 0)], _ => 0.018f, 8), new(x, y, 0), "#8A5A6B", ink: 0);
                foreach (var (x, y, size) in new[] { (-0.5f, -0.35f, 0.05f), (-0.3f, -0.52f, 0.035f), (0.3f, -0.3f, 0.045f), (0.5f, -0.42f, 0.035f) }) Disc(x, y, size, "#FFFFFF", 0.4f);
                break;
            case Daytime.Day:
                Disc(-0.36f, 0.36f, 0.2f, "#FFE27A", 0.8f);
                if (cloud) foreach (var (x, y, size) in new[] { (0.2f, -0.36f, 0.12f), (0.35f, -0.3f, 0.17f), (0.5f, -0.37f, 0.11f) }) Disc(x, y, size, "#FFFFFF", 0.5f);
                break;
            case Daytime.Evening:
                Disc(0.34f, -0.34f, 0.26f, "#FFD07A", 0.8f);
                break;
            default:
                Disc(0.34f, 0.34f, 0.24f, "#FFF3C4", 1);
                foreach (var (x, y) in new[] { (-0.5f, 0.3f), (-0.25f, 0.5f), (-0.35f, -0.4f), (0.45f, -0.35f) }) Disc(x, y, 0.035f, "#FFF8DC", 1);
                break;
        }
    }
}
