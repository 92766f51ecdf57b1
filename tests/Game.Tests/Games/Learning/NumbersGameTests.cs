using Places.Games.Learning.NumbersGame;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the balloons.</summary>
public sealed class NumbersGameTests : BlockGameTest
{
    NumbersGameController game = null!;
    NumbersGameOutputParameters record = null!;

    void Begin(string data, string scene = "NumbersGame")
    {
        game = Begin<NumbersGameController>(scene, data);
        record = (NumbersGameOutputParameters)game.GetOutputParameters();
        Steps(150);
    }

    IEnumerable<NumbersGameBalloon> Seen => game.ballons.Where(balloon => balloon.Floats);

    void Tap(NumbersGameBalloon balloon) => Tap(() => balloon.Object.Position);

    void Tap(Func<Vector3> place)
    {
        Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(place())));
        Steps(12);
    }

    [Fact]
    public void Each_round_ends_when_the_last_right_balloon_has_burst()
    {
        Begin("""{ "gameMode": 1, "rounds": [ { "numbers": [1, 2, 3], "exactNumber": 7, "rightRatio": 40, "answersTotal": 9 }, { "numbers": [12, 13], "exactNumber": 12, "rightRatio": 30, "answersTotal": 7 } ] }""");
        Assert.Equal((9, 3, false), (Seen.Count(), Seen.Count(balloon => balloon.number == 7), Seen.Any(balloon => balloon.numberShown)));
        // Before the task has been said a balloon only shakes.
        Tap(Seen.First());
        Until(() => Seen.All(balloon => balloon.numberShown), 40);
        Assert.Equal(0, record.rounds[0].userWrongCount);

        var wrong = Seen.First(balloon => balloon.number != 7);
        for (var i = 1; i <= 5; i++)
        {
            Tap(wrong);
            Assert.Equal(i < 5 ? "WrongReaction" : "ManyWrongReactions", game.currentCommand);
        }
        foreach (var right in Seen.Where(balloon => balloon.number == 7).ToArray()) Tap(right);
        Until(() => game.currentRound == 1 && Seen.Count() == 7 && game.InputEnabled, 40);
        // The wind still carries the last one to its place.
        Steps(80);
        foreach (var right in Seen.Where(balloon => balloon.number == 12).ToArray()) Tap(right);
        Until(() => record.success, 40);
        var config = (NumbersGameFixedNumberRound)record.rounds[0].config!;
        Assert.Equal((3, 5, true, 7, "1 2 3 7"), (record.rounds[0].userRightCount, record.rounds[0].userWrongCount, record.rounds[0].success, config.exactNumber, string.Join(' ', config.roundNumbers)));
        // 5 of 10 were wrong.
        Assert.Equal((2, 2), (record.rounds[1].userRightCount, record.starsResult));
    }

    [Fact]
    public void Who_counts_begins_at_once_and_must_keep_the_order()
    {
        Begin("""{ "gameMode": 2, "difficulty": 4 }""");
        Assert.Equal("StartGame", game.currentCommand);
        Tap(Seen.First(balloon => balloon.number == 2));
        for (var number = 1; number <= 4; number++) Tap(Seen.First(balloon => balloon.number == number));
        Until(() => record.success, 40);
        Assert.Equal((4, 1, 5), (record.rounds[0].userRightCount, record.rounds[0].userWrongCount, ((NumbersGameNumbersLineRound)record.rounds[0].config!).answersTotal));
        Assert.True(record.time > 0);
    }

    [Fact]
    public void Any_three_are_enough_and_nobody_counts_mistakes()
    {
        Begin("""{ "gameMode": 3, "difficulty": 3 }""");
        foreach (var balloon in Seen.Take(2).ToArray()) Tap(balloon);
        // Who taps the strawberry means its balloon.
        var strawberry = Seen.Last().Object.Get<BerryOnString>()!.Berry;
        Tap(() => strawberry.Bounds.Center);
        Until(() => record.success, 40);
        Assert.Equal((0, 0, 3), (record.rounds[0].userRightCount, record.rounds[0].userWrongCount, record.starsResult));
    }

    [Theory]
    [InlineData("""{ "gameMode": 4, "rounds": [ { "letters": ["Б", "у"], "exactLetter": "Б", "rightRatio": 50, "answersTotal": 6 } ] }""", 1, "б", "б у", "NumbersGame")]
    [InlineData("""{ "gameMode": 4, "rounds": [ { "letters": ["M", "?", "s"], "exactLetter": "M", "rightRatio": 50, "answersTotal": 99 } ] }""", 45, "m", "m s", "NumbersGameWithLetters")]
    public void Letters_have_numbers_and_unknown_ones_are_left_out(string data, int number, string letter, string all, string scene)
    {
        Begin(data, scene);
        var config = (NumbersGameFixedLetterRound)record.rounds[0].config!;
        Assert.Equal((letter, all), (config.exactLetter, string.Join(' ', config.roundLetters)));
        Assert.Equal(config.answersTotal / 2, Seen.Count(balloon => balloon.number == number));
        Assert.All(Seen, static balloon => Assert.NotNull(balloon.singlePlane.Picture));
    }

    [Fact]
    public void Without_data_all_numbers_up_to_nine_are_played_twice()
    {
        Begin("{}");
        Assert.Equal(2, record.rounds.Length);
        Assert.Equal((40, 18, 9), record.rounds[1].config is NumbersGameFixedNumberRound round ? (round.rightRatio, round.answersTotal, round.roundNumbers.Count) : default);
    }

    /// <summary>Names of letters sound alike, so each that a block asks for has a word.</summary>
    [Fact]
    public void After_each_letter_comes_a_word()
    {
        var block = Media.Find<string>("NumbersGameWithLetters")!;
        var letters = System.Text.RegularExpressions.Regex.Matches(block, "\"(\\p{Lu})\"").Select(found => found.Groups[1].Value).Distinct().ToList();
        Assert.True(letters.Count > 30);
        Assert.All(letters, letter => Assert.NotNull(NumbersGameLines.Word(NumbersGameLines.NumberOf(letter))));
    }
}
