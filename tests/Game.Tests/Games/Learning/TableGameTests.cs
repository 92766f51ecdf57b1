using Places.Games.Learning.Shared;
using Places.Games.Learning.TableGame;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the house with a hundred windows.</summary>
public sealed class TableGameTests : BlockGameTest
{
    MathTableGameController game = null!;

    void Begin(MathTableGameMode mode, int rounds = 9, string small = "false")
    {
        game = Begin<MathTableGameController>("Math.TableGame", $$"""{ "gameMode": {{(int)mode}}, "rounds": {{rounds}}, "smallNumbers": {{small}} }""");
        DebugSettings.Instance.FastSpeak.Value = true;
        Steps(5);
    }

    MathTableGameRoundOutputParameters[]? Examples => ((MathTableGameOutputParameters)game.GetOutputParameters()).rounds;
    MathTableGameRoundOutputParameters Asked => Examples![game.currentRound];
    SceneObject Table => game.AdditionTable.Active ? game.AdditionTable : game.SubtractionTable;
    MathTableNumberImage Cell(int x, int y) => Table.AllBelow<MathTableNumberImage>().First(n => n.Object.Name.StartsWith("Cell", StringComparison.Ordinal) && (n.X, n.Y) == (x, y));
    MathTableNumberImage Tile(int number) => game.Canvas.Object.AllBelow<MathTableNumberImage>(sleeping: true).First(n => n.Object.Name == $"Answer{number}");
    static string Seen(MathTableNumberImage cell) => cell.Ciphers.Any(digit => digit.Object.Active) ? $"{cell.Number}" : "";

    void Drag(MathTableNumberImage tile, SceneObject goal)
    {
        Hands.Script.Drag(tile.Object, goal);
        Steps(45);
    }

    [Theory]
    [InlineData(MathTableGameMode.AdditionQuiz)]
    [InlineData(MathTableGameMode.SubtractionQuiz)]
    public void Each_answer_belongs_into_one_window_and_after_the_last_example_the_game_ends(MathTableGameMode mode)
    {
        Begin(mode);
        var plus = mode == MathTableGameMode.AdditionQuiz;
        Assert.Equal(Enumerable.Range(1, 9), Examples!.Select(e => plus ? e.num2 : e.answer).Order());
        Assert.Single(Examples!.Select(e => plus ? e.num1 : e.num2).Distinct());
        Assert.All(Examples!, e => Assert.Equal(e.answer, plus ? e.num1 + e.num2 : e.num1 - e.num2));

        var (first, tile) = (Asked, Tile(Asked.answer));
        var home = tile.Object.LocalPosition;
        // Beside the table it's no answer, and the wrong lantern is a mistake. Both bounce home.
        Drag(tile, game.QuestionCloud);
        Assert.Equal(0, first.userWrongCount);
        var other = Tile(first.answer == 1 ? 2 : 1);
        Drag(other, Cell(first.num1, plus ? first.num2 : -first.num2).Object);
        Assert.Equal((1, "", first), (first.userWrongCount, Seen(Cell(first.num1, plus ? first.num2 : -first.num2)), Asked));
        Steps(60);
        Assert.Equal(home, tile.Object.LocalPosition);

        foreach (var example in Examples!)
        {
            // A sum has two windows, and either is right.
            var (x, y) = plus ? (example.num2, example.num1) : (example.num1, -example.num2);
            Drag(Tile(example.answer), Cell(x, y).Object);
            Assert.Equal($"{example.answer}", Seen(Cell(x, y)));
            if (plus) Assert.Equal($"{example.answer}", Seen(Cell(y, x)));
            Assert.False(Tile(example.answer).Object.Active);
        }
        Until(() => game.GetOutputParameters()!.success, 20);
    }

    [Theory]
    [InlineData(MathTableGameMode.AdditionQuiz, 16 / 9f)]
    [InlineData(MathTableGameMode.AdditionQuiz, 4 / 3f)]
    [InlineData(MathTableGameMode.SubtractionQuiz, 16 / 9f)]
    [InlineData(MathTableGameMode.SubtractionQuiz, 4 / 3f)]
    public void With_small_numbers_all_windows_are_large_and_nothing_hangs_before_them(MathTableGameMode mode, float shape)
    {
        Screen.Shape(ScreenTurn.Landscape, shape);
        Begin(mode, small: "true");
        Assert.Equal(5, Examples!.Length);
        var windows = Places(Table.AllBelow<MathTableNumberImage>().Select(n => n.Object).Where(o => o.Name.StartsWith("Cell", StringComparison.Ordinal)));
        var lanterns = Places(game.Canvas.Object.AllBelow<MathfTableGameDraggableAnswer>().Select(a => a.Object));
        float window = Apart(windows), lantern = Apart(lanterns);
        Assert.InRange(window, 130 - 0.1f, 400);
        Assert.InRange(lantern, 0.09f * Screen.Height, 400);
        Assert.All(windows, place => Assert.True(Screen.Shows(place + new Vector3(window, window, 0) / 2.1f) && Screen.Shows(place - new Vector3(window, window, 0) / 2.1f)));
        Assert.All(lanterns, place => Assert.True(windows.Min(w => MathF.Max(MathF.Abs(w.X - place.X), MathF.Abs(w.Y - place.Y))) > (window + lantern) / 2 - 6));

        static List<Vector3> Places(IEnumerable<SceneObject> things) => [.. things.Select(thing => Spot.OnScreen(thing))];
        static float Apart(List<Vector3> places) => places.Skip(1).Min(place => Vector3.Distance(place, places[0]));
    }

    [Fact]
    public void All_who_were_woken_play_together_in_the_end()
    {
        Begin(MathTableGameMode.AdditionQuiz, rounds: 4, small: "true");
        foreach (var example in Examples!) Drag(Tile(example.answer), Cell(example.num1, example.num2).Object);
        Until(() => Musicians == 4, 30);
        Assert.False(game.GetOutputParameters()!.success);
        Until(() => game.GetOutputParameters()!.success, 30);
    }

    int Musicians => Table.Parent!.Children.Count(child => child.Name.StartsWith("Player", StringComparison.Ordinal));

    public override void Dispose()
    {
        Screen.Shape(ScreenTurn.Landscape);
        GC.SuppressFinalize(this);
        base.Dispose();
    }

    [Fact]
    public void Who_does_nothing_sees_a_hand_that_carries_the_right_lantern_to_its_window()
    {
        Begin(MathTableGameMode.AdditionQuiz);
        Until(() => game.currentCommand == "Idle", 60);
        // He has stopped talking.
        Assert.False(Happens(() => Hint.Way.Count > 0, within: 4));
        Until(() => Hint.Way.Count > 0, 2);
        Assert.Equal([Spot.OnScreen(Tile(Asked.answer).Object), Spot.OnScreen(Cell(Asked.num1, Asked.num2).Object)], Hint.Way.Select(spot => spot.Pixel));
    }

    [Fact]
    public void A_header_is_a_wrong_answer_and_a_lantern_that_leaves_the_screen_comes_home()
    {
        Begin(MathTableGameMode.AdditionQuiz, rounds: 99);
        Assert.Equal(9, Examples!.Length);
        var tile = Tile(7);
        var home = tile.Object.LocalPosition;
        Drag(tile, Cell(7, 0).Object);
        Assert.Equal(1, Asked.userWrongCount);
        Steps(60);
        Hands.Script.Press(tile.Object).Move(Spot.Of(-400, 300), 0.2f).Release();
        Steps(100);
        Assert.Equal((1, home), (Asked.userWrongCount, tile.Object.LocalPosition));
    }

    [Theory]
    [InlineData(MathTableGameMode.AdditionDemo, 3, 5, "8")]
    [InlineData(MathTableGameMode.SubtractionDemo, 13, -6, "7")]
    public void A_tap_lights_the_way_to_one_number(MathTableGameMode mode, int x, int y, string answer)
    {
        Begin(mode);
        Hands.Script.Tap(Cell(x - 1, y).Object);
        Steps(20);
        Hands.Script.Tap(Cell(x, y).Object);
        Steps(20);
        Assert.Equal(("", answer), (Seen(Cell(x - 1, y)), Seen(Cell(x, y))));
        Assert.Null(Examples);
        game.ClearSelection();
        // Whoever has seen enough may go, and pressing twice doesn't take longer.
        for (var i = 0; i < 60 * 20 && !game.GetOutputParameters()!.success; i++)
        {
            if (i % 20 == 0) game.OnVideoButton();
            World.Step();
        }
        Assert.True(game.GetOutputParameters()!.success);
    }
}
