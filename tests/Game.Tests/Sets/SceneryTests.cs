/*
 * Each piece of scenery is built twice, once at the origin and once 1000 units away, and the
 * places of its parts relative to the parent are compared. A part that is placed in world
 * coordinates shows up as a large difference.
 */
using Game.Edu.Places;
using Game.Sets;

namespace Game.Tests.Sets;

public sealed class SceneryTests : GameTest
{
    public static TheoryData<string, Action<SceneObject>> All => new()
    {
        { "lawn", Outdoors.Land }, { "house", all => Outdoors.House(all, night: true) }, { "nursery", all => { Nursery.Floor(all); Nursery.Wall(all, night: true); } },
        { "paper", all => { WhiteSpace.Floor(all, night: false); WhiteSpace.Wall(all, night: false); } }, { "dawn", Dawn.Put }, { "terrace", Terrace.Put },
        { "hut", all => Growth.Hut(all, 1, 2, 1) },
    };

    /// <summary>A film or a living picture puts its set far away from the game.</summary>
    [Theory, MemberData(nameof(All))]
    public void Scenery_stands_where_its_parent_stands(string name, Action<SceneObject> put)
    {
        List<Vector3> Places(Vector3 at)
        {
            // Both builds need the same seed, or scattered parts would differ by chance.
            World.Seed(1);
            var set = new SceneObject(name) { Position = at };
            put(new("Set", set));
            // An object is listed once for each of its components, in the same order both times,
            // so the lists can be compared in pairs.
            return [.. set.AllBelow<Component>().Select(c => c.Object.Position - at)];
        }

        var (here, there) = (Places(default), Places(new(1000, 0, 0)));
        Assert.Equal(here.Count, there.Count);
        Assert.All(here.Zip(there), pair => Assert.True((pair.First - pair.Second).Length() < 0.001f, $"{pair.First} and {pair.Second}"));
    }
}
