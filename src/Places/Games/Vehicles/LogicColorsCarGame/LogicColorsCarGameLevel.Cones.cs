using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

public enum LogicColorsCarGameBorderElementType { None, Red, Blue }

/// <summary>A cell of the border with its spots for cones, four in each direction.</summary>
public sealed record LogicColorsCarGameBorderCell(int x, int y)
{
    public LogicColorsCarGameBorderElementType[,] cones { get; } = new LogicColorsCarGameBorderElementType[4, 4];
}

// The cones along the road.
public sealed partial class LogicColorsCarGameLevel
{
    /// <summary>Seconds from one spot to the next, when they drop from the lowest corner on.</summary>
    const float Wave = 0.04f;
    const float Fall = 5;

    LogicColorsCarGameBorderCell[,] borderCells = new LogicColorsCarGameBorderCell[0, 0];
    readonly List<SceneObject> conuses = [];

    /// <summary>The red cone and the blue one.</summary>
    public IReadOnlyList<Template> ConusesTemplates { get; set; } = [];
    /// <summary>The lowest place of the road, seen from this object.</summary>
    public Vector3 zeroLocalPos { get; private set; }

    /// <summary>Plans the cones: a line along each side of the road, and none where it ends.</summary>
    void RecountBorders()
    {
        borderCells = new LogicColorsCarGameBorderCell[Width + 2, Height + 2];
        for (var i = 0; i < Width + 2; i++)
            for (var j = 0; j < Height + 2; j++)
            {
                var cell = borderCells[i, j] = new(i - 1, j - 1);
                if (!IsEmpty(cell.x, cell.y)) continue;
                if (Lines(0, -1, CarsGameDirection.Down)) for (var k = 0; k < 4; k++) Put(cell, k, 0);
                if (Lines(0, 1, CarsGameDirection.Up)) for (var k = 0; k < 4; k++) Put(cell, k, 3);
                if (Lines(1, 0, CarsGameDirection.Left)) for (var l = 0; l < 4; l++) Put(cell, 3, l);
                if (Lines(-1, 0, CarsGameDirection.Right)) for (var l = 0; l < 4; l++) Put(cell, 0, l);
                foreach (var (x, y) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
                    if (!IsEmpty(cell.x + x, cell.y + y)) Put(cell, x < 0 ? 0 : 3, y < 0 ? 0 : 3);

                // The end of the road is open where it leads straight on.
                bool Lines(int x, int y, CarsGameDirection open) => At(cell.x + x, cell.y + y) is { } square && square.GetEndDirection() != open;
            }

        static void Put(LogicColorsCarGameBorderCell cell, int k, int l) =>
            cell.cones[k, l] = (k + l) % 2 == 0 ? LogicColorsCarGameBorderElementType.Red : LogicColorsCarGameBorderElementType.Blue;
    }

    void FindZeroPos()
    {
        var local = Object.ToLocal(new(squares.Min(static square => square.Object.Position.X), 0, squares.Min(static square => square.Object.Position.Z)));
        zeroLocalPos = new(MathF.Round(local.X), 0, MathF.Round(local.Z));
    }

    void ResetConuses()
    {
        foreach (var cone in conuses) cone.Destroy();
        conuses.Clear();
        FindZeroPos();
        for (var i = 0; i < borderCells.GetLength(0); i++)
            for (var j = 0; j < borderCells.GetLength(1); j++)
                for (var k = 0; k < 4; k++)
                    for (var l = 0; l < 4; l++)
                    {
                        var cell = borderCells[i, j];
                        if (cell.cones[k, l] == LogicColorsCarGameBorderElementType.None) continue;
                        var cone = ConusesTemplates[cell.cones[k, l] == LogicColorsCarGameBorderElementType.Red ? 0 : 1].Create(Object);
                        cone.LocalPosition = zeroLocalPos + elementSize * new Vector3(cell.x + 0.25f * k - 0.375f, 0, cell.y + 0.25f * l - 0.375f);
                        conuses.Add(cone);
                        StartRoutine(AnimateConus(cone, (4 * i + 4 * j + k + l) * Wave));
                    }
    }

    static IEnumerator<Wait> AnimateConus(SceneObject cone, float delay)
    {
        cone.Active = false;
        yield return Wait.Seconds(delay);
        cone.Active = true;
        cone.Get<LogicColorsGameConus>()!.MoveFrom(cone.Position + new Vector3(0, Fall, 0));
    }
}
