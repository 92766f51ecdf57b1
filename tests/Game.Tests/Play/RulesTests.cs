using Game.Play;

namespace Game.Tests.Play;

/// <summary>What games have in common: stars, and a clock that notices when a child is stuck.</summary>
public class RulesTests : GameTest
{
    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(1, 9, 3)]
    [InlineData(3, 7, 2)]
    [InlineData(6, 4, 1)]
    public void Stars_by_mistakes(int wrong, int right, int stars) => Assert.Equal(stars, Stars.ByMistakes(wrong, right, one: 0.5f, two: 0.2f));

    [Theory]
    [InlineData(9, 0)]
    [InlineData(10, 1)]
    [InlineData(29, 2)]
    [InlineData(30, 3)]
    public void Stars_by_points(int points, int stars) => Assert.Equal(stars, Stars.ByPoints(points, 10, 20, 30));

    [Theory]
    [InlineData(59, 3)]
    [InlineData(60, 2)]
    [InlineData(179, 1)]
    [InlineData(180, 0)]
    public void Stars_by_time(float seconds, int stars) => Assert.Equal(stars, Stars.ByTime(seconds, 60, 90, 180, slowest: 0));

    [Theory]
    [InlineData("""{ "mode": 1, "rounds": [{ "hints": 4 }, {}] }""", GameEndAction.VideoScreen, 4, 0)]
    [InlineData("""{ "mode": 7, "rounds": [] }""", GameEndAction.MenuScreen, 9)]
    [InlineData("""{ "mode": "video", "rounds": [5] }""", GameEndAction.MenuScreen, 9)]
    [InlineData("""{ "rounds": -3 }""", GameEndAction.MenuScreen, 9)]
    [InlineData("{}", GameEndAction.MenuScreen, 9)]
    public void A_block_changes_only_what_it_names_and_what_can_be_read(string data, GameEndAction mode, params int[] hints)
    {
        var gameData = Json.Parse(data) as Dictionary<string, object?>;
        Assert.Equal(mode, gameData.OneOf("mode", GameEndAction.MenuScreen));
        Assert.Equal(hints, gameData.Each("rounds", [new BaseGameRoundOutputParameters { hints = 9 }]).Select(round => round.hints));
    }

    [Fact]
    public void Help_comes_after_a_silence_and_again_and_a_touch_begins_anew()
    {
        var (helps, may) = (new List<string>(), true);
        var clock = new SceneObject("game").Add<SilenceClock>(c => c.Counts = () => may);
        clock.After(2, () => helps.Add("hand")).After(3, () => helps.Add("line"));
        Steps(15, 0.1f);
        clock.Restart();
        Steps(18, 0.1f);
        Assert.Empty(helps);
        may = false;
        Steps(50, 0.1f);
        may = true;
        Steps(90, 0.1f);
        Assert.Equal(["hand", "line", "line"], helps);
        clock.Restart();
        Steps(25, 0.1f);
        Assert.Equal("hand", helps[^1]);
    }

    [Fact]
    public void Who_tries_in_vain_again_and_again_is_helped_too()
    {
        var helps = new List<string>();
        var clock = new SceneObject("game").Add<SilenceClock>().After(6, () => helps.Add("hand")).After(10, () => helps.Add("line"));
        for (var i = 0; i < 15; i++)
        {
            clock.Tried();
            Steps(30, 0.1f);
        }
        Assert.Equal(["hand", "line"], helps);
    }
}
