using Game.Flow.Models;
using Places.Games.Vehicles.LogicColorsCarGame;

namespace Game.Tests.Games.Vehicles.LogicColorsCarGame;

/// <summary>Towels that are dragged to the road, and the race along it.</summary>
public sealed class LogicColorsCarGameTests : BlockGameTest
{
    LogicColorsCarGameController game = null!;

    LogicColorsCarGameLevel Road => game.GameLevel;
    LogicColorsCarGameOutputParameters Record => (LogicColorsCarGameOutputParameters)game.GetOutputParameters();

    void Begin(int rounds)
    {
        game = Begin<LogicColorsCarGameController>("LogicColorsCarGame", $$"""{ "rounds": {{rounds}} }""");
        Until(() => game.Wanted.Way is not null, 30);
    }

    /// <summary>Drags a towel to the road, as who understands the game would do.</summary>
    void Lay()
    {
        var laid = Record.solvedParts;
        Until(() => game.Wanted.Way is not null, 5);
        Hands.Script.Drag(game.Wanted.Way![0], game.Wanted.Way![1]);
        Until(() => Record.solvedParts == laid + 1, 5);
    }

    void Drag(LogicColorsCarGameLevelElement towel, Vector3 to)
    {
        Hands.Script.Drag(game.Eye.ToScreen(towel.Middle) with { Z = 0 }, game.Eye.ToScreen(to) with { Z = 0 });
        Steps(90);
    }

    [Fact]
    public void Equal_colours_meet_and_what_fits_nowhere_flies_home()
    {
        Begin(3);
        var end = Road.Ends.First();
        var wrong = game.BuildingElements.First(towel => !Road.Ends.Any(open => towel.Has(open.ColorIndex)));
        var home = wrong.Object.LocalPosition;
        Drag(wrong, Road.FreeSides(end)[0]);
        Assert.Equal((0, 1), (Record.solvedParts, Road.elements.Count));
        Assert.True(Vector3.Distance(home, wrong.Object.LocalPosition) < 0.01f);

        Lay();
        Lay();
        Assert.Equal((3, 6, 4), (Road.elements.Count, Road.squares.Count, game.BuildingElements.Count));
        foreach (var square in Road.squares)
            foreach (var next in square.Neightbors)
            {
                Assert.Equal(1, Math.Abs(square.x - next.x) + Math.Abs(square.y - next.y));
                if (square.Parent != next.Parent) Assert.Equal(square.ColorIndex, next.ColorIndex);
            }
    }

    [Fact]
    public void Who_has_tried_a_towel_in_vain_is_shown_the_right_one_some_time()
    {
        Begin(3);
        var towel = game.BuildingElements[0];
        Drag(towel, towel.Middle + new Vector3(0, 0, 1));
        Assert.Empty(Hint.Way);
        Until(() => Hint.Way.Count > 0, 60);
    }

    [Fact]
    public void A_road_that_has_run_into_itself_at_both_ends_is_long_enough()
    {
        Begin(1000);
        while (Road.CanGrow)
        {
            Steps(2);
            var end = Road.Ends.First(open => Road.FreeSides(open).Count > 0);
            var towel = game.BuildingElements.First(offered => offered.Has(end.ColorIndex));
            towel.Object.Get<LogicColorsGameDraggableElement>()!.Place(Road.FindPossiblePosition(towel, end, World.Luck.Of(Road.FreeSides(end))));
        }
        Assert.InRange(Record.solvedParts, 3, 999);
        Until(() => game.car1.Drives, 90);
    }

    [Theory]
    [InlineData(1.5f, "FinishGame")]
    [InlineData(0.4f, "FinishGame2")]
    public void Three_taps_in_two_seconds_win_the_race_and_who_comes_second_goes_on_to_the_next_road_too(float tapsPerSecond, string end)
    {
        Begin(3);
        (Director.CurrentBlock!.HasLevels, Director.CurrentBlock.onFailure) = (true, new());
        for (var i = 0; i < 3; i++) Lay();
        Until(() => game.car1.Drives, 60);
        for (var i = 0; i < 60 * 40 && game.car1.Drives; i++)
        {
            if (i % (int)(60 / tapsPerSecond) == 0) Hands.Script.Tap(Spot.Of(900, 500));
            World.Step();
        }
        Assert.Equal(end, game.currentCommand);
        Until(() => Levels.Of(Director.CurrentBlock) == 1, 30);
    }

    [Fact]
    public void The_hand_leaves_who_taps_in_the_race_and_comes_back_when_he_stops()
    {
        Begin(3);
        for (var i = 0; i < 3; i++) Lay();
        Until(() => game.car1.Drives, 60);
        Hands.Script.Tap(Spot.Of(900, 500));
        Steps(30);
        Assert.Empty(Hint.Way);
        Until(() => Hint.Way.Count > 0, 4);
    }
}
