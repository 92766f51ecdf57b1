using Game.Graph;
using Game.Characters.Looks;
using Game.Showrooms.Meadow;

namespace Game.Showrooms.HideAndSeek;

/// <summary>
/// Red hides behind one of three bushes, and Zimble asks where he is. A graph does the talking and acting: read <see cref="SeekScript"/> first,
/// then <see cref="SeekGame"/>, which sends it one command after the other, as every small game does.
/// </summary>
public sealed class HideAndSeekScene : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Showrooms/HideAndSeek", "Shared", "Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 0.98f, -6.3f), new(4f, 0, 0));
            (c.FieldOfView, c.Backdrop) = (22, Backdrop.Sky);
        });
        MeadowSet.Put(this);

        var bushes = new List<Bush>();
        foreach (var (x, z, kind) in new[] { (-0.35f, -0.2f, 0), (0.6f, -0.45f, 1), (1.5f, -0.15f, 2) })
            bushes.Add(Put($"Bush {kind + 1}").Add<Bush>(b => (b.Object.Position, b.Kind) = (new(x, Land.Height(x, z), z), kind)));

        var zimble = Friend(new Zimble(), new(-1.35f, 0, -0.5f), 160);
        var red = Friend(new Red(), new(0.6f, 0, 0.6f), 180);

        // The game and the graph that speaks for it, on one object.
        var game = Put("Game");
        game.Add<SeekGame>(g => (g.Bushes, g.Red) = (bushes, red));
        game.Add<Blackboard>(b => { b.Set(CommandGraph.CallbackObject, game); b.Set("Zimble", zimble.Object); b.Set("Red", red.Object); });
        game.Add<GraphOwner>(o => o.Plan = SeekScript.Plan);
    }

    SeekFriend Friend(FriendLook look, Vector3 place, float angle)
    {
        var friend = look.Create();
        (friend.Position, friend.Angles) = (place with { Y = Land.Height(place.X, place.Z) }, new(0, angle, 0));
        return friend.Add<SeekFriend>();
    }
}
