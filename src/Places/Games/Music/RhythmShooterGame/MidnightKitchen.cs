using Game.Effects;
using Game.Sets;
using Places.House.Furniture;

namespace Places.Games.Music.RhythmShooterGame;

/// <summary>The kitchen at midnight, with the moon on its tiles: cupboards under which mice live, and a plum cake that cools for tomorrow's guests.</summary>
sealed class MidnightKitchen(Scene scene)
{
    public const float Side = 4.15f, Top = 0.86f;
    const float Back = 3.7f, Drawer = 0.6f, Innermost = 1.55f, Apart = 0.84f, BenchAt = 2.3f;
    /// <summary>From the middle of a mouse to where others may walk, so that each can be seen and tapped.</summary>
    const float Room = 0.4f;
    public const int Slices = 12, Seats = 6;
    /// <summary>How high the guests sit.</summary>
    public const float Bench = 0.34f;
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
            // The lamp hangs over the cake, and it gets dark towards the cupboards.
            vec2 away = (atWorld.xz - vec2(0.0, 0.1)) * vec2(0.2, 0.26);
            p.colour.rgb *= mix(vec3(0.62, 0.64, 0.86), vec3(1.12, 1.04, 0.94), exp(-dot(away, away) * 1.6));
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
        scene.Put("Lamp").Add<Light>(l =>
        {
            l.Kind = LightKind.Lamp;
            l.Color = new(1, 0.78f, 0.5f);
            l.Strength = 0.5f;
            l.Reach = 3.6f;
            l.Object.Position = new(0, 2.4f, -0.4f);
        });
        scene.Put("Tiles").Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ground(14, 12), new(Tiles) { Color = Color.Of("#8E9CD8"), Ink = 0, Gloss = 0, Rim = 0 }));
        var room = scene.Put("Kitchen");
        room.Show("Wall", Forms.Box(new(14, 3, 0.2f), 0.02f), new(0, 1.5f, Back + 0.5f), "#7C82C8", ink: 0);
        foreach (var x in new[] { -3.5f, -2.1f, 2.1f, 3.5f }) Pieces.Cupboard(room, new(x, 0, Back)).LocalScale = new(1.7f);
        Pieces.Kettle(room, new(-0.6f, 0, Back));
        Pieces.Clock(room, new(0.6f, 1.9f)).Position = new(0.6f, 1.5f, Back + 0.3f);
        foreach (var side in new[] { -1, 1 }) Counter(room, side);
        foreach (var side in new[] { -1, 1 }) Plank(room, side);
        OpenDrawer(room);
        Pieces.Biscuits(room, new(-Side - 0.1f, Top, -0.5f)).LocalScale = new(1.7f);
        Flour(room, new(-3, 0, -2.85f));
        Plums(room, new(2.95f, 0, -2.8f));
        room.Show("Stool", Forms.Cylinder(0.34f, 0.4f, 0.05f), new(0, 0.2f, Guard), "#8A5FB8", ink: 4);
        room.Show("Rug", Forms.Cylinder(1.9f, 0.03f, 0.01f, 48), new(0, 0, 0.1f), "#D9728F", ink: 3).LocalScale = new(1, 1, 0.9f);
        room.Show("Middle", Forms.Cylinder(1.55f, 0.035f, 0.01f, 48), new(0, 0, 0.1f), "#F3A9B8", ink: 0).LocalScale = new(1, 1, 0.9f);
    }

    /// <summary>It stands on legs, so that one can live below.</summary>
    static void Counter(SceneObject room, int side)
    {
        var counter = new SceneObject("Counter", room) { LocalPosition = new(side * (Side + 0.25f), 0, -0.2f) };
        counter.Show("Body", Forms.Box(new(1, 0.5f, 5.8f), 0.05f), new(0, 0.55f, 0), "#7FA6DE", ink: 4);
        counter.Show("Board", Forms.Box(new(1.14f, 0.08f, 5.9f), 0.03f), new(0, Top - 0.04f, 0), "#C98F62", ink: 4);
        for (var i = 0; i < 4; i++)
        {
            var z = -2.1f + i * 1.4f;
            counter.Show("Front", Forms.Box(new(0.04f, 0.36f, 1.2f), 0.02f), new(-side * 0.51f, 0.55f, z), "#A9C8F0", ink: 3);
            counter.Show("Knob", Forms.Ball(0.05f, 12), new(-side * 0.57f, 0.6f, z), "#FFE08A", ink: 2);
            counter.Show("Leg", Forms.Cylinder(0.05f, 0.32f), new(-side * 0.42f, 0.16f, z - 0.7f), "#8A5FB8", ink: 2);
        }
        var jars = new[] { (-1.9f, "#FFB35C", 0.26f), (-1.4f, "#7CC24A", 0.2f), (1.2f, "#E8607A", 0.24f), (1.7f, "#B98BEA", 0.2f), (2.15f, "#FFD23F", 0.16f) };
        foreach (var (z, color, size) in side > 0 ? jars : jars[2..])
        {
            counter.Show("Jar", Forms.Cylinder(size * 0.8f, size * 1.5f, 0.04f, 28), new(0, Top + size * 0.75f, z), color, ink: 3);
            counter.Show("Lid", Forms.Cylinder(size * 0.7f, 0.08f, 0.02f, 28), new(0, Top + size * 1.5f + 0.02f, z), "#FFF3DC", ink: 3);
        }
    }

    /// <summary>A board on two jam jars is the mice's bench. They face the child.</summary>
    static void Plank(SceneObject room, int side)
    {
        var plank = new SceneObject("Plank", room) { LocalPosition = new(side * (Innermost + Apart), 0, BenchAt) };
        plank.Show("Board", Forms.Box(new(3 * Apart + 0.1f, 0.07f, 0.5f), 0.03f), new(0, Bench - 0.035f, 0), "#D9985B", ink: 4);
        foreach (var x in new[] { -1, 1 }) plank.Show("Jar", Forms.Cylinder(0.16f, Bench - 0.07f, 0.03f, 28), new(x * Apart, Bench / 2 - 0.035f, 0), "#E8607A", ink: 3);
    }

    /// <summary>From 1. By turns left and right, from the middle outwards.</summary>
    public static Vector3 Seat(int number) => new((number % 2 == 0 ? 1 : -1) * (Innermost + (number - 1) / 2 * Apart), Bench, BenchAt);

    /// <summary>Somebody has forgotten to shut it, and so the mice hop down from there, too.</summary>
    void OpenDrawer(SceneObject room)
    {
        var drawer = new SceneObject("Drawer", room) { LocalPosition = new(-Side + 0.5f, Drawer, 1.3f) };
        drawer.Show("Bottom", Forms.Box(new(0.9f, 0.05f, 1), 0.02f), new(0, -0.03f, 0), "#E3B07F", ink: 3);
        drawer.Show("Front", Forms.Box(new(0.05f, 0.2f, 1.1f), 0.02f), new(0.45f, 0, 0), "#A9C8F0", ink: 3);
        foreach (var z in new[] { -0.5f, 0.5f }) drawer.Show("Wall", Forms.Box(new(0.9f, 0.14f, 0.04f), 0.015f), new(0, 0.03f, z), "#C98F62", ink: 3);
        scene.Put("DrawerFloor").Add<WalkFloor>(f =>
        {
            f.Object.Position = drawer.Position;
            f.Areas = [WalkFloor.Box(0, 0, 0.9f, 0.9f)];
            f.Jumps = [new(new(0.3f, 0, 0), new(1.3f, -Drawer, -0.2f), 0.25f, BothWays: true)];
        });
    }

    static void Flour(SceneObject room, Vector3 place)
    {
        var flour = new SceneObject("Flour", room) { LocalPosition = place, LocalAngles = new(0, 20, 0) };
        flour.Show("Sack", Forms.Lathe([new(0, 0), new(0.42f, 0.02f), new(0.48f, 0.25f), new(0.4f, 0.55f), new(0.3f, 0.62f), new(0.4f, 0.74f), new(0.34f, 0.72f), new(0, 0.66f)], 32), default, "#E9D3AE", ink: 4);
        flour.Show("Heap", Forms.Ball(0.33f, 24), new(0, 0.66f, 0), "#FFFDF6", ink: 2).LocalScale = new(1, 0.35f, 1);
        flour.Show("Spilt", Forms.Cylinder(0.5f, 0.02f, 0.008f, 32), new(0.5f, 0, -0.1f), "#FFFDF6", ink: 0).LocalScale = new(1, 1, 0.6f);
        var pin = new SceneObject("RollingPin", flour) { LocalPosition = new(0.85f, 0.1f, 0.1f), LocalAngles = new(90, 55, 0) };
        pin.Show("Roll", Forms.Cylinder(0.1f, 0.62f, 0.03f, 24), default, "#D9985B", ink: 3);
        pin.Show("Grips", Forms.Cylinder(0.04f, 0.92f, 0.02f, 16), default, "#B9704A", ink: 2);
    }

    static void Plums(SceneObject room, Vector3 place)
    {
        var plums = new SceneObject("Plums", room) { LocalPosition = place };
        plums.Show("Bowl", Forms.Lathe([new(0, 0), new(0.22f, 0), new(0.46f, 0.26f), new(0.48f, 0.3f), new(0.42f, 0.28f), new(0, 0.14f)], 36), default, "#FFB35C", ink: 4);
        foreach (var (x, y, z) in new[] { (0f, 0.32f, 0f), (0.2f, 0.28f, 0.06f), (-0.2f, 0.28f, 0.05f), (0.07f, 0.28f, -0.2f), (-0.1f, 0.28f, 0.22f), (-0.62f, 0.1f, 0.1f), (-0.5f, 0.1f, -0.22f) })
            plums.Show("Plum", Forms.Ball(0.12f, 20), new(x, y, z), "#8A3FA8", ink: 3);
    }

    /// <summary>The mice's own table: a box with a cloth, cheese, and whatever they have taken of the cake.</summary>
    public SceneObject Table(Vector3 place)
    {
        var table = scene.Put("MouseTable");
        table.Position = place;
        table.Show("Box", Forms.Cylinder(0.5f, 0.24f, 0.03f, 32), new(0, 0.12f, 0), "#C98F62", ink: 4);
        table.Show("Cloth", Forms.Cylinder(0.56f, 0.06f, 0.02f, 12), new(0, 0.26f, 0), "#FF8FA8", ink: 3);
        for (var i = 0; i < 3; i++)
        {
            var turn = i * 120f;
            Slice(new("Plate", table) { LocalPosition = new(0, 0.28f, 0), LocalAngles = new(0, turn, 0) }, 0).LocalScale = new(0.62f);
            var way = (turn + 60) * MathF.PI / 180;
            Chunk(new("Piece", table) { LocalPosition = new(0.33f * MathF.Sin(way), 0.38f, 0.33f * MathF.Cos(way)) }, 0.8f);
        }
        table.Show("Candle", Forms.Cylinder(0.04f, 0.3f, 0.01f, 16), new(0, 0.43f, 0), "#FFF6E6", ink: 2);
        table.Show("Flame", Forms.Ball(0.05f, 16), new(0, 0.63f, 0), "#FFC23D", ink: 0, glow: 1).LocalScale = new(0.8f, 1.5f, 0.8f);
        return table;
    }

    /// <summary>A blob of the cream that was missing.</summary>
    public SceneObject Cream(Vector3 place)
    {
        var blob = scene.Put("CreamBlob");
        blob.Position = place;
        foreach (var (x, z, size) in new[] { (0f, 0f, 0.5f), (0.4f, 0.14f, 0.3f), (-0.36f, -0.12f, 0.34f), (0.08f, -0.34f, 0.27f), (-0.1f, 0.36f, 0.24f) })
            blob.Show("Cream", Forms.Ball(size, 24), new(x, 0, z), "#FFF7E6", ink: 2).LocalScale = new(1, 0.22f, 1);
        blob.LocalScale = new(0.01f);
        blob.ScaleTo(1, 0.4f).Ease(Ease.BackOut);
        return blob;
    }

    /// <summary>Where mice come from: under the cupboards, out of the drawer, and before the benches, so that no guest hides them.</summary>
    public List<SceneObject> Holes()
    {
        var holes = new List<SceneObject>();
        foreach (var (x, z) in new[] { (-Side, -0.2f), (-Side, -1.7f), (Side, 1.5f), (Side, -0.2f), (Side, -1.7f), (-1.7f, 1.9f), (1.7f, 1.9f) })
        {
            var hole = scene.Put("Hole");
            hole.Position = new(x, 0, z);
            holes.Add(hole);
        }
        var inDrawer = scene.Put("Hole");
        inDrawer.Position = new(-Side + 0.4f, Drawer, 1.3f);
        holes.Add(inDrawer);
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

    /// <summary>Returns its middle, so that one knows which slice is nearest.</summary>
    public static SceneObject Slice(SceneObject under, float angle)
    {
        var slice = new SceneObject("Slice", under) { LocalAngles = new(0, angle, 0) };
        var middle = new SceneObject("Middle", slice) { LocalPosition = new(0, 0, 0.4f) };
        var wedge = middle.Show("Dough", Wedge, new(0, 0.12f, -0.4f), "#C9834A", ink: 3);
        wedge.LocalAngles = new(90, 0, 0);
        var cream = middle.Show("Cream", Wedge, new(0, 0.27f, -0.4f), "#FFF3DC", ink: 2);
        (cream.LocalAngles, cream.LocalScale) = (new(90, 0, 0), new(1.02f, 1.02f, 0.3f));
        middle.Show("Plum", Ball, new(0, 0.34f, 0.04f), "#8A3FA8", ink: 2).LocalScale = new(0.15f);
        return middle;
    }

    /// <summary>A twelfth of a round cake, which lies flat when it is turned.</summary>
    static Mesh Wedge { get; } = Forms.Extruded([Vector2.Zero, .. Enumerable.Range(0, 5).Select(i => Rim(i / 4f))], 0.24f, 0.01f);
    static Vector2 Rim(float share)
    {
        var (sin, cos) = MathF.SinCos((0.5f - share) * MathF.Tau / Slices * 0.97f);
        return new Vector2(sin, cos) * 0.7f;
    }

    // ---- who lives there ----

    // Mice and cheese come all the time, so they share their forms.
    static readonly Mesh Ball = Forms.Ball(), Bead = Forms.Ball(0.5f, 12), Stripe = Forms.Cylinder(0.5f, 0.09f, 0.02f), Cap = Forms.Cone(0.15f, 0.34f, 0.02f), Brim = Forms.Cylinder(0.165f, 0.07f, 0.03f),
        Tail = Forms.Tube([new(0, 0.14f, -0.3f), new(0.08f, 0.2f, -0.46f), new(-0.05f, 0.3f, -0.6f)], _ => 0.02f, 8),
        Piece = Forms.Extruded([new(-0.17f, -0.09f), new(0.17f, -0.09f), new(0.17f, 0.02f), new(-0.17f, 0.11f)], 0.2f, 0.02f);

    static readonly AnimatorPlan Trips = new AnimatorPlan("Mouse").Triggers("Jump", "isFull", "stop", "rolling").Number("runAnimationMultiplier", 1)
        .State("Run", new Clip("Run", 4, loop: true).Keys(0, 0.125f, [.. Enumerable.Range(0, 33).Select(i => (Pose)(i % 2 == 0 ? $"Whole up0 z{(i % 4 == 0 ? 4 : -4)}" : "Whole up.07 squash-.07 z0"))])).Speed("runAnimationMultiplier")
        .State("Jump", new Clip("Jump", 0.6f).Key(0, "Whole squash.16").Key(0.15f, "Whole up.2 squash-.12 x-20").Key(0.45f, "Whole up.1 x14").Key(0.6f, "Whole up0 squash.1")).Enter("Jump", 0.05f).To("Run")
        .State("Turn", new Clip("Turn", 0.7f).Key(0, "Whole up0").Key(0.2f, "Whole up.26 squash-.1 y180").Key(0.45f, "Whole up0 squash.12 y360").Key(0.7f, "Whole y360")).Enter("isFull", 0.05f).To("Run", blend: 0)
        .State("Roll", new Clip("Roll", 0.55f).Key(0, "Whole up0 x0").Key(0.12f, "Whole up.5 x70").Key(0.28f, "Whole up.75 x180").Key(0.43f, "Whole up.5 x290").Key(0.55f, "Whole up0 x360")).Enter("rolling", 0.05f).To("Run", blend: 0)
        .State("Stop", new Clip("Stop", 1, loop: true).Key(0, "Whole up0").Key(0.5f, "Whole squash.05")).Enter("stop");

    public static Template Mouse(RhythmShooterCakeControl cake) => new("Mouse", () =>
    {
        var mouse = new SceneObject("Mouse");
        var look = new SceneObject("Look", mouse) { LocalScale = new(1.3f) };
        var whole = new SceneObject("Whole", look);
        var (color, cloth, stripe) = World.Looks.Of([("#FFF1DC", "#FF6B7F", "#FFE9EC"), ("#F3C79B", "#FFC93D", "#FFF6D0"), ("#FFFFFF", "#4CCB9A", "#E2FFF2")]);
        // They come straight from their beds.
        var shirt = new SceneObject("Pyjamas", whole) { LocalPosition = new(0, 0.2f, -0.04f), LocalScale = new(0.46f, 0.4f, 0.58f) };
        shirt.Show("Cloth", Ball, default, cloth, ink: 3);
        foreach (var z in new[] { -0.26f, 0f, 0.26f })
        {
            var (ring, wide) = (shirt.Show("Stripe", Stripe, new(0, 0, z), stripe, ink: 0), 2 * MathF.Sqrt(0.25f - z * z) + 0.024f);
            (ring.LocalAngles, ring.LocalScale) = (new(90, 0, 0), new(wide, 1, wide));
        }
        var cap = new SceneObject("Nightcap", whole) { LocalPosition = new(0, 0.42f, 0.24f), LocalAngles = new(-38, 0, 0) };
        cap.Show("Cap", Cap, new(0, 0.14f, 0), cloth, ink: 3);
        cap.Show("Brim", Brim, default, stripe, ink: 2);
        cap.Show("Bobble", Bead, new(0, 0.33f, 0), stripe, ink: 2).LocalScale = new(0.13f);
        whole.Show("Head", Ball, new(0, 0.27f, 0.28f), color, ink: 3).LocalScale = new(0.34f, 0.31f, 0.38f);
        whole.Show("Nose", Bead, new(0, 0.27f, 0.48f), "#FF8FA8", ink: 1).LocalScale = new(0.08f);
        foreach (var side in new[] { -1, 1 })
        {
            whole.Show("Ear", Ball, new(side * 0.16f, 0.45f, 0.2f), color, ink: 3).LocalScale = new(0.24f, 0.24f, 0.07f);
            whole.Show("Inside", Ball, new(side * 0.16f, 0.45f, 0.235f), "#FFB9C9", ink: 0).LocalScale = new(0.16f, 0.16f, 0.05f);
            whole.Show("Eye", Bead, new(side * 0.09f, 0.33f, 0.42f), "#221B38", ink: 0).LocalScale = new(0.072f);
        }
        whole.Show("Tail", Tail, default, "#FF9FB2", ink: 1);
        var slice = new SceneObject("CakeLoad", whole) { LocalPosition = new(0, 0.4f, -0.48f), Active = false };
        Slice(slice, 0).LocalScale = new(0.75f);
        var cheese = new SceneObject("CheeseLoad", whole) { LocalPosition = new(0, 0.52f, 0), Active = false };
        Chunk(cheese, 1.15f);
        look.Add<Animator>(a => a.Plan = Trips);
        look.Add<RhythmShooterGameEnemyAnimationRhythmSynchronizer>();
        mouse.Add<Shadow>(s => s.Size = new(0.22f, 0.26f));
        mouse.Add<Speaker>(s => s.Volume = 0.8f);
        mouse.Add<Walker>(w => (w.Radius, w.Acceleration) = (Room, 20));
        mouse.Add<BallShape>(b => (b.Radius, b.Center, b.Pickable) = (0.2f, new(0, 0.25f, 0), false));
        mouse.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        mouse.Add<RhythmShooterGameEnemy>(e => (e.cakeGO, e.cheeseGO, e.Cake, e.Cloud) = (slice, cheese, cake, Thought));
        return mouse;
    });

    static SceneObject Chunk(SceneObject under, float size)
    {
        var chunk = new SceneObject("Chunk", under) { LocalScale = new(size) };
        chunk.Show("Cheese", Piece, default, "#FFD23F", ink: 3);
        foreach (var (x, y) in new[] { (0.07f, -0.03f), (-0.07f, 0.01f), (-0.02f, -0.06f) }) chunk.Show("Hole", Bead, new(x, y, -0.1f), "#E8A52B", ink: 0).LocalScale = new(0.056f);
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
