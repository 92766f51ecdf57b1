using Game.Script.Hints;
using Places.Games.Learning.NumbersWriteQuizGame;
using Places.Games.Learning.Shared;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the lift: the child types the number that he hears.</summary>
public sealed class NumbersWriteQuizGameTests : BlockGameTest
{
    MathNumbersWriteQuizGameController game = null!;

    /// <summary>Begins with these values of a block, and waits until the child may type.</summary>
    void Begin(string data)
    {
        game = Begin<MathNumbersWriteQuizGameController>("MathNumbersWriteQuizGame", data);
        DebugSettings.Instance.FastSpeak.Value = true;
        WaitForTurn();
    }

    MathNumbersWriteQuizGameOutputParameters Record => (MathNumbersWriteQuizGameOutputParameters)game.GetOutputParameters();
    int Asked => Record.rounds[game.currentRound].answer;
    string Cells => string.Concat(game.canvas.AllBelow<MathNumbersWriteQuizGameInsertableNumber>().Select(cell => cell.Object.Get<MathTableNumberImage>()!)
        .Select(cell => cell.Ciphers[0].Object.Active ? $"{cell.Number}" : "_"));

    void WaitForTurn()
    {
        Until(() => game.Wanted != default, 20);
        World.Step();
    }

    void Type(string digits)
    {
        foreach (var digit in digits)
            if (digit == '<') game.Backspace();
            else game.NumberButtonPressed(digit - '0');
    }

    /// <summary>Only its last digit is another one.</summary>
    string Wrong => $"{Asked / 10:#}{(Asked + 1) % 10}";

    [Fact]
    public void A_number_is_typed_digit_by_digit_and_a_wrong_one_comes_again()
    {
        Begin("""{ "maxNumber": 20, "rounds": 20 }""");
        Assert.Equal(Enumerable.Range(1, 20), Record.rounds.Select(round => round.answer).Order());

        while (Asked < 10)
        {
            Type($"{Asked}");
            WaitForTurn();
        }
        var (asked, before) = (Asked, Record.userRightCount);
        // At the first cell there is nothing to take back.
        Type($"<{asked / 10}<9");
        Assert.Equal("9_", Cells);
        Type("<");
        Assert.Equal("__", Cells);
        Type(Wrong);
        Assert.Equal(("WrongReaction", 1, before, false), (game.currentCommand, Record.userWrongCount, Record.userRightCount, Record.rounds[game.currentRound].success));
        // While Red speaks, no key counts.
        Type("1");
        WaitForTurn();
        Assert.Equal((asked, "__"), (Asked, Cells));
        Type($"{asked}");
        Assert.Equal(("RightReaction", before + 1, true), (game.currentCommand, Record.userRightCount, Record.rounds[game.currentRound].success));
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(3, 2)]
    [InlineData(11, 1)]
    public void Mistakes_cost_stars_and_who_leaves_early_keeps_his_answers(int mistakes, int stars)
    {
        Begin("""{ "maxNumber": 12, "rounds": 11 }""");
        for (var i = 0; i < mistakes; i++)
        {
            Type(Wrong);
            WaitForTurn();
        }
        // Who errs more than once is shown the key.
        Steps(30);
        Assert.NotEmpty(Hint.Way);
        for (var i = 0; i < 10; i++)
        {
            Type($"{Asked}");
            WaitForTurn();
        }
        Assert.Equal(stars, game.CountCurrentStars());
        game.GetExitParameters();
        Assert.Equal(Enumerable.Repeat(true, 10).Append(false), Record.rounds.Select(round => round.success));
    }

    [Fact]
    public void A_key_to_which_the_hand_points_grows_and_hears_taps_beside_it_and_its_neighbour_those_on_its_middle()
    {
        Begin("""{ "maxNumber": 9, "rounds": 9 }""");
        var (key, neighbour) = (Key(Asked), Key(Asked % 5 < 4 ? Asked + 1 : Asked - 1));
        var beside = Vector3.Lerp(key, neighbour, 0.7f);

        // Nobody has needed the hand yet.
        foreach (var (tapped, mistakes, right) in new[] { (beside, 1, 0), (neighbour, 2, 0), (neighbour, 3, 0), (beside, 3, 1) })
        {
            Hands.Script.Tap(tapped);
            Steps(40);
            Assert.Equal((mistakes, right), (Record.userWrongCount, Record.userRightCount));
            WaitForTurn();
            Steps(30);
        }

        static Vector3 Key(int digit) => Spot.OnScreen(Scenes.Find($"Key{digit}")!);
    }

    [Fact]
    public void The_lift_stops_at_the_right_floor_also_when_a_child_touches_Red_during_the_ride()
    {
        Begin("""{ "maxNumber": 20, "rounds": 20 }""");
        for (var ride = 0; ride < 3; ride++)
        {
            var floor = Asked;
            Type($"{floor}");
            for (var touch = 0; touch < 3; touch++)
            {
                Steps(40);
                game.Host!.Object.Get<ActiveObjectInputHandlersController>()!.FireHandlerEvent(InputHandlersControllerEventEnum.Tap);
            }
            WaitForTurn();
            Assert.Equal(floor, Scenes.All<Lift>()[0].Sign.Number);
        }
    }

    [Fact]
    public void The_lift_stops_at_the_last_floor_also_when_a_child_carries_Red_about_and_types_meanwhile()
    {
        Begin("""{ "maxNumber": 20, "rounds": 20 }""");
        Hands.Script.Press(game.Host!.Object).Wait(0.05f).Move(Spot.Of(900, 400), 0.5f);
        Steps(60);
        var floor = 0;
        for (var ride = 0; ride < 8; ride++)
        {
            Type($"{floor = Asked}");
            WaitForTurn();
        }
        Steps(300);
        Assert.Equal(floor, Scenes.All<Lift>()[0].Sign.Number);
    }

    [Theory]
    [InlineData("""{ "maxNumber": 5, "rounds": 99 }""", 5)]
    [InlineData("""{ "maxNumber": 3 }""", 3)]
    [InlineData("""{ "maxNumber": -7, "rounds": 0 }""", 1)]
    public void There_are_never_more_rounds_than_numbers(string data, int rounds)
    {
        Begin(data);
        Assert.Equal(rounds, Record.rounds.DistinctBy(round => round.answer).Count());
        Assert.Equal(rounds, Record.rounds.Length);
    }
}
