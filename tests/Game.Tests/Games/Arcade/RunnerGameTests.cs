using Places.Games.Arcade.RunnerGame;

namespace Game.Tests.Games.Arcade;

/// <summary>The run round the little planet.</summary>
public sealed class RunnerGameTests : BlockGameTest
{
    const string Fast = "\"runSpeed\": 4, \"strafeSpeed\": 3";

    RunnerGameController game = null!;

    RunnerGameOutputParameters Record
    {
        get
        {
            game.RefreshOutputData(false);
            return (RunnerGameOutputParameters)game.GetOutputParameters();
        }
    }

    CharacterAnimationController Runner => game.character.Get<CharacterAnimationController>()!;
    bool Lies => Runner.HasActiveAction<ActionScrollerFall>();

    void Start(string data)
    {
        game = Begin<RunnerGameController>("RunnerGame", $"{{ {data} }}");
        Until(() => Runner.HasActiveAction<ActionRunnerRun>(), 20);
    }

    static void Press(InteractableObject pad) => pad.InjectInput(InputType.MouseDown);

    /// <summary>Presses the pad that the game wants, as soon as it wants it.</summary>
    void Steer()
    {
        if (game.Wanted.Way is [var spot]) Press(spot.Pixel.X < 960 ? game.leftButton : game.rightButton);
    }

    [Theory]
    [InlineData(5, 3, 4, 3, 3)]
    [InlineData(5, 1, 4, 1, 3)]
    [InlineData(5, 9, 9, 4, 4)]
    // Fewer than three lanes are three.
    [InlineData(1, 3, 4, 2, 2)]
    public void One_lane_is_always_free(int roads, int min, int max, int least, int most)
    {
        Start($"\"roadsCount\": {roads}, \"obstaclesMin\": {min}, \"obstaclesMax\": {max}");
        for (var i = 0; i < 100; i++) game.Move(4);
        Assert.NotEmpty(game.background.ObstacleGroups);
        Assert.All(game.background.ObstacleGroups, row =>
        {
            Assert.Equal(Math.Max(3, roads), row.Obstacles.Count);
            Assert.InRange(row.Obstacles.Count(thing => thing.Get<Bush>() is not null), least, most);
            if (row.Prize >= 0) Assert.Equal("Strawberry", row.Obstacles[row.Prize].Name);
        });
    }

    [Fact]
    public void Who_steers_well_gets_all_strawberries_and_never_falls()
    {
        Start($"\"roundsCount\": 4, \"obstaclesRangeMin\": 14, \"obstaclesRangeMax\": 15, \"prizeRatio\": 100, {Fast}");
        Until(() =>
        {
            Steer();
            return Record.prizesCollected == 4;
        }, 60);
        Assert.Equal(0, Record.falls);
        Until(() => game.GetOutputParameters()!.success, 30);
        Assert.Equal(3, game.GetOutputParameters()!.starsResult);
    }

    /// <summary>However he dashes to and fro, the first row on his list is the one that comes next.</summary>
    [Fact]
    public void Who_changes_lanes_in_the_middle_of_a_row_has_passed_it_once()
    {
        Start($"\"roundsCount\": 99, \"obstaclesMin\": 1, \"obstaclesMax\": 2, {Fast}");
        for (var i = 0; i < 100; i++)
        {
            Press(i / 2 % 2 == 0 ? game.leftButton : game.rightButton);
            Steps(18);
            if (Lies) continue;
            var ahead = game.background.ObstacleGroups.Count(row => row.Obstacles.Exists(thing => thing.Alive()?.Position.Z > 1));
            Assert.InRange(game.path.Count, ahead, ahead + 1);
        }
        Assert.True(game.background.ObstacleGroups[0].Angle > 50);
    }

    [Fact]
    public void Who_steps_aside_between_two_bushes_runs_past_them_first()
    {
        Start($"\"obstaclesMin\": 4, \"obstaclesMax\": 5, {Fast}");
        for (var rows = 0; rows < 4; rows++)
        {
            Until(() =>
            {
                Steer();
                return game.background.ObstacleGroups.Exists(row => row.Passed && game.background.RangeTo(row) is > 0 and < 1);
            }, 20);
            Press(game.currentRoad > 0 ? game.leftButton : game.rightButton);
            var (lane, from) = (game.GetCharacterPosition(game.currentRoad), game.character.Position);
            Until(() => Vector3.Distance(game.character.Position, lane) < 0.1f, 2);
            Assert.NotEqual(from.X, lane.X);
        }
        Assert.Equal(0, Record.falls);
    }

    [Fact]
    public void Whatever_cuts_off_a_fall_he_runs_on_and_has_fallen_once()
    {
        Start($"\"obstaclesMin\": 4, \"obstaclesMax\": 5, {Fast}");
        Until(() => Lies, 60);
        var before = Record.falls;
        Steps(10);
        _ = new CharacterActionIdle(Runner, BaseIdleTypeEnum.None, null, null, true);
        Steps(3);
        Assert.True(Runner.HasActiveAction<ActionRunnerRun>());
        Assert.Equal(before, Record.falls);
    }
}
