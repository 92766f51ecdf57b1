using Places.Games.Learning.Shared;

namespace Game.Tests.Games.Learning.Shared;

public sealed class AdditionGameMoveEffectTests : GameTest
{
    [Fact]
    public void Only_the_last_move_arrives()
    {
        new SceneObject("Heart").Add<CoroutineService>();
        var arrived = "";
        var bar = new SceneObject("Bar", new("Table") { Position = new(5, 5, 0) });
        var move = bar.Add<AdditionGameMoveEffect>();
        move.MoveTo(new(100, 0, 0), () => arrived += "first");
        Steps(11);
        // It falls faster and faster, and reaches the place for the first time after a bit more than a third of the half second.
        Assert.InRange(bar.LocalPosition.X, 95, 101);
        Steps(3);
        Assert.InRange(bar.LocalPosition.X, 75, 90);

        move.MoveTo(new(0, 40, 0), () => arrived += "second");
        Steps(31);
        Assert.Equal((new(0, 40, 0), "second"), (bar.LocalPosition, arrived));

        move.MoveTo(new(100, 0, 0), () => arrived += "third");
        Steps(5);
        move.Cancel();
        var taken = bar.LocalPosition;
        Steps(31);
        Assert.Equal((taken, "second"), (bar.LocalPosition, arrived));
    }
}
