using Places.Games.Puzzles.Match3DGame;

namespace Game.Tests.Games.Puzzles;

/// <summary>The rules of the heap of shoes.</summary>
public sealed class Match3DGameTests : BlockGameTest
{
    Match3DGameController game = null!;

    /// <summary>Begins with these values of a block.</summary>
    void Begin(string data, float seconds = 4)
    {
        game = Begin<Match3DGameController>("Match3DGame", data);
        while (game.Objects.Count == 0) World.Step();
        Steps((int)(seconds * 60));
    }

    Match3DGameOutputParameters Record => (Match3DGameOutputParameters)game.GetOutputParameters();

    Spot Pixel(SceneObject thing) => game.MainCamera.ToScreen(thing.Position) with { Z = 0 };

    /// <summary>Whatever lies on it is moved away first.</summary>
    void Carry(Match3DGameDraggableObject shoe)
    {
        shoe.ComeUp();
        Steps(60);
        Hands.Script.Drag(Pixel(shoe.Object), Pixel(game.place1.Object), 0.4f);
        Steps(60);
    }

    Match3DGameDraggableObject Other(Match3DGameDraggableObject shoe, bool same) => game.Objects.First(thing => thing != shoe && thing.Loose && thing.Type == shoe.Type == same);

    [Theory]
    [InlineData(7, 6)]
    [InlineData(24, 24)]
    [InlineData(80, 24)]
    public void Each_shoe_has_a_partner(int wanted, int shoes)
    {
        Begin($$"""{ "targetsCount": {{wanted}}, "timeout": 0 }""", 0);
        Assert.Equal((shoes, wanted / 2 * 2), (game.Objects.Count, Record.targetsCount));
        Assert.All(game.Objects.GroupBy(shoe => shoe.Type), pair => Assert.Equal(2, pair.Count()));
    }

    [Fact]
    public void Pairs_leave_the_heap_and_the_last_one_wins()
    {
        Begin("""{ "targetsCount": 4, "timeout": 0, "starScore3": 90 }""");
        var first = game.Objects[0];
        Carry(first);
        Assert.Equal((true, first), (game.GameIsActive(), game.place1.GetPlacedObject(0)));

        // What doesn't match flies back, and the first one stays.
        var stranger = Other(first, same: false);
        Carry(stranger);
        Steps(60);
        Assert.Equal((first, true, 4), (game.place1.GetPlacedObject(0), stranger.Loose, game.Objects.Count));

        Carry(Other(first, same: true));
        Steps(120);
        Assert.Equal((2, 1), (game.Objects.Count, Record.score));

        Carry(game.Objects[0]);
        Carry(Other(game.Objects[0], same: true));
        Steps(120);
        Assert.Equal((0, 2, 3, "FinishGame"), (game.Objects.Count, Record.score, game.CountCurrentStars(), game.currentCommand));
    }

    [Fact]
    public void When_the_time_is_over_nothing_can_be_taken_but_the_last_pair_still_counts()
    {
        Begin("""{ "targetsCount": 2, "timeout": 5 }""");
        var first = game.Objects[0];
        Carry(first);
        Carry(Other(first, same: true));
        Until(() => game.currentCommand == "FinishGame", 5);

        World.Clear();
        ServiceLocator.Clear();
        Restart();
        Begin("""{ "targetsCount": 4, "timeout": 2 }""");
        Carry(game.Objects[0]);
        Until(game.TimeEnded, 5);
        Steps(1);
        Assert.Equal("Timeout", game.currentCommand);
        Carry(game.Objects[1]);
        Assert.Null(game.place1.GetPlacedObject(1));
    }

    [Fact]
    public void No_refused_shoe_lands_on_the_place_again_or_leaves_the_room()
    {
        Begin("""{ "targetsCount": 24, "timeout": 0 }""");
        var first = game.Objects[0];
        Carry(first);
        for (var i = 0; i < 100; i++)
        {
            var shoe = World.Luck.Of(game.Objects.Where(thing => thing.Loose && thing.Type != first.Type).ToList());
            shoe.Object.Position = game.place1.Object.Position + new Vector3(0, World.Luck.Float(0.2f, 5), 0);
            Steps(70);
            Assert.Equal(first, game.place1.GetPlacedObject(0));
        }
        Steps(120);
        Assert.All(game.Objects.Where(thing => thing.Loose), shoe => Assert.True(Screen.Shows(Pixel(shoe.Object).Pixel), $"{shoe.Object} lies at {shoe.Object.Position}"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_heap_is_soon_at_rest_and_a_shoe_from_below_comes_at_once(ulong seed)
    {
        World.Seed(seed);
        Begin("""{ "targetsCount": 24, "timeout": 0 }""", 3);
        Assert.All(game.Objects, shoe => Assert.True(shoe.Object.Get<Body>()!.Velocity.Length() < 0.5f));

        var finger = new Vector3(900, 600, 0);
        Hands.Script.Drag(finger, finger, 1);
        Steps(2);
        var lowest = game.Objects.MinBy(shoe => shoe.Object.Position.Y)!;
        lowest.Object.Get<InteractableObject>()!.InjectInput(InputType.MouseDownOnTarget);
        Steps(18);
        Assert.InRange(Vector3.Distance(Pixel(lowest.Object).Pixel, finger), 0, 90);
    }
}
