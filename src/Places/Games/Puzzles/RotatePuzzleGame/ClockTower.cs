namespace Places.Games.Puzzles.RotatePuzzleGame;

/// <summary>The room behind the face of a tower clock. The noon sun shines through the milky glass.</summary>
static class ClockTower
{
    const float Back = 1.8f;
    const string Wood = "#8A5A4C", Brass = "#F2BE4E", Copper = "#E88A5C", Steel = "#8FB4D8";

    public static void Put(Scene scene, Camera eye, Vector3 place, Clockwork clockwork)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#62C3F5"), Color.Of("#9ADCF8"), Color.Of("#FFF3C8")) { SunSize = 0 });
        scene.Put("Noon").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.14f, 1.08f, 0.92f), new(48, 30, 0)));
        scene.Put("Room light").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.84f, 0.98f)));
        var all = scene.Put("Tower");
        all.Position = place;
        all.Show("Wall", Forms.Box(new(16, 5, 0.1f), 0.01f), new(0, 2.4f, Back + 0.05f), "#B4C6F2", ink: 0);
        for (var row = 0; row < 9; row++)
            for (var i = -6; i <= 6; i++)
                if ((row * 5 + i * 3 + 60) % 4 == 0) all.Show("Stone", Forms.Box(new(0.56f, 0.24f, 0.03f), 0.014f), new(i * 0.8f + row % 2 * 0.4f, 0.2f + row * 0.36f, Back), "#A0B4E8", ink: 0);
        all.Show("Floor", Forms.Box(new(16, 0.1f, 7), 0.01f), new(0, -0.09f, Back - 3.5f), "#B98A6E", ink: 0);
        for (var i = 0; i < 9; i++) all.Show("Gap", Forms.Box(new(16, 0.01f, 0.018f), 0.002f), new(0, -0.037f, Back - i * 0.55f), "#8F6353", ink: 0);
        // Beside the host on each screen.
        var left = eye.FromView(new(0, 0.5f, Back - eye.Object.Position.Z)).X;
        Face(new("Face", all) { LocalPosition = new(left + 0.95f, 1.55f, Back - 0.06f) }, clockwork);
        foreach (var (x, y, size, teeth, gear, color) in new[]
        {
            (2.02f, 0.5f, 0.42f, 14, 0.8f, Copper), (1.96f, 2.34f, 0.4f, 12, -0.9f, Steel), (2.6f, 1.72f, 0.5f, 16, 0.7f, Brass), (3.5f, 0.7f, 0.7f, 20, -0.5f, Steel), (4.4f, 1.9f, 0.6f, 18, 0.6f, Copper), (5.2f, 0.8f, 0.5f, 16, -0.7f, Brass)
        })
            clockwork.Add(Cog(all, new(left + x, y, Back - 0.2f), size, teeth, color), gear);
        var pendulum = new SceneObject("Pendulum", all) { LocalPosition = new(left + 2.1f, 2.9f, Back - 0.45f) };
        pendulum.Show("Rod", Forms.Box(new(0.05f, 1.7f, 0.04f), 0.015f), new(0, -0.85f, 0), Wood, ink: 2);
        pendulum.Show("Bob", Forms.Ball(0.24f, 32), new(0, -1.75f, 0), Brass, ink: 3).LocalScale = new(1, 1, 0.35f);
        clockwork.Pendulum = pendulum;
    }

    /// <summary>Seen from behind: the glass glows, and the hands are shadows on it.</summary>
    static void Face(SceneObject face, Clockwork clockwork)
    {
        Disc("Rim", 0.94f, 0.03f, "#A8643A");
        Disc("Ring", 0.88f, 0.02f, Brass);
        Disc("Glass", 0.78f, 0, "#FFF9DC", glow: 0.9f);
        for (var hour = 0; hour < 12; hour++)
        {
            var turned = new SceneObject("Hour", face) { LocalAngles = new(0, 0, hour * 30) };
            turned.Show("Mark", Forms.Box(new(hour % 3 == 0 ? 0.07f : 0.04f, hour % 3 == 0 ? 0.15f : 0.1f, 0.03f), 0.012f), new(0, 0.66f, -0.06f), "#C08A66", ink: 0);
        }
        Hand(0.4f, 0.09f);
        clockwork.MinuteHand = Hand(0.6f, 0.06f);
        clockwork.MinuteHand.LocalAngles = new(0, 0, -36);
        Disc("Hub", 0.08f, -0.1f, Wood);
        face.Answers(Sounds.Star_5);

        void Disc(string name, float size, float z, string color, float glow = 0) => face.Show(name, Forms.Ball(size, 48), new(0, 0, z), color, ink: 0, glow: glow).LocalScale = new(1, 1, 0.04f);

        SceneObject Hand(float length, float width)
        {
            var hand = new SceneObject("Hand", face) { LocalPosition = new(0, 0, -0.08f) };
            hand.Show("Shadow", Forms.Box(new(width, length, 0.03f), 0.014f), new(0, length / 2, 0), Wood, ink: 0);
            return hand;
        }
    }

    static SceneObject Cog(SceneObject all, Vector3 place, float size, int teeth, string color)
    {
        var cog = new SceneObject("Cog", all) { LocalPosition = place };
        List<Vector2> outline = [];
        for (var i = 0; i < teeth; i++)
            foreach (var (share, far) in new[] { (0f, 0.84f), (0.3f, 0.84f), (0.42f, 1f), (0.78f, 1f) })
            {
                var angle = (i + share) / teeth * MathF.Tau;
                outline.Add(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * size * far);
            }
        cog.Show("Teeth", Forms.Extruded(outline, 0.1f), default, color, ink: 3);
        for (var i = 0; i < 5; i++)
        {
            var angle = i / 5f * MathF.Tau;
            cog.Show("Hole", Forms.Ball(size * 0.16f, 20), new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * size * 0.5f + new Vector3(0, 0, -0.06f), "#9A6A50", ink: 0).LocalScale = new(1, 1, 0.1f);
        }
        cog.Show("Hub", Forms.Ball(size * 0.2f, 24), new(0, 0, -0.06f), "#FFE9A0", ink: 2).LocalScale = new(1, 1, 0.4f);
        return cog;
    }
}
