/*
 * Brings up the Playground scene in two ways, opened directly and reached from Root by a local
 * block that the Director runs. Both tests do their work inside Lines and demand an empty result,
 * so a single logged line fails them. Places and state are read afterwards.
 */
using Game.Characters;
using Game.Flow;
using Game.Flow.Models;
using Game.Flow.States;

namespace Game.Tests.Characters;

/// <summary>The stage works by itself and on the game's own road.</summary>
public sealed class PlaygroundTests : GameTest
{
    static CharactersService Friends => ServiceLocator.Resolve<CharactersService>()!;

    static void Open(string scene)
    {
        SceneList.Fill();
        // Loading goes on only while the world is stepped, so the loop steps until Done.
        var loading = Scenes.Open(scene);
        while (!loading.Done) World.Step();
    }

    [Fact]
    public void Four_friends_come_to_where_one_points()
    {
        Assert.Empty(Lines(() =>
        {
            Open("Playground");
            Steps(30);
            Hands.Script.Tap(Spot.Of(Screen.Width * 0.2f, Screen.Height * 0.35f));
            Steps(60 * 5);
        }));
        var places = Friends.GetAllCharacters().Select(c => c.Object.Position).ToList();
        Assert.Equal(4, places.Count);
        Assert.All(places, p => Assert.InRange(p.X, -1.8f, 0.75f));
        // The part o == p leaves out the comparison of a place with itself.
        Assert.All(places, p => Assert.True(places.TrueForAll(o => o == p || Vector3.Distance(o, p) > 0.4f)));
    }

    [Fact]
    public void A_block_leads_to_it()
    {
        Assert.Empty(Lines(() =>
        {
            Open("Root");
            Steps(120);
            ServiceLocator.Resolve<Director>()!.RunBlock(LocalBlocks.Load("Playground")!);
            Steps(240);
        }));
        Assert.Equal(("Playground", 4), (ServiceLocator.Resolve<StateService>()!.CurrentData?.Name, Friends.GetAllCharacters().Count));
    }
}
