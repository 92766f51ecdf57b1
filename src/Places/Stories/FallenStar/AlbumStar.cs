using Game.Characters.Looks;

namespace Places.Stories.FallenStar;

/// <summary>The star is back under Red's bed, and it has the hiccups: light, dark, light.</summary>
public sealed class AlbumStar : LivingPicture
{
    const int Hiccups = 5;
    /// <summary>How bright the room is, and the star.</summary>
    const float Evening = 0.8f, Dark = 0.3f, Shines = 0.35f;

    Playmate red = null!;
    SceneObject star = null!;
    Light lamp = null!, shine = null!;
    Speaker voice = null!;

    protected override void PutSet(SceneObject all)
    {
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Night);
        lamp = Put("Lamplight").Add<Light>(l => (l.Color, l.Strength, l.Object.Angles) = (new(0.98f, 0.82f, 0.66f), Evening, new(58, 16, 0)));
        Put("Moonlight").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.62f, 0.55f, 0.95f)));
        var room = new SceneObject("Room", all) { LocalPosition = new(-0.35f, 0, -1.6f) };
        Nursery.Floor(room);
        Nursery.Wall(room, night: true);
        room.Find("Lamp")!.Active = false;
        var bed = new SceneObject("Bed", all) { LocalPosition = new(-0.35f, 0, 0.15f), LocalAngles = new(0, 180, 0) };
        RedsRoom.Bed(bed);
        RedsRoom.Sock(new("Sock", all) { LocalPosition = new(-0.9f, 0.02f, -0.55f) });
        Portrait(new("Portrait", all) { LocalPosition = new(-1.12f, 0.86f, 1.4f) });
        new SceneObject("Mushroom lamp", all) { LocalPosition = new(1.08f, -0.03f, 0.2f), LocalScale = new(1.2f) }.Add<MushroomLamp>();

        red = PutFriend(all, new Red(), new(-0.15f, RedsRoom.BedHigh, 0.1f), turn: -6, size: 0.95f);
        PutFriend(all, new Zimble(), new(0.68f, 0, -0.15f), turn: 14, size: 0.9f);
        star = new("Star", all) { LocalPosition = new(-0.32f, 0.13f, -0.32f) };
        new SceneObject("Glow", star) { LocalPosition = new(0, 0, 0.1f) }.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Tint, s.Glow) = (Media.Find<Picture>(Pictures.Glow), new(0.8f), Color.Of("#FFE25A") with { A = 0.6f }, 0.8f));
        (shine, voice) = (LittleStar.Form(star), star.Add<Speaker>());
        shine.Strength = Shines;
        foreach (var (x, y, size) in new[] { (-0.11f, 1.46f, 0.02f), (0.02f, 1.2f, 0.014f), (0.16f, 1.55f, 0.016f), (0.42f, 1.12f, 0.018f), (-0.2f, 1.02f, 0.015f), (0.72f, 1.5f, 0.014f) })
            all.Show("Star", Forms.Ball(size, 10), new(x, y, 1.35f), "#FFF4C9", ink: 0, glow: 1).LocalScale = new(1, 1, 0.3f);
    }

    /// <summary>Red has hung himself up.</summary>
    static void Portrait(SceneObject portrait)
    {
        portrait.Show("Frame", Forms.Box(new(0.6f, 0.6f, 0.05f), 0.025f), default, "#F2BE4E", ink: 3);
        portrait.Show("Paper", Forms.Box(new(0.48f, 0.48f, 0.05f), 0.005f), new(0, 0, -0.015f), "#BFE8F7", ink: 0);
        foreach (var (x, y, size, color) in new[] { (0f, -0.03f, 0.16f, "#F2453F"), (0, 0.13f, 0.05f, "#58B04A"), (-0.055f, 0, 0.035f, "#FFFFFF"), (0.055f, 0, 0.035f, "#FFFFFF"), (-0.05f, 0, 0.018f, "#3A2340"), (0.05f, 0, 0.018f, "#3A2340") })
            portrait.Show("Paint", Forms.Ball(size, 20), new(x, y, -0.045f - (0.16f - size) * 0.1f), color, ink: 0).LocalScale = new(1, 1, 0.05f);
    }

    public override void PlayJoke()
    {
        for (var i = 0; i < Hiccups; i++)
        {
            var last = i == Hiccups - 1;
            After(i * 0.6f, () => Hiccup(last));
        }
        After(Hiccups * 0.6f, () => red.Do("Laugh"));
    }

    void Hiccup(bool last)
    {
        voice.PlayOnce(Media.Find<Sound>(last ? Sounds.Hiccup_Big : Sounds.Hiccup_1));
        star.PunchMove(new(0, last ? 0.2f : 0.09f, 0), 0.4f);
        (lamp.Strength, shine.Strength) = (Dark, 0);
        After(0.3f, () => (lamp.Strength, shine.Strength) = (Evening, last ? Shines * 1.6f : Shines));
        red.Do("Hop");
    }
}
