using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>
/// The road of towels. Its squares lie on a grid, x to the right and y away from the child. Here it grows; the other files plan the next towels, line it with cones and
/// lead the cars along it.
/// </summary>
public sealed partial class LogicColorsCarGameLevel : Component
{
    /// <summary>Units per second.</summary>
    const float CameraSpeed = 2;

    LogicColorsCarGameLevelSingleSquare?[,] cells = new LogicColorsCarGameLevelSingleSquare?[0, 0];
    Vector3 currentMiddlePoint, cameraStartPosition;

    /// <summary>The width of a square. The planning counts on 1.</summary>
    public float elementSize { get; set; } = 1;
    /// <summary>A square's colour index points into this list. With less than three the planning has no colour left.</summary>
    public IReadOnlyList<Color> LevelColors { get; set; } = [];
    /// <summary>What shows the road follows its middle.</summary>
    public SceneObject CameraTransform { get; set; } = null!;

    /// <summary>The towels and their halves, in the order in which they were laid.</summary>
    public List<LogicColorsCarGameLevelElement> elements { get; } = [];
    public List<LogicColorsCarGameLevelSingleSquare> squares { get; } = [];
    public int Width => cells.GetLength(0);
    public int Height => cells.GetLength(1);
    /// <summary>The squares where the road can go on.</summary>
    public IEnumerable<LogicColorsCarGameLevelSingleSquare> Ends => squares.Where(static square => square.Neightbors.Count < 2);

    /// <summary>The middle of the road when the game began.</summary>
    public Vector3 startMiddlePoint { get; set; }
    public Signal ElementAdded { get; set; } = new();

    public override void OnWake() => cameraStartPosition = CameraTransform.Position;
    public void Init() => startMiddlePoint = GetMiddlePoint();

    /// <summary>Joins a towel to the road where it lies.</summary>
    public void AddElement(LogicColorsCarGameLevelElement tile)
    {
        tile.Init();
        if (squares.Count > 0)
        {
            var (mine, other) = (tile.Elements[0], squares[0]);
            var nearest = float.PositiveInfinity;
            foreach (var there in squares)
                foreach (var half in tile.Elements)
                {
                    var distance = Vector3.Distance(half.Object.Position, there.Object.Position);
                    if (distance < nearest) (mine, other, nearest) = (half, there, distance);
                }
            mine.Neightbors.Add(other);
            other.Neightbors.Add(mine);
        }
        elements.Add(tile);
        squares.AddRange(tile.Elements);
        RecountLevel();
        FindNextPlaces();
        RecountBorders();
        tile.Level = this;
        ElementAdded.Send();
    }

    /// <summary>Counts the squares anew, so that the lowest ones have the number 0.</summary>
    void RecountLevel()
    {
        var (startX, startY) = (squares.Min(square => Cell(square.Object.Position.X)), squares.Min(square => Cell(square.Object.Position.Z)));
        foreach (var square in squares) (square.x, square.y) = (Cell(square.Object.Position.X) - startX, Cell(square.Object.Position.Z) - startY);
        cells = new LogicColorsCarGameLevelSingleSquare?[squares.Max(square => square.x) + 1, squares.Max(square => square.y) + 1];
        foreach (var square in squares) cells[square.x, square.y] = square;

        int Cell(float place) => (int)MathF.Round(place / elementSize);
    }

    LogicColorsCarGameLevelSingleSquare? At(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height ? cells[x, y] : null;
    bool IsEmpty(int x, int y) => At(x, y) is null;

    // ---- the camera ----

    /// <summary>The middle of the road, seen from this object.</summary>
    public Vector3 GetMiddlePoint()
    {
        if (squares.Count == 0) return default;
        var (from, to) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var square in squares)
        {
            var place = Object.ToLocal(square.Object.Position);
            (from, to) = (Vector3.Min(from, place), Vector3.Max(to, place));
        }
        return (from + to) / 2 * new Vector3(1, 0, 1);
    }

    Vector3 CameraTarget => currentMiddlePoint + cameraStartPosition - startMiddlePoint;

    public void SetCameraInstant()
    {
        currentMiddlePoint = GetMiddlePoint();
        CameraTransform.Position = CameraTarget;
    }

    public override void OnStep()
    {
        currentMiddlePoint = GetMiddlePoint();
        if (Vector3.Distance(CameraTransform.Position, CameraTarget) > 0.01f)
            CameraTransform.Position = Calc.MoveTowards(CameraTransform.Position, CameraTarget, CameraSpeed * Clock.StepTime);
    }
}
