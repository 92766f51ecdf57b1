namespace Places.Games.Puzzles.PuzzleGameLegacy;

/// <summary>A compartment with a big window. Lights pass, the suitcases on the rack tremble, and the wheels knock.</summary>
sealed class NightTrain : Component
{
    const float Back = 1.9f, Knocks = 1.3f;

    readonly List<SceneObject> lights = [], cases = [];
    Speaker wheels = null!;
    float next;

    public static void Put(Scene scene, Vector3 place)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = SkyLook.Night);
        scene.Put("Lamp").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.06f, 0.9f, 0.7f), new(56, 20, 0)));
        scene.Put("Night").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.6f, 0.58f, 0.94f)));
        var all = scene.Put("Train");
        all.Position = place;
        all.Add<NightTrain>().Build();
    }

    void Build()
    {
        wheels = Object.Add<Speaker>();
        Object.Show("Floor", Forms.Box(new(16, 0.1f, 7), 0.01f), new(0, -0.09f, Back - 3.5f), "#6E5A86", ink: 0);
        Object.Show("Runner", Forms.Box(new(16, 0.012f, 1.2f), 0.004f), new(0, -0.032f, -0.2f), "#B84A62", ink: 0);
        Object.Show("Night", Forms.Box(new(16, 3, 0.02f), 0.005f), new(0, 1.7f, Back + 0.6f), "#2B3478", ink: 0, glow: 0.8f);
        foreach (var (x, size) in new[] { (-3.4f, 0.9f), (-1.2f, 1.3f), (1.3f, 1), (3.3f, 1.4f) }) Object.Show("Hill", Forms.Ball(size, 24), new(x, 0.75f, Back + 0.55f), "#3A4590", ink: 0, glow: 0.6f).LocalScale = new(1.4f, 0.6f, 0.02f);
        Object.Show("Moon", Forms.Ball(0.17f, 24), new(-2.15f, 1.95f, Back + 0.5f), "#FFF3C4", ink: 0, glow: 1).LocalScale = new(1, 1, 0.1f);
        for (var i = 0; i < 7; i++)
            lights.Add(Object.Show("Light", Forms.Ball(0.035f + i % 3 * 0.012f, 12), new(i * 1.3f - 4, 1.05f + i * 5 % 4 * 0.1f, Back + 0.45f), i % 2 == 0 ? "#FFD67A" : "#FF9E7A", ink: 0, glow: 1));
        // The wall below and above the window, and the posts between the panes.
        Object.Show("Below", Forms.Box(new(16, 0.9f, 0.1f), 0.02f), new(0, 0.42f, Back), "#A5623F", ink: 2);
        Object.Show("Sill", Forms.Box(new(16, 0.07f, 0.2f), 0.025f), new(0, 0.89f, Back - 0.06f), "#F2C98A", ink: 2);
        Object.Show("Above", Forms.Box(new(16, 1.4f, 0.1f), 0.02f), new(0, 2.92f, Back), "#A5623F", ink: 2);
        foreach (var x in new[] { -3.1f, -1.05f, 1.05f, 3.1f }) Object.Show("Post", Forms.Box(new(0.16f, 1.5f, 0.14f), 0.03f), new(x, 1.58f, Back - 0.02f), "#C27C4E", ink: 2);
        for (var i = -4; i <= 4; i++)
        {
            Object.Show("Seat", Forms.Box(new(0.74f, 0.2f, 0.5f), 0.08f), new(i * 0.76f, 0.34f, Back - 0.32f), "#3F8F8C", ink: 3);
            Object.Show("Rest", Forms.Box(new(0.74f, 0.5f, 0.14f), 0.06f), new(i * 0.76f, 0.62f, Back - 0.14f), "#4DA39C", ink: 3);
        }
        Object.Show("Rack", Forms.Box(new(16, 0.05f, 0.4f), 0.02f), new(0, 2.1f, Back - 0.22f), "#F2BE4E", ink: 2);
        foreach (var (x, wide, high, color) in new[] { (-2.3f, 0.5f, 0.3f, "#E8546A"), (-1.5f, 0.6f, 0.24f, "#5BA7E8"), (-0.5f, 0.42f, 0.34f, "#F2B04E"), (0.6f, 0.66f, 0.28f, "#7CC46A"), (1.7f, 0.5f, 0.34f, "#B78CF2"), (2.6f, 0.44f, 0.26f, "#E8546A") })
        {
            var luggage = new SceneObject("Suitcase", Object) { LocalPosition = new(x, 2.125f, Back - 0.24f) };
            luggage.Show("Case", Forms.Box(new(wide, high, 0.24f), 0.05f), new(0, high / 2, 0), color, ink: 3);
            luggage.Show("Belt", Forms.Box(new(0.05f, high + 0.01f, 0.25f), 0.01f), new(0, high / 2, 0), "#6B4630", ink: 1);
            luggage.Answers(Sounds.Knock_2);
            cases.Add(luggage);
        }
    }

    public override void OnFrame()
    {
        foreach (var light in lights)
        {
            var x = light.LocalPosition.X - Clock.Delta * 1.6f;
            light.LocalPosition = light.LocalPosition with { X = x < -4.5f ? 4.5f : x };
        }
        if ((next -= Clock.Delta) > 0) return;
        next = Knocks;
        foreach (var beat in new[] { 0, 0.17f }) After(beat, () => wheels.PlayOnce(Media.Find<Sound>(Sounds.Thud_2), 0.1f));
        foreach (var luggage in cases) luggage.PunchMove(new(0, 0.018f, 0), 0.3f);
    }
}
