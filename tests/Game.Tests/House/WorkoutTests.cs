/*
 * Checks how a number of jumps turns into stars, and that the space bar makes the trampoline jump
 * only while the clock runs.
 */
using Game.Input;
using Game.Play;
using Places.Garden.Workout;

namespace Game.Tests.House;

public sealed class WorkoutTests : GameTest
{
    /// <summary>
    /// Stars are counted in order up to the first count not reached. With "3 6 4", five jumps pass
    /// the 4 but not the 6 and bring one star; six bring all three. Null leaves the game's own
    /// counts, where five jumps are enough for three stars.
    /// </summary>
    [Theory]
    [InlineData(null, 4, 0), InlineData(null, 5, 3)]
    [InlineData("3 6 10", 2, 0), InlineData("3 6 10", 5, 1), InlineData("3 6 10", 9, 2), InlineData("3 6 10", 10, 3)]
    [InlineData("3 6 4", 5, 1), InlineData("3 6 4", 6, 3)]
    public void Jumps_bring_stars(string? needed, int jumps, int stars)
    {
        var game = new SceneObject("Workout").Add<WorkoutGameController>();
        game.InitData(needed?.Split(' ').Select((count, i) => ($"starScore{i + 1}", (object?)long.Parse(count))).ToDictionary());
        game.SetScore(jumps);
        Assert.Equal((stars, jumps), (game.CountCurrentStars(), ((WorkoutGameOutputParameters)game.GetOutputParameters()).jumps));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]    // the parents' page is open
    public void The_space_bar_jumps_unless_the_world_stands_still(int pace, int jumps)
    {
        ServiceLocator.Bind([typeof(AccelerationService)], new AccelerationService());
        var jumped = 0;
        new SceneObject("Trampoline").Add<Trampoline>(t => t.Jumper = new("Somebody") { Position = new(9, 0, 0) }).Jumped += () => jumped++;
        Steps(2);
        Clock.Scale = pace;
        Hands.Script.Type(Key.Space);
        Steps(10);
        Assert.Equal(jumps, jumped);
    }
}
