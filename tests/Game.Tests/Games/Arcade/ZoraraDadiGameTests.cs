/*
 * Climbs the beanstalk in its real scene, mostly by setting positions directly in place of long
 * play. Begin starts a block and returns once the game wants something of the player; tests that
 * look only at the built way or the star count skip the greeting. PutOver drops him on a chosen
 * platform, and the game then reacts by its own physics and commands. The outcome is read from the
 * record, the positions of both climbers and the current command.
 */
using Game.Characters;
using Places.Games.Arcade.ZoraraDadiGame;
using Places.Games.Arcade.ZoraraDadiGame.Climbers;
using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Game.Tests.Games.Arcade;

/// <summary>The climb up the beanstalk: what lies on the way, falls, and the two ways to its end.</summary>
public sealed class ZoraraDadiGameTests : BlockGameTest
{
    ZoraraDadiGameController game = null!;

    /// <summary>
    /// Asks the game anew each time, so it is usable only after one of the Begin methods has set
    /// the game.
    /// </summary>
    ZoraraDadiGameOutputParameters Record => (ZoraraDadiGameOutputParameters)game.GetOutputParameters();
    SceneObject Player => game.Character.Object;
    SceneObject Bot => game.SecondCharacter.Object;

    /// <summary>Begins with these values of a block, and taps the greeting away.</summary>
    void Begin(string data)
    {
        game = Begin<ZoraraDadiGameController>("ZoraraDadiGame", data);
        Steps(80);
        Hands.Script.Tap(Spot.Of(960, 300));
        Until(() => game.Wanted.Way is not null, 5);
    }

    /// <summary>Puts him over a platform, as if he had jumped there.</summary>
    void PutOver(ZoraraDadiGamePlatform platform) => (Player.Position, Player.Get<FlatBody>()!.Velocity) = (platform.Object.Position + new Vector3(0, 0.3f, 0), default);

    /// <summary>
    /// The three blocks differ in mode and difficulty: one has no random pieces at all, one has
    /// two, and one with difficulties far out of range still gets a way of three.
    /// </summary>
    [Theory]
    [InlineData("""{ "gameMode": 2 }""", 0, 20)]
    [InlineData("""{ "gameMode": 1, "startDifficulty": 0 }""", 2, 62)]
    [InlineData("""{ "startDifficulty": -3, "endDifficulty": 99 }""", 3, 85)]
    public void The_way_has_as_many_pieces_as_the_block_says_and_each_step_can_be_jumped(string data, int pieces, float height)
    {
        game = Begin<ZoraraDadiGameController>("ZoraraDadiGame", data);
        Steps(5);
        var way = game.CreatedPlatforms;
        Assert.Equal(pieces, game.StartPoint.AllBelow<ZoraraDadiGameLevelRandom>().Count);
        Assert.InRange(way[^1].Object.Position.Y, height - 12, height + 12);
        Assert.Equal((true, 1), (way[^1].finish, way.Count(platform => platform.finish)));
        // A platform's index is its place in the list, which other tests rely on when they pick
        // one by number.
        Assert.Equal(Enumerable.Range(0, way.Count), way.Select(platform => platform.index));
        var safe = way.Where(platform => !platform.badPlatform).Select(platform => platform.Object.Position.Y).ToList();
        // The lower bound of 0 also proves that the list is ordered by height. Bad platforms are
        // left out, so he can get to the top without ever using one.
        Assert.All(safe.Zip(safe.Skip(1)), step => Assert.InRange(step.Second - step.First, 0, 1.45f));
        // Each piece brings five stars.
        Assert.Equal(5 * pieces, game.StartPoint.AllBelow<ZoraraDadiGamePrize>().Count);
    }

    [Fact]
    public void He_keeps_his_distance_from_the_finger_and_a_press_on_a_button_doesnt_move_him()
    {
        Begin("""{ "gameMode": 2 }""");
        Steps(30);
        var x = Player.Position.X;
        // The finger rests for 0.3 seconds and the check comes after 12 steps, 0.2 seconds, so it
        // is still down and hasn't moved. He must not run to it.
        var finger = Hands.Script.Press(Spot.Of(1400, 300)).Wait(0.3f);
        Steps(12);
        Assert.Equal(x, Player.Position.X, 0.01f);
        finger.Move(Spot.Of(1544, 300), 0.1f).Wait(0.2f).Release();
        Steps(40);
        // The finger went 144 to the right, from 1400 to 1544, and that is 1 in the world.
        Assert.Equal(x + 1, Player.Position.X, 0.05f);
        Scenes.Opened[0].Find("Hud")!.AddButton(Pictures.ButtonHome, -700, 300, static () => { });
        Steps(2);
        // The button is 700 left of the middle and 300 from it in height, so (260, 840) hits it.
        // The drag that follows belongs to the button, even where it leaves it.
        Hands.Script.Press(Spot.Of(260, 840)).Move(Spot.Of(960, 500), 0.2f).Wait(0.1f).Release();
        Steps(40);
        Assert.Equal(x + 1, Player.Position.X, 0.05f);
    }

    /// <summary>
    /// An index above 20 leaves enough way below the leaf for him to be set back.
    /// </summary>
    [Fact]
    public void Who_falls_begins_again_lower_under_a_leaf_and_nobody_can_fall_out_of_the_kitchen()
    {
        Begin("""{ "gameMode": 1 }""");
        // Without a finger he keeps to his side of the way.
        var leaf = game.CreatedPlatforms.First(platform => platform.index > 20 && platform.canTeleportTo && MathF.Abs(platform.Object.Position.X - Player.Position.X) < 0.6f);
        PutOver(leaf);
        // He must really have landed, as the place where he begins again is measured from the
        // platform he touched last.
        Until(() => Player.Get<ZoraraDadiGameCharacter>()!.GetLastTouchPlatform() == leaf, 3);
        Steps(10);
        var height = leaf.Object.Position.Y;
        // Just below the border is enough to count as a fall.
        Player.Position = Player.Position with { Y = game.BottomBorder.Position.Y - 0.1f };
        Until(() => Record.falls == 1, 4);
        Until(() => game.Wanted.Way is not null, 9);
        Assert.InRange(Player.Position.Y, height - 9, height - 3);
        // Checked again after he is back, so that one fall isn't counted twice on the way.
        Assert.Equal(1, Record.falls);
    }

    [Fact]
    public void Both_meet_on_a_cloud_when_he_catches_her_also_while_he_is_falling()
    {
        Begin("""{ "gameMode": 0 }""");
        PutOver(game.CreatedPlatforms[20]);
        Steps(60);
        // Starts the fall without moving him, and half a second later he is still in it when he is
        // put onto her.
        game.OnCharacterFallDown();
        Steps(30);
        Player.Position = Bot.Position;
        Steps(3);
        var cloud = Player.Get<ZoraraDadiGameCharacter>()!.GetLastTouchPlatform();
        // Both must have the same cloud as their last platform, since the end places are taken
        // from it.
        Assert.Equal(("Big cloud", cloud), (cloud!.Object.Name, Bot.Get<ZoraraDadiGameCharacter>()!.GetLastTouchPlatform()));
        Until(() => game.currentCommand == "Complete", 6);
        // Nothing more is asked of the child while the ending plays.
        Assert.Null(game.Wanted.Way);
        Until(() => Record.success, 25);
        Assert.Equal(cloud.EndPlace1!.Position.Y, Player.Position.Y, 0.1f);
        Assert.Equal(cloud.EndPlace2!.Position.X, Bot.Position.X, 0.1f);
    }

    [Fact]
    public void At_the_top_he_jumps_to_his_place_and_she_comes_too()
    {
        Begin("""{ "gameMode": 2 }""");
        var moon = game.CreatedPlatforms[^1];
        PutOver(moon);
        Until(() => game.currentCommand == "Complete", 5);
        Assert.Equal(moon.EndPlace1!.Position.X, Player.Position.X, 0.1f);
        Until(() => Record.success, 25);
        // Compares her place and the share of the way together, each with its own tolerance.
        Assert.Equal((moon.EndPlace2!.Position.X, 1), (Bot.Position.X, Record.passedPercent), new Near());
    }

    [Fact]
    public void What_she_calls_as_she_drops_in_is_not_cut_off_by_her_own_cry()
    {
        Begin("""{ "gameMode": 0 }""");
        PutOver(game.CreatedPlatforms[20]);
        var voice = Bot.Get<CharacterPivot>()!.AudioSource!;
        // True only while a sound plays whose name contains "drop"; a silent source or one without
        // a sound gives false.
        bool Calls() => voice is { Playing: true, Sound.Name: var line } && line.Contains("drop", StringComparison.Ordinal);
        // She doesn't call each time.
        for (var i = 0; i < 40 && !Calls(); i++)
        {
            // The check comes half a second after the fall, when a cry that cut the line off would
            // have taken its place.
            game.SecondCharacter.FallOnPlatform();
            Steps(30);
        }
        Assert.True(Calls());
    }

    [Fact]
    public void A_cloud_into_which_he_falls_again_and_again_clears_the_way()
    {
        Begin("""{ "gameMode": 1, "startDifficulty": 4 }""");
        var cloud = game.StartPoint.AllBelow<ZoraraDadiGameObstacle>()[0];
        for (var i = 0; i < 20 && cloud.Alive() is not null; i++)
        {
            // Puts the cloud right under him each time, as he would otherwise not meet it again.
            // The loop ends when the cloud is gone, or after 20 rounds, and then the test fails.
            cloud.Object.Position = Player.Position - new Vector3(0, 0.6f, 0);
            Steps(40);
        }
        Assert.Null(cloud.Alive());
    }

    [Fact]
    public void The_first_climb_ends_for_a_child_who_doesnt_steer()
    {
        // No finger touches the screen after the greeting, so the way itself has to carry him up.
        Begin("""{ "gameMode": 1 }""");
        Until(() => Record.success, 100);
    }

    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(3, 0, 2)]
    [InlineData(4, 0, 1)]
    [InlineData(5, 0, 1)]
    [InlineData(6, 1, 2)]
    [InlineData(7, 1, 3)]
    public void Stars_depend_on_falls_and_prizes(int falls, int prizes, int stars)
    {
        game = Begin<ZoraraDadiGameController>("ZoraraDadiGame", """{ "gameMode": 2 }""");
        (Record.falls, Record.collectedPrizes) = (falls, prizes);
        Assert.Equal(stars, game.CountCurrentStars());
    }

    sealed class Near : IEqualityComparer<(float, float)>
    {
        /// <summary>
        /// Positions may differ by less than 0.1, the share of the way by less than 0.01.
        /// </summary>
        public bool Equals((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) < 0.1f && MathF.Abs(a.Item2 - b.Item2) < 0.01f;
        /// <summary>
        /// Nearly equal pairs must have equal hashes, and only a constant gives that.
        /// </summary>
        public int GetHashCode((float, float) pair) => 0;
    }
}
