using Places.Games.Arcade.EatMeGame;

namespace Game.Tests.Games.Arcade;

/// <summary>The rules of the picnic.</summary>
public sealed class EatMeGameTests : GameTest
{
    readonly EatMeGameController game;
    readonly EatMeGameOutputParameters record;

    public EatMeGameTests()
    {
        OpenScene("EatMeGame");
        game = Scenes.Opened[0].Find("Game")!.Get<EatMeGameController>()!;
        record = (EatMeGameOutputParameters)game.GetOutputParameters();
    }

    /// <summary>Taps visible things of this kind until so many were tapped.</summary>
    int Tap(EatMeGameCategory kind, int wanted)
    {
        var tapped = 0;
        for (var i = 0; i < 60 * 40 && tapped < wanted; i++)
        {
            World.Step();
            if (i % 30 > 0 || HandScript.Busy) continue;
            if (Scenes.Opened[0].Objects.SelectMany(o => o.AllBelow<EatMeGameTarget>()).FirstOrDefault(t => t.Category == kind && Vector3.Distance(t.Object.Position, t.Spot) < 0.01f) is not { } thing) continue;
            var before = record.userRightCount + record.userWrongCount;
            Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(thing.Alive()?.Object.Position ?? default)));
            Steps(10);
            tapped += record.userRightCount + record.userWrongCount - before;
        }
        return tapped;
    }

    [Fact]
    public void Food_counts_boots_cost_and_the_time_ends_it()
    {
        // The first touch ends the greeting, but not one on the curtain.
        Steps(30);
        Hands.Script.Tap(Spot.Of(960, 900));
        Steps(10);
        Assert.Equal("StartGame", game.currentCommand);
        Steps(30);
        Hands.Script.Tap(Spot.Of(960, 900));
        Steps(30);
        Assert.Equal(2, Tap(EatMeGameCategory.None, 2));
        Assert.Equal((2, 0, 0), (record.userWrongCount, record.userRightCount, game.CountCurrentStars()));
        Assert.Equal(10, Tap(EatMeGameCategory.Food, 10));
        Assert.Equal((10, 1), (record.userRightCount, game.CountCurrentStars()));
        Until(() => record.success, 80);
        Assert.Equal((true, 60, 1), (record.success, (int)record.time, record.starsResult));
    }

    [Theory]
    [InlineData("""{ "startDifficulty": -3, "endDifficulty": 99, "timeout": "soon" }""", 0, 5, 60)]
    [InlineData("""{ "startDifficulty": 2, "timeout": 90 }""", 2, 5, 90)]
    [InlineData("""{ "timeout": 0 }""", 0, 5, 5)]
    public void A_block_can_ask_only_for_what_can_be_played(string data, int from, int to, float seconds)
    {
        game.InitData(Json.Parse(data) as Dictionary<string, object?>);
        Assert.Equal((from, to, seconds), (record.startDifficulty, record.endDifficulty, record.timeout));
    }
}
