using Places.Garden.Bombs;

namespace Game.Tests.Garden;

public sealed class BombsGameTests : GameTest
{
    readonly BombsGameController game;
    readonly List<int> counts = [];

    public BombsGameTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        game = new SceneObject("Bombs").Add<BombsGameController>();
        for (var i = 0; i < 5; i++)
        {
            game.bombs.Add(new SceneObject($"Bomb {i}").Add<BombController>());
            game.places.Add(new($"Place {i}") { Position = new(i, 1, 0) });
        }
        game.OnBombDestroyed += counts.Add;
        World.Step();
    }

    string Whole => string.Concat(game.bombs.Select(bomb => bomb.destroyed ? '-' : 'o'));

    [Fact]
    public void They_burst_in_turn_and_all_that_are_left_one_after_the_other()
    {
        for (var i = 0; i < 2; i++) game.Init(2);
        game.bombs[3].Init(0);
        game.bombs[3].Init(0);
        Assert.Equal("--o-o", Whole);
        game.Init(1);
        Steps(30);
        Assert.Equal("----o", Whole);
        Steps(30);
        Assert.Equal([1, 2, 3, 4, 5], counts);
        Steps(120);
        Assert.All(game.bombs, bomb => Assert.Null(bomb.Alive()));
        game.Init(0);
        game.Init(2);
        Steps(200);
        Assert.Equal(5, game.bombsDestroyed);
    }

    [Fact]
    public void They_fly_to_their_places_one_after_the_other()
    {
        game.Init(0);
        Steps(45);
        Assert.Equal((new Vector3(0, 1, 0), Vector3.Zero), (game.bombs[0].Object.Position, game.bombs[2].Object.Position));
        Steps(150);
        Assert.Equal(new(4, 1, 0), game.bombs[4].Object.Position);
    }
}
