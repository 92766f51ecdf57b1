using Game.Edu.Data;
using Game.Edu.Flow;
using Game.Play.Kit;

namespace Game.Tests.Edu.Flow;

public sealed class DraggingTests : BoardTest<EduDragToCountGameController>
{
    static readonly Dictionary<string, object?> Families = new()
    {
        ["Type"] = "Blackboard", ["ItemsTopology"] = "HorizontalGroup", ["TargetsTopology"] = "HorizontalGroup", ["ItemsLimit"] = 5, ["TargetsLimit"] = 5, ["ItemsCountLimit"] = 5
    };
    static readonly Dictionary<string, object?> Mouth = new() { ["Type"] = "FeedAnimal", ["ItemsTopology"] = "Panel", ["TargetsLimit"] = 1 };

    /// <summary>Cubes with the numbers from 1, and above them their homes from right to left.</summary>
    static EduDragToCountRoundData Round(int answers, int count = 3) => new()
    {
        correctAnswerCount = answers, items = [.. Enumerable.Range(1, count).Select(number => Cube(number, $"{number}"))],
        containers = [.. Enumerable.Range(1, count).Reverse().Select(number => Cube(number, $"{number}", takes: 1))]
    };

    SceneObject Item(int number) => Slot(number, Board.Items);
    Spot Home(int number) => Spot.Of(() => Camera.Main!.ToScreen(Slot(number, Board.Targets).Position));

    void Drag(int item, int home) => Play(Hands.Script.Drag(Item(item), Home(home), 0.3f), 0);

    [Fact]
    public void Whoever_brings_everything_home_wins_whatever_was_wrong_before()
    {
        Begin("Drag", Families, 3, Round(2), Round(3));
        int Order(int item) => Item(item).AllBelow<Visual>(sleeping: true).Max(picture => picture.Order);
        var order = Order(1);
        // The same mistake counts once in a round.
        Drag(1, 3);
        // It covers the others until it is home again.
        Assert.True(Order(1) > order);
        Settle(2);
        Assert.Equal(order, Order(1));
        Drag(1, 3);
        Settle(2);
        Drag(1, 1);
        Drag(2, 2);
        Settle(5);
        Drag(1, 3);
        Settle(2);
        foreach (var number in new[] { 3, 2, 1 }) Drag(number, number);
        Settle();
        Assert.Equal([(1, 2, true), (2, 3, true)], Rounds.Select(round => (round.failsCount, round.correctAnswerCount, round.success)));
        Assert.Equal((true, true, 3), (Over, Rules.outputparameters.success, Rules.outputparameters.starsResult));
    }

    [Theory]
    [InlineData("elsewhere", EduGameElementType.Container)]
    [InlineData("1", EduGameElementType.Empty)]
    public void A_round_in_which_nothing_has_a_home_is_left_out(string key, EduGameElementType place)
    {
        var (homeless, next) = (Round(1), Round(1));
        homeless.containers = [Cube(1, key, takes: 1)];
        homeless.containers[0].elemType = place;
        // It would keep what the other one never brought.
        next.clearContent = false;
        Begin("Drag", Families, 3, homeless, next);
        Drag(1, 1);
        Settle();
        Assert.Equal((true, 1), (Over, Rounds.Single().roundIndex));
    }

    [Fact]
    public void The_third_mistake_ends_a_test()
    {
        Begin("Drag", Families, 3, Round(5, 5), Round(1));
        foreach (var number in new[] { 1, 2, 4 })
        {
            Drag(number, 6 - number);
            Settle(2);
        }
        Settle();
        Assert.Equal((true, false), (Over, Rules.outputparameters.success));
        Assert.Equal([(3, 0, false)], Rounds.Select(round => (round.failsCount, round.correctAnswerCount, round.success)));
    }

    [Fact]
    public void Two_things_that_differ_are_one_mistake_whichever_lies_on_the_other()
    {
        Begin("Drag", new() { ["Type"] = "Empty", ["ItemsLimit"] = 10 }, 3, new EduDragToCountRoundData { correctAnswerCount = 2, items = [.. new[] { 1, 2, 3, 1, 2, 3 }.Select(number => Cube(number, $"{number}", takes: 1))] });
        foreach (var (thing, other) in new[] { (1, 2), (2, 1), (1, 2), (3, 2) })
        {
            Play(Hands.Script.Drag(Item(thing), Item(other), 0.3f), 0);
            Settle(2);
        }
        Play(Hands.Script.Drag(Item(1), Spot.Of(() => Camera.Main!.ToScreen(Board.Items[3].Position)), 0.3f), 0);
        Settle(2);
        Play(Hands.Script.Drag(Item(2), Spot.Of(() => Camera.Main!.ToScreen(Board.Items[4].Position)), 0.3f), 0);
        Settle();
        Assert.Equal((2, 2, true), Rounds.Select(round => (round.failsCount, round.correctAnswerCount, round.success)).Single());
    }

    [Fact]
    public void A_hand_everywhere_counts_only_what_it_holds()
    {
        Begin("Drag", Families, -1, Round(5, 5));
        // One thing passes all homes, and stays in its own.
        Play(Hands.Script.Press(Item(2)).Wait(0.05f).Move(Home(5), 0.4f).Move(Home(1), 1).Release());
        Assert.Equal([2], Complete);

        // A thing on its way home can't be taken, so a finger that pulls at it brings nothing to anybody.
        Settle(2);
        Drag(1, 5);
        Drag(1, 1);
        Assert.Equal([2], Complete);

        // The second finger takes over: what the first one held flies home.
        Settle(2);
        var home = Item(1).Position;
        Hands.Script.With(1).Wait(0.3f).Drag(Item(5), Home(5), 0.5f);
        Play(Hands.Script.Press(Item(1)).Wait(0.05f).Move(Spot.Of(1300, 560), 0.2f).Wait(0.4f).Move(Home(1), 0.3f).Release(), 90);
        Assert.Equal([2, 5], Complete);
        Assert.Equal(home, Item(1).Position, (a, b) => Vector3.Distance(a, b) < 0.01f);
        Assert.Equal((0, 2), (Rules.outputparameters.roundLogs[0].failsCount, Complete.Length));
    }

    [Fact]
    public void With_more_things_than_slots_those_that_have_a_home_are_shown_and_they_are_enough()
    {
        var round = Round(9, 7);
        round.items!.Insert(0, Cube(9, "nowhere"));
        Begin("Drag", Families, -1, round);
        Assert.Equal((5, 5), (Board.Items.Count(Board.GameElements.ContainsKey), Board.Targets.Count(Board.GameElements.ContainsKey)));
        for (var number = 3; number <= 7; number++) Drag(number, number);
        Settle();
        Assert.True(Over && Rules.outputparameters.success);
    }

    /// <summary>A mouth spits out what it can't eat, and that may come back when the round is already won.</summary>
    [Fact]
    public void Whoever_pulls_at_a_thing_between_two_rounds_has_nothing_in_his_hand_in_the_next_one()
    {
        EduDragToCountRoundData Meal() => new() { containers = [Cube(1, "food", takes: 1)], items = [Cube(1, "food"), Cube(2, "toy")] };
        Begin("Drag", Mouth, -1, Meal(), Meal());
        Drag(2, 1);
        Drag(1, 1);
        Steps(50);
        Play(Hands.Script.Press(Item(2)).Wait(0.05f).Move(Home(1), 0.2f), 360);
        Assert.Equal((2, Item(1).Position.X), (Rounds.Count(), Item(2).Position.X));
        Play(Hands.Script.Release());
        Drag(1, 1);
        Settle();
        Assert.True(Over && Rules.outputparameters.success);
    }

    [Theory]
    [InlineData(0), InlineData(0.2f)]
    public void After_a_touch_the_hint_comes_back_however_short_it_was(float hold)
    {
        Begin("Drag", Families, -1, Round(5, 5));
        bool Ghost() => Place.Get<EduHintController>()!.currentGhost.Alive() is not null;
        Until(Ghost, 4);
        Play(Hands.Script.Tap(Item(1), hold));
        Assert.False(Ghost());
        // Three quiet seconds, and one in which thing and home are outlined.
        Steps(250);
        Assert.True(Ghost());
    }

    int[] Complete => [.. Board.GameElements.Values.Where(Rules.ElementIsComplete).Select(item => item.view!.count)];
}
