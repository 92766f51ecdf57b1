namespace Places.Playground;

/// <summary>What stands around the stage: a round rug on the lawn, a rainbow between two clouds, bushes, and a string of flags.</summary>
static class Scenery
{
    public static readonly SkyLook Day = SkyLook.Day with { SunPlace = new(-17, 11), SunSize = 1.8f };

    static readonly string[] Rainbow = ["#FF6B6B", "#FFA04D", "#FFDB57", "#6FD66F", "#55B8F5", "#A47BEB"];

    public static void Put(SceneObject all)
    {
        all.Show("Lawn", Forms.Ground(120, 60), new(0, -0.05f, 20), "#8ED16A", ink: 0);
        foreach (var (x, z, size, color) in new[] { (-15f, 30f, 9f, "#7CC765"), (4f, 40f, 14f, "#8AD08C"), (19f, 32f, 10f, "#7CC765") })
            all.Show("Hill", Forms.Ball(), new(x, -1.5f, z), color, ink: 0).LocalScale = new Vector3(2.4f, 0.62f, 1) * size;

        // The rug: rings of colour, each a little higher than the one around it.
        for (var i = 0; i < 5; i++)
        {
            var color = i % 2 == 0 ? "#FFF3DC" : i == 1 ? "#FF9EB5" : "#7CCBF2";
            all.Show("Rug", Forms.Cylinder(2.55f - i * 0.42f, 0.02f, 0.008f, 64), new(0, -0.045f + i * 0.008f, 0.15f), color, ink: i == 0 ? 5 : 0);
        }

        for (var i = 0; i < Rainbow.Length; i++)
        {
            var radius = 4.9f - i * 0.26f;
            var arc = Enumerable.Range(0, 41).Select(k => new Vector3(-MathF.Cos(k * MathF.PI / 40), MathF.Sin(k * MathF.PI / 40) * 0.78f, 0) * radius);
            all.Show("Arc", Forms.Tube([.. arc], _ => 0.14f), new(0, -0.2f, 8), Rainbow[i], ink: 0, glow: 0.25f);
        }
        foreach (var side in new[] { -1, 1 })
        {
            var cloud = new SceneObject("Cloud", all) { LocalPosition = new(side * 4.3f, 0.1f, 7.6f) };
            foreach (var (x, y, size) in new[] { (-0.9f, 0f, 0.55f), (-0.25f, 0.35f, 0.75f), (0.55f, 0.15f, 0.65f), (1.15f, -0.1f, 0.42f) })
                cloud.Show("Puff", Forms.Ball(), new(x * side, y, 0), "#FFFFFF", ink: 0, glow: 0.3f).LocalScale = new(size * 2);
            cloud.Add<Breathing>(b => (b.Float, b.Depth, b.Seconds) = (0.08f, 0.02f, 5 + side));
            Bush(all, new(side * 3.1f, 0, 2.6f), 0.62f, side);
            Bush(all, new(side * 3.9f, 0, 1.7f), 0.42f, -side);
        }
        Flags(all);
    }

    /// <summary>A stool to fall on.</summary>
    public static void Stool(SceneObject stool)
    {
        stool.Show("Cushion", Forms.Cylinder(0.25f, 0.12f, 0.05f, 40), new(0, 0.26f, 0), "#FF8FA8");
        stool.Show("Button", Forms.Ball(0.035f, 16), new(0, 0.325f, 0), "#FFE08A", ink: 1);
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 120 + 30) * Calc.ToRadians);
            stool.Show("Leg", Forms.Cylinder(0.035f, 0.24f, 0.01f, 16), new Vector3(cos * 0.15f, 0.1f, sin * 0.15f), "#C98A4B", ink: 2);
        }
        stool.Add<Shadow>(s => s.Size = new(0.6f, 0.5f));
        stool.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.16f, 0), new(0.46f, 0.32f, 0.46f)));
        stool.Add<WalkObstacle>(o => o.Radius = 0.3f);
    }

    /// <summary>It rattles while somebody moves in it, and gives him a push when he jumps out.</summary>
    static readonly AnimatorPlan BoxMoves = AnimatorPlan.Answers("ToyBox",
        new Clip(AnimatorNames.LookFromBoxTrigger, 0.8f)
            .Key(0, Pose.Rest).Keys(0.08f, 0.1f, "Self z4 up.02", "Self z-4 up.03", "Self z3 up.02", "Self z-3 up.01", "Self z2").Key(0.8f, Pose.Rest),
        new Clip(AnimatorNames.JumpFromBoxTrigger, 1.4f)
            .Key(0, Pose.Rest).Keys(0.1f, 0.1f, "Self z-3 up.01", "Self z3 up.02", "Self z-3 up.01", "Self z3").Key(0.68f, "Self squash.22").Key(0.8f, "Self squash-.18 up.05")
            .Key(0.96f, "Self squash.1").Key(1.12f, "Self squash-.04").Key(1.4f, Pose.Rest));

    /// <summary>A box that is open at the top, for a friend to jump out of.</summary>
    public static void Box(SceneObject box)
    {
        const float width = 0.62f, height = 0.4f, board = 0.04f;
        var sides = new SceneObject("Sides", box);
        sides.Add<Animator>(a => a.Plan = BoxMoves);
        foreach (var (x, z, size) in new[]
        {
            (0f, -1f, new Vector3(width, height, board)), (0, 1, new(width, height, board)), (-1, 0, new(board, height, width)), (1, 0, new(board, height, width))
        })
            sides.Show("Board", Forms.Box(size, 0.015f), new Vector3(x * (width - board) / 2, height / 2 - 0.03f, z * (width - board) / 2), x == 0 ? "#5FB4F0" : "#4A9BD9");
        sides.Show("Star", Forms.Ball(0.09f, 20), new(0, height / 2 - 0.03f, -width / 2), "#FFD95E", ink: 1.5f).LocalScale = new(1, 1, 0.25f);
        box.Add<Shadow>(s => s.Size = new(0.9f, 0.8f));
        box.Add<WalkObstacle>(o => o.Radius = 0.35f);
    }

    /// <returns>The snail that sleeps on it.</returns>
    public static SceneObject SnailBush(SceneObject under)
    {
        Bush(under, default, 0.2f, 1);
        under.Add<WalkObstacle>(o => o.Radius = 0.2f);
        var snail = Snail(under);
        (snail.LocalPosition, snail.LocalScale) = (new(0, 0.29f, -0.04f), new(1.7f));
        return snail;
    }

    public static SceneObject Snail(SceneObject under)
    {
        var snail = new SceneObject("Snail", under);
        var body = Forms.Tube([new(0.07f, 0.005f, 0), new(0.03f, 0.012f, 0), new(-0.04f, 0.014f, 0), new(-0.075f, 0.05f, 0)], t => 0.01f + 0.01f * t, 10);
        snail.Show("Body", body, default, "#FFD9A0", ink: 2);
        foreach (var z in new[] { -0.012f, 0.012f })
            snail.Show("Feeler", Forms.Tube([new(-0.078f, 0.06f, z), new(-0.095f, 0.095f, z * 1.8f)], _ => 0.004f, 6), default, "#FFD9A0", ink: 1.5f);
        snail.Show("Shell", Forms.Ball(0.5f, 24), new(0.012f, 0.06f, 0), "#F2749C", ink: 2.5f).LocalScale = new(0.105f, 0.105f, 0.07f);
        var spiral = Enumerable.Range(0, 41).Select(i => i / 40f).Select(t =>
        {
            var (sin, cos) = MathF.SinCos(t * 2 * MathF.Tau);
            return new Vector3(cos * t * 0.036f, sin * t * 0.036f, -0.036f + t * t * 0.012f);
        });
        snail.Show("Spiral", Forms.Tube([.. spiral], _ => 0.0045f, 6), new(0.012f, 0.06f, 0), "#FFF1D6", ink: 0);
        snail.Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (0.002f, 2, 0.05f, 2.6f));
        return snail;
    }

    public static void Bush(SceneObject all, Vector3 place, float size, int side)
    {
        var bush = new SceneObject("Bush", all) { LocalPosition = place, LocalScale = new(size) };
        foreach (var (x, y, r) in new[] { (0f, 0.55f, 0.8f), (-0.75f, 0.35f, 0.55f), (0.7f, 0.4f, 0.6f) })
            bush.Show("Leaves", Forms.Ball(), new(x * side, y, 0), "#58BE62").LocalScale = new(r * 2);
        foreach (var (x, y, z) in new[] { (-0.3f, 0.9f, -0.68f), (0.35f, 0.6f, -0.75f), (0.85f, 0.65f, -0.52f), (-0.8f, 0.45f, -0.5f) })
            bush.Show("Berry", Forms.Ball(0.085f, 16), new(x * side, y, z), "#FF6B7E", ink: 3);
        bush.Add<Shadow>(s => s.Size = new Vector2(1.3f, 0.7f) * size);
        bush.Add<BallShape>(b => (b.Center, b.Radius) = (new(0, 0.5f, 0), 1));
        bush.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Rustle));
    }

    static void Flags(SceneObject all)
    {
        const int count = 15;
        Vector3 At(float t) => new((t - 0.5f) * 8.4f, 1.92f - 0.36f * (1 - MathF.Pow(2 * t - 1, 2)), 1.6f);
        all.Show("String", Forms.Tube([.. Enumerable.Range(0, 31).Select(i => At(i / 30f))], _ => 0.012f, 6), default, "#FFFFFF", ink: 1);
        var flag = Forms.Extruded([new(0, -0.3f), new(0.15f, 0), new(-0.15f, 0)], 0.02f, 0.008f);
        for (var i = 0; i < count; i++)
        {
            var cloth = all.Show("Flag", flag, At((i + 0.5f) / count), Rainbow[i % Rainbow.Length], ink: 4);
            cloth.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (7, 0, World.Looks.Float(1.6f, 2.6f)));
        }
    }
}
