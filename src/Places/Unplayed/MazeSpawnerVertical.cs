using Places.Games.Puzzles.LabyrinthGame;

namespace Places.Unplayed;

/// <summary>A maze that stands upright, with two openings at its foot. There is one at a time.</summary>
public sealed class MazeSpawnerVertical : Component
{
    static bool generated;

    readonly List<SceneObject> cubes = [];
    bool[,,] cubesLogic = new bool[0, 0, 0];
    bool isMine;

    public MazeSpawnerHorizontal.MazeGenerationAlgorithm Algorithm { get; set; }
    /// <summary>False: it is always the same maze.</summary>
    public bool FullRandom { get; set; }
    public int RandomSeed { get; set; } = 12345;
    public List<Template> WallCubes { get; set; } = [];
    /// <summary>Blocks on which one could stand.</summary>
    public List<Template> FloorCubes { get; set; } = [];
    public int Rows { get; set; } = 5;
    public int Columns { get; set; } = 5;
    public float CellWidth { get; set; } = 1;
    public IReadOnlyList<SceneObject> Cubes => cubes;

    public override void OnStart()
    {
        if (generated) return;
        generated = isMine = true;
        if (!FullRandom) World.Luck.Seed((ulong)RandomSeed);
        var maze = new MazeGenerator(Rows, Columns, Algorithm);
        maze.Generate();
        maze.Cell(0, 0).WallLeft = maze.Cell(0, Columns - 1).WallRight = false;
        cubesLogic = new bool[Columns * 3 + 2, Rows * 3 + 2, 2];
        for (var y = 0; y < Rows; y++) for (var x = 0; x < Columns; x++) BuildCell(maze.Cell(y, x), x, y);
        PutBlocks();
    }

    /// <summary>The next scene may build its own.</summary>
    public override void OnDestroyed() => generated &= !isMine;

    void BuildCell(MazeCell walls, int x, int y)
    {
        var (a, b) = (3 * x, 3 * y);
        var (lastColumn, lastRow) = (x == Columns - 1, y == Rows - 1);
        for (var i = 0; i < 3; i++)
        {
            if (i == 0 || walls.WallBack) Set(a + i, b);
            if (i == 0 || walls.WallLeft) Set(a, b + i);
            if (lastColumn && (i == 0 || walls.WallRight)) Set(a + 3, b + i);
            if (lastRow && (i == 0 || walls.WallFront)) Set(a + i, b + 3);
        }
        if (lastColumn && lastRow) Set(a + 3, b + 3);
    }

    void Set(int i, int k) => cubesLogic[i, k, 0] = cubesLogic[i, k, 1] = true;

    void PutBlocks()
    {
        var top = cubesLogic.GetLength(1) - 1;
        for (var i = 0; i < cubesLogic.GetLength(0); i++)
            for (var k = 0; k <= top; k++)
                for (var layer = 0; layer < 2; layer++)
                {
                    if (!cubesLogic[i, k, layer]) continue;
                    var isOnTop = k == top || !cubesLogic[i, k + 1, layer];
                    var cube = World.Looks.Of(isOnTop ? FloorCubes : WallCubes).Create(Object);
                    cube.LocalPosition = new Vector3(i, k, layer) * CellWidth;
                    cubes.Add(cube);
                }
    }
}
