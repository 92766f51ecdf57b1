using Places.Games.Arcade.ScrollerGame;
using Places.Games.Arcade.Shared;

namespace Game.Tests.Games.Arcade;

/// <summary>The run through the birch wood.</summary>
public sealed class ScrollerGameTests : BlockGameTest
{
    ScrollerGameController game = null!;
    CharacterAnimationController runner = null!;

    ScrollerGameRoundOutputParameters Record => ((ScrollerGameOutputParameters)game.GetOutputParameters()).rounds![0];
    bool Jumps => runner.GetActiveAction<ActionScrollerJumpParabolic>() is not null;

    /// <summary>Lets him greet, and sends him off with a tap.</summary>
    void Start(string data)
    {
        game = Begin<ScrollerGameController>("ScrollerGame", data);
        runner = game.Host!.Object.Get<CharacterAnimationController>()!;
        Until(() => game.currentCommand == "Idle", 20);
        Steps(5);
        Tap();
        Until(() => game.background.GetPassedRange() > 0, 1);
    }

    static void Tap()
    {
        Hands.Script.Tap(Spot.Of(960, 540));
        Steps(12);
    }

    [Fact]
    public void A_jump_in_time_takes_him_over_and_the_goal_ends_the_run()
    {
        Start("""{ "rangeToComplete": 10 }""");
        Until(() =>
        {
            if (!Jumps && game.background.NextObstacle is { } next && next.Position.X - runner.Object.Position.X < 1.6f) Tap();
            return Record.success;
        }, 60);
        Assert.Equal((true, 3, 0), (Record.success, game.GetOutputParameters()!.starsResult, Record.userWrongCount));
        Assert.Equal(Record.prizesCollected, Record.userRightCount);
        Assert.InRange(Record.percentPassed, 1, 2);
    }

    [Fact]
    public void Neither_the_tap_that_sends_him_off_nor_the_next_one_cuts_him_short()
    {
        Start("{}");
        Tap();
        Steps(60);
        Assert.True(runner.HasJustSaid(Voices.Scroller_go));
    }

    /// <summary>Whoever never jumps falls over everybody. Being told once more what to do doesn't count as the end.</summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(6, 1)]
    public void After_too_many_falls_he_shares_the_strawberry(int fallsToLoose, int hints)
    {
        Start($$"""{ "rangeToComplete": 100, "fallsToLoose": {{fallsToLoose}}, "targetObject": 2 }""");
        Until(() => game.currentCommand == "Timeout", 100);
        Assert.Equal("Strawberry", game.background.GetDestination()!.Name);
        Assert.Equal(hints, Record.hints);
        // Somebody may still lie between the last fall and the strawberry.
        Assert.InRange(Record.userWrongCount, fallsToLoose, fallsToLoose + 1);
    }

    [Fact]
    public void Whatever_cuts_off_a_jump_he_runs_on_and_the_next_tap_counts()
    {
        Start("{}");
        Steps(30);
        Tap();
        Assert.True(Jumps);
        _ = new CharacterActionIdle(runner, BaseIdleTypeEnum.None, null, null, true);
        Steps(3);
        Assert.True(runner.HasActiveAction<ActionScrollerRun>());
        Assert.Equal(0, runner.Object.Position.Y);
        Tap();
        Assert.True(Jumps);
    }

    [Fact]
    public void Only_a_new_finger_on_the_picture_is_a_jump()
    {
        Start("{}");
        var button = Scenes.Opened[0].Find("Hud")!.AddButton(Pictures.ButtonRed, 0, 0, () => { }).Object;
        Steps(2);
        Tap();
        Assert.False(Jumps);
        button.Destroy();
        Hands.Script.Press(Spot.Of(900, 500));
        Steps(6);
        Assert.True(Jumps);
        Steps(100);
        Assert.False(Jumps);
    }

    [Fact]
    public void With_a_run_button_he_runs_while_it_is_held()
    {
        game = Begin<ScrollerGameController>("ScrollerGame", "{}");
        runner = game.Host!.Object.Get<CharacterAnimationController>()!;
        game.HintPlace.Add<BoxShape>(b => (b.Trigger, b.Size) = (true, Vector3.One));
        game.runButton = game.HintPlace.Add<InteractableObject>();
        Until(() => game.currentCommand == "Idle", 20);
        Steps(5);
        foreach (var _ in new[] { "sets off", "goes on" })
        {
            var way = game.background.GetPassedRange();
            Hands.Script.Press(game.HintPlace);
            Steps(30);
            Assert.InRange(game.background.GetPassedRange() - way, 0.7f, 1.1f);
            Hands.Script.Release();
            Steps(5);
            way = game.background.GetPassedRange();
            Steps(30);
            Assert.Equal(way, game.background.GetPassedRange());
        }
        Assert.False(Jumps);
    }
}
