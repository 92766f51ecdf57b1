using Places.Games.Puzzles.TargetGame;

namespace Game.Tests.Games.Puzzles;

/// <summary>Balls, balloons, and how easy it is to hit one.</summary>
public sealed class TargetGameTests : BlockGameTest
{
    TargetGameController game = null!;

    TargetGameOutputParameters Record
    {
        get
        {
            game.RefreshOutputData(false);
            return (TargetGameOutputParameters)game.GetOutputParameters();
        }
    }

    TargetGameBall NextBall(TargetGameBall? last = null)
    {
        Until(() => game.currentBall is { } ball && ball != last && ball.Alive() is not null, 20);
        return game.currentBall!;
    }

    [Fact]
    public void Six_of_ten_blind_pulls_hit_a_balloon()
    {
        const int pulls = 100;
        game = Begin<TargetGameController>("TargetGame", $$"""{ "needTutor": false, "balls": {{pulls}} }""");
        var (hits, ball) = (0, (TargetGameBall?)null);
        for (var i = 0; i < pulls; i++)
        {
            ball = NextBall(ball);
            World.Seed((ulong)i);
            // From a short pull to one right across the corner of the picture: half a unit already gives the full strength.
            var (score, angle, power) = (Record.score, World.Luck.Float(0, 85) * Calc.ToRadians, MathF.Min(1, World.Luck.Float(0.15f, 1.5f) * 2));
            Steps(2);
            ball.Strike(new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * power);
            Until(() => ball.Alive() is null, 10);
            var hit = Record.score > score;
            if (hit) hits++;
            // The next one has the same balloons again.
            (game.balloonTypesArray[0], game.balloonTypesArray[1], game.balloonTypesArray[2]) = hit ? (5, 2, 1) : (4, 2, 2);
        }
        Assert.InRange(hits, 55, 70);
    }

    int[] Kinds => [.. Enum.GetValues<TargetGameBalloonType>().Select(type => game.CurrentBalloons.Count(balloon => balloon.Get<TargetGameBalloon>()!.Type == type))];

    [Fact]
    public void The_first_ball_shows_how_it_is_done_and_doesnt_count()
    {
        game = Begin<TargetGameController>("TargetGame");
        // Red still greets, and there is something to look at.
        Assert.Equal((null, 8), (game.currentBall, game.CurrentBalloons.Count));
        var shown = NextBall();
        var began = Clock.Now;
        Assert.Equal((true, 8, 0), (shown.isTutorBall, game.CurrentBalloons.Count, Record.tries));
        Until(() => game.CurrentBalloons.Count < 8, 10);
        var mine = NextBall(shown);
        // One ball follows, not two.
        Steps(200);
        Assert.Equal((mine, false, 1, 0), (game.currentBall, mine.isTutorBall, Record.tries, Record.score));
        Assert.Equal(Clock.Now - began, game.GetExitParameters()!.time, 0.1);
    }

    [Fact]
    public void Small_balloons_give_more_and_after_a_hit_there_are_more_of_them()
    {
        game = Begin<TargetGameController>("TargetGame", """{ "needTutor": false }""");
        var ball = NextBall();
        Assert.Equal([4, 2, 2], Kinds);
        foreach (var type in Enum.GetValues<TargetGameBalloonType>())
            ball.OnStrikeTriggerTarget.Send((ball, game.CurrentBalloons.First(balloon => balloon.Get<TargetGameBalloon>()!.Type == type)));
        Assert.Equal(6, Record.score);
        ball.OnFail.Send(ball);

        NextBall(ball);
        Assert.Equal([3, 2, 3], Kinds);
        Assert.Equal(TargetGameBalloonType.Small, game.CurrentBalloons[1].Get<TargetGameBalloon>()!.Type);
        Assert.NotEqual(TargetGameBalloonType.Big, game.CurrentBalloons[2].Get<TargetGameBalloon>()!.Type);
    }

    [Fact]
    public void A_tap_costs_no_ball_and_without_a_kicker_the_ball_flies_by_itself()
    {
        game = Begin<TargetGameController>("TargetGame", """{ "needTutor": false, "balls": 1 }""");
        var ball = NextBall();
        Steps(60);
        var middle = Camera.Main!.ToScreen(ball.Object.Position) with { Z = 0 };
        // At its edge, too.
        Hands.Script.Tap(middle + new Vector3(60, 30, 0));
        Steps(150);
        Assert.Equal((ball, false), (game.currentBall, ball.isLaunched));

        game.character.Active = false;
        Hands.Script.Press(middle).Move(middle + new Vector3(-250, 0, 0), 0.3f).Release();
        Steps(60);
        Assert.False(ball.isLaunched);
        Steps(60);
        Assert.True(ball.isLaunched);
        // Along the ground it hits nothing, and the game ends all the same.
        Until(() => game.currentCommand == "Complete2", 12);
        Assert.Equal((0, 1), (game.CountCurrentStars(), Record.tries));
    }
}
