using Places.Games.Arcade.GroundScrollerGame;
using Places.Games.Arcade.Shared;

namespace Game.Tests.Games.Arcade;

/// <summary>The chase through the gallery, on a short carpet.</summary>
public sealed class GroundScrollerGameTests : BlockGameTest
{
    const float Middle = 8;

    GroundScrollerGameController game = null!;

    float Passed => game.background.GetPassedRange();
    bool Ended => game.GetOutputParameters()!.success;

    void Start(Action<GroundScrollerGameController>? settings = null)
    {
        game = Begin<GroundScrollerGameController>("GroundScrollerGame");
        game.rangeToComplete = (int)Middle * 2;
        game.rangeToFrase1 = 3;
        game.rangeToFrase2 = 5;
        game.rangeToFrase3 = 10;
        game.rangeToFrase4 = 12;
        settings?.Invoke(game);
        Until(() => game.currentCommand == "SayHelp5", 20);
        Steps(30);
    }

    /// <summary>Strokes back, one after the other.</summary>
    void Pull(int fingers, int strokes, bool mouse = false)
    {
        for (var stroke = 0; stroke < strokes && !Ended; stroke++)
        {
            for (var i = 0; i < fingers; i++)
            {
                var hand = Hands.Script.With(i);
                if (mouse) hand.WithMouse();
                hand.Drag(Spot.Of(1300, 300 + 100 * i), Spot.Of(800, 300 + 100 * i), 0.5f);
            }
            Steps(60);
        }
    }

    /// <summary>Holds the fingers on the glass and rubs.</summary>
    static void Rub(int fingers, int times)
    {
        for (var i = 0; i < fingers; i++)
        {
            var hand = Hands.Script.With(i).Press(Spot.Of(1200, 300 + 100 * i));
            for (var stroke = 0; stroke < times; stroke++) hand.Move(Spot.Of(900, 300 + 100 * i), 0.3f).Move(Spot.Of(1200, 300 + 100 * i), 0.3f);
        }
    }

    /// <summary>In the second half it takes two fingers, but a mouse has only one.</summary>
    [Theory]
    [InlineData(1, false, false)]
    [InlineData(2, false, true)]
    [InlineData(1, true, true)]
    public void Strokes_back_lead_to_the_end(int fingers, bool mouse, bool ends)
    {
        Start();
        Pull(1, 8);
        Assert.InRange(Passed, Middle, Middle + 6);
        Pull(fingers, 25, mouse);
        Assert.Equal(ends, Ended);
        if (ends) Assert.Null(((ScrollerGameOutputParameters)game.GetOutputParameters()!).rounds);
        else Assert.InRange(Passed, Middle, Middle + 6);
    }

    [Fact]
    public void Who_rubs_to_and_fro_without_lifting_arrives()
    {
        Start();
        Rub(2, 80);
        Until(() => Ended, 60);
    }

    [Fact]
    public void A_finger_that_only_lies_there_does_not_keep_the_help_away()
    {
        Start(g => (g.rangeToFrase1, g.rangeToFrase2, g.rangeToFrase3, g.rangeToFrase4) = (0.5f, 1, 1.5f, 15));
        Pull(1, 1);
        Hands.Script.Press(Spot.Of(900, 300));
        Steps(60 * 25);
        Assert.InRange(Passed, 0.5f, 6);
        Until(() => Passed > Middle, 15);
        // In the second half it is the child's turn again, and then he helps once more.
        Steps(60 * 10);
        Assert.InRange(Passed, Middle, Middle + 4);
        Until(() => Ended, 80);
    }

    [Fact]
    public void A_jerk_the_wrong_way_seats_both_in_the_jelly_and_then_he_can_run_again()
    {
        Start();
        Pull(1, 2);
        var falls = 0;
        game.FellBack += () => falls++;
        Hands.Script.Drag(Spot.Of(1200, 300), Spot.Of(800, 300), 0.4f).Drag(Spot.Of(500, 300), Spot.Of(1500, 300), 0.25f);
        Until(() => falls == 1, 2);
        var place = Passed;
        Steps(30);
        Assert.True(game.character2.HasActiveAction<ActionScrollerFallBack>());
        Assert.True(game.character.HasActiveAction<ActionScrollerFallBack>());
        Steps(150);
        Assert.InRange(Passed, place - 0.5f, place + 0.1f);
        Assert.Equal(0, game.character.Object.Position.Y, 0.01f);
        Pull(1, 1);
        Assert.True(Passed > place + 0.5f);
        Assert.Equal(1, falls);
    }

    [Fact]
    public void The_short_way_ends_at_the_obstacle()
    {
        Start(g => (g.fastEnd, g.rangeToComplete) = (true, 0));
        Until(() => Passed > 5, 20);
        Assert.False(Ended);
        var finish = new SceneObject("Finish") { Position = game.character.Object.Position };
        var obstacle = finish.Add<ScrollerGameObstacle>(o => o.isPrize = true);
        finish.Add<ScrollerGameObstaclePart>(p => p.BaseObstacle = obstacle);
        finish.Add<BoxShape>(b => b.Trigger = true);
        Until(() => Ended, 40);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void He_jumps_and_the_other_one_after_him(bool ontoSomething)
    {
        Start();
        Pull(1, 3);
        if (ontoSomething)
        {
            var stone = new SceneObject("Stone") { Position = game.character.Object.Position };
            stone.Add<ScrollerGameObstacle>();
            stone.Add<BoxShape>(b => b.Trigger = true);
        }
        game.Jump();
        game.Jump();
        Steps(20);
        Assert.True(game.character.HasActiveAction<ActionScrollerJump>());
        Assert.True(game.character2.HasActiveAction<ActionScrollerJump>());
        Assert.Equal(ontoSomething, Happens(() => game.character.HasActiveAction<ActionScrollerFall>(), within: 2));
        Until(() => game.character.HasActiveAction<ActionScrollerRun>() && game.character2.HasActiveAction<ActionScrollerRun>(), 4);
        // From then on he runs by himself.
        Until(() => Ended, 80);
    }

    [Fact]
    public void Somebody_in_the_background_runs_while_the_carpet_is_pulled()
    {
        var told = new List<string?>();
        Start(g =>
        {
            var owner = new SceneObject("Mouse").Add<GraphOwner>();
            owner.Plan = new(() => Act.Call(() => told.Add(owner.Board.Get<string>("externalCommand"))));
            (g.fsmOwnerSecondary, g.blackboardSecondary) = (owner, owner.Board);
        });
        told.Clear();
        Pull(1, 1);
        Steps(240);
        Assert.Equal(["Run", "Idle"], told);
    }
}
