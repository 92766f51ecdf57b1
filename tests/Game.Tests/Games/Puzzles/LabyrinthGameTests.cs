using Places.Games.Puzzles.LabyrinthGame;
using Places.Unplayed;
using static Places.Games.Puzzles.LabyrinthGame.MazeSpawnerHorizontal;

namespace Game.Tests.Games.Puzzles;

/// <summary>Hedges, drawn ways, keys and gates.</summary>
public sealed class LabyrinthGameTests : BlockGameTest
{
    LabyrinthGameController game = null!;

    MazeSpawnerHorizontal Maze => game.MazeSpawner;
    LabyrinthGameRoundOutputParameters Round => ((LabyrinthGameOutputParameters)game.GetOutputParameters()).rounds[game.currentRound];
    Vector3 Runner => game.Character.Object.Position;

    /// <summary>Begins with these values of a block, and waits until the child may draw.</summary>
    void Begin(string data)
    {
        game = Begin<LabyrinthGameController>("LabyrinthGame", data);
        Until(() => game.Wanted.Way is not null, 20);
    }

    static Spot Pixel(LabyrinthCell cell) => Camera.Main!.ToScreen(cell.Object.Position) with { Z = 0 };

    /// <summary>The shortest way between two cells, with both of them.</summary>
    static List<LabyrinthCell> Way(LabyrinthCell from, LabyrinthCell to, LabyrinthCell? behind = null)
    {
        if (from == to) return [to];
        foreach (var next in from.Neightbors) if (next != behind && Way(next, to, from) is { Count: > 0 } rest) return [from, .. rest];
        return [];
    }

    /// <summary>Draws with a sure finger.</summary>
    void Draw(params IReadOnlyList<LabyrinthCell> cells)
    {
        var finger = Hands.Script.Press(Pixel(cells[0]));
        foreach (var cell in cells.Skip(1)) finger = finger.Move(Pixel(cell), 0.15f);
        finger.Wait(0.05f).Release();
        Steps(9 * cells.Count + 6);
    }

    IEnumerable<LabyrinthCell> Cells => from x in Enumerable.Range(0, Maze.Columns) from y in Enumerable.Range(0, Maze.Rows) select Maze.GetCell(x, y);

    [Theory]
    [InlineData(MazeGenerationAlgorithm.PureRecursive)]
    [InlineData(MazeGenerationAlgorithm.RandomTree)]
    [InlineData(MazeGenerationAlgorithm.OldestTree)]
    [InlineData(MazeGenerationAlgorithm.RecursiveDivision)]
    public void One_way_leads_from_each_cell_to_each_other_one(MazeGenerationAlgorithm algorithm)
    {
        const int rows = 6, columns = 9;
        var maze = new MazeGenerator(rows, columns, algorithm);
        maze.Generate();
        var (reached, next, passages) = (new HashSet<(int, int)> { (0, 0) }, new Queue<(int, int)>([(0, 0)]), 0);
        while (next.TryDequeue(out var at))
        {
            var (row, column) = at;
            var cell = maze.Cell(row, column);
            foreach (var (wall, y, x) in new[] { (cell.WallLeft, row, column - 1), (cell.WallRight, row, column + 1), (cell.WallBack, row - 1, column), (cell.WallFront, row + 1, column) })
            {
                if (wall) continue;
                passages++;
                if (reached.Add((y, x))) next.Enqueue((y, x));
            }
        }
        // Each passage was counted from both sides.
        Assert.Equal((rows * columns, (rows * columns - 1) * 2), (reached.Count, passages));
    }

    [Fact]
    public void He_runs_the_drawn_way_out_through_the_gate_and_finds_somebody()
    {
        Begin("""{ "difficulty": 0, "rounds": 2 }""");
        Assert.Equal((4, 3, true), (Maze.Columns, Maze.Rows, Maze.GateIsOpen()));
        var (start, exit) = (Maze.GetCell(0, 0), Maze.GetExitCell());

        // A finger that goes through a hedge doesn't take the way with it.
        var behindHedge = Cells.First(cell => cell != start && !start.Neightbors.Contains(cell) && cell.x + cell.y == 1 || cell is { x: 1, y: 1 });
        Draw(start, behindHedge);
        Steps(60);
        Assert.Contains(start.Neightbors.Append(start), cell => Vector3.Distance(cell.Object.Position, Runner) < 0.1f);

        var from = Cells.MinBy(cell => Vector3.Distance(cell.Object.Position, Runner))!;
        var (way, before) = (Way(from, exit), Round.steps);
        Draw(way);
        Until(() => game.currentCommand == "Complete", 15);
        Assert.Equal((way.Count - 1, true, "Complete"), (Round.steps - before, Round.success, game.currentCommand));
        // Only the time in which the child could draw counts.
        Assert.Equal(Round.time, game.GetExitParameters()!.time);

        Until(() => game.currentRound > 0, 20);
        Assert.Equal((1, 0, false), (game.currentRound, Round.steps, Round.success));
    }

    [Fact]
    public void A_tap_on_the_way_to_a_key_neither_loses_the_key_nor_leads_through_a_hedge()
    {
        Begin("""{ "difficulty": 1, "gameMode": 1, "prizesMin": 1, "prizesMax": 2 }""");
        var key = Cells.Single(cell => cell.prize is not null);
        Assert.False(Maze.GateIsOpen());
        Draw(Way(Maze.GetCell(0, 0), key));
        // He is just bending down for it.
        while (Vector3.Distance(Runner, key.Object.Position) > 1.2f) World.Step();
        Steps(20);
        Assert.Equal(0, Round.prizesCollected);
        var back = key.Neightbors[0];
        Hands.Script.Tap(Pixel(back));
        Steps(5);

        var nearest = float.MaxValue;
        for (var i = 0; i < 400; i++)
        {
            World.Step();
            nearest = MathF.Min(nearest, Vector3.Distance(Runner, key.Object.Position));
        }
        Assert.Equal((1, true), (Round.prizesCollected, Maze.GateIsOpen()));
        Assert.InRange(nearest, 0, 0.1f);
    }

    [Fact]
    public void A_finger_that_comes_from_the_locked_gate_leads_him_like_any_other()
    {
        Begin("""{ "difficulty": 1, "gameMode": 1, "prizesMin": 1, "prizesMax": 2 }""");
        var start = Maze.GetCell(0, 0);
        Draw(Maze.GetExitCell(), start, start.Neightbors[0]);
        Steps(90);
        Assert.InRange(Vector3.Distance(Runner, start.Neightbors[0].Object.Position), 0, 0.1f);
    }

    [Fact]
    public void Who_only_taps_the_runner_is_shown_how_to_draw()
    {
        Begin("""{ "difficulty": 1 }""");
        for (var i = 0; i < 3; i++)
        {
            Hands.Script.Tap(Pixel(Maze.GetCell(0, 0)));
            Steps(30);
            Assert.True(Hint.Way.Count > 1);
        }
        // Who taps from cell to cell gets on, too, and need not be shown.
        Hands.Script.Tap(Pixel(Maze.GetCell(0, 0).Neightbors[0]));
        Steps(60);
        Assert.Empty(Hint.Way);
        Steps(40);
        Assert.InRange(Vector3.Distance(Runner, Maze.GetCell(0, 0).Neightbors[0].Object.Position), 0, 0.1f);
    }

    [Fact]
    public void Who_has_drawn_a_way_isnt_asked_for_one_any_more()
    {
        Begin("{}");
        Until(() => game.currentCommand == "SayHelp", 20);
        Draw([.. Way(Maze.GetCell(0, 0), Maze.GetExitCell()).Take(2)]);
        Assert.Equal("Idle", game.currentCommand);
    }

    [Fact]
    public void Who_lives_in_the_maze_answers_a_finger_and_is_in_nobodys_way()
    {
        Begin("""{ "difficulty": 1 }""");
        var home = Cells.Single(cell => cell.Object.GetBelow<MazeDweller>() is not null);
        var dweller = home.Object.GetBelow<MazeDweller>()!;
        var look = dweller.Object.Get<Sprite>()!;
        Hands.Script.Tap(Pixel(home));
        Steps(10);
        Assert.Equal(dweller.Answers, look.Picture!.Name);
        Steps(120);
        Assert.Equal(dweller.Rests, look.Picture!.Name);

        var way = Way(Maze.GetCell(0, 0), home);
        Draw(way);
        Until(() => Vector3.Distance(Runner, home.Object.Position) < 0.1f, 15);
        Assert.Equal(way.Count - 1, Round.steps);
        // He greets who comes, and leaves who stays in peace.
        Steps(150);
        Assert.Equal(dweller.Rests, look.Picture!.Name);
    }

    [Fact]
    public void An_upright_maze_is_open_at_its_foot_and_makes_room_for_the_next_one()
    {
        static MazeSpawnerVertical Build() => new SceneObject("Upright").Add<MazeSpawnerVertical>(m => m.WallCubes = m.FloorCubes = [new("Cube", () => new("Cube"))]);
        var (first, second) = (Build(), Build());
        Steps(2);
        Assert.Empty(second.Cubes);
        var places = first.Cubes.Select(cube => cube.LocalPosition).ToHashSet();
        // The frame has a gap of two blocks on each side of the lowest row.
        var missing = Enumerable.Range(0, 16).SelectMany(i => new Vector3[] { new(0, i, 0), new(15, i, 0), new(i, 0, 0), new(i, 15, 0) }).Where(place => !places.Contains(place));
        Assert.Equal([new(0, 1, 0), new(15, 1, 0), new(0, 2, 0), new(15, 2, 0)], missing);

        first.Object.DestroyNow();
        var third = Build();
        Steps(2);
        Assert.Equal(first.Cubes.Count, third.Cubes.Count);
    }

    [Fact]
    public void Without_keys_the_gate_is_open()
    {
        Begin("""{ "difficulty": 9, "gameMode": 1, "prizesMin": 0, "prizesMax": 0 }""");
        Assert.Equal((9, 6, true), (Maze.Columns, Maze.Rows, Maze.GateIsOpen()));
    }
}
