/*
 * Moves a scroller world by hand and checks what it spawns, announces and lets go. Make builds a
 * world with fixed distances from three templates and Run pushes it along in steps of 0.1, so the
 * metres passed decide what must be there. The tests read the outcome from the world's obstacle
 * list, which holds prizes and the destination too, and from a counter raised by the jump
 * callback. The last test does without that world and checks a repeating strip alone.
 */
using Places.Games.Arcade.Shared;

namespace Game.Tests.Games.Arcade.Shared;

/// <summary>What comes along in a world that moves past somebody, and when.</summary>
public sealed class ScrollerGameBackgroundTests : GameTest
{
    static readonly Template
        Mole = new("Mole", () => new SceneObject("Mole").Add<ScrollerGameObstacle>().Object),
        Berry = new("Berry", () => new SceneObject("Berry").Add<ScrollerGamePrize>().Object),
        Strawberry = new("Strawberry", () => new SceneObject("Strawberry").Add<ScrollerGameStrawberry>().Object);

    int told;

    ScrollerGameBackground Make(Action<ScrollerGameBackground>? settings = null)
    {
        // Each minimum equals its maximum, which takes chance out of the distances: obstacles come
        // every 5, prizes every 1, both after a pause of 2.
        var world = new SceneObject("World").Add<ScrollerGameBackground>(w =>
        {
            (w.ObstacleOriginals, w.PrizesOriginals, w.DestinationOriginals) = ([new(Mole)], [new(Berry)], [Strawberry]);
            (w.ObstaclesSpawnRangeMin, w.ObstaclesSpawnRangeMax, w.PrizesSpawnRangeMin, w.PrizesSpawnRangeMax) = (5, 5, 1, 1);
            // Both kinds appear at the same point, x = 9, which is why a berry that comes with a
            // mole has to be lifted.
            w.ObstaclesSpawnPoint = w.PrizesSpawnPoint = new SceneObject("There") { Position = new(9, 0, 0) };
            (w.character, w.destinationPlace, w.spawnPauseRange, w.prizesEnabled) = (new SceneObject("Runner"), new SceneObject("End"), 2, true);
            w.OnNeedJump = () => told++;
            settings?.Invoke(w);
        });
        Steps(1);
        return world;
    }

    static void Run(ScrollerGameBackground world, float metres)
    {
        for (var i = 0; i < metres * 10; i++) world.Move(new(0.1f, 0, 0));
    }

    static int Count(ScrollerGameBackground world, Template kind) => world.Obstacles.Count(thing => thing.Name == kind.Name);

    [Fact]
    public void After_a_pause_things_come_along_until_the_end_is_there()
    {
        var world = Make();
        Run(world, 2);
        Assert.Empty(world.Obstacles);
        Run(world, 0.2f);
        Assert.Equal((1, 6), (Count(world, Mole), Count(world, Berry)));
        // One that appears together with an obstacle hangs over it.
        Assert.Contains(world.Obstacles, thing => thing.Name == "Berry" && MathF.Abs(thing.Position.Y - 0.6f) < 0.05f);
        Run(world, 40);
        Assert.All(world.Obstacles, thing => Assert.InRange(thing.Position.X, -12, 9));
        // Things live from x = 9 down to -12, a stretch of 21, and at one mole every 5 that holds
        // four or five.
        Assert.InRange(Count(world, Mole), 4, 5);

        world.PlaceDestination();
        Run(world, 5);
        Assert.Equal("Strawberry", world.GetDestination()?.Name);
        Assert.False(world.DestinationIsReached());
        Run(world, 9);
        Assert.True(world.DestinationIsReached());
        Assert.Equal("Strawberry", world.Obstacles[^1].Name);
        // The sum of all the runs: 2 + 0.2 + 40 + 5 + 9.
        Assert.Equal(56.2f, world.GetPassedRange(), 0.1f);
    }

    [Fact]
    public void Each_obstacle_is_announced_once_and_a_jump_takes_all_that_are_near()
    {
        var world = Make();
        Run(world, 7);
        Assert.Equal(0, told);
        Run(world, 8);
        Assert.Equal(2, told);
        world.CharacterJump();
        // Berries have no obstacle component, so OfType drops their nulls. The third mole is still
        // too far off to be taken by the jump.
        Assert.Equal([true, true, false], world.Obstacles.Select(thing => thing.Get<ScrollerGameObstacle>()).OfType<ScrollerGameObstacle>().Select(o => o.AlreadyJumped));
    }

    [Fact]
    public void A_world_without_templates_stays_empty_and_one_without_listeners_is_silent()
    {
        // These settings run last in Make and so replace its templates and its listener.
        var world = Make(w => (w.ObstacleOriginals, w.PrizesOriginals, w.OnNeedJump) = ([], [], null));
        Run(world, 30);
        Assert.Empty(world.Obstacles);
    }

    [Fact]
    public void A_strip_repeats_without_a_gap()
    {
        var piece = new SceneObject("Tree") { Position = new(1, 0, 0) };
        var strip = new SceneObject("Strip").Add<ScrollerGameBackgroundElement>(e => (e.BaseObject, e.Width, e.Speed, e.plusCount) = (piece, 4, 0.5f, 2));
        piece.MoveUnder(strip.Object);
        Steps(1);
        // Two more pieces on either side of x = 1, each 4 apart, make five.
        Assert.Equal([-7f, -3, 1, 5, 9], strip.Object.Children.Select(tree => tree.Position.X).Order());
        strip.Move(2);
        // At speed 0.5 a move of 2 shifts the strip by 1. Standing at 3 instead of -1 is one whole
        // width of 4 away, so the row looks the same.
        Assert.Equal(3, strip.Object.Position.X);
    }
}
