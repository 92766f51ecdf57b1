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
        // The friends keep their colours, and the room itself is blue.
        Put("Moonlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.95f, 0.82f, 0.88f), new(34, 20, 0)));
        Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.56f, 0.48f, 0.66f)));
        var wall = Room(Put("Room"));
        WallThings.Sun(wall, new(-1.35f, 1.35f));
        WallThings.Owl(wall, new(1.3f, 1.35f));

        Beds.Bunk(Put("Bunk"), new(-1.34f, 0, 0.55f));
        var zimble = Put(new Zimble(), new(-1.34f, 0.31f, 0.5f));
        Beds.Quilt(zimble, Put("Quilt", new Vector3(-1.65f, 0.36f, 0.45f)));
        Beds.Basket(Put("Basket"), new(-0.33f, 0, -0.25f));
        var zuri = Put(new Zuri(), new(-0.33f, 0.1f, -0.25f));
        Beds.Shawl(zuri, Put("Shawl", new Vector3(-0.65f, 0.1f, -0.32f)));
        Beds.Pillow(Put("Pillow"), new(1.02f, 0, 0.62f));
        var vavo = Put(new Vavo(), new(0.78f, -0.02f, 0.75f), tilt: 12);
        Beds.Napkin(vavo, Put("Napkin", new Vector3(0.53f, 0, 0.74f)));
        Beds.Pot(Put("Pot"), new(1.61f, 0, -0.25f));
        var red = Put(new Red(), new(1.61f, 0.21f, -0.25f), stands: true);
        Beds.TeaTowel(red, Put("Tea towel", new Vector3(1.61f, 0.36f, -0.25f)));

        Put("Fireflies").Add<ParticleSource>(p =>
        {
            p.Object.Position = new(0, 0.9f, 0.5f);
            p.Picture = Media.Find<Picture>(Pictures.Glow);
            p.Rate = 3; p.Life = (4, 7); p.Ahead = 6; p.Speed = (0.02f, 0.1f); p.Shape = EmitShape.Box(5, 1.2f);
            p.Size = (0.08f, 0.15f); p.SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (0.5f, 0.4f), (0.7f, 1), (1, 0)); p.Tint = Color.Of("#C98A10"); p.Glow = 1;
        });
        Put("Night").Add<NightWatch>();
    }

    /// <summary>Walls of the colour of the sky, with paper stars.</summary>
    static SceneObject Room(SceneObject room)
    {
        const float width = 14;
        HouseLook.Floor(room, width, 4.4f, -2.6f);
        var wall = HouseLook.Wall(room, width, 3.2f, Back);
        foreach (var part in room.AllBelow<Model>()) part.Own().Color *= new Color(0.33f, 0.4f, 0.76f);
        var star = Forms.Extruded([.. Enumerable.Range(0, 10).Select(static i => new Vector2(-MathF.Sin(i * MathF.Tau / 10), MathF.Cos(i * MathF.Tau / 10)) * (i % 2 == 0 ? 0.042f : 0.02f))], 0.01f, 0.003f);
        var middle = new Vector2(-0.02f, 1.38f);
        foreach (var i in Enumerable.Range(0, 90))
        {
            var (column, row) = (i / 6, i % 6);
            var place = new Vector2((column - 7) * 0.62f + row % 2 * 0.31f, 0.5f + row * 0.44f);
            // The window's frame would cut them in half.
            if (Vector2.Distance(place, middle) < 0.62f) continue;
            wall.Show("Star", star, new(place, -0.005f), "#AFA9E8", ink: 0, glow: 0.3f).LocalAngles = new(0, 0, i * 25);
        }
        var window = HouseLook.Window(wall, middle, 0.5f, hour: 23);
        foreach (var part in window.AllBelow<Model>().Where(static part => part.Material.Glow == 0)) part.Own().Color *= new Color(0.78f, 0.76f, 0.92f);
        // The moon's light falls through the four panes onto the floor.
        var beam = new SceneObject("Moonbeam", room) { LocalPosition = new(0.5f, 0.012f, -0.75f), LocalAngles = new(0, -14, 0), LocalScale = new(0.85f, 1, 0.6f) };
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
        {
            Vector2[] quarter = [default, .. Enumerable.Range(0, 17).Select(i => new Vector2(MathF.Cos(i * MathF.PI / 32), MathF.Sin(i * MathF.PI / 32)))];
            beam.Show("Pane", Forms.Extruded([.. quarter.Select(p => new Vector2(p.X * x, p.Y * z))], 0.004f, 0.001f), new(x * 0.03f, 0, z * 0.03f), "#7C7EBE", ink: 0, glow: 0.2f).LocalAngles = new(90, 0, 0);
        }
        return wall;
    }

    /// <param name="tilt">Lowers a heavy head.</param>
    Sleeper Put(FriendLook look, Vector3 place, float tilt = 0, bool stands = false)
    {
        var friend = look.Create();
        (friend.Position, friend.Angles) = (place, new(0, 180, tilt));
        return friend.Add<Sleeper>(s => s.Stands = stands);
    }
}
