using Game.Play;

namespace Game.Tests.Games;

/// <summary>Small children tap what they should drag.</summary>
public sealed class TapsInsteadOfDragsTests : BlockGameTest
{
    [Theory]
    [InlineData("ShapesGame"), InlineData("GeometryGame"), InlineData("LetterSound3Game"), InlineData("Math.CubesGame"), InlineData("HouseForVavo"), InlineData("TargetGame"), InlineData("LabyrinthGame")]
    public void After_three_taps_a_hand_drags_it_and_stays_until_the_child_does(string scene)
    {
        var game = Begin<GameBaseController>(scene);
        Until(() => game.Wanted.Way?.Count > 1, 60);
        Tap(3);
        Assert.True(Hint.Way.Count > 1);
        // Small fingers slip.
        var at = game.Wanted.Way![0].Pixel;
        Hands.Script.Drag(at, at + new Vector3(20, 10, 0), 0.1f);
        Steps(20);
        Assert.True(Hint.Way.Count > 1);
        Hands.Script.Drag(Hint.Way[0], Spot.Of(960, 1000), 0.6f);
        Steps(20);
        Assert.Empty(Hint.Way);

        void Tap(int times)
        {
            for (var i = 0; i < times; i++)
            {
                Until(() => game.Wanted.Way?.Count > 1, 5);
                Hands.Script.Tap(game.Wanted.Way![0], 0.1f);
                Steps(20);
            }
        }
    }
}
