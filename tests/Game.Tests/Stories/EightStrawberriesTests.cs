using Places.Garden.Berries;
using Places.Stories.EightStrawberries;

namespace Game.Tests.Stories;

/// <summary>The child taps berries, and the friends run for them.</summary>
public sealed class EightStrawberriesTests : GameTest
{
    readonly CollectBerriesGameController game;
    readonly List<SceneObject> taken = [];

    public EightStrawberriesTests()
    {
        Scenes.List("EightStrawberries", () => new EightStrawberries());
        var loading = Scenes.Open("EightStrawberries");
        while (!loading.Done) World.Step();
        game = Scenes.All<CollectBerriesGameController>().First();
        game.Taken += picked => taken.Add(picked.Berry);
        // Until they have said what they want.
        Steps(60 * 14);
    }

    void Tap(int berry)
    {
        var place = Camera.Main!.ToScreen(game.CollectableObjects[berry].Position + new Vector3(0, 0.12f, 0));
        Hands.Script.Tap(Spot.Of(place.X, place.Y));
        Steps(12);
    }

    [Fact]
    public void Each_tapped_berry_is_picked_once_also_when_the_child_carries_off_who_runs()
    {
        foreach (var berry in new[] { 1, 3, 6, 7 }) Tap(berry);
        var zimble = Camera.Main!.ToScreen(Scenes.Find("Zimble")!.Position + new Vector3(0, 0.35f, 0));
        Hands.Script.Drag(Spot.Of(zimble.X, zimble.Y), Spot.Of(900, 900), 0.4f);
        Steps(60 * 24);
        foreach (var berry in new[] { 1, 3, 6, 7 }) Assert.Single(taken, game.CollectableObjects[berry]);
        Assert.Equal(taken.Distinct().Count(), taken.Count);
    }
}
