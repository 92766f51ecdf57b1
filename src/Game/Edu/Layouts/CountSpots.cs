namespace Game.Edu.Layouts;

/// <summary>Where up to ten equal things lie, so that one sees at a glance how many they are. Most numbers look as on dice.</summary>
static class CountSpots
{
    /// <summary>How many lie in each row, from above. Five lie in no rows.</summary>
    static readonly int[][] Rows = [[], [1], [2], [1, 2], [2, 2], [], [3, 3], [2, 3, 2], [3, 2, 3], [3, 3, 3], [3, 4, 3]];

    /// <summary>Only their corners come near each other, so each is larger than a third.</summary>
    static readonly Vector2[] Five = [new(-0.28f, 0.28f), new(0.28f, 0.28f), default, new(-0.28f, -0.28f), new(0.28f, -0.28f)];

    public const int Most = 10;

    /// <returns>The places in a square whose side is 1, and the room for each thing.</returns>
    public static (IEnumerable<Vector2> Places, float Room) Of(int count)
    {
        if (count == 5) return (Five, 0.4f);
        var rows = Rows[count];
        var room = count == 0 ? 0 : 1f / Math.Max(rows.Length, rows.Max());
        return (rows.SelectMany((inRow, row) => Enumerable.Range(0, inRow).Select(i => new Vector2(i - (inRow - 1) / 2f, (rows.Length - 1) / 2f - row) * room)), room);
    }
}
