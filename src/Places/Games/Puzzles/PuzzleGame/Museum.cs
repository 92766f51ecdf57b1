namespace Places.Games.Puzzles.PuzzleGame;

/// <summary>A room full of odd pictures. It rains behind the window, and a lamp shines on the wall.</summary>
static class Museum
{
    const float Back = 1.9f, Rail = 0.78f;
    const string Gold = "#F2BE4E", Wood = "#7E4A45", Paper = "#C8556A";

    static readonly Surface Stripes = new("museum wall", """
        void paint(inout Paint p)
        {
            float way = abs(fract(atWorld.x * 2.0) - 0.5);
            p.colour.rgb *= mix(1.0, 1.1, smoothstep(0.19, 0.2, way));
        }
        """);

    static readonly Surface Boards = new("museum floor", """
        void paint(inout Paint p)
        {
            float board = atWorld.z / 0.42;
            float joint = atWorld.x / 1.3 + 0.37 * floor(board);
            p.colour.rgb *= mix(0.84, 1.0, min(smoothstep(0.01, 0.035, abs(fract(board) - 0.5)), smoothstep(0.004, 0.01, abs(fract(joint) - 0.5))));
        }
        """);

    public static void Put(Scene scene, Camera eye, Vector3 place)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#6F86B5"), Color.Of("#93A9CC"), Color.Of("#C2CFE3")) { SunSize = 0 });
        scene.Put("Lamps").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.06f, 0.95f, 0.82f), new(52, 18, 0)));
        scene.Put("Rainy day").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.72f, 0.7f, 0.95f)));
        scene.Put("Rain").AddNoise(Sounds.RainLoop, 0.12f);
        var all = scene.Put("Museum");
        all.Position = place;
        Floor(all);
        Wall(all);
        // Beside the host on each screen.
        var left = eye.FromView(new(0, 0.5f, Back - eye.Object.Position.Z)).X;
        Window(new("Window", all) { LocalPosition = new(left + 0.62f, 1.62f, Back - 0.06f) });
        var x = left + 1.75f;
        foreach (var (picture, wide, sound) in new[]
        {
            (Pictures.Cheese, 0.46f, Sounds.Squeak_1), (Pictures.Socks, 0.4f, Sounds.Giggle_2), (Pictures.Mouse, 0.5f, Sounds.Squeak_2), (Pictures.Kettle, 0.42f, Sounds.Toot_1), (Pictures.Fish, 0.5f, Sounds.Bubble_1)
        })
        {
            Painting(all, picture, new(x, 2.32f + 0.05f * MathF.Sin(x * 9), Back - 0.05f), wide, sound);
            x += 0.82f;
        }
    }

    static void Floor(SceneObject all)
    {
        Painted(all, "Parquet", Forms.Box(new(16, 0.1f, 7), 0.01f), new(0, -0.09f, Back - 3.5f), "#D99B62", Boards);
        all.Show("Carpet", Forms.Box(new(16, 0.012f, 1), 0.004f), new(0, -0.032f, -0.1f), "#3F7F8C", ink: 0);
        foreach (var z in new[] { -0.52f, 0.32f }) all.Show("Border", Forms.Box(new(16, 0.014f, 0.05f), 0.004f), new(0, -0.03f, z), Gold, ink: 0);
    }

    static void Wall(SceneObject all)
    {
        Painted(all, "Paper", Forms.Box(new(16, 5, 0.1f), 0.01f), new(0, 2.4f, Back + 0.05f), Paper, Stripes);
        all.Show("Panel", Forms.Box(new(16, Rail, 0.06f), 0.01f), new(0, Rail / 2, Back - 0.02f), Wood, ink: 0);
        for (var i = -7; i <= 7; i++) all.Show("Field", Forms.Box(new(0.62f, Rail - 0.28f, 0.05f), 0.02f), new(i * 0.78f, Rail / 2 + 0.01f, Back - 0.05f), "#965C52", ink: 2);
        foreach (var (y, high) in new[] { (Rail, 0.07f), (0.05f, 0.12f) }) all.Show("Rail", Forms.Box(new(16, high, 0.12f), 0.025f), new(0, y, Back - 0.05f), "#A96B58", ink: 2);
    }

    static void Painted(SceneObject all, string name, Mesh mesh, Vector3 place, string color, Surface surface) =>
        new SceneObject(name, all) { LocalPosition = place }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new(surface) { Color = Color.Of(color), Ink = 0, Gloss = 0.05f, Rim = 0 }));

    static void Window(SceneObject window)
    {
        window.Show("Glass", Forms.Box(new(0.84f, 1.2f, 0.02f), 0.005f), default, "#9DB4DA", ink: 0, glow: 0.6f);
        foreach (var (x, y, size, color) in new[] { (-0.22f, -0.52f, 0.24f, "#6F93A8"), (0.2f, -0.5f, 0.3f, "#7FA0B4") }) window.Show("Tree", Forms.Ball(size, 20), new(x, y, 0.01f), color, ink: 0, glow: 0.4f).LocalScale = new(1, 1, 0.1f);
        new SceneObject("Rain", window) { LocalPosition = new(0, 0.56f, -0.03f) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Tint) = (Media.Find<Picture>(Pictures.Drop), Color.Of("#E4F1FF").Fade(0.8f));
            p.Rate = 26;
            p.Life = (0.5f, 0.6f);
            p.Ahead = 1;
            p.Shape = EmitShape.Box(0.76f, 0.02f, 0.01f);
            p.Speed = 0;
            (p.Pull, p.Size) = (new(0, -6, 0), (0.035f, 0.06f));
        });
        foreach (var (x, y, wide, high) in new[] { (0f, 0.62f, 1f, 0.1f), (0, -0.62f, 1, 0.1f), (-0.45f, 0, 0.1f, 1.3f), (0.45f, 0, 0.1f, 1.3f), (0, 0, 0.05f, 1.2f), (0, 0.1f, 0.84f, 0.05f) })
            window.Show("Frame", Forms.Box(new(wide, high, 0.1f), 0.025f), new(x, y, -0.04f), "#FFF3DC", ink: 2);
        window.Show("Sill", Forms.Box(new(1.16f, 0.07f, 0.24f), 0.025f), new(0, -0.69f, -0.1f), "#FFF3DC", ink: 2);
        window.Answers(Sounds.Drop_1);
    }

    /// <summary>Whoever touches it hangs it a little more crooked.</summary>
    static void Painting(SceneObject all, string picture, Vector3 place, float wide, string sound)
    {
        var painting = new SceneObject("Painting", all) { LocalPosition = place };
        painting.Show("Frame", Forms.Box(new(wide + 0.12f, wide + 0.12f, 0.05f), 0.022f), default, Gold, ink: 3);
        painting.Show("Canvas", Forms.Box(new(wide - 0.01f, wide - 0.01f, 0.05f), 0.005f), new(0, 0, -0.012f), "#FFF4DE", ink: 1);
        var shown = Media.Find<Picture>(picture);
        new SceneObject("Picture", painting) { LocalPosition = new(0, 0, -0.05f) }.Add<Sprite>(s => (s.Picture, s.DrawnSize) = (shown, shown!.Size * (wide * 0.78f / MathF.Max(shown.Size.X, shown.Size.Y))));
        painting.Answers(sound, () => painting.PunchTurn(new(0, 0, 14), 0.8f));
    }
}
