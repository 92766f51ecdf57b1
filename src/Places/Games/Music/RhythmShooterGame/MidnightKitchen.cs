using Game.Effects;
using Game.Sets;
using Places.House.Furniture;

namespace Places.Games.Music.RhythmShooterGame;

/// <summary>The kitchen at midnight, with the moon on its tiles: cupboards under which mice live, and a plum cake that cools for tomorrow's guests.</summary>
sealed class MidnightKitchen(Scene scene)
{
    const float Back = 3.7f, Side = 4.3f;
    public const int Slices = 12;
    /// <summary>Where he stands behind the cake, on a stool.</summary>
    public const float Guard = 0.85f, Stool = 0.4f;

    static readonly Surface Tiles = new("midnight tiles", """
        void paint(inout Paint p)
        {
            vec2 at = atWorld.xz * 1.15;
            vec2 tile = fract(at), number = floor(at);
            float light = mod(number.x + number.y, 2.0) < 0.5 ? 1.0 : 0.8;
            float joint = smoothstep(0.0, 0.05, min(min(tile.x, 1.0 - tile.x), min(tile.y, 1.0 - tile.y)));
            p.colour.rgb *= light * mix(0.78, 1.0, joint);
            // The moon shines in through a window with four panes.
            vec2 pane = vec2(atWorld.x + 0.45 * atWorld.z + 1.9, atWorld.z - 0.2);
            vec2 inside = smoothstep(vec2(1.25, 1.05), vec2(1.17, 0.97), abs(pane)) * smoothstep(vec2(0.05), vec2(0.1), abs(pane));
            p.colour.rgb = mix(p.colour.rgb, vec3(0.78, 0.86, 1.0), 0.5 * inside.x * inside.y);
        }
        """);

    public void Put()
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = SkyLook.Night);
        scene.Put("Moon").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.8f, 0.86f, 1.1f), new(52, 30, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.6f, 0.56f, 0.86f)));
        scene.Put("Lamp").Add<Light>(l => (l.Kind, l.Color, l.Strength, l.Reach, l.Object.Position) = (LightKind.Lamp, new(1, 0.78f, 0.5f), 0.5f, 3.6f, new(0, 2.4f, -0.4f)));
        scene.Put("Tiles").Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ground(14, 12), new(Tiles) { Color = Color.Of("#8E9CD8"), Ink = 0, Gloss = 0, Rim = 0 }));
        var room = scene.Put("Kitchen");
        room.Show("Wall", Forms.Box(new(14, 3, 0.2f), 0.02f), new(0, 1.5f, Back + 0.5f), "#7C82C8", ink: 0);
        foreach (var x in new[] { -3.5f, -2.1f, 2.1f, 3.5f }) Pieces.Cupboard(room, new(x, 0, Back)).LocalScale = new(1.7f);
        Pieces.Kettle(room, new(-0.6f, 0, Back));
        Pieces.Clock(room, new(0.6f, 1.9f)).Position = new(0.6f, 1.5f, Back + 0.3f);
        room.Show("Stool", Forms.Cylinder(0.34f, 0.4f, 0.05f), new(0, 0.2f, Guard), "#8A5FB8", ink: 4);
        room.Show("Rug", Forms.Cylinder(1.9f, 0.03f, 0.01f, 48), new(0, 0, 0.1f), "#D9728F", ink: 3).LocalScale = new(1, 1, 0.9f);
        room.Show("Middle", Forms.Cylinder(1.55f, 0.035f, 0.01f, 48), new(0, 0, 0.1f), "#F3A9B8", ink: 0).LocalScale = new(1, 1, 0.9f);
    }

    /// <summary>Where mice come from: dark holes around the room, and a drawer from which they hop down.</summary>
    public List<SceneObject> Holes()
    {
        var holes = new List<SceneObject>();
        foreach (var (x, z) in new[] { (-Side + 0.5f, 1.7f), (-Side + 0.3f, -0.4f), (-Side + 0.7f, -2.3f), (Side - 0.5f, 1.7f), (Side - 0.3f, -0.4f), (Side - 0.7f, -2.3f), (-2.1f, 2.9f), (2.1f, 2.9f) })
        {
            var hole = scene.Put("Hole");
            hole.Position = new(x, 0, z);
            holes.Add(hole);
        }
        return holes;
    }

    public RhythmShooterCakeControl Cake()
    {
        var cake = scene.Put("Cake");
        cake.Position = new(0, 0.42f, -0.55f);
        cake.Show("Stand", Forms.Lathe([new(0, -0.42f), new(0.42f, -0.42f), new(0.36f, -0.34f), new(0.1f, -0.28f), new(0.1f, -0.1f), new(0.78f, -0.05f), new(0.8f, 0), new(0, 0)], 40), default, "#F5F0FF", ink: 3);
        cake.Add<Shadow>(s => s.Size = new(0.8f, 0.7f));
        cake.Add<BallShape>(b => (b.Radius, b.Trigger, b.Pickable) = (0.95f, true, false));
        cake.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        return cake.Add<RhythmShooterCakeControl>(c => c.cakeParts = [.. Enumerable.Range(0, Slices).Select(i => Slice(cake, i * 360f / Slices))]);
    }

    public static SceneObject Slice(SceneObject under, float angle)
    {
        var slice = new SceneObject("Slice", under) { LocalAngles = new(0, angle, 0) };
        var middle = new SceneObject("Middle", slice) { LocalPosition = new(0, 0, 0.4f) };
        var wedge = middle.Show("Dough", Wedge, new(0, 0.12f, -0.4f), "#C9834A", ink: 3);
        wedge.LocalAngles = new(90, 0, 0);
        var cream = middle.Show("Cream", Wedge, new(0, 0.27f, -0.4f), "#FFF3DC", ink: 2);
        (cream.LocalAngles, cream.LocalScale) = (new(90, 0, 0), new(1.02f, 1.02f, 0.3f));
        middle.Show("Plum", Forms.Ball(0.075f, 18), new(0, 0.34f, 0.04f), "#8A3FA8", ink: 2);
        return slice;
    }

    /// <summary>A twelfth of a round cake, which lies flat when it is turned.</summary>
    static Mesh Wedge { get; } = Forms.Extruded([Vector2.Zero, .. Enumerable.Range(0, 5).Select(i => Rim(i / 4f))], 0.24f, 0.01f);
    static Vector2 Rim(float share)
    {
        var (sin, cos) = MathF.SinCos((0.5f - share) * MathF.Tau / Slices * 0.97f);
        return new Vector2(-sin, -cos) * 0.7f;
    }

    // ---- who lives there ----

    static readonly AnimatorPlan Trips = new AnimatorPlan("Mouse").Triggers("Jump", "isFull", "stop", "rolling").Number("runAnimationMultiplier", 1)
        .State("Run", new Clip("Run", 4, loop: true).Keys(0, 0.125f, [.. Enumerable.Range(0, 33).Select(i => (Pose)(i % 2 == 0 ? $"Whole up0 z{(i % 4 == 0 ? 4 : -4)}" : "Whole up.07 squash-.07 z0"))])).Speed("runAnimationMultiplier")
        .State("Jump", new Clip("Jump", 0.6f).Key(0, "Whole squash.16").Key(0.15f, "Whole up.2 squash-.12 x-20").Key(0.45f, "Whole up.1 x14").Key(0.6f, "Whole up0 squash.1")).Enter("Jump", 0.05f).To("Run")
        .State("Turn", new Clip("Turn", 0.7f).Key(0, "Whole up0").Key(0.2f, "Whole up.26 squash-.1 y180").Key(0.45f, "Whole up0 squash.12 y360").Key(0.7f, "Whole y360")).Enter("isFull", 0.05f).To("Run", blend: 0)
        .State("Roll", new Clip("Roll", 0.55f).Key(0, "Whole up0 x0").Key(0.28f, "Whole up.16 x180").Key(0.55f, "Whole up0 x360")).Enter("rolling", 0.05f).To("Run", blend: 0)
        .State("Stop", new Clip("Stop", 1, loop: true).Key(0, "Whole up0").Key(0.5f, "Whole squash.05")).Enter("stop");

    public static Template Mouse(RhythmShooterCakeControl cake) => new("Mouse", () =>
    {
        var mouse = new SceneObject("Mouse");
        var look = new SceneObject("Look", mouse);
        var whole = new SceneObject("Whole", look);
        var color = World.Looks.Of(["#A9A4C8", "#C9A98F", "#E3DDF0"]);
        whole.Show("Body", Forms.Ball(), new(0, 0.2f, -0.04f), color, ink: 3).LocalScale = new(0.42f, 0.38f, 0.58f);
        whole.Show("Head", Forms.Ball(), new(0, 0.27f, 0.28f), color, ink: 3).LocalScale = new(0.34f, 0.31f, 0.38f);
        whole.Show("Nose", Forms.Ball(0.04f, 12), new(0, 0.27f, 0.48f), "#FF8FA8", ink: 1);
        foreach (var side in new[] { -1, 1 })
        {
            whole.Show("Ear", Forms.Ball(), new(side * 0.16f, 0.45f, 0.2f), color, ink: 3).LocalScale = new(0.24f, 0.24f, 0.07f);
            whole.Show("Inside", Forms.Ball(), new(side * 0.16f, 0.45f, 0.235f), "#FFB9C9", ink: 0).LocalScale = new(0.16f, 0.16f, 0.05f);
            whole.Show("Eye", Forms.Ball(0.036f, 12), new(side * 0.09f, 0.33f, 0.42f), "#221B38", ink: 0);
        }
        whole.Show("Tail", Forms.Tube([new(0, 0.14f, -0.3f), new(0.08f, 0.2f, -0.46f), new(-0.05f, 0.3f, -0.6f)], _ => 0.02f, 8), default, "#FF9FB2", ink: 1);
        var slice = new SceneObject("CakeLoad", whole) { LocalPosition = new(0, 0.46f, -0.3f), Active = false };
        Slice(slice, 0).LocalScale = new(0.75f);
        var cheese = new SceneObject("CheeseLoad", whole) { LocalPosition = new(0, 0.52f, 0), Active = false };
        Chunk(cheese, 1.15f);
        look.Add<Animator>(a => a.Plan = Trips);
        look.Add<RhythmShooterGameEnemyAnimationRhythmSynchronizer>();
        mouse.Add<Shadow>(s => s.Size = new(0.22f, 0.26f));
        mouse.Add<Speaker>(s => s.Volume = 0.8f);
        mouse.Add<Walker>(w => (w.Radius, w.Acceleration) = (0.12f, 20));
        mouse.Add<BallShape>(b => (b.Radius, b.Center, b.Pickable) = (0.2f, new(0, 0.25f, 0), false));
        mouse.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        mouse.Add<RhythmShooterGameEnemy>(e => (e.cakeGO, e.cheeseGO, e.Cake, e.Cloud) = (slice, cheese, cake, Thought));
        return mouse;
    });

    static SceneObject Chunk(SceneObject under, float size)
    {
        var chunk = new SceneObject("Chunk", under) { LocalScale = new(size) };
        chunk.Show("Cheese", Forms.Extruded([new(-0.17f, -0.09f), new(0.17f, -0.09f), new(0.17f, 0.02f), new(-0.17f, 0.11f)], 0.2f, 0.02f), default, "#FFD23F", ink: 3);
        foreach (var (x, y) in new[] { (0.07f, -0.03f), (-0.07f, 0.01f), (-0.02f, -0.06f) }) chunk.Show("Hole", Forms.Ball(0.028f, 10), new(x, y, -0.1f), "#E8A52B", ink: 0);
        return chunk;
    }

    public static readonly Template Cheese = new("Cheese", () =>
    {
        var cheese = new SceneObject("Cheese");
        Chunk(cheese, 1.1f).TurnBy(new(0, 0, -360), 0.7f).Ease(Ease.Linear).Loop();
        cheese.Add<Shadow>(s => s.Size = new(0.14f, 0.12f));
        cheese.Add<RhythmShooterGameBullet>(b => (b.speed, b.Ends, b.yMovementCurve) = (3.2f, 1.6f, Curve.Smooth((0, 0.42f), (0.4f, 0.24f), (1.2f, 0.14f), (1.6f, 0))));
        return cheese;
    });

    static readonly Template Thought = new("Thought", () =>
    {
        var cloud = new SceneObject("Thought");
        cloud.AddImage(Pictures.Puff, 0, 0, 1).Box.Size = new(150, 130);
        foreach (var (name, picture) in new[] { ("Cheese", Pictures.CheeseBit), ("Cake", Pictures.CakeBit) })
        {
            var image = cloud.AddImage(picture);
            (image.Object.Name, image.Box.Size, image.Object.Active) = (name, new(86, 72), false);
        }
        cloud.Add<FollowEffect>(f => f.TargetOffset = new(0, 0.95f, 0));
        cloud.Add<RhythmshooterGameCloudAnim>();
        return cloud;
    });
}
