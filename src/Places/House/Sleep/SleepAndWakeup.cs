using Game.Characters.Looks;

namespace Places.House.Sleep;

/// <summary>The day's play is over. The room lies in moonlight, and the friends sleep, each in a bed of his own invention, until it may go on.</summary>
public sealed class SleepAndWakeup : Scene
{
    const float Back = 1.7f;

    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 1.95f, -7.2f), new(9.3f, 0, 0));
            (c.FieldOfView, c.Backdrop) = (20 * MathF.Max(1, 1.7f * Screen.Height / Screen.Width), Backdrop.Sky);
        });
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Night);
        // The moon shines into their faces, for light from the side makes folds of closed eyes. The friends keep their colours, and the room itself is blue.
        Put("Moonlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.95f, 0.82f, 0.88f), new(24, 10, 0)));
        Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.56f, 0.48f, 0.66f)));

        var room = Put("Room");
        HouseLook.Floor(room, 9, 4.4f, -2.6f);
        var wall = HouseLook.Wall(room, 9, 3.2f, Back);
        foreach (var part in room.AllBelow<Model>()) part.Own().Color *= new Color(0.42f, 0.52f, 0.9f);
        HouseLook.Window(wall, new(-0.1f, 1.35f), 0.52f, hour: 23);
        // The moon's light lies on the floor.
        room.Show("Moonbeam", Forms.Cylinder(0.8f, 0.006f, 0.002f, 48), new(0.5f, 0.006f, -0.7f), "#B7B6E0", ink: 0, glow: 0.1f).LocalScale = new(1.2f, 1, 0.55f);

        // From the wall, in a basket, before a pillow that is far too small, and in the soup pot.
        Bunk(Put("Bunk"), new(-1.28f, 0, 0.55f));
        Put(new Zimble(), new(-1.28f, 0.31f, 0.5f));
        Basket(Put("Basket"), new(-0.28f, 0, -0.25f));
        Put(new Zuri(), new(-0.28f, 0.1f, -0.25f));
        var pillow = Put("Pillow", new Vector3(0.99f, 0, 0.62f));
        pillow.Show("Pillow", Forms.Ball(0.14f, 24), new(0, 0.05f, 0), "#FFD3E0", ink: 3).LocalScale = new(1.2f, 0.45f, 0.8f);
        Put(new Vavo(), new(0.75f, -0.02f, 0.75f), tilt: 12);
        Pot(Put("Pot"), new(1.55f, 0, -0.25f));
        Put(new Red(), new(1.55f, 0.3f, -0.25f), sits: true);

        Put("Fireflies").Add<ParticleSource>(p =>
        {
            p.Object.Position = new(0, 0.9f, 0.5f);
            p.Picture = Media.Find<Picture>(Pictures.Glow);
            p.Rate = 3; p.Life = (4, 7); p.Ahead = 6; p.Speed = (0.02f, 0.1f); p.Shape = EmitShape.Box(5, 1.2f);
            p.Size = (0.08f, 0.15f); p.SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (0.5f, 0.4f), (0.7f, 1), (1, 0)); p.Tint = Color.Of("#C98A10"); p.Glow = 1;
        });
        Put("Night").Add<NightWatch>();
    }

    /// <param name="tilt">Lowers a heavy head.</param>
    void Put(FriendLook look, Vector3 place, float tilt = 0, bool sits = false)
    {
        var friend = look.Create();
        (friend.Position, friend.Angles) = (place, new(0, 180, tilt));
        friend.Add<Sleeper>(s => s.Sits = sits);
    }

    static void Bunk(SceneObject bunk, Vector3 place)
    {
        bunk.Position = place;
        foreach (var side in new[] { -1, 1 }) bunk.Show("Leg", Forms.Cylinder(0.04f, 0.26f, 0.015f, 16), new(side * 0.42f, 0.12f, -0.24f), HouseLook.DarkWood, ink: 3);
        bunk.Show("Frame", Forms.Box(new(1.06f, 0.1f, 0.62f), 0.04f), new(0, 0.24f, 0), HouseLook.Wood);
        bunk.Show("Mattress", Forms.Box(new(1, 0.1f, 0.56f), 0.05f), new(0, 0.31f, 0), "#FFF6EA", ink: 3);
        bunk.Show("Back", Forms.Box(new(1.1f, 0.66f, 0.08f), 0.05f), new(0, 0.45f, 0.34f), HouseLook.Beam);
    }

    static void Basket(SceneObject basket, Vector3 place)
    {
        basket.Position = place;
        basket.Show("Cushion", Forms.Ball(0.42f, 32), new(0, 0.04f, 0), "#E9A6C8", ink: 3).LocalScale = new(1.05f, 0.2f, 0.72f);
        basket.Show("Rim", Forms.Tube([.. Enumerable.Range(0, 33).Select(i => new Vector3(MathF.Cos(i * MathF.Tau / 32) * 0.48f, 0.08f, MathF.Sin(i * MathF.Tau / 32) * 0.33f))], _ => 0.055f, 10), default, "#C98A4B", ink: 3);
    }

    static void Pot(SceneObject pot, Vector3 place)
    {
        pot.Position = place;
        pot.Show("Pot", Forms.Cylinder(0.3f, 0.34f, 0.06f, 40), new(0, 0.17f, 0), "#6FA8D9");
        pot.Show("Rim", Forms.Tube([.. Enumerable.Range(0, 33).Select(i => new Vector3(MathF.Cos(i * MathF.Tau / 32) * 0.3f, 0.33f, MathF.Sin(i * MathF.Tau / 32) * 0.3f))], _ => 0.03f, 10), default, "#8FC4F0", ink: 3);
        foreach (var side in new[] { -1, 1 }) pot.Show("Ear", Forms.Ball(0.06f, 16), new(side * 0.36f, 0.25f, 0), "#F2604E", ink: 3).LocalScale = new(1, 0.5f, 1);
    }
}
