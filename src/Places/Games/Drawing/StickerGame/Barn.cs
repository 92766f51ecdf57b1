namespace Places.Games.Drawing.StickerGame;

/// <summary>A big old barn on a March morning. Its door is open, and behind it the last snow melts.</summary>
static class Barn
{
    const float Back = 7.4f, DoorWide = 4f, DoorHigh = 3.1f, High = 6;

    static readonly Surface Planks = new("barn wall", """
        void paint(inout Paint p)
        {
            float plank = atWorld.x / 0.34, edge = abs(fract(plank) - 0.5);
            p.colour.rgb *= 0.94 + 0.1 * fract(sin(floor(plank) * 12.98) * 43.7);
            p.colour.rgb *= mix(0.66, 1.0, smoothstep(0.5, 0.46, edge));
            p.colour.rgb *= 0.72 + 0.28 * smoothstep(4.2, 0.6, atWorld.y);
        }
        """);

    static readonly Surface Boards = new("barn floor", """
        void paint(inout Paint p)
        {
            float board = atWorld.z / 0.46, joint = atWorld.x / 1.7 + 0.41 * floor(board);
            p.colour.rgb *= 0.95 + 0.09 * fract(sin(floor(board) * 7.1 + floor(joint) * 3.3) * 43.7);
            p.colour.rgb *= mix(0.8, 1.0, min(smoothstep(0.01, 0.04, abs(fract(board) - 0.5)), smoothstep(0.003, 0.01, abs(fract(joint) - 0.5))));
            // The morning falls in through the door.
            float beam = smoothstep(1.75, 1.45, abs(atWorld.x - 0.3 + 0.22 * (atWorld.z - 4.6))) * smoothstep(-2.2, 3.5, atWorld.z);
            p.colour.rgb += vec3(0.26, 0.2, 0.08) * beam;
        }
        """);

    static readonly SkyLook March = new(Color.Of("#7DBDF2"), Color.Of("#BFE3FA"), Color.Of("#FFF3DC")) { Sun = Color.Of("#FFFBE0"), SunSize = 2.6f, SunPlace = new(-5, 9) };

    /// <param name="middle">Where the door is, from left to right.</param>
    public static void Put(Scene scene, float middle)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = March);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 1.02f, 0.86f), new(46, -26, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.8f, 0.76f, 0.92f)));
        var all = scene.Put("Barn");
        Painted(all, "Floor", Forms.Ground(22, 11), new(0, -0.03f, Back - 5.5f), "#C3907E", Boards);
        var side = 6f;
        foreach (var way in new[] { -1, 1 })
            Painted(all, "Wall", Forms.Box(new(side, High, 0.1f), 0.01f), new(middle + way * (DoorWide + side) / 2, High / 2 - 0.03f, Back), "#9A6F86", Planks);
        Painted(all, "Lintel", Forms.Box(new(DoorWide + 0.1f, High - DoorHigh, 0.1f), 0.01f), new(middle, (High + DoorHigh) / 2, Back), "#9A6F86", Planks);
        Frame(all, middle);
        Outside(all, middle);
    }

    static void Frame(SceneObject all, float middle)
    {
        foreach (var way in new[] { -1, 1 })
        {
            all.Show("Post", Forms.Box(new(0.2f, DoorHigh, 0.2f), 0.04f), new(middle + way * DoorWide / 2, DoorHigh / 2, Back - 0.08f), "#FFF0D8", ink: 3);
            // The wings of the door stand open.
            var wing = new SceneObject("Door", all) { LocalPosition = new(middle + way * (DoorWide / 2 + 0.72f), DoorHigh / 2, Back - 0.2f) };
            wing.Show("Boards", Forms.Box(new(1.3f, DoorHigh - 0.1f, 0.08f), 0.02f), default, "#7C9CC4", ink: 3);
            foreach (var y in new[] { -0.9f, 0, 0.9f }) wing.Show("Bar", Forms.Box(new(1.24f, 0.14f, 0.06f), 0.02f), new(0, y, -0.06f), "#FFF0D8", ink: 3);
        }
        all.Show("Beam", Forms.Box(new(DoorWide + 0.5f, 0.22f, 0.24f), 0.04f), new(middle, DoorHigh + 0.05f, Back - 0.1f), "#FFF0D8", ink: 3);
    }

    static void Outside(SceneObject all, float middle)
    {
        Outdoors.Ground(all, "Snow", new(middle, -0.1f, 22), 60, 34, static (x, z) => 1.9f * Forms.Hill(x + 7, z - 8, 7) + 1.6f * Forms.Hill(x - 8, z - 6, 6), "#E6F0FA", "#FFFFFF");
        foreach (var (x, z, size) in new[] { (-1.6f, 9f, 0.8f), (1.7f, 11f, 1f), (-0.4f, 16f, 1f), (2.6f, 8f, 0.6f) })
        {
            var tree = new SceneObject("Pine", all) { LocalPosition = new(middle + x, 0, z), LocalScale = new(size) };
            foreach (var (y, wide) in new[] { (0.5f, 0.62f), (0.95f, 0.5f), (1.35f, 0.36f) }) tree.Show("Twigs", Forms.Cone(wide, 0.62f, 0.04f, 0.04f, 16), new(0, y, 0), "#4F9A78", ink: 3);
        }
    }

    static void Painted(SceneObject all, string name, Mesh mesh, Vector3 place, string color, Surface surface) =>
        new SceneObject(name, all) { LocalPosition = place }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new(surface) { Color = Color.Of(color), Ink = 0, Gloss = 0, Rim = 0 }));
}
