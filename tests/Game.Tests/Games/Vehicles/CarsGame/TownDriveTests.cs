using Places.Games.Vehicles.CarsGame;
using Places.Games.Vehicles.Shared.Town;
using static Places.Games.Vehicles.Shared.Town.CarsGameDirection;

namespace Game.Tests.Games.Vehicles.CarsGame;

/// <summary>How cards become a drive, and how a car drives.</summary>
public sealed class TownDriveTests : GameTest
{
    /// <summary>A road to the right with a junction in its middle and a goal at its end; up from the junction the road ends.</summary>
    const string Fork = """
        . # D
        S # G
        door: Vavo
        way: right right
        """;

    static CarsGameLevel Build(string town)
    {
        var level = Town.ReadAll(town).Single().PutRoads(new SceneObject("Town"));
        level.Init();
        return level;
    }

    static CarsGameLevelElementRoad Road(CarsGameLevel level, int x, int y) => level.RoadElements.Select(road => road.Get<CarsGameLevelElementRoad>()!).Single(road => road.x == x && road.y == y);

    // Places are counted from the middle of the first tile.
    [Theory]
    [InlineData(true, new[] { Right, Right }, "1,0.135 2,0.135!")]
    [InlineData(false, new[] { Right, Right }, "1,-0.135 2,-0.135!")]
    [InlineData(true, new[] { Right, Up }, "0.865,0.135 0.865,0.5")]
    [InlineData(true, new[] { Right, Left }, "1,0.135 0.5,-0.135")]
    [InlineData(true, new[] { Right, Down, Up }, "1,0.135 x")]
    [InlineData(true, new[] { Right, Right, Right }, "1,0.135 2,0.135! x")]
    [InlineData(true, new[] { Down }, "x")]
    [InlineData(true, new CarsGameDirection[0], "")]
    public void A_car_keeps_to_its_lane_and_stops_where_no_road_goes_on(bool left, CarsGameDirection[] cards, string expected)
    {
        var level = Build(Fork);
        var start = Road(level, 0, 0);
        var steps = level.CreatePath(start, cards, left).Select(step =>
        {
            var to = step.target - start.Object.Position;
            return step.error ? "x" : FormattableString.Invariant($"{to.X:0.###},{to.Z:0.###}{(step.finish ? "!" : "")}");
        });
        Assert.Equal(expected, string.Join(' ', steps));
    }

    [Fact]
    public void Around_a_block_there_are_two_ways_with_as_many_cards()
    {
        var level = Build("""
            . # # # D
            S # . # G
            . # # # .
            door: Vavo
            way: right up right down right
            """);
        var ways = CarsGameLevel.FindWays(Road(level, 1, 1), 4).Select(way => string.Join(' ', way));
        Assert.Equal(["Up Right Down Right", "Down Right Up Right"], ways);
    }

    [Fact]
    public void After_a_drive_through_the_goal_a_car_reports_only_a_goal_that_it_reaches()
    {
        var level = Build("""
            . D .
            S G #
            door: Vavo
            way: right left right
            """);
        var car = TownCar.Create("#FFFFFF", "#FFFFFF", mail: false).Get<CarsGameCar>()!;
        (car.Level, car.Object.Position) = (level, Road(level, 0, 0).Object.Position);
        Steps(2);
        var reached = 0;
        car.FinishReached += _ => reached++;
        foreach (var (cards, expected) in new[] { (new[] { Right, Right }, 1), ([Right, Left], 2), ([Left], 2) })
        {
            car.ResetState();
            car.Init(cards, playerCar: true, null);
            Until(() => !car.Drives, 10);
            Assert.Equal((expected, false), (reached, car.CanFinish()));
        }
    }

    [Fact]
    public void Cars_that_touch_crash_together_and_each_tells_it_once()
    {
        var level = Build(Fork);
        var told = new List<string>();
        CarsGameCar[] cars = [Put("mine", 0, 0), Put("other", 2, 0)];
        Steps(2);
        cars[0].Init([Right, Right], playerCar: true, null);
        cars[1].Init([Left, Left], playerCar: false, null);
        Steps(180);
        Assert.Equal(["mine", "other"], told.Order());
        Assert.All(cars, car => Assert.False(car.Drives));

        CarsGameCar Put(string name, int x, int y)
        {
            var car = TownCar.Touches(TownCar.Create("#FFFFFF", "#FFFFFF", mail: false)).Get<CarsGameCar>()!;
            (car.Level, car.Object.Position) = (level, Road(level, x, y).Object.Position);
            car.Crashed += () => told.Add(name);
            return car;
        }
    }

    [Fact]
    public void All_towns_of_the_game_can_be_played_and_a_wrongly_drawn_one_is_left_out()
    {
        var text = Media.Find<string>(Texts.Towns)!;
        var towns = Town.ReadAll(text);
        Assert.Equal(text.Split("way:").Length - 2, towns.Count);
        Assert.Empty(Lines(() => towns = Town.ReadAll(text)));
        var complaints = Lines(() => towns = Town.ReadAll("""
            . . D
            S # G
            way: right up

            S # #
            way: right right

            . . D
            S + G
            way: right

            S # G
            way: right right

            . . D # .
            S # G # E
            way: right right
            other: left left
            """));
        Assert.Equal((0, 5), (towns.Count, complaints.Count));
    }
}
