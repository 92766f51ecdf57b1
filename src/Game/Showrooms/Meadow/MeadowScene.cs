/*
 * Sets up the meadow: camera, sky and sun first, then the landscape, the friends, the flowers and
 * three butterflies. The landscape pieces each fill an empty object that Build hands them. Friend
 * creates a figure from its look, stands it on the ground and makes it a MeadowGuest.
 */
using Game.Characters.Looks;

namespace Game.Showrooms.Meadow;

/// <summary>A summer's morning on a hill: four friends, flowers that sing, clouds that have all the time in the world.</summary>
public sealed class MeadowScene : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Showrooms/Meadow", "Shared", "Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 1.02f, -6.3f), new(3f, 0, 0));
            (c.FieldOfView, c.Backdrop) = (24, Backdrop.Sky);
        });
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Day with { SunPlace = new(-11.5f, 8.2f), SunSize = 1.5f });
        Put("Sun").Add<Light>(l => { l.Color = new(1.04f, 1, 0.93f); l.Object.Angles = new(42, 38, 0); });

        Clouds.Put(Put("Clouds"));
        Land.Put(Put("Land"));
        Trees.Put(Put("Trees"));
        Grass.Put(Put("Grass"));

        // The camera looks along +z, so 180 faces it. The angles run from 168 to 194 across the
        // row.
        Friend(new Zuri(), -1.22f, 0.2f, 168);
        Friend(new Zimble(), -0.46f, -0.3f, 176);
        Friend(new Vavo(), 0.5f, 0.4f, 186);
        Friend(new Red(), 1.28f, -0.2f, 194);

        Flowers.Put(Put("Flowers"));
        // The loop has a single i for all passes, so Number is right only if Add runs its action
        // at once.
        for (var i = 0; i < 3; i++) Put("Butterfly").Add<Butterfly>(b => b.Number = i);
    }

    void Friend(FriendLook look, float x, float z, float angle)
    {
        var friend = look.Create();
        friend.Position = new(x, Land.Height(x, z), z);
        friend.Angles = new(0, angle, 0);
        friend.Add<MeadowGuest>();
    }
}
