using Places;
using Places.Games.Puzzles.LettersGameWithDiceTest;

namespace Game.Tests.Games.Puzzles;

/// <summary>The soft die on its table.</summary>
public sealed class DiceTests : GameTest
{
    static (DiceGameCube Die, SceneObject Table) Put()
    {
        var table = new SceneObject("Table");
        table.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(20, 1, 20)));
        SceneObject Border(float x, float z) => new("Border", table) { LocalPosition = new(x, 0, z) };
        var controller = SoftDie.Put(table, d => (d.LeftBorder, d.RightBorder, d.UpBorder, d.DownBorder) = (Border(-1, 0), Border(1, 0), Border(0, 1), Border(0, -1)));
        controller.ThrowDice();
        World.Step();
        return (controller.Dice, table);
    }

    [Fact]
    public void It_lies_still_after_three_seconds_and_shows_each_number()
    {
        var (counts, seconds) = (new int[7], new List<float>());
        for (var seed = 0; seed < 100; seed++)
        {
            World.Seed((ulong)seed);
            var (die, table) = Put();
            Steps(20);
            var (done, frames) = (false, 0);
            die.MoveComplete += () => done = true;
            // From the height at which it is carried.
            die.Object.Position += Vector3.UnitY;
            die.Throw();
            for (; !done && frames < 600; frames++) World.Step();
            counts[die.GetResult()]++;
            seconds.Add(frames / 60f);
            table.DestroyNow();
        }
        seconds.Sort();
        Assert.InRange(seconds[90], 2, 3);
        Assert.InRange(seconds[99], 2, 4.5f);
        Assert.All(counts[1..], count => Assert.InRange(count, 8, 28));
    }

    [Fact]
    public void It_follows_the_finger_over_its_table_and_can_be_thrown_once()
    {
        SceneList.Fill();
        Scenes.Open("LettersGameWithDiceTest");
        Until(() => Scenes.Find("Die") is not null, 30);
        Steps(60);
        var die = Scenes.Find("Die")!.Get<DiceGameCube>()!;
        var rest = die.Object.Position;
        var finger = Hands.Script.Press(Camera.Main!.ToScreen(rest) with { Z = 0 }).Move(new Vector3(1900, 900, 0), 0.5f);
        Steps(120);
        // Far away at the right, but no farther than its borders.
        var held = die.Object.Position;
        Assert.True(Vector3.Distance(new(die.RightBorder.Position.X, rest.Y + 1, die.UpBorder.Position.Z), held) < 0.1f, $"{held}");

        finger.Release();
        Steps(6);
        var body = die.Object.Get<Body>()!;
        Assert.True(body.Velocity.Y > 1, $"{body.Velocity}");
        die.Throw();
        Steps(20);
        Assert.True(body.Velocity.Y < 1, $"{body.Velocity}");
    }

    [Fact]
    public void Vavos_ball_bursts_the_balloon_and_breakfast_comes_down()
    {
        SceneList.Fill();
        Scenes.Open("LettersGameWithDiceTest");
        Until(() => Scenes.Find("Small target") is not null, 10);
        var target = Scenes.Find("Small target")!.Get<SmallTargetGameController>()!;
        target.Init(0);
        Steps(40);
        Assert.Equal((true, true), (target.Balloon.Active, Vector3.Distance(target.BalloonEndPosition.Position, target.Balloon.Position) < 0.01f));
        // A push from the side doesn't move the ball from his feet.
        target.Ball.Get<Body>()!.Velocity = new(3, 0, 0);
        Steps(10);
        Assert.Equal(target.BallStartPosition.Position.X, target.Ball.Position.X, 0.01f);

        target.Init(2);
        Steps(150);
        Assert.True(target.Balloon.Active);
        target.Character.Angles = new(0, -90, 0);
        target.Init(1);
        Steps(150);
        Assert.False(target.Balloon.Active);
        Steps(90);
        Assert.True(Scenes.Find("Breakfast")!.Get<Breakfast>()!.Served);
    }
}
