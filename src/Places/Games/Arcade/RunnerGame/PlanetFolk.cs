using Places.Games.Arcade.Shared;
using Places.Garden.Berries;

namespace Places.Games.Arcade.RunnerGame;

/// <summary>What comes along on the paths: bushes that sleep, and strawberries.</summary>
static class PlanetFolk
{
    static readonly Material Leafy = new() { Name = "Bush", Ink = 4, Gloss = 0.05f, Rim = 0.35f };

    static readonly Mesh Lid = Forms.Tube([new(-0.06f, 0.012f, 0), new(-0.03f, -0.012f, 0), new(0, -0.02f, 0), new(0.03f, -0.012f, 0), new(0.06f, 0.012f, 0)], _ => 0.012f, 8),
        White = Forms.Ball(0.085f, 16), Pupil = Forms.Ball(0.042f, 12), Blossom = Forms.Ball(0.05f, 10), Shade = Forms.Ball(0.5f, 18);

    /// <summary>Leaves that fly off a bush.</summary>
    public static readonly Template Leaves = new("Leaves", () =>
    {
        var leaves = new SceneObject("Leaves");
        leaves.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Order) = (Media.Find<Picture>(Pictures.PlanetLeaf), [Color.Of("#8BE08A"), Color.Of("#4FB88A"), Color.Of("#C4F08A")], 50);
            (p.Bursts, p.Loop, p.Shape) = ([(0, 22)], false, EmitShape.Ball(0.35f));
            p.Speed = (1, 3);
            p.Drag = 2;
            p.Pull = new(0, -2.2f, 0);
            p.Life = (0.6f, 1.1f);
            p.Spin = (-300, 300);
            (p.Size, p.SizeOverLife) = ((0.12f, 0.22f), Curve.Smooth((0, 0.6f), (0.2f, 1), (1, 0.2f)));
        });
        return leaves;
    });

    public static List<Template> Bushes(BushCostume costume) =>
    [
        Bush(costume, Round("#7BD98C", "#2E9B78", new(0.42f, 0.36f, 0.4f)), new(0.42f, 0.36f, 0.4f), "#FF9CCB"),
        Bush(costume, Round("#B8E56A", "#5DAE52", new(0.45f, 0.32f, 0.4f)), new(0.45f, 0.32f, 0.4f), "#FFFFFF"),
        Bush(costume, Round("#6FE0C8", "#27909A", new(0.38f, 0.42f, 0.38f)), new(0.38f, 0.42f, 0.38f), "#FFD36B")
    ];

    static Mesh Round(string light, string dark, Vector3 size)
    {
        var clay = new Clay([("Bush", Vector3.Zero)]) { Cell = 0.034f };
        var (leaves, shine) = (clay.Flesh(Color.Of(dark), 0.05f), clay.Flesh(Color.Of(light), 0.08f));
        leaves.Ball("Bush", new(0, size.Y, 0), size);
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7);
            leaves.Ball("Bush", new(sin * size.X * 0.72f, size.Y * 0.62f, cos * size.Z * 0.72f), size * 0.42f);
            if (i < 5) shine.Ball("Bush", new(MathF.Sin(i * MathF.Tau / 5) * size.X * 0.5f, size.Y * 1.5f, MathF.Cos(i * MathF.Tau / 5) * size.Z * 0.5f), size * 0.42f);
        }
        shine.Ball("Bush", new(0, size.Y * 1.75f, 0), size * 0.4f);
        return clay.Bake("bush");
    }

    static Template Bush(BushCostume costume, Mesh leaves, Vector3 size, string blossoms) => new("Bush", () =>
    {
        var (all, body) = (new SceneObject("Bush"), new SceneObject("Body"));
        body.MoveUnder(all);
        Ground(all, 0.95f);
        new SceneObject("Leaves", body).Add<Model>(m => (m.Mesh, m.Material) = (leaves, Leafy));
        var (closed, open) = (new SceneObject("Closed", body), new SceneObject("Open", body) { Active = false });
        foreach (var side in new[] { -1, 1 })
        {
            Face(closed, side * 0.36f, 0.62f).Show("Lid", Lid, default, "#1E3B4E", ink: 0);
            var eye = Face(open, side * 0.36f, 0.62f);
            eye.Show("White", White, default, "#FFFFFF", ink: 3, glow: 0.6f).LocalScale = new(1, 1.2f, 0.5f);
            eye.Show("Pupil", Pupil, new(0, 0, -0.035f), "#2B2440", ink: 0).LocalScale = new(1, 1.2f, 0.5f);
        }
        foreach (var (x, y) in new[] { (-0.85f, 0.5f), (0.9f, 0.6f), (0, 1.5f), (-0.5f, 1.3f), (0.62f, 1.2f), (-1.5f, 0.9f), (1.6f, 1) })
            Face(body, x, y).Show("Blossom", Blossom, default, blossoms, ink: 2, glow: 0.35f).LocalScale = new(1, 1, 0.6f);

        all.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Center, b.Size) = (true, false, new(0, 0.3f, 0), new(0.5f, 0.6f, 0.4f)));
        all.Add<Bush>(b => (b.Body, b.ClosedEyes, b.OpenEyes, b.Costume) = (body, closed, open, costume));
        return all;

        // Something on the leaves: to the right and up, as angles seen from the front.
        SceneObject Face(SceneObject under, float x, float y)
        {
            var way = new Vector3(MathF.Sin(x) * MathF.Cos(y), MathF.Sin(y), -MathF.Cos(x) * MathF.Cos(y));
            return new("Spot", under) { LocalPosition = new Vector3(0, size.Y, 0) + way * size * 1.16f, LocalTurn = Turns.Look(-way) };
        }
    });

    /// <summary>A lane without anything on it.</summary>
    public static readonly Template Nothing = new("Nothing", () =>
    {
        var place = new SceneObject("Nothing");
        place.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Center, b.Size) = (true, false, new(0, 0.4f, 0), new(0.7f, 0.8f, 0.4f)));
        place.Add<RunnerGameEmptyPlace>();
        return place;
    });

    public static readonly Template Berry = new("Strawberry", () =>
    {
        var berry = new SceneObject("Strawberry");
        Ground(berry, 0.5f);
        var fruit = Strawberry.Show(berry, new(0, 0.1f, 0), 3.1f);
        fruit.LocalAngles = new(-14, 0, 8);
        fruit.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (9, 0.05f, 1.2f));
        berry.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Center, b.Size) = (true, false, new(0, 0.4f, 0), new(0.6f, 0.8f, 0.4f)));
        berry.Add<ScrollerGameStrawberry>(s => s.explosionEffect = Bursts.Stars);
        return berry;
    });

    /// <summary>A soft shadow: these things stand on a slope.</summary>
    static void Ground(SceneObject thing, float wide) =>
        thing.Show("Shade", Shade, new(0, 0.01f, 0), "#1F1B4E66", ink: 0).LocalScale = new(wide, 0.02f, wide * 0.85f);
}
