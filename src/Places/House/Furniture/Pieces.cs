using Game.Effects.Switches;

namespace Places.House.Furniture;

/// <summary>Everything that stands in the living room. A piece's place is on the floor, at the middle of its foot; its front shows to the child.</summary>
static class Pieces
{
    static SceneObject Put(SceneObject room, string name, Vector3 place, Vector3 middle, Vector3 size)
    {
        var piece = new SceneObject(name, room) { LocalPosition = place };
        piece.Add<BoxShape>(b => (b.Center, b.Size) = (middle, size));
        piece.Add<InteractableObject>();
        piece.Add<Speaker>();
        return piece;
    }

    static Sound Sound(string name) => Media.Find<Sound>(name)!;

    public static OpenCabinetController Wardrobe(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Wardrobe", place, new(0, 0.85f, 0), new(0.92f, 1.7f, 0.5f));
        var whole = new SceneObject("Whole", all);
        whole.Show("Back", Forms.Box(new(0.9f, 1.62f, 0.42f), 0.04f), new(0, 0.83f, 0.06f), HouseLook.DarkWood);
        whole.Show("Dark", Forms.Box(new(0.76f, 1.42f, 0.03f), 0.01f), new(0, 0.82f, -0.15f), "#5B3A2B", ink: 0);
        foreach (var (x, color) in new[] { (-0.2f, "#FF8FA8"), (0.02f, "#FFD95E"), (0.22f, "#7FC8F2") }) whole.Show("Hat", Forms.Ball(0.12f, 20), new(x, 1.3f, -0.17f), color, ink: 3).LocalScale = new(1, 0.7f, 0.3f);
        foreach (var side in new[] { -1, 1 })
        {
            var door = new SceneObject(side < 0 ? "Left" : "Right", whole) { LocalPosition = new(side * 0.4f, 0.83f, -0.25f) };
            door.Show("Panel", Forms.Box(new(0.39f, 1.48f, 0.05f), 0.02f), new(-side * 0.2f, 0, 0), HouseLook.Wood, ink: 4);
            door.Show("Knob", Forms.Ball(0.035f, 14), new(-side * 0.34f, -0.05f, -0.05f), "#FFE08A", ink: 2);
        }
        foreach (var (side, color) in new[] { ("Left", "#F2708A"), ("Right", "#5FA8DC") }) Signs.Hat(new("Sign", whole.Find(side)!) { LocalPosition = new(side == "Left" ? 0.2f : -0.2f, 0.36f, -0.03f) }, color);
        whole.Show("Top", Forms.Box(new(1, 0.09f, 0.52f), 0.03f), new(0, 1.68f, 0.03f), HouseLook.Beam);
        all.Add<Animator>(a => a.Plan = Moves.Cabinet);
        return all.Add<OpenCabinetController>(c => (c.OpenSound, c.CloseSound, c.ShakeSound) = (Sound(Sounds.Squeak_2), Sound(Sounds.Knock_2), Sound(Sounds.Giggle_1)));
    }

    /// <summary>A picture on the wall, a little crooked.</summary>
    public static void Frame(SceneObject wall, Picture picture, Vector2 at, float turn)
    {
        const float high = 0.32f;
        var size = picture.Size * (high / picture.Size.Y);
        if (size.X > 0.42f) size *= 0.42f / size.X;
        var frame = new SceneObject("Picture", wall) { LocalPosition = new(at.X, at.Y, -0.05f), LocalAngles = new(0, 0, turn) };
        frame.Show("Frame", Forms.Box(new(size.X + 0.07f, size.Y + 0.07f, 0.03f), 0.012f), default, HouseLook.DarkWood, ink: 3);
        new SceneObject("Sheet", frame) { LocalPosition = new(0, 0, -0.02f) }.Add<Sprite>(s => (s.Picture, s.FixedSize) = (picture, size)).Object.Add<DimsInDark>();
    }

    /// <param name="color">Of the leaf. A child tells the doors apart by it, and by the sign, which shows what is behind it.</param>
    public static OpenDoorController Door(SceneObject room, string name, Vector3 place, string color, Action<SceneObject> sign)
    {
        var all = Put(room, name, place, new(0, 0.8f, 0), new(0.86f, 1.6f, 0.2f));
        all.Show("Frame", Forms.Box(new(0.9f, 1.66f, 0.1f), 0.04f), new(0, 0.83f, 0.06f), HouseLook.Beam);
        all.Show("Light", Forms.Box(new(0.74f, 1.52f, 0.02f), 0.005f), new(0, 0.77f, 0), "#FFF3C4", ink: 0, glow: 0.7f);
        var leaf = new SceneObject("Leaf", all) { LocalPosition = new(-0.37f, 0.78f, -0.03f) };
        leaf.Show("Panel", Forms.Box(new(0.74f, 1.52f, 0.05f), 0.03f), new(0.37f, 0, 0), color);
        leaf.Show("Knob", Forms.Ball(0.04f, 14), new(0.65f, -0.05f, -0.06f), "#FFE08A", ink: 2);
        sign(new("Sign", leaf) { LocalPosition = new(0.37f, 0.42f, -0.03f) });
        all.Add<Animator>(a => a.Plan = Moves.Door);
        return all.Add<OpenDoorController>(d => d.OpenSound = Sound(Sounds.Squeak_1));
    }

    public static HouseTVController Television(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Television", place, new(0, 0.5f, 0), new(1, 1, 0.4f));
        all.Show("Chest", Forms.Box(new(1.02f, 0.34f, 0.4f), 0.04f), new(0, 0.17f, 0), HouseLook.DarkWood);
        foreach (var x in new[] { -0.25f, 0.25f }) all.Show("Drawer", Forms.Box(new(0.44f, 0.22f, 0.03f), 0.02f), new(x, 0.17f, -0.2f), HouseLook.Wood, ink: 3);
        all.Show("Case", Forms.Box(new(0.9f, 0.64f, 0.3f), 0.1f), new(0, 0.68f, 0), "#F2A65A");
        foreach (var side in new[] { -1, 1 }) all.Show("Feeler", Forms.Tube([new(0, 0, 0), new(side * 0.14f, 0.24f, 0)], _ => 0.012f, 8), new(0, 1, 0), "#8A6A5B", ink: 2);
        var picture = new SceneObject("Picture", all) { LocalPosition = new(-0.06f, 0.69f, -0.165f) }.Add<Sprite>(s => s.DrawnSize = new(0.66f, 0.46f));
        foreach (var (y, color) in new[] { (0.8f, "#F2604E"), (0.68f, "#7BD089") }) all.Show("Button", Forms.Ball(0.035f, 12), new(0.36f, y, -0.16f), color, ink: 2);
        return all.Add<HouseTVController>(t =>
        {
            (t.Picture, t.OffMaterial, t.changeTimeMax) = (picture, Media.Find<Picture>(Pictures.TvOff), 0.14f);
            t.OnMaterials.AddRange(Enumerable.Range(1, 6).Select(i => Media.Find<Atlas>(Atlases.TvRace)!.Find($"{i}")!));
            (t.AudioSource, t.OnSound, t.OffSound, t.WorkSound) = (all.Get<Speaker>(), Sound(Sounds.SwitchOn), Sound(Sounds.SwitchOff), Sound(Sounds.RaceMotors));
            t.AudioSource!.Volume = 0.35f;
            picture.Object.Add<DimsInDark>(d => d.Shines = () => t.On);
        });
    }

    /// <summary>How high one stands on the bed.</summary>
    public const float BedTop = 0.4f;

    public static BedController Bed(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Bed", place, new(0, 0.6f, 0), new(1.06f, 1.2f, 0.4f));
        all.Show("Niche", Forms.Box(new(1.08f, 1.5f, 0.16f), 0.04f), new(0, 0.78f, 0.12f), HouseLook.Beam);
        var bed = new SceneObject("Bed", all) { LocalPosition = new(0, 0.24f, 0) };
        bed.Show("Frame", Forms.Box(new(0.98f, 0.12f, 1.2f), 0.04f), new(0, 0, -0.58f), HouseLook.Wood);
        var soft = new SceneObject("Soft", bed) { LocalPosition = new(0, 0.05f, 0) };
        soft.Show("Mattress", Forms.Box(new(0.9f, 0.1f, 1.12f), 0.05f), new(0, 0.05f, -0.58f), "#FFF6EA", ink: 3);
        soft.Show("Blanket", Forms.Box(new(0.94f, 0.12f, 0.66f), 0.05f), new(0, 0.06f, -0.82f), "#7F9BEA", ink: 3);
        soft.Show("Pillow", Forms.Ball(0.22f, 24), new(0, 0.15f, -0.16f), "#FFD3E0", ink: 3).LocalScale = new(1.3f, 0.4f, 0.7f);
        // A friend can stand on it, and a finger folds it up again.
        bed.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.05f, -0.58f), new(0.98f, BedTop * 0.5f, 1.2f)));
        bed.Show("Flower", Forms.Ball(0.14f, 18), new(0, -0.07f, -0.58f), "#FFE08A", ink: 3).LocalScale = new(1, 0.2f, 1);
        // Folded up it shows a moon who sleeps.
        foreach (var side in new[] { -1, 1 }) bed.Show("Eye", Forms.Ball(0.018f, 12), new(side * 0.05f, -0.1f, -0.57f), "#8A5A3B", ink: 0).LocalScale = new(1.5f, 0.4f, 0.5f);
        bed.Show("Mouth", Forms.Ball(0.014f, 12), new(0, -0.1f, -0.63f), "#8A5A3B", ink: 0).LocalScale = new(1, 0.4f, 1);
        all.Add<Animator>(a => a.Plan = Moves.Bed);
        return all.Add<BedController>(b => b.Open = false);
    }

    public static HouseLampController Lamp(SceneObject room, Vector3 place)
    {
        var all = Put(room, "Lamp", place, new(0, -0.05f, 0), new(0.6f, 0.5f, 0.5f));
        all.Show("Cord", Forms.Tube([new(0, 0.1f, 0), new(0, 0.46f, 0)], _ => 0.012f, 8), default, "#8A6A5B", ink: 2);
        var shade = all.Show("Shade", Forms.Cone(0.28f, 0.22f, 0.11f, 0.03f, 40), default, "#FFE9A8");
        all.Show("Bulb", Forms.Ball(0.08f, 20), new(0, -0.13f, 0), "#FFF8DC", ink: 2, glow: 0.6f);
        return all.Add<HouseLampController>(l => (l.Shade, l.SwitchSound) = (shade.Get<Model>()!, Sound(Sounds.SwitchOn)));
    }

    public static HouseChairController Chair(SceneObject room, params Vector3[] places)
    {
        var all = Put(room, "Chair", places[0], new(0, 0.34f, 0), new(0.5f, 0.7f, 0.4f));
        all.Show("Seat", Forms.Box(new(0.4f, 0.08f, 0.36f), 0.03f), new(0, 0.26f, 0), "#7BD089");
        all.Show("Back", Forms.Box(new(0.4f, 0.42f, 0.07f), 0.05f), new(0, 0.5f, 0.15f), "#7BD089");
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) }) all.Show("Leg", Forms.Cylinder(0.028f, 0.24f, 0.01f, 12), new(x * 0.16f, 0.12f, z * 0.14f), HouseLook.DarkWood, ink: 3);
        foreach (var side in new[] { -1, 1 }) all.Show("Eye", Forms.Ball(0.035f, 14), new(side * 0.08f, 0.56f, 0.105f), "#3A2C33", ink: 0).LocalScale = new(1, 1.2f, 0.4f);
        all.Add<Shadow>(s => s.Size = new(0.5f, 0.4f));
        all.Add<WalkObstacle>(o => o.Radius = 0.24f);
        return all.Add<HouseChairController>(c =>
        {
            c.points.AddRange(places.Select(at => new SceneObject("Chair place", room) { LocalPosition = at }));
            c.MoveSounds.AddRange([Sound(Sounds.Squeak_1), Sound(Sounds.Knock_1), Sound(Sounds.Squeak_2)]);
        });
    }

    public static OpenWindowController Window(SceneObject wall, Vector2 at, MultipleLightController lights)
    {
        var window = HouseLook.Window(wall, at, 0.4f);
        // An open shutter closes under a finger, too. The clock hangs beside the right one.
        window.Add<BoxShape>(b => (b.Size, b.Center) = (new(1.5f, 1, 0.3f), new(-0.05f, 0, 0)));
        window.Add<InteractableObject>();
        window.Add<Speaker>();
        foreach (var side in new[] { -1, 1 })
        {
            var shutter = new SceneObject(side < 0 ? "Left" : "Right", window) { LocalPosition = new(side * 0.4f, 0, -0.08f) };
            shutter.Show("Wood", Forms.Box(new(0.4f, 0.79f, 0.04f), 0.03f), new(side * 0.2f, 0, 0), "#7FB8E0", ink: 3);
            foreach (var face in new[] { -0.02f, 0.02f }) shutter.Show("Heart", Forms.Ball(0.05f, 14), new(side * 0.2f, 0.16f, face), "#FFF6E4", ink: 0).LocalScale = new(1, 1, 0.3f);
        }
        window.Add<Animator>(a => a.Plan = Moves.Shutters);
        return window.Add<OpenWindowController>(w => (w.MultipleLightController, w.OpenSound, w.CloseSound) = (lights, Sound(Sounds.Squeak_2), Sound(Sounds.Knock_3)));
    }

    /// <summary>Hangs on a rail before the front door and ends far above the floor. It closes and opens like a window.</summary>
    /// <param name="place">The end of the rail at which it hangs when it is open.</param>
    public static OpenWindowController Curtain(SceneObject room, Vector3 place)
    {
        const float wide = 0.85f, tall = 1.25f;
        const int folds = 9;
        var all = Put(room, "Curtain", place, new(-0.13f, -tall / 2, 0), new(0.3f, tall, 0.16f));
        all.Show("Rail", Forms.Tube([new(0.05f, 0.04f, 0), new(-wide - 0.05f, 0.04f, 0)], _ => 0.02f, 10), default, HouseLook.DarkWood, ink: 2);
        all.Show("Cord", Forms.Tube([new(-wide, 0.04f, 0), new(-wide, 0.65f, 0)], _ => 0.01f, 8), default, "#8A6A5B", ink: 1);
        var cloth = new SceneObject("Cloth", all);
        for (var i = 0; i < folds; i++)
            cloth.Show("Fold", Forms.Tube([default, new(0, -tall, 0)], t => 0.055f + 0.02f * t, 12), new(-(i + 0.5f) * wide / folds, 0, 0), i % 2 == 0 ? "#F2708A" : "#FFB3C4", ink: 2);
        all.Add<Animator>(a => a.Plan = Moves.Curtain);
        return all.Add<OpenWindowController>(c => (c.OpenSound, c.CloseSound) = (Sound(Sounds.Whoosh_2), Sound(Sounds.Whoosh_1)));
    }

    // ---- small things with tricks ----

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
