namespace Places.House.Furniture;

// Small things, each with a trick.
static partial class Pieces
{
    static T Trick<T>(SceneObject thing, string? sound, params Clip[] tricks) where T : HouseSimpleObjectController, new()
    {
        thing.Add<Animator>(a => a.Plan = Moves.Trick(thing.Name, tricks));
        return thing.Add<T>(t => t.audioClip = sound is null ? null : Sound(sound));
    }

    /// <summary>Somebody giggles inside.</summary>
    public static SceneObject Cupboard(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Cupboard", place, new(0, 0.45f, 0), new(0.7f, 0.9f, 0.44f));
        var whole = new SceneObject("Whole", all);
        whole.Show("Body", Forms.Box(new(0.66f, 0.84f, 0.4f), 0.05f), new(0, 0.44f, 0), "#8FB8E8");
        var door = new SceneObject("Leaf", whole) { LocalPosition = new(-0.26f, 0.44f, -0.2f) };
        door.Show("Panel", Forms.Box(new(0.52f, 0.66f, 0.04f), 0.03f), new(0.26f, 0, 0), "#B9D4F5", ink: 3);
        door.Show("Knob", Forms.Ball(0.03f, 12), new(0.46f, 0, -0.04f), "#FFE08A", ink: 2);
        foreach (var side in new[] { -1, 1 }) whole.Show("Eyes", Forms.Ball(0.05f, 16), new(side * 0.07f + 0.06f, 0.5f, -0.17f), "#FFFFFF", ink: 0, glow: 1);
        Trick<HouseSimpleObjectController>(all, Sounds.Giggle_2, new Clip("Interact", 1.7f).Key(0, "Leaf y0").Keys(0.05f, 0.09f, "Whole z2", "Whole z-2", "Whole z2", "Whole z0, Leaf y0").Key(0.7f, "Leaf y55").Key(1.25f, "Leaf y55").Key(1.4f, "Leaf y0"));
        return all;
    }

    /// <summary>Pots on a rail, each a note higher than the one before.</summary>
    public static SceneObject[] Pots(SceneObject wall, Vector2 at)
    {
        var rail = new SceneObject("Pots", wall) { LocalPosition = new(at.X, at.Y, -0.1f) };
        rail.Show("Rail", Forms.Tube([new(-0.54f, 0, 0), new(0.54f, 0, 0)], _ => 0.018f, 10), default, "#C98A4B", ink: 2);
        string[] notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5], colors = ["#F2604E", "#F5A34B", "#FFD95E", "#7BD089", "#6FC1F2"];
        return [.. notes.Select((note, i) =>
        {
            var size = 0.13f - i * 0.013f;
            var pot = Put(rail, $"Pot{i + 1}", new((i - 2) * 0.23f, -0.02f, 0), new(0, -0.2f, 0), new(0.23f, 0.5f, 0.2f));
            var body = new SceneObject("Body", pot);
            body.Show("Handle", Forms.Tube([default, new(0, -0.14f, 0)], _ => 0.014f, 8), default, "#8A6A5B", ink: 2);
            body.Show("Pot", Forms.Cylinder(size, 0.08f, 0.025f, 32), new(0, -0.16f - size, 0), colors[i], ink: 3).LocalAngles = new(90, 0, 0);
            Trick<HouseSimpleObjectController>(pot, note, new Clip("Interact", 1.2f).Key(0, "Body z0").Key(0.1f, "Body z22").Keys(0.3f, 0.2f, "Body z-16", "Body z10", "Body z-6", "Body z0"));
            return pot;
        })];
    }

    /// <summary>The cuckoo, a star or a sneeze.</summary>
    public static SceneObject Clock(SceneObject wall, Vector2 at)
    {
        var all = Put(wall, "Cuckoo clock", new(at.X, at.Y, -0.12f), new(0, 0, 0), new(0.5f, 0.66f, 0.3f));
        var whole = new SceneObject("Whole", all);
        whole.Show("House", Forms.Box(new(0.36f, 0.36f, 0.18f), 0.03f), default, "#D98A5B");
        whole.Show("Roof", Forms.Extruded([new(-0.27f, 0), new(0.27f, 0), new(0, 0.2f)], 0.24f, 0.03f), new(0, 0.16f, 0), "#7B4A38");
        whole.Show("Face", Forms.Cylinder(0.11f, 0.03f, 0.01f, 32), new(0, -0.05f, -0.1f), "#FFF6E4", ink: 2).LocalAngles = new(90, 0, 0);
        foreach (var (turn, tall) in new[] { (30f, 0.07f), (-60f, 0.05f) }) whole.Show("Hand", Forms.Box(new(0.015f, tall, 0.01f), 0.004f), new(0, -0.05f, -0.125f), "#4A3328", ink: 0).LocalAngles = new(0, 0, turn);
        var bird = new SceneObject("Bird", whole) { LocalPosition = new(0, 0.13f, 0.02f) };
        bird.Show("Body", Forms.Ball(0.055f, 18), default, "#FFD95E", ink: 3);
        bird.Show("Beak", Forms.Cone(0.022f, 0.002f, 0.05f, 0.002f, 10), new(0, 0, -0.06f), "#F2804E", ink: 2).LocalAngles = new(-90, 0, 0);
        var pendulum = new SceneObject("Pendulum", whole) { LocalPosition = new(0, -0.18f, -0.02f) };
        pendulum.Show("Rod", Forms.Tube([default, new(0, -0.2f, 0)], _ => 0.008f, 8), default, "#8A6A5B", ink: 1);
        pendulum.Show("Leaf", Forms.Ball(0.04f, 14), new(0, -0.22f, 0), "#FFC94D", ink: 2).LocalScale = new(1, 1, 0.4f);
        pendulum.TurnBy(new(0, 0, 30)).Ease(Ease.SineBoth).Loop(back: true);
        Trick<HouseSimpleObjectControllerMultipleInteract>(all, null,
            new Clip("Interact1", 1.6f).Key(0, "Bird ahead0").Key(0.15f, "Bird ahead-.18").Event(0.15f, Sounds.Peep).Key(0.45f, "Bird ahead-.18 z20").Event(0.6f, Sounds.Peep).Key(0.9f, "Bird ahead-.18 z-10").Key(1.2f, "Bird ahead0"),
            new Clip("Interact2", 1.4f).Key(0, "Whole z0").Event(0.05f, Sounds.Sneeze).Key(0.5f, "Whole z-8").Key(0.62f, "Whole z14").Keys(0.8f, 0.15f, "Whole z-6", "Whole z3", "Whole z0"),
            new Clip("Interact3", 1.8f).Key(0, "Bird ahead0").Key(0.3f, "Bird ahead-.2 up.02").Event(0.3f, Sounds.Boing_2).Key(0.8f, "Bird ahead-.2 up.34").Key(1.2f, "Bird ahead-.2 up.02").Key(1.5f, "Bird ahead0"));
        return all;
    }

    /// <summary>A lid that jumps, biscuits that fly, or somebody in there who wants to be left alone.</summary>
    public static SceneObject Biscuits(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Biscuits", place, new(0, 0.22f, 0), new(0.5f, 0.64f, 0.3f));
        all.Show("Tin", Forms.Cylinder(0.12f, 0.2f, 0.02f, 32), new(0, 0.1f, 0), "#E8607A", ink: 3);
        all.Show("Stripe", Forms.Cylinder(0.123f, 0.05f, 0.01f, 32), new(0, 0.1f, 0), "#FFF3DC", ink: 0);
        all.Show("Lid", Forms.Cylinder(0.13f, 0.04f, 0.015f, 32), new(0, 0.22f, 0), "#B93F5F", ink: 3);
        all.Show("Biscuit", Forms.Cylinder(0.06f, 0.02f, 0.008f, 20), new(0, 0.1f, 0), "#E3A85E", ink: 2);
        Trick<HouseSimpleObjectControllerMultipleInteract>(all, null,
            new Clip("Interact1", 0.9f).Key(0, "Lid up0").Event(0.1f, Sounds.Pop_1).Key(0.25f, "Lid up.3 z50").Key(0.55f, "Lid up0 z0").Key(0.65f, "Lid up.04").Key(0.75f, "Lid up0"),
            new Clip("Interact2", 1.5f).Key(0, "Lid up0, Biscuit up0").Event(0.1f, Sounds.Munch_1).Key(0.15f, "Lid up.1 right.2 z60").Key(0.45f, "Lid up.1 right.2 z60, Biscuit up.42 x180").Key(0.8f, "Lid up.1 right.2 z60, Biscuit up0 x360").Key(1.1f, "Lid up0, Biscuit up0 x360"),
            new Clip("Interact3", 1.1f).Key(0, "Lid up0").Event(0.05f, Sounds.Giggle_3).Keys(0.1f, 0.08f, "Lid up.03 z6", "Lid up0 z-4", "Lid up.04 z-7", "Lid up0", "Lid up.03 z5", "Lid up0 z0"));
        return all;
    }

    /// <summary>It whistles, hops or spits.</summary>
    public static SceneObject Kettle(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Kettle", place, new(0, 0.5f, 0), new(0.62f, 1.05f, 0.46f));
        all.Show("Stove", Forms.Box(new(0.6f, 0.66f, 0.42f), 0.05f), new(0, 0.34f, 0), "#F5EFE4");
        all.Show("Door", Forms.Box(new(0.42f, 0.3f, 0.03f), 0.03f), new(0, 0.26f, -0.21f), "#5B4A55", ink: 3, glow: 0.1f);
        all.Show("Fire", Forms.Ball(0.1f, 16), new(0, 0.2f, -0.22f), "#FFA63D", ink: 0, glow: 0.9f).LocalScale = new(1.3f, 0.7f, 0.15f);
        var kettle = new SceneObject("Pot", all) { LocalPosition = new(0, 0.68f, 0) };
        kettle.Show("Body", Forms.Ball(0.15f, 28), new(0, 0.12f, 0), "#5CB8C9").LocalScale = new(1, 0.85f, 1);
        kettle.Show("Spout", Forms.Tube([new(0.1f, 0.1f, 0), new(0.24f, 0.22f, 0)], t => 0.035f - 0.015f * t, 12), default, "#5CB8C9", ink: 3);
        kettle.Show("Handle", Forms.Tube([new(-0.1f, 0.2f, 0), new(-0.07f, 0.33f, 0), new(0.07f, 0.33f, 0), new(0.1f, 0.2f, 0)], _ => 0.016f, 10), default, "#7B4A38", ink: 2);
        kettle.Show("Lid", Forms.Ball(0.03f, 12), new(0, 0.27f, 0), "#FFE08A", ink: 2);
        Trick<HouseSimpleObjectControllerMultipleInteract>(all, null,
            new Clip("Interact1", 1.6f).Key(0, "Pot z0").Event(0.05f, Sounds.Fizz_1).Keys(0.1f, 0.06f, "Pot up.02 z2", "Pot z-2", "Pot up.03 z3", "Pot z-3", "Pot up.04 z3", "Pot z-3", "Pot up.05 z4", "Pot z-4", "Pot up0 z0"),
            new Clip("Interact2", 1).Key(0, "Pot up0").Event(0.1f, Sounds.Jump).Key(0.3f, "Pot up.3 z-25").Key(0.55f, "Pot up0 squash.2").Event(0.55f, Sounds.Clank_1).Key(0.75f, "Pot squash0"),
            new Clip("Interact3", 0.9f).Key(0, "Pot z0").Event(0.2f, Sounds.Spit).Key(0.2f, "Pot z18").Key(0.32f, "Pot z-24").Key(0.7f, "Pot z0"));
        return all;
    }

    public static SceneObject RecordPlayer(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Record player", place, new(0, 0.32f, 0), new(0.5f, 0.66f, 0.44f));
        all.Show("Stool", Forms.Cylinder(0.17f, 0.26f, 0.04f, 28), new(0, 0.13f, 0), "#B48CE8");
        all.Show("Box", Forms.Box(new(0.4f, 0.1f, 0.34f), 0.03f), new(0, 0.32f, 0), HouseLook.DarkWood);
        var disc = new SceneObject("Disc", all) { LocalPosition = new(0, 0.38f, 0) };
        disc.Show("Vinyl", Forms.Cylinder(0.14f, 0.015f, 0.004f, 36), default, "#3E3550", ink: 2);
        disc.Show("Label", Forms.Cylinder(0.05f, 0.018f, 0.004f, 20), new(0.01f, 0.003f, 0), "#FFB03D", ink: 0);
        all.Show("Neck", Forms.Tube([new(0.13f, 0.36f, 0.12f), new(0.14f, 0.5f, 0.15f), new(0.1f, 0.58f, 0.1f)], _ => 0.022f, 12), default, "#E0A63A", ink: 2);
        // Its mouth looks at the child.
        var horn = new SceneObject("Horn", all) { LocalPosition = new(0.05f, 0.64f, -0.01f), LocalAngles = new(-62, 25, 0) };
        horn.Show("Cone", Forms.Cone(0.03f, 0.19f, 0.26f, 0.01f, 32), default, "#FFD95E");
        horn.Show("Mouth", Forms.Cylinder(0.15f, 0.02f, 0.005f, 32), new(0, 0.125f, 0), "#B9762E", ink: 0);
        Trick<HouseSimpleObjectController>(all, Sounds.Accordion_1, new Clip("Interact", 3).Key(0, "Disc y0").Key(3, "Disc y1080"));
        return all;
    }

    public static SceneObject Mirror(SceneObject wall, Vector2 at)
    {
        var all = Put(wall, "Mirror", new(at.X, at.Y, -0.05f), default, new(0.46f, 0.8f, 0.16f));
        var whole = new SceneObject("Whole", all);
        whole.Show("Frame", Forms.Ball(0.3f, 32), default, "#FFC94D", ink: 4).LocalScale = new(0.72f, 1.2f, 0.12f);
        whole.Show("Glass", Forms.Ball(0.25f, 32), new(0, 0, -0.025f), "#A9D3EC", ink: 0, glow: 0.1f).LocalScale = new(0.72f, 1.2f, 0.08f);
        foreach (var (x, wide) in new[] { (-0.05f, 0.05f), (0.04f, 0.02f) })
            whole.Show("Gleam", Forms.Box(new(wide, 0.34f, 0.01f), 0.004f), new(x, 0.02f, -0.05f), "#EAF8FF", ink: 0).LocalAngles = new(0, 0, -28);
        Trick<HouseSimpleObjectController>(all, Sounds.Sparkle, new Clip("Interact", 0.8f).Key(0, "Whole z0").Keys(0.1f, 0.14f, "Whole z7", "Whole z-5", "Whole z3", "Whole z0"));
        return all;
    }

    public static SceneObject Flower(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Flower", place, new(0, 0.3f, 0), new(0.36f, 0.66f, 0.34f));
        all.Show("Pot", Forms.Cone(0.12f, 0.16f, 0.2f, 0.02f, 28), new(0, 0.1f, 0), "#D4694A");
        var stem = new SceneObject("Stem", all) { LocalPosition = new(0, 0.2f, 0) };
        stem.Show("Stalk", Forms.Tube([default, new(0.02f, 0.18f, 0), new(0, 0.32f, 0)], _ => 0.014f, 8), default, "#5DA84C", ink: 2);
        for (var i = 0; i < 6; i++) stem.Show("Petal", Forms.Ball(0.055f, 14), new(MathF.Cos(i * 1.047f) * 0.075f, 0.34f + MathF.Sin(i * 1.047f) * 0.075f, -0.01f), "#FF9EC0", ink: 2).LocalScale = new(1, 1, 0.5f);
        stem.Show("Heart", Forms.Ball(0.05f, 14), new(0, 0.34f, -0.03f), "#FFD95E", ink: 2);
        Trick<HouseSimpleObjectController>(all, Sounds.Flower_3, new Clip("Interact", 1.4f).Key(0, "Stem z0 squash0").Key(0.2f, "Stem squash.2").Key(0.5f, "Stem squash-.25 z12").Key(0.8f, "Stem z-10").Key(1.1f, "Stem z0 squash0"));
        return all;
    }

    public static SceneObject Cushion(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Cushion", place, new(0, 0.14f, 0), new(0.6f, 0.5f, 0.44f));
        all.Show("Whole", Forms.Ball(0.26f, 28), new(0, 0.08f, 0), "#FF8FA8").LocalScale = new(1, 0.42f, 0.8f);
        Trick<HouseSimpleObjectController>(all, Sounds.Boing_1, new Clip("Interact", 0.7f).Key(0, "Whole squash0").Key(0.12f, "Whole squash.35").Key(0.32f, "Whole squash-.2").Key(0.5f, "Whole squash.1").Key(0.7f, "Whole squash0"));
        return all;
    }
}
