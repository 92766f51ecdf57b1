namespace Places.Games.Drawing.StickerGame;

/// <summary>A big old barn on a March morning. Its door is open, and behind it the last snow melts.</summary>
static class Barn
{
    const float Back = 7.4f, DoorWide = 4f, DoorHigh = 3.1f, High = 6;

    static readonly Surface Planks = new("barn wall", """
        uniform float ground;
        void paint(inout Paint p)
        {
            float plank = atWorld.x / 0.34, edge = abs(fract(plank) - 0.5);
            p.colour.rgb *= 0.94 + 0.1 * fract(sin(floor(plank) * 12.98) * 43.7);
            p.colour.rgb *= mix(0.66, 1.0, smoothstep(0.5, 0.46, edge));
            p.colour.rgb *= 0.72 + 0.28 * smoothstep(4.2, 0.6, atWorld.y - ground);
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

    static readonly Surface Straw = new("straw", """
        void paint(inout Paint p)
        {
            float stalk = fract(sin(floor((atLocal.y + atLocal.z) * 46.0 + sin(atLocal.x * 7.0) * 1.6) * 12.98) * 43.7);
            p.colour.rgb *= 0.86 + 0.2 * stalk;
        }
        """);

    static readonly SkyLook March = new(Color.Of("#7DBDF2"), Color.Of("#BFE3FA"), Color.Of("#FFF3DC")) { Sun = Color.Of("#FFFBE0"), SunSize = 2.6f, SunPlace = new(-5, 9) };

    /// <param name="middle">Where the door is, from left to right.</param>
    public static void Put(SceneObject all, float middle)
    {
        new SceneObject("Sky", all).Add<Sky>(s => s.Look = March);
        new SceneObject("Sun", all).Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 1.02f, 0.86f), new(46, -26, 0)));
        new SceneObject("Room", all).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.8f, 0.76f, 0.92f)));
        Painted(all, "Floor", Forms.Ground(22, 11), new(0, -0.03f, Back - 5.5f), "#C3907E", Boards);
        var side = 6f;
        foreach (var way in new[] { -1, 1 })
            Painted(all, "Wall", Forms.Box(new(side, High, 0.1f), 0.01f), new(middle + way * (DoorWide + side) / 2, High / 2 - 0.03f, Back), "#B5839A", Planks);
        Painted(all, "Lintel", Forms.Box(new(DoorWide + 0.1f, High - DoorHigh, 0.1f), 0.01f), new(middle, (High + DoorHigh) / 2, Back), "#B5839A", Planks);
        BarnWall.Put(new("Things", all) { LocalPosition = new(middle, 0, Back - 0.05f) }, DoorWide / 2 + 1.37f);
        Frame(all, middle);
        Outside(all, middle);
        Icicles(all, middle);
        Beam(all, middle);
        // Beside the merry-go-round on a wide screen, behind it on a narrow one.
        foreach (var (x, y, z, turn) in new[] { (-3.1f, 0f, 5.6f, 8f), (-3.3f, 0.56f, 5.7f, -6), (-4.2f, 0, 5.2f, -12), (3.2f, 0, 5.8f, -9), (4.3f, 0, 5.4f, 10), (3.7f, 0.56f, 5.7f, 4) }) Bale(all, new(middle + x, y, z), turn);
        Bunting(all, middle);
    }

    static void Bale(SceneObject all, Vector3 place, float turn)
    {
        var bale = new SceneObject("Bale", all) { LocalPosition = place + new Vector3(0, 0.28f, 0), LocalAngles = new(0, turn, 0) };
        Painted(bale, "Straw", Forms.Box(new(1.05f, 0.56f, 0.6f), 0.08f), default, "#F2CD6E", Straw).Get<Model>()!.Material.Ink = 3;
        foreach (var x in new[] { -0.26f, 0.26f }) bale.Show("String", Forms.Box(new(0.05f, 0.58f, 0.62f), 0.02f), new(x, 0, 0), "#C0604E", ink: 0);
        bale.Answers(Sounds.Rustle);
    }

    /// <summary>The morning sun melts them.</summary>
    static void Icicles(SceneObject all, float middle)
    {
        var ice = Forms.Cone(0.045f, 0.42f, 0.006f, 0.004f, 8);
        for (var i = 0; i < 11; i++)
        {
            var icicle = all.Show("Icicle", ice, new(middle + (i - 5) * 0.34f, DoorHigh - 0.2f, Back + 0.12f), "#DDF2FF", ink: 2, glow: 0.5f);
            (icicle.LocalAngles, icicle.LocalScale) = (new(180, 0, 0), new(1, 0.6f + 0.7f * MathF.Abs(MathF.Sin(i * 2.3f)), 1));
        }
        new SceneObject("Drops", all) { LocalPosition = new(middle, DoorHigh - 0.5f, Back + 0.12f) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Tint, p.Order) = (Media.Find<Picture>(Pictures.Drop), Color.Of("#CDEBFF"), -60);
            p.Rate = 2.2f;
            p.Life = (0.9f, 1);
            p.Shape = EmitShape.Box(3.4f, 0.02f, 0.01f);
            p.Speed = 0;
            p.Pull = new(0, -6, 0);
            p.Size = (0.05f, 0.09f);
        });
    }

    /// <summary>Light with dust in it.</summary>
    static void Beam(SceneObject all, float middle)
    {
        var (sun, none) = (Color.Of("#FFEFC0").Fade(0.4f), Color.Of("#FFEFC0").Fade(0));
        foreach (var (from, to, wide) in new[] { (-1.7f, -2.6f, 0.8f), (-0.5f, -0.9f, 0.6f), (0.7f, 0.8f, 0.9f) })
            new SceneObject("Beam", all).Add<FlatMesh>(m =>
            {
                (m.Places, m.Triangles, m.Order) = ([new(middle + from, DoorHigh, Back - 0.3f), new(middle + from + wide, DoorHigh, Back - 0.3f), new(middle + to, 0, 1.4f), new(middle + to + wide * 1.7f, 0, 1.4f)], [0, 1, 2, 1, 3, 2], -50);
                m.Colors = [sun, sun, none, none];
            });
        new SceneObject("Dust", all) { LocalPosition = new(middle, 1.4f, 3) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Tint, p.Order) = (Media.Find<Picture>(Pictures.Glow), Color.Of("#FFF2C4").Fade(0.8f), -45);
            p.Rate = 7;
            p.Life = (5, 8);
            p.Ahead = 6;
            p.Shape = EmitShape.Box(6, 2.6f, 2);
            p.Speed = (0.02f, 0.08f);
            p.Sway = 0.2f;
            (p.Size, p.SizeOverLife) = ((0.03f, 0.07f), Curve.Smooth((0, 0), (0.3f, 1), (0.7f, 1), (1, 0)));
        });
    }

    /// <summary>Little flags from the last summer.</summary>
    static void Bunting(SceneObject all, float middle)
    {
        string[] colors = ["#F07A72", "#FFD35E", "#6FC8BE", "#FFF1D2", "#A98BE0"];
        var flag = Forms.Extruded([new(-0.13f, 0), new(0.13f, 0), new(0, -0.3f)], 0.02f, 0.01f);
        foreach (var way in new[] { -1, 1 })
            for (var i = 0; i < 9; i++)
            {
                var share = i / 8f;
                all.Show("Flag", flag, new(middle + way * (2.3f + share * 3.6f), DoorHigh + 0.2f - 0.325f * Calc.Arc(share), Back - 0.35f), colors[i % colors.Length], ink: 2);
            }
    }

    static void Frame(SceneObject all, float middle)
    {
        foreach (var way in new[] { -1, 1 })
        {
            all.Show("Post", Forms.Box(new(0.2f, DoorHigh, 0.2f), 0.04f), new(middle + way * DoorWide / 2, DoorHigh / 2, Back - 0.08f), "#FFF0D8", ink: 3);
            // The wings of the door stand open.
            var wing = new SceneObject("Door", all) { LocalPosition = new(middle + way * (DoorWide / 2 + 0.72f), DoorHigh / 2, Back - 0.2f) };
            Painted(wing, "Boards", Forms.Box(new(1.3f, DoorHigh - 0.1f, 0.08f), 0.02f), default, "#A6CDF2", Planks).Get<Model>()!.Material.Ink = 3;
            foreach (var y in new[] { -1.36f, 1.36f }) wing.Show("Bar", Forms.Box(new(1.3f, 0.15f, 0.06f), 0.02f), new(0, y, -0.06f), "#FFF0D8", ink: 3);
            foreach (var lean in new[] { -1, 1 }) wing.Show("Brace", Forms.Box(new(0.14f, 2.9f, 0.05f), 0.02f), new(0, 0, -0.05f), "#FFF0D8", ink: 3).LocalAngles = new(0, 0, lean * 23);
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

    static SceneObject Painted(SceneObject under, string name, Mesh mesh, Vector3 place, string color, Surface surface)
    {
        var look = new Material(surface) { Color = Color.Of(color), Ink = 0, Gloss = 0, Rim = 0 };
        look.Set("ground", under.Position.Y - under.LocalPosition.Y);
        return new SceneObject(name, under) { LocalPosition = place }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, look)).Object;
    }
}
