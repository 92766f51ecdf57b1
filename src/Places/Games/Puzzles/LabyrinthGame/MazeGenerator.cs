namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>A cell of a maze, and on which sides it has a wall.</summary>
public sealed class MazeCell
{
    public bool WallRight { get; set; }
    public bool WallFront { get; set; }
    public bool WallLeft { get; set; }
    public bool WallBack { get; set; }
    public int x { get; set; }
    public int y { get; set; }
}

/// <summary>Carves a maze in which exactly one way leads from each cell to each other one.</summary>
public sealed class MazeGenerator(int rows, int columns, MazeSpawnerHorizontal.MazeGenerationAlgorithm algorithm)
{
    readonly MazeCell[,] cells = new MazeCell[rows, columns];

    public MazeCell Cell(int row, int column) => cells[row, column];

    public void Generate()
    {
        var divides = algorithm == MazeSpawnerHorizontal.MazeGenerationAlgorithm.RecursiveDivision;
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                cells[row, column] = new()
                {
                    WallLeft = !divides || column == 0, WallRight = !divides || column == columns - 1, WallBack = !divides || row == 0, WallFront = !divides || row == rows - 1
                };
        if (divides) Divide(0, 0, columns, rows);
        else Grow();
    }

    /// <summary>Adds one cell after the other to those that are connected already. Which of them it goes on from decides how long the dead ends are.</summary>
    void Grow()
    {
        var reached = new HashSet<(int Row, int Column)> { (0, 0) };
        var active = new List<(int Row, int Column)> { (0, 0) };
        while (active.Count > 0)
        {
            var at = algorithm switch
            {
                MazeSpawnerHorizontal.MazeGenerationAlgorithm.RandomTree => World.Luck.Int(0, active.Count),
                MazeSpawnerHorizontal.MazeGenerationAlgorithm.OldestTree => 0,
                _ => active.Count - 1
            };
            var (row, column) = active[at];
            var free = new[] { (row - 1, column), (row + 1, column), (row, column - 1), (row, column + 1) }.Where(next => IsInside(next) && !reached.Contains(next)).ToList();
            if (free.Count == 0)
            {
                active.RemoveAt(at);
                continue;
            }
            var chosen = World.Luck.Of(free);
            SetWall(row, column, chosen.Item1, chosen.Item2, false);
            reached.Add(chosen);
            active.Add(chosen);
        }
    }

    bool IsInside((int Row, int Column) cell) => cell.Row >= 0 && cell.Row < rows && cell.Column >= 0 && cell.Column < columns;

    /// <summary>Cuts a free room in two by a wall with one door, and then both halves.</summary>
    void Divide(int left, int back, int width, int depth)
    {
        if (width < 2 || depth < 2) return;
        if (width > depth || width == depth && World.Luck.Likely(0.5f))
        {
            var (wall, door) = (World.Luck.Int(left + 1, left + width), World.Luck.Int(back, back + depth));
            for (var row = back; row < back + depth; row++) if (row != door) SetWall(row, wall - 1, row, wall, true);
            Divide(left, back, wall - left, depth);
            Divide(wall, back, left + width - wall, depth);
        }
        else
        {
            var (wall, door) = (World.Luck.Int(back + 1, back + depth), World.Luck.Int(left, left + width));
            for (var column = left; column < left + width; column++) if (column != door) SetWall(wall - 1, column, wall, column, true);
            Divide(left, back, width, wall - back);
            Divide(left, wall, width, back + depth - wall);
        }
    }

    /// <summary>Both cells know of the wall between them.</summary>
    void SetWall(int row, int column, int nextRow, int nextColumn, bool stands)
    {
        var (a, b) = (cells[row, column], cells[nextRow, nextColumn]);
        if (nextColumn > column) a.WallRight = b.WallLeft = stands;
        else if (nextColumn < column) a.WallLeft = b.WallRight = stands;
        else if (nextRow > row) a.WallFront = b.WallBack = stands;
        else a.WallBack = b.WallFront = stands;
    }
}
