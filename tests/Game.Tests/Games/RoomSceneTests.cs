using Game.Play;

namespace Game.Tests.Games;

/// <summary>The pictures that hang before the friends.</summary>
public sealed class RoomSceneTests : BlockGameTest
{
    [Theory]
    [InlineData("PuzzleGame")]
    [InlineData("PuzzleGameLegacy")]
    [InlineData("BarleyBreakPuzzleGame")]
    [InlineData("RotatePuzzleGame")]
    [InlineData("StickerGame")]
    public void Who_is_carried_is_seen_before_the_picture_which_comes_back_after_him(string name)
    {
        var host = Begin<GameBaseController>(name, "{}").Host!.Object;
        Steps(1200);
        var front = Scenes.Opened.Select(scene => scene.Find("Front")).First(found => found is not null)!;
        var place = front.Position;
        Assert.True(place.Z < host.Position.Z - 1);

        Hands.Script.Drag(host, Spot.Of(1100, 560), 1);
        Steps(50);
        Assert.True(front.Position.Z > host.Position.Z + 1);
        Until(() => front.Position == place, 20);
    }
}
