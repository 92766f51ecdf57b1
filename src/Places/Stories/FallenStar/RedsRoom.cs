namespace Places.Stories.FallenStar;

/// <summary>A bed with enough room below it, a window, and a sock.</summary>
static class RedsRoom
{
    public const float BedHigh = 0.4f;

    static readonly SkyLook Evening = new(Color.Of("#4B3F8F"), Color.Of("#6B5BB0"), Color.Of("#8E78C4")) { SunSize = 0 };

    public static DuskLight PutLight(Scene scene)
    {
        var sky = scene.Put("Sky").Add<Sky>(s => s.Look = Evening);
        var key = scene.Put("Lamplight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.95f, 0.8f, 0.55f), new(58, 16, 0)));
        // The moon shines whether the lamp is on or off.
        scene.Put("Moonlight").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.5f, 0.5f, 0.92f)));
        return scene.Put("Light").Add<DuskLight>(l => (l.Sky, l.Dusk, l.Night, l.Lights) = (sky, Evening, SkyLook.Night, [key]));
    }

    public static void Put(SceneObject all)
    {
        Nursery.Floor(all);
        Nursery.Wall(all, night: true);
        // This room has a lamp of its own.
        all.Find("Lamp")!.Active = false;
        foreach (var block in all.Children.Where(thing => thing.Name == "Block").ToArray()) block.Answers(Sounds.Knock_1);
        all.Find("Shelf")!.Answers(Sounds.Knock_3);
        foreach (var part in all.Find("Window")!.Children.ToArray())
        {
            if (part.Name == "Curtain") part.Answers(Sounds.Rustle);
            else if (part.Name == "Moon") part.Answers(Sounds.Star_2);
            else if (part.Name == "Pane") part.Answers(Sounds.Knock_2);
        }
    }

    public static void Bed(SceneObject bed)
    {
        const float wide = 1.3f, deep = 0.66f;
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            bed.Show("Leg", Forms.Cylinder(0.045f, 0.28f, 0.015f, 16), new(x * (wide / 2 - 0.06f), 0.11f, z * (deep / 2 - 0.06f)), "#C98A4B", ink: 3);
        bed.Show("Frame", Forms.Box(new(wide, 0.1f, deep), 0.035f), new(0, 0.27f, 0), "#D99A58");
        bed.Show("Mattress", Forms.Box(new(wide - 0.06f, 0.12f, deep - 0.05f), 0.055f), new(0, BedHigh - 0.06f, 0), "#FFF6EA", ink: 3);
        bed.Show("Blanket", Forms.Box(new(wide * 0.52f, 0.15f, deep), 0.07f), new(wide * 0.22f, BedHigh - 0.06f, -0.005f), "#6C8BE8", ink: 4);
        foreach (var (x, z) in new[] { (0.1f, -0.15f), (0.3f, 0.1f), (0.48f, -0.18f) }) bed.Show("Dot", Forms.Ball(0.05f, 12), new(x, BedHigh + 0.012f, z), "#FFD95E", ink: 0).LocalScale = new(1, 0.12f, 1);
        bed.Show("Pillow", Forms.Ball(0.2f, 24), new(-wide / 2 + 0.2f, BedHigh + 0.04f, 0), "#FFD3E0", ink: 3).Answers(Sounds.Snore).LocalScale = new(0.85f, 0.42f, 1.2f);
        bed.Show("Head", Forms.Extruded([new(-0.36f, 0), new(0.36f, 0), new(0.36f, 0.5f), new(0.2f, 0.68f), new(-0.2f, 0.68f), new(-0.36f, 0.5f)], 0.08f, 0.035f), new(-wide / 2, 0.02f, 0), "#D99A58").Answers(Sounds.Knock_3).LocalAngles = new(0, 90, 0);
        bed.Add<Shadow>(s => s.Size = new(1.5f, 0.9f));
        bed.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, BedHigh - 0.13f, 0), new(wide, 0.26f, deep)));
        bed.Add<Springy>(s => (s.Give, s.Sound) = (0.05f, Media.Find<Sound>(Sounds.Boing_1)));
    }

    public static void Sock(SceneObject sock)
    {
        foreach (var (y, paint) in new[] { (0.02f, "#FF7FA8"), (0.06f, "#FFFFFF"), (0.1f, "#FF7FA8") }) sock.Show("Stripe", Forms.Cylinder(0.045f, 0.045f, 0.015f, 16), new(0, y + 0.03f, 0), paint, ink: 2);
        sock.Show("Foot", Forms.Capsule(0.045f, 0.17f, 16), new(0.045f, 0.02f, 0), "#FF7FA8", ink: 2).LocalAngles = new(0, 0, 90);
        sock.LocalScale = new(1.6f);
        sock.Answers(Sounds.Squeak_2);
    }
}
