using Game.Edu.Data;
using Game.Edu.Flow;
using Game.Edu.Slots;
using Game.Play.Kit;
using Game.Ui;

namespace Game.Tests.Edu.Flow;

public sealed class TappingTests : BoardTest<EduTapCorrectGameController>
{
    static readonly Dictionary<string, object?> Five = new() { ["Type"] = "Empty", ["ItemsTopology"] = "Chess", ["ItemsLimit"] = 5, ["ItemsCountLimit"] = 5 };

    /// <param name="right">The numbers of the right cubes among those from 1 to <paramref name="count"/>.</param>
    static EduTapCorrectRoundData Round(int answers, int[] right, int count = 5) =>
        new() { correctAnswerCount = answers, items = [.. Enumerable.Range(1, count).Select(number => Cube(number, correct: right.Contains(number)))] };

    void Tap(params int[] numbers)
    {
        foreach (var number in numbers) Play(Hands.Script.Tap(Slot(number), 0.05f), 0);
    }

    [Fact]
    public void Whoever_finds_everything_wins_whatever_was_wrong_before()
    {
        Begin("Tap", Five, 3, Round(2, [1, 2, 3]), Round(1, [4]));
        Tap(5, 5, 5, 1, 1, 1);
        Settle();
        Assert.Equal((1, 1), (Rounds.Count(), Rules.GetHintTargets().Count(item => item.view!.count == 3)));
        Tap(3);
        Settle();
        Tap(5, 4);
        Settle();
        Assert.True(Over);
        Assert.Equal([(1, 2, true), (2, 1, true)], Rounds.Select(round => (round.failsCount, round.correctAnswerCount, round.success)));
        Assert.Equal((true, 3), (Rules.outputparameters.success, Rules.outputparameters.starsResult));
    }

    [Fact]
    public void After_a_back_button_that_leads_nowhere_the_exercise_goes_on_to_its_end()
    {
        var back = BackButton.Create();
        Begin("Tap", Five, 3, Round(1, [1]));
        back.OnBackBtnClicked.Send();
        Tap(1);
        Settle();
        Assert.Equal((true, false), (Over, Rules.outputparameters.exitByBackButton));
    }

    [Fact]
    public void Who_hammers_on_the_scenery_sees_the_right_thing_without_having_to_stop()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        HintWindow.Create(canvas);
        canvas.Add<UIService>(s => s.MainCanvas = canvas.Get<Canvas>());
        Begin("Tap", Five, -1, Round(1, [2]), Round(1, [3]));
        void Hammer(int times)
        {
            for (var i = 0; i < times; i++)
            {
                Play(Hands.Script.Tap(Spot.Of(20, 20), 0.05f), 0);
                Steps(20);
            }
        }
        Hammer(1);
        Assert.Empty(Hint.Way);
        Hammer(2);
        var hand = Assert.Single(Hint.Way).Pixel;
        Assert.InRange(Vector3.Distance(hand, Camera.Main!.ToScreen(Slot(2).Position) with { Z = 0 }), 0, 100);
        Hammer(3);
        Assert.Single(Hint.Way);
        Tap(2);
        Steps(2);
        Assert.Empty(Hint.Way);
    }

    [Fact]
    public void The_third_mistake_ends_a_test_and_what_is_tapped_after_it_changes_nothing()
    {
        Begin("Tap", Five, 3, Round(1, [4]), Round(1, [4]));
        Tap(1, 2, 1, 3, 4, 5);
        Settle();
        Assert.Equal((true, false, 0), (Over, Rules.outputparameters.success, Rules.outputparameters.starsResult));
        Assert.Equal([(3, 0, false)], Rounds.Select(round => (round.failsCount, round.correctAnswerCount, round.success)));
    }

    [Fact]
    public void Ten_quick_taps_lose_no_round_and_count_none_twice()
    {
        Begin("Tap", Five, -1, Round(1, [1, 2, 3]), Round(1, [2]), Round(1, [3]));
        for (var round = 0; round < 3; round++)
        {
            // Each finger has a thing of its own, and all come down in the same frame.
            for (var i = 0; i < 10; i++) Hands.Script.With(i).Tap(Slot(i % 5 + 1), 0.02f * (i + 1));
            Settle(5);
            Assert.Equal(round == 2 ? 3 : round + 2, Rounds.Count());
        }
        Assert.True(Over);
        Assert.All(Rounds, round => Assert.Equal((1, true), (round.correctAnswerCount, round.success)));
    }

    [Fact]
    public void With_more_things_than_slots_the_right_ones_are_shown_and_finding_those_is_enough()
    {
        Begin("Tap", Five, -1, Round(7, [3, 4, 5, 6, 7, 8], count: 9), Round(2, [1]));
        Assert.Equal([3, 4, 5, 6, 7], Board.GameElements.Values.Select(item => item.view!.count));
        Tap(3, 4, 5, 6, 7);
        Settle();
        Tap(1);
        Settle();
        Assert.True(Over && Rules.outputparameters.success);
    }

    [Fact]
    public void A_round_without_a_right_answer_is_left_out_and_one_that_asks_for_none_wants_one()
    {
        // What a server has left out is no reason to stop, either.
        var gaps = Round(0, [2]);
        gaps.items = [null!, new(), .. gaps.items];
        Begin("Tap", Five, 3, Round(1, []), gaps, "no round", Round(1, [4]), Round(1, []));
        Tap(2);
        Settle();
        Tap(4);
        Settle();
        Assert.True(Over);
        Assert.Equal([(1, true), (3, true)], Rounds.Select(round => (round.roundIndex, round.success)));
    }

    [Fact]
    public void Only_a_round_about_a_colour_shows_it()
    {
        var red = Round(1, [2]);
        red.indicationColor = EduIndicationColor.Red;
        Begin("Tap", Five, -1, red, Round(1, [3]));
        var spot = Rules.Object.GetBelow<EduColorIndication>()!;
        Assert.Equal(spot.Colors[EduIndicationColor.Red], spot.Object.Get<Sprite>()!.Tint);
        Tap(2);
        Settle();
        Assert.False(spot.Object.Active);
    }

    [Fact]
    public void The_plate_of_the_right_thing_lights_up_with_the_hint_until_a_touch()
    {
        var cards = Round(1, [2]);
        foreach (var item in cards.items) item.view!.backgroundType = EduElementBackgroundType.Quad;
        Begin("Tap", Five, -1, cards);
        var lit = new HashSet<int>();
        void Look()
        {
            foreach (var number in Enumerable.Range(1, 5)) if (Slot(number).GetBelow<EduCardHintBackground>(sleeping: true)!.Object.Get<Sprite>()!.Tint != Color.White) lit.Add(number);
        }
        for (var i = 0; i < 60; i++, Steps(1)) Look();
        Assert.Equal([2], lit);
        lit.Clear();
        Play(Hands.Script.Tap(Spot.Of(20, 20), 0.05f), 0);
        Look();
        Assert.Empty(lit);
    }

    [Fact]
    public void A_herd_that_is_asked_for_comes_although_the_others_should_stay()
    {
        var strangers = Round(1, [5]);
        strangers.clearContent = false;
        strangers.items.RemoveRange(0, 3);
        Begin("Tap", new() { ["Type"] = "Empty", ["ItemsLimit"] = 3 }, -1, Round(1, [1], count: 3), strangers);
        for (var round = 0; round < 2; round++)
        {
            Rules.OnClickHandler(Rules.GetHintTargets()[0]);
            Settle();
        }
        Assert.True(Over);
    }
}
