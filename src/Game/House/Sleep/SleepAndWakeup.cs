/*
 * Builds the whole night scene in one pass of Build: camera, sky, light, hill, moon and rug, then
 * four friends and the fireflies. The private Put overload makes each friend from its look and
 * gives it a Sleeper, while a single NightWatch serves the scene.
 */
using Game.Characters.Looks;

namespace Game.House.Sleep;

/// <summary>The day's play is over: the friends sleep under the stars until it may go on.</summary>
public sealed class SleepAndWakeup : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 1.95f, -7.2f), new(9.3f, 0, 0));
            (c.FieldOfView, c.Backdrop) = (20, Backdrop.Sky);
        });
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Night);
        Put("Moonlight").Add<Light>(l => { l.Color = new(0.74f, 0.78f, 1); l.Object.Angles = new(42, 38, 0); });
        // Highest in the middle at -0.12 and falling with the square of the distance: at x = 3, z
        // = 0 it lies at -0.30.
        Put("Hill").Add<Model>(m => (m.Mesh, m.Material) =
            (Forms.Ground(30, 16, 60, (x, z) => -0.12f - 0.02f * x * x - 0.02f * z * z), new() { Color = Color.Of("#6FA98C"), Ink = 0, Gloss = 0 }));

        Put("Moon").Add<Model>(m => (m.Object.Position, m.Mesh, m.Material) = (new(-2.7f, 1.45f, 9), Forms.Ball(0.55f, 32), new() { Color = Color.Of("#FFF0BE"), Ink = 0, Glow = 0.9f }));

        // A soft rug, ring by ring.
        string[] rings = ["#8C7BD6", "#F2B8D0", "#8FB8F0", "#F7E3B0"];
        // The lambda below captures i itself, not a copy, so it has to run within its own pass;
        // after the loop i is 4, past the end of rings.
        for (var i = 0; i < rings.Length; i++)
        {
            var ring = Put("Rug");
            // Each smaller ring (2.3, 1.8, 1.3, 0.8) sits 0.012 above the last; at equal height
            // their tops would coincide.
            ring.Position = new(0, -0.11f + i * 0.012f, 0.5f);
            ring.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Cylinder(2.3f - i * 0.5f, 0.12f, around: 72), new() { Color = Color.Of(rings[i]), Ink = i == 0 ? 5 : 0, Gloss = 0 }));
        }
        Put(new Vavo(), 0.45f, 1.5f);
        Put(new Zuri(), -1.15f, 0.9f);
        Put(new Zimble(), -0.45f, -0.45f);
        Put(new Red(), 1.15f, -0.1f);

        Put("Fireflies").Add<ParticleSource>(p =>
        {
            p.Object.Position = new(0, 0.9f, 0.5f);
            p.Picture = Media.Find<Picture>(Pictures.Dot);
            p.Rate = 3; p.Life = (4, 7); p.Ahead = 6; p.Speed = (0.02f, 0.1f); p.Shape = EmitShape.Box(5, 1.2f);
            // Two glimmers in a life: one that lasts 5 seconds peaks at 1.5 and 3.5, and ends at
            // size 0 instead of popping out.
            p.Size = (0.02f, 0.05f); p.SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (0.5f, 0.4f), (0.7f, 1), (1, 0)); p.Tint = Color.Of("#FFF2A8"); p.Glow = 0.6f;
        });
        Put("Night").Add<NightWatch>();
    }

    void Put(FriendLook look, float x, float z)
    {
        // The half turn makes it face the camera, which looks along +z from z = -7.2.
        var friend = look.Create();
        (friend.Position, friend.Angles) = (new(x, 0, z), new(0, 180, 0));
        friend.Add<Sleeper>();
    }
}
