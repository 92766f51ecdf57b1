using Places.Games.Learning.GeometryGame;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the beach with the hermit crabs.</summary>
public sealed class GeometryGameTests : BlockGameTest
{
    GeometryGameController game = null!;

    /// <summary>Begins with these values of a block, and waits until the wave has taken the houses.</summary>
    void Begin(string data)
    {
        game = Begin<GeometryGameController>("GeometryGame", data);
        AwaitHouses();
    }

    void AwaitHouses()
    {
        Until(() => game.Wanted.Way?.Count > 0, 60);
        Steps(100);
    }

    GeometryGameOutputParameters Record => (GeometryGameOutputParameters)game.GetOutputParameters();
    GeometryGameFigure PlaceFor(float size) => game.Places.First(place => Calc.Near(place.Size, size));

    void Drag(GeometryGameFigure house, GeometryGameFigure place)
    {
        Hands.Script.Drag(house.Object, place.Object);
        Steps(50);
    }

    [Fact]
    public void A_house_stays_only_on_the_crab_of_its_size()
    {
        Begin("""{ "rounds": 2 }""");
        Assert.Equal([1, 1.5f, 2, 2.5f, 3, 3.5f], game.Places.Select(place => place.Size));
        var house = game.Figures.First(figure => Calc.Near(figure.Size, 2));

        // In a house that is too big the crab gets lost for a while.
        Drag(house, PlaceFor(1));
        Assert.Equal((false, "WrongReaction"), (PlaceFor(1).crab.Active, game.currentCommand));
        Steps(120);
        Assert.Equal((true, true), (PlaceFor(1).crab.Active, Calc.Near(house.basePos, house.Object.LocalPosition)));
        Drag(house, PlaceFor(3));
        Steps(60);
        Assert.Equal((true, false), (Calc.Near(house.basePos, house.Object.LocalPosition), house.placed));

        Drag(house, PlaceFor(2));
        Assert.Equal((true, false, true), (house.placed, PlaceFor(2).crab.Active, house.crab.Active));
        Assert.Equal((2, 1, 2), (Record.userWrongCount, Record.userRightCount, game.CountCurrentStars()));
    }

    [Fact]
    public void The_neighbours_come_and_the_game_ends_also_while_somebody_carries_the_friend_about()
    {
        Begin("""{ "rounds": 2, "figuresCount": 2 }""");
        Hands.Script.With(finger: 3).Press(game.Host!.Object).Move(Spot.Of(400, 700), 0.5f).Wait(90).Release();
        for (var round = 0; round < 2; round++)
        {
            foreach (var house in game.Figures.ToList()) Drag(house, PlaceFor(house.Size));
            if (round == 0) AwaitHouses();
        }
        Steps(60 * 12);
        Assert.Equal((true, 4), (Record.success, Record.userRightCount));
    }

    [Theory]
    [InlineData("""{ "rounds": 3, "gameMode": 1 }""", 3, 6)]
    [InlineData("""{ "rounds": 99, "figuresCount": 2 }""", 6, 2)]
    [InlineData("""{ "rounds": 0, "figuresCount": 99 }""", 1, 6)]
    public void Each_round_has_another_kind_and_the_last_one_ends_the_game(string data, int rounds, int houses)
    {
        Begin(data);
        var kinds = new HashSet<string>();
        for (var round = 0; round < rounds; round++)
        {
            Assert.Equal(houses, game.Figures.Count);
            kinds.Add(game.fsmOwner!.Object.Get<Blackboard>()!.Get<string>(GeometryGameController.Kind)!);
            foreach (var house in game.Figures.ToList()) Drag(house, PlaceFor(house.Size));
            Assert.Equal(round < rounds - 1 ? "SayHelp3" : "FinishGame", game.currentCommand);
            if (round < rounds - 1) AwaitHouses();
        }
        Assert.Equal((rounds, rounds * houses), (kinds.Count, Record.userRightCount));
    }
}
