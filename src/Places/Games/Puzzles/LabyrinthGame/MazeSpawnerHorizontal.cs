namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>
/// Builds a maze of hedges and the garden around it. A cell has 3 x 3 blocks: its hedges stand on the back and on the left, those on the other sides belong to its neighbours
/// or to the border. One enters beside the first cell and leaves behind the last one.
/// </summary>
public sealed class MazeSpawnerHorizontal : Component
{
    public enum MazeGenerationAlgorithm { PureRecursive, RecursiveTree, RandomTree, OldestTree, RecursiveDivision }

    /// <summary>How far the garden reaches beyond the maze, in cells.</summary>
    const int Around = 5;

    readonly List<SceneObject> createdElements = [];
    MazeGenerator mMazeGenerator = null!;
    LabyrinthGameController gameController = null!;
    bool generated;
    bool[,,] cubesLogic = new bool[0, 0, 0];
    LabyrinthCell[,] cells = new LabyrinthCell[0, 0];
    LabyrinthExit exit = null!, entrance = null!;

    public MazeGenerationAlgorithm Algorithm { get; set; }
    /// <summary>False: each game has the same maze.</summary>
    public bool FullRandom { get; set; }
    public int RandomSeed { get; set; } = 12345;

    /// <summary>Blocks of the ground.</summary>
    public List<Template> WallCubes { get; set; } = [];
    /// <summary>Blocks of the hedges.</summary>
    public List<Template> FloorCubes { get; set; } = [];
    public List<Template> Prizes { get; set; } = [];
    public List<Template> BorderElements { get; set; } = [];
    public List<Template> BorderElementsNoSquares { get; set; } = [];
    public Template BorderElementEntrance { get; set; } = null!;
    public Template BorderElementExit { get; set; } = null!;
    public Template MazeCellCube { get; set; } = null!;
    public SceneObject? character { get; set; }

    public int Rows { get; private set; } = 6;
    public int Columns { get; private set; } = 5;
    public float CellWidth { get; set; } = 1;
    public float wallHeight { get; set; } = 0.3f;

    public LabyrinthExit Exit => exit;
    public LabyrinthCell GetCell(int x, int y) => cells[x, y];
    public LabyrinthCell GetExitCell() => exit.Object.Get<LabyrinthCell>()!;
    public Vector3 GetEntrancePoint() => entrance.ExitPoint.Position;
    public Vector3 GetStartPoint() => cells[0, 0].Object.Position;
    public Vector3 GetExitPoint() => exit.ExitPoint.Position;

    public bool GateIsOpen() => exit.IsOpen;
    public void OpenInstant() => exit.OpenInstant();

    public void OpenGate(bool open)
    {
        if (open) exit.Open();
        else exit.Close();
    }

    public void Generate(LabyrinthGameController gameController, int prizes, int width, int height)
    {
        if (generated) return;
        (this.gameController, Rows, Columns) = (gameController, height, width);
        if (!FullRandom) World.Luck.Seed((ulong)RandomSeed);
        mMazeGenerator = new(Rows, Columns, Algorithm);
        mMazeGenerator.Generate();

        entrance = Make(BorderElementEntrance, 0, 0, 1).Get<LabyrinthExit>()!;
        exit = Make(BorderElementExit, 3 * Columns - 2, 0, 3 * Rows + 1).Get<LabyrinthExit>()!;
        GetExitCell().IsFinish = true;

        (cubesLogic, cells) = (new bool[Columns * 3 + 2, Rows * 3 + 2, 2], new LabyrinthCell[Columns, Rows]);
        var free = new List<LabyrinthCell>();
        for (var y = 0; y < Rows; y++) for (var x = 0; x < Columns; x++) free.Add(BuildCell(x, y));
        PutBorder();
        Link();
        PutBlocks();

        free.RemoveAt(0);
        for (; prizes > 0 && free.Count > 0; prizes--)
        {
            var cell = World.Luck.Of(free);
            free.Remove(cell);
            PutPrize(cell);
        }
        generated = true;
    }

    public void Reset()
    {
        generated = false;
        foreach (var element in createdElements) if (element.Alive() is { } still) still.Destroy();
        createdElements.Clear();
    }

    SceneObject Make(Template template, float x, float y, float z)
    {
        var made = template.Create(Object);
        made.LocalPosition = new Vector3(x, y, z) * CellWidth;
        createdElements.Add(made);
        return made;
    }

    LabyrinthCell BuildCell(int x, int y)
    {
        var walls = mMazeGenerator.Cell(y, x);
        (walls.x, walls.y) = (x, y);
        var (a, b) = (3 * x, 3 * y);
        for (var i = 0; i < 3; i++)
            for (var j = 0; j < 3; j++)
            {
                cubesLogic[a + i, b + j, 0] = true;
                cubesLogic[a + i, b + j, 1] = i + j == 0 || j == 0 && walls.WallBack || i == 0 && walls.WallLeft;
            }
        var touch = Make(MazeCellCube, a + 1.5f, 1, b + 1.5f);
        touch.Name = $"collider {x} / {y}";
        var cell = cells[x, y] = touch.Get<LabyrinthCell>()!;
        (cell.x, cell.y) = (x, y);
        if (x < Columns - 1 || y < Rows - 1) return cell;
        cell.Neightbors.Add(GetExitCell());
        GetExitCell().Neightbors.Add(cell);
        return cell;
    }

    void Link()
    {
        for (var y = 0; y < Rows; y++)
            for (var x = 0; x < Columns; x++)
            {
                var (walls, next) = (mMazeGenerator.Cell(y, x), cells[x, y].Neightbors);
                if (y > 0 && !walls.WallBack) next.Add(cells[x, y - 1]);
                if (y < Rows - 1 && !walls.WallFront) next.Add(cells[x, y + 1]);
                if (x > 0 && !walls.WallLeft) next.Add(cells[x - 1, y]);
                if (x < Columns - 1 && !walls.WallRight) next.Add(cells[x + 1, y]);
            }
    }

    void PutBorder()
    {
        for (var r = 0; r < Rows + Around; r++)
            for (var c = -Around; c < Columns + Around; c++)
            {
                var beside = r < Rows;
                var inside = c >= 0 && c < Columns && beside;
                var atExit = c >= Columns - 2 && c <= Columns && r >= Rows && r <= Rows + 1;
                var atEntrance = r <= 1 && c is -2 or -1;
                if (inside || atExit || atEntrance) continue;
                var wall = c == -1 && beside ? LabyrinthBorderElement.Right : c == Columns && beside ? LabyrinthBorderElement.Left
                    : c >= 0 && c < Columns && r == Rows ? LabyrinthBorderElement.Back : 0;
                var templates = wall > 0 ? BorderElements : BorderElementsNoSquares;
                if (templates.Count == 0) continue;
                // The first column of blocks is never built, so what lies to the left moves up to the maze.
                var piece = Make(World.Looks.Of(templates), 3 * c + (c < 0 && beside ? 2 : 1), 0, 3 * r + 1);
                if (wall > 0) piece.Get<LabyrinthBorderElement>()?.SetWallDirection(wall, wallHeight);
            }
    }

    void PutBlocks()
    {
        for (var i = 1; i < cubesLogic.GetLength(0); i++)
            for (var j = 0; j < cubesLogic.GetLength(1); j++)
                for (var k = 0; k < 2; k++)
                {
                    if (!cubesLogic[i, j, k]) continue;
                    var block = Make(World.Looks.Of(k == 0 ? WallCubes : FloorCubes), i, k, j);
                    block.Get<LabyrinthGrassCell>()?.SetPosition(i, j);
                    if (cubesLogic[i, j, 1]) block.LocalPosition += new Vector3(0, wallHeight, 0);
                }
    }

    void PutPrize(LabyrinthCell cell)
    {
        var made = Make(World.Looks.Of(Prizes), 3 * cell.x + 1.5f, 1, 3 * cell.y + 1.5f);
        var prize = made.Get<LabyrinthPrize>()!;
        (prize.character, prize.gameController, cell.prize) = (character, gameController, made);
    }
}
