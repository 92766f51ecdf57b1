using Game.Effects.Switches;

namespace Places.House.Furniture;

/// <summary>Everything that stands in the living room. A piece's place is on the floor, at the middle of its foot; its front shows to the child.</summary>
static partial class Pieces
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
        var bulb = all.Show("Bulb", Forms.Ball(0.08f, 20), new(0, -0.13f, 0), "#FFF8DC", ink: 2);
        return all.Add<HouseLampController>(l =>
        {
            (l.Shade, l.Bulb, l.SwitchSound) = (shade.Get<Model>()!, bulb.Get<Model>(), Sound(Sounds.SwitchOn));
            l.LightingObjects.Add(bulb);
        });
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
        var window = HouseLook.Window(wall, at, 0.4f, open: true);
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
}
