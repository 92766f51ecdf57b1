using Game.Play.Kit;
using Places.Games.Vehicles.RescuoWashGame;

namespace Game.Tests.Games.Vehicles.RescuoWashGame;

public sealed class WashBlobPhaseTests : GameTest
{
    [Theory, InlineData(0, 0), InlineData(1, 1), InlineData(7, 5), InlineData(10, 8), InlineData(14, 11), InlineData(20, 17)]
    public void It_ends_before_the_last_blob_and_without_blobs_at_once(int blobs, int enough)
    {
        var tool = new SceneObject("Tool");
        tool.Add<BallShape>();
        tool.Add<InteractableObject>();
        tool.Add<EduDraggableMover>();
        var foam = tool.Add<WashGame_frothSpawner>(t => (t.source, t.effect) = (tool.Add<Speaker>(), tool.Add<ParticleSource>()));
        var place = new SceneObject("Phase");
        place.Add<Rescuo_washGameHint>(h => h.hintHand = new("Hand"));
        var phase = place.Add<WashGame_soaping>(p => (p.frothSpawner, p.source, p.hintPath) = (foam, place.Add<Speaker>(), [default, Vector3.UnitX]));
        var ended = 0;
        phase.OnPhaseComplete += () => ended++;
        WashGame_frothInstance[] all = [.. Enumerable.Range(0, blobs).Select(_ => Blob())];
        phase.Init(all);
        phase.StartPhase();
        Steps(70);
        for (var touched = 0; touched < enough; touched++)
        {
            Assert.Equal(0, ended);
            foam.SpawnFroth.Send();
            Steps(1);
        }
        Steps(70);
        Assert.Equal(1, ended);
        // The others have grown by themselves.
        Assert.All(all, blob => Assert.False(blob.IsInteractive));
    }

    static WashGame_frothInstance Blob()
    {
        var blob = new SceneObject("Blob");
        blob.Add<BallShape>(b => b.Radius = 0.1f);
        blob.Add<Sprite>();
        return blob.Add<WashGame_frothInstance>();
    }
}
