using Game.Input.Dragging;
using Places.Games.Learning.ShapesGame;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the rocket with the hungry hatches.</summary>
public sealed class ShapesGameTests : BlockGameTest
{
    ShapesGameController game = null!;

    void Begin()
    {
        game = Begin<ShapesGameController>("ShapesGame");
        Steps(90);
    }

    ShapesGameRoundOutputParameters Record => ((ShapesGameOutputParameters)game.GetOutputParameters()).rounds[0];
    List<DraggableObject> Things => [.. game.LeftBorder1.Parent!.AllBelow<DraggableObject>()];

    void Drag(DraggableObject thing, int target)
    {
        Hands.Script.Drag(thing.Object, game.dragTargets[target].Object);
        Steps(60);
    }

    [Fact]
    public void A_hatch_eats_only_its_own_shape_and_the_last_thing_ends_the_game()
    {
        Begin();
        Assert.Equal(12, Things.Count);
        var first = Things[0];
        var (home, right) = (first.Object.Position, (int)first.objectType - 1);
        Drag(first, (right + 1) % 3);
        Assert.Equal((true, "WrongReaction"), (Calc.Near(home, first.Object.Position), game.currentCommand));
        Drag(first, right);
        Assert.Equal((11, "RightReaction"), (Things.Count, game.currentCommand));
        var entry = Record.shapes[first.index];
        Assert.Equal((2, 1, 1, 1), (entry.clicks, entry.userWrongCount, entry.userRightCount, Record.userRightCount));

        while (Things is [var next, ..]) Drag(next, (int)next.objectType - 1);
        Steps(40);
        Assert.Equal(("Complete", 12), (game.currentCommand, Record.userRightCount));
    }

    [Fact]
    public void After_five_mistakes_the_things_dance_that_the_hatch_would_eat()
    {
        Begin();
        var round = Things.First(thing => thing.objectType == ShapesGameShape.Circle);
        for (var i = 0; i < 5; i++) Drag(round, 2);
        Until(() => game.currentCommand == "ManyWrongReactions", 8);
        Assert.Equal((int)ShapesGameShape.Square, game.fsmOwner!.Object.Get<Blackboard>()!.Get<int>(ShapesGameController.ShapeIndex));
    }

    [Fact]
    public void Hints_ask_only_for_shapes_of_which_something_is_left()
    {
        Begin();
        while (Things.Find(thing => thing.objectType != ShapesGameShape.Triangle) is { } other) Drag(other, (int)other.objectType - 1);
        Until(() => game.currentCommand == "LongPause", 30);
        Assert.Equal((int)ShapesGameShape.Triangle, game.fsmOwner!.Object.Get<Blackboard>()!.Get<int>(ShapesGameController.ShapeIndex));
    }

    [Fact]
    public void A_script_can_end_the_game_before_all_is_eaten()
    {
        Begin();
        game.GameOverBad();
        Until(() => game.currentCommand != "Timeout", 20);
        Assert.Equal((false, false), (Record.success, game.currentCommand == "Timeout"));
        var left = Things.Count;
        Drag(Things[0], (int)Things[0].objectType - 1);
        Assert.Equal(12, left);
    }
}
