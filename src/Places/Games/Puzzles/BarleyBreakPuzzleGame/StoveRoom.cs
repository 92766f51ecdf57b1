namespace Places.Games.Puzzles.BarleyBreakPuzzleGame;

/// <summary>A cosy room of painted logs around the stove. It is a blue evening, and it snows behind the window.</summary>
static class StoveRoom
{
    const float Back = 1.7f;
    const string Log = "#82B6F2", DarkLog = "#76AAEA", Joint = "#4468AC";

    public static void Put(Scene scene, Camera eye, Vector3 place)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#27407E"), Color.Of("#4A6CB0"), Color.Of("#8FA9D8")) { SunSize = 0 });
        scene.Put("Fire light").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 0.9f, 0.68f), new(34, -48, 0)));
        scene.Put("Evening").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.72f, 0.66f, 0.92f)));
        var all = scene.Put("Room");
        all.Position = place;
        for (var i = 0; i < 12; i++)
        {
            all.Show("Log", Forms.Box(new(16, 0.29f, 0.2f), 0.09f), new(0, 0.1f + i * 0.3f, Back + 0.06f), i % 2 == 0 ? Log : DarkLog, ink: 2);
            all.Show("Moss", Forms.Box(new(16, 0.05f, 0.1f), 0.02f), new(0, 0.25f + i * 0.3f, Back + 0.02f), Joint, ink: 0);
        }
        all.Show("Floor", Forms.Box(new(16, 0.1f, 7), 0.01f), new(0, -0.09f, Back - 3.5f), "#C08A66", ink: 0);
        for (var i = 0; i < 10; i++) all.Show("Gap", Forms.Box(new(16, 0.01f, 0.016f), 0.002f), new(0, -0.037f, Back - i * 0.5f), "#8E5C48", ink: 0);
        // Beside the host on each screen.
        var left = eye.FromView(new(0, 0.5f, Back - eye.Object.Position.Z)).X;
        Rug(all, eye.FromView(new(0.12f, 0.5f, -eye.Object.Position.Z)).X);
        Window(new("Window", all) { LocalPosition = new(left + 0.86f, 1.7f, Back - 0.1f) });
        var right = eye.FromView(new(1, 0.5f, Back - eye.Object.Position.Z)).X;
        Pegs(new("Pegs", all) { LocalPosition = new(right - 0.36f, 1.5f, Back - 0.12f) });
    }

    /// <summary>Rings of cloth, as grandmothers make them.</summary>
    static void Rug(SceneObject all, float x)
    {
        var (size, height) = (0.46f, 0);
        foreach (var color in new[] { "#E8546A", "#FFD98A", "#3E86D2", "#FFF0D2", "#58B08C", "#F8C24F" })
        {
            all.Show("Rug", Forms.Ball(1, 40), new(x, -0.038f + height++ * 0.0015f, 0.05f), color, ink: 0).LocalScale = new(size * 1.25f, 0.004f, size * 0.8f);
            size -= 0.072f;
        }
    }

    static void Window(SceneObject window)
    {
        window.Show("Glass", Forms.Box(new(0.9f, 1.06f, 0.02f), 0.005f), default, "#3F62AE", ink: 0, glow: 0.7f);
        window.Show("Moon", Forms.Ball(0.11f, 24), new(0.22f, 0.28f, 0), "#FFF3C4", ink: 0, glow: 1).LocalScale = new(1, 1, 0.1f);
        foreach (var (x, y, size) in new[] { (-0.2f, -0.3f, 0.24f), (0.22f, -0.32f, 0.22f) }) window.Show("Hill", Forms.Ball(size, 28), new(x, y, -0.005f), "#C9DCF8", ink: 0, glow: 0.5f).LocalScale = new(1, 1, 0.03f);
        foreach (var (x, y, size) in new[] { (-0.2f, -0.06f, 0.14f), (-0.2f, 0.06f, 0.1f), (-0.2f, 0.15f, 0.06f) }) window.Show("Fir", Forms.Ball(size, 20), new(x, y, -0.015f), "#5E8FB8", ink: 0, glow: 0.35f).LocalScale = new(1, 0.62f, 0.05f);
        new SceneObject("Snow", window) { LocalPosition = new(0, 0.52f, -0.05f) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Tint) = (Media.Find<Picture>(Pictures.Ball), Color.White.Fade(0.95f));
            p.Rate = 16;
            p.Life = (3, 3.4f);
            p.Ahead = 4;
            p.Shape = EmitShape.Box(0.8f, 0.02f, 0.01f);
            p.Speed = 0;
            (p.Pull, p.Drag, p.Sway, p.Size) = (new(0, -0.6f, 0), 2, 0.08f, (0.02f, 0.045f));
        });
        foreach (var (x, y, wide, high) in new[] { (0f, 0.55f, 1f, 0.1f), (-0.45f, 0, 0.1f, 1.1f), (0.45f, 0, 0.1f, 1.1f), (0, 0, 0.045f, 1.04f), (0, 0.2f, 0.9f, 0.045f) })
            window.Show("Frame", Forms.Box(new(wide, high, 0.12f), 0.03f), new(x, y, -0.06f), "#FFF0D2", ink: 2);
        window.Show("Snow on the sill", Forms.Box(new(0.84f, 0.12f, 0.04f), 0.02f), new(0, -0.48f, -0.03f), "#F2F8FF", ink: 0, glow: 0.5f);
        window.Show("Sill", Forms.Box(new(1.14f, 0.08f, 0.26f), 0.03f), new(0, -0.57f, -0.12f), "#F3D9AE", ink: 2);
        foreach (var side in new[] { -1, 1 })
        {
            window.Show("Curtain", Forms.Box(new(0.17f, 1.06f, 0.07f), 0.035f), new(side * 0.5f, 0.02f, -0.15f), "#E8546A", ink: 2).LocalAngles = new(0, 0, side * 3);
            window.Show("Band", Forms.Box(new(0.19f, 0.05f, 0.08f), 0.025f), new(side * 0.51f, -0.16f, -0.16f), "#FFF0D2", ink: 2).LocalAngles = new(0, 0, side * 3);
        }
        window.Show("Valance", Forms.Box(new(1.2f, 0.16f, 0.08f), 0.035f), new(0, 0.56f, -0.17f), "#E8546A", ink: 2);
        window.Answers(Sounds.Star_3);
    }

    /// <summary>Mittens dry beside the stove.</summary>
    static void Pegs(SceneObject pegs)
    {
        pegs.Show("Board", Forms.Box(new(0.6f, 0.1f, 0.05f), 0.02f), new(0, 0.3f, 0), "#F3D9AE", ink: 2);
        foreach (var (x, color) in new[] { (-0.14f, "#3E86D2"), (0.14f, "#58B08C") })
        {
            var mitten = new SceneObject("Mitten", pegs) { LocalPosition = new(x, 0.08f, -0.06f) };
            mitten.Show("Peg", Forms.Ball(0.028f, 14), new(0, 0.21f, 0), "#E2A54C", ink: 2);
            mitten.Show("Cuff", Forms.Box(new(0.15f, 0.08f, 0.07f), 0.03f), new(0, 0.14f, 0), "#FFF0D2", ink: 2);
            mitten.Show("Hand", Forms.Box(new(0.16f, 0.22f, 0.07f), 0.035f), default, color, ink: 2);
            mitten.Show("Thumb", Forms.Ball(0.045f, 16), new(x < 0 ? 0.09f : -0.09f, 0.03f, 0), color, ink: 2);
            mitten.Answers(Sounds.Rustle);
        }
    }
}
