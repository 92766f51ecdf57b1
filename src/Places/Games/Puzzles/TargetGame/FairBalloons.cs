/*
 * Models the balloons in clay and wraps each in a template that the balloon factory gets from
 * TargetGame. The static fields bake the meshes when the class is initialised, so the sculpting is
 * done once and all balloons of a kind share a mesh. Of adds what the game needs around a mesh: a
 * look with a string, a trigger circle, and the gate and balloon components. The shapes face -z,
 * where the camera stands, and Eye and Face are shared between them.
 */
namespace Places.Games.Puzzles.TargetGame;

/// <summary>Balloons of the fair, which glow in the dusk: big fish, hearts and bears, round ones in the middle, little stars.</summary>
static class FairBalloons
{
    /// <summary>How near the middle of the ball must come to the middle of a balloon: to its skin, and a little into it.</summary>
    const float BigReach = 0.62f, MiddleReach = 0.48f, SmallReach = 0.36f;

    /// <summary>
    /// Static fields are set in the order of the text, and Big, Middle and Small call the sculpting
    /// methods at once. Bone and the colours must therefore stay above them, or the methods would
    /// find them unset. Its one entry is the "Part" that every shape below names.
    /// </summary>
    static readonly (string, Vector3)[] Bone = [("Part", Vector3.Zero)];
    static readonly Color Dark = Color.Of("#4A2546"), White = Color.White, Blush = Color.Of("#FF8FA3");
    /// <summary>
    /// It hangs down from its own zero point to -0.45, so placing the String object at the knot
    /// ties its upper end there.
    /// </summary>
    static readonly Mesh Line = Forms.Tube([new(0, 0, 0), new(0.03f, -0.14f, 0), new(-0.03f, -0.3f, 0), new(0.02f, -0.45f, 0)], static _ => 0.012f, 6);

    public static readonly Template[] Big =
    [
        Of("Fish", TargetGameBalloonType.Big, BigReach, Fish().Bake("fish balloon"), -0.42f),
        Of("Heart", TargetGameBalloonType.Big, BigReach, Heart().Bake("heart balloon"), -0.56f),
        Of("Bear", TargetGameBalloonType.Big, BigReach, Bear().Bake("bear balloon"), -0.5f)
    ];

    public static readonly Template Middle = Of("Moon", TargetGameBalloonType.Middle, MiddleReach, Round().Bake("round balloon"), -0.42f);
    public static readonly Template Small = Of("Star", TargetGameBalloonType.Small, SmallReach, Star().Bake("star balloon"), -0.2f);
    public static readonly Color[] Colors = [Color.Of("#FFE14D"), Color.Of("#7BE0FF"), Color.Of("#FF9BD0"), Color.Of("#A8F07A")];

    /// <param name="knot">Where its string is tied.</param>
    static Template Of(string name, TargetGameBalloonType type, float reach, Mesh form, float knot) => new(name, () =>
    {
        // The trigger and the game components sit on the root; only what is seen hangs under Look.
        var balloon = new SceneObject(name);
        var look = new SceneObject("Look", balloon);
        // The material is made anew in each run of this builder, while the baked mesh is shared.
        // So one balloon can take a colour without the others changing.
        look.Add<Model>(m => (m.Mesh, m.Material) = (form, new() { Name = "Balloon", Gloss = 0.75f, Rim = 0.6f, Ink = 4, Glow = 0.42f }));
        new SceneObject("String", look) { LocalPosition = new(0, knot, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (Line, new() { Color = Color.Of("#FFE9C2"), Ink = 0, Glow = 0.4f }));
        // As a trigger it lets the ball fly on, and TargetGameBall.OnTriggerStart reports the hit.
        // The flying ball has a radius of 0.1 itself, so an unscaled big balloon is touched when
        // the middles are 0.72 apart.
        balloon.Add<FlatBall>(b => (b.Radius, b.Trigger) = (reach, true));
        balloon.Add<TargetGameGate>();
        balloon.Add<TargetGameBalloon>(b => (b.type, b.isMoving) = (type, false));
        return balloon;
    });

    static Clay Fish()
    {
        var clay = new Clay(Bone) { Cell = 0.024f };
        var (skin, fin) = (clay.Flesh(Color.Of("#FF9A3D"), 0.06f), clay.Flesh(Color.Of("#FF5F6D"), 0.03f));
        skin.Ball("Part", new(-0.05f, 0, 0), new(0.5f, 0.4f, 0.26f));
        // The two tail fins mirror each other in height and angle.
        fin.Ball("Part", new(0.5f, 0.17f, 0), new(0.2f, 0.13f, 0.07f), new(0, 0, 38));
        fin.Ball("Part", new(0.5f, -0.17f, 0), new(0.2f, 0.13f, 0.07f), new(0, 0, -38));
        fin.Ball("Part", new(0, 0.4f, 0), new(0.2f, 0.13f, 0.07f), new(0, 0, -14));
        // Thin along x but larger than the body in height and depth (0.6 against 0.4 and 0.26), so
        // the patch reaches all the way round and gives a full ring.
        clay.Patch(Color.Of("#FFF0C9")).Ball("Part", new(0.1f, 0, 0), new(0.06f, 0.6f, 0.6f));
        clay.Patch(Color.Of("#FFF0C9")).Ball("Part", new(0.3f, 0, 0), new(0.05f, 0.6f, 0.6f));
        Eye(clay, new(-0.28f, 0.1f, -0.2f), 0.1f);
        clay.Flesh(Dark, 0).Crisp.Bow("Part", new(-0.5f, -0.08f, -0.09f), new(-0.4f, -0.2f, -0.17f), new(-0.28f, -0.14f, -0.235f), 0.02f, 0.02f);
        return clay;
    }

    static Clay Heart()
    {
        var clay = new Clay(Bone) { Cell = 0.024f };
        var skin = clay.Flesh(Color.Of("#FF4F74"), 0.09f);
        // Twice repeats a shape on the other side of x = 0, so only the left half is given. Both
        // limbs end at x = 0 and meet in the tip.
        skin.Twice.Ball("Part", new(-0.23f, 0.16f, 0), new(0.3f, 0.3f, 0.22f));
        skin.Twice.Limb("Part", new(-0.26f, 0.05f, 0), new(0, -0.42f, 0), 0.24f, 0.07f, 0.8f);
        Face(clay, new(0.15f, 0.1f, -0.2f));
        return clay;
    }

    static Clay Bear()
    {
        var clay = new Clay(Bone) { Cell = 0.024f };
        var skin = clay.Flesh(Color.Of("#9A7BFF"), 0.05f);
        skin.Ball("Part", new(0, -0.05f, 0), new(0.48f, 0.44f, 0.3f));
        skin.Twice.Ball("Part", new(-0.36f, 0.34f, 0), new(0.18f, 0.18f, 0.11f));
        clay.Flesh(Color.Of("#FFC6E4"), 0.01f).Twice.Ball("Part", new(-0.36f, 0.34f, -0.08f), new(0.1f, 0.1f, 0.06f));
        clay.Flesh(Color.Of("#F4ECFF"), 0.02f).Ball("Part", new(0, -0.16f, -0.22f), new(0.2f, 0.15f, 0.12f));
        // The nose lies on the front of the snout, which reaches z = -0.34 at its farthest; the
        // nose reaches -0.365 and so stays visible.
        clay.Flesh(Dark, 0).Ball("Part", new(0, -0.1f, -0.335f), new(0.06f, 0.045f, 0.03f));
        Eye(clay, new(-0.2f, 0.08f, -0.24f), 0.08f, both: true);
        return clay;
    }

    static Clay Round()
    {
        var clay = new Clay(Bone) { Cell = 0.02f };
        var skin = clay.Flesh(Color.Of("#2FC7C0"), 0.05f);
        skin.Ball("Part", new(0, 0, 0), new(0.36f, 0.39f, 0.34f));
        // The little knot under the balloon; its height is the -0.42 given to Of for the string,
        // so the two move together.
        skin.Ball("Part", new(0, -0.42f, 0), new(0.05f, 0.045f, 0.05f));
        clay.Patch(Color.Of("#FFF0C9")).Ball("Part", new(0, 0.3f, 0), new(0.6f, 0.07f, 0.6f));
        clay.Patch(Color.Of("#FFF0C9")).Ball("Part", new(0, -0.26f, 0), new(0.6f, 0.05f, 0.6f));
        Face(clay, new(0.13f, 0.05f, -0.325f));
        return clay;
    }

    /// <summary>White, because each gets a colour of its own.</summary>
    static Clay Star()
    {
        var clay = new Clay(Bone) { Cell = 0.012f };
        var skin = clay.Flesh(White, 0.05f);
        skin.Ball("Part", default, new(0.14f, 0.14f, 0.1f));
        for (var i = 0; i < 5; i++)
        {
            // Arms stand 72 degrees apart, beginning straight up because the sine goes to x: i = 0
            // ends at (0, 0.2), i = 1 at about (0.19, 0.06).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            skin.Limb("Part", default, new(sin * 0.2f, cos * 0.2f, 0), 0.1f, 0.045f, 0.8f);
        }
        Face(clay, new(0.05f, 0.02f, -0.1f), 0.45f);
        return clay;
    }

    static void Eye(Clay clay, Vector3 at, float size, bool both = false)
    {
        // White, pupil and glint, each smaller and farther forward than the last, or the larger
        // one would hide it. For size 0.1 the fronts lie 0.05, 0.081 and 0.096 before the given
        // place.
        foreach (var (color, forward, share) in new[] { (White, 0f, 1f), (Dark, 0.05f, 0.62f), (White, 0.085f, 0.22f) })
        {
            // Only the glint has a share below 0.5, so only it is moved up and aside. That shift
            // doesn't grow with size.
            var eye = clay.Flesh(color, 0).Crisp;
            (both ? eye.Twice : eye).Ball("Part", at + new Vector3(share < 0.5f ? -0.03f : 0, share < 0.5f ? 0.03f : 0, -forward * size * 10), new Vector3(share, share, 0.5f * share) * size);
        }
    }

    /// <summary>It smiles with closed eyes.</summary>
    /// <param name="eye">The place of its right eye.</param>
    static void Face(Clay clay, Vector3 eye, float size = 1)
    {
        var line = clay.Flesh(Dark, 0).Crisp;
        // Callers give an eye with positive x; it is flipped to the left, and Twice brings back
        // the right one. The raised middle point makes the arch of a closed eye.
        line.Twice.Bow("Part", eye * new Vector3(-1, 1, 1) + new Vector3(-0.06f, 0, 0.01f) * size, eye * new Vector3(-1, 1, 1) + new Vector3(0, 0.08f, -0.02f) * size, eye * new Vector3(-1, 1, 1) + new Vector3(0.06f, 0, 0) * size, 0.018f * size, 0.018f * size);
        // X = 0 centres the mouth, and its middle lies lower than its ends. Size scales the
        // offsets but not the eye's place, so a small face needs a small eye position too.
        line.Bow("Part", new Vector3(-0.07f, -0.1f, 0) * size + eye with { X = 0 }, new Vector3(0, -0.2f, -0.01f) * size + eye with { X = 0 }, new Vector3(0.07f, -0.1f, 0) * size + eye with { X = 0 }, 0.018f * size, 0.018f * size);
        clay.Flesh(Blush, 0).Crisp.Twice.Ball("Part", eye * new Vector3(-1, 1, 1) + new Vector3(-0.06f, -0.09f, 0.02f) * size, new Vector3(0.05f, 0.035f, 0.02f) * size);
    }
}
