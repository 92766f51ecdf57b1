namespace Places.Games.Arcade.RunnerGame;

/// <summary>One row of things across all lanes, from the left to the right.</summary>
/// <param name="Angle">How far the planet had turned when the row was made.</param>
/// <param name="Prize">The lane of its strawberry, or -1.</param>
public sealed record ObstaclesGroup(float Angle, int Prize, List<SceneObject> Obstacles)
{
    /// <summary>He has got past it, or fallen over it.</summary>
    public bool Passed { get; set; }
}

/// <summary>The planet under his feet: a drum that turns, and brings along whatever stands on it.</summary>
public sealed class RunnerGameBackground : Component
{
    Quaternion start;

    /// <summary>The drum. It turns about its own upward direction, which lies across the way.</summary>
    public SceneObject Cylinder { get; set; } = null!;
    public Template SegmentInstance { get; set; } = null!;
    /// <summary>The outermost places of a new row. They lie beyond the horizon.</summary>
    public SceneObject LeftSide { get; set; } = null!;
    public SceneObject RightSide { get; set; } = null!;
    public List<Template> ObstacleInstances { get; set; } = [];
    public List<Template> PrizesInstances { get; set; } = [];
    public Template EmptyPlace { get; set; } = null!;
    /// <summary>The ground, on which the lanes are painted.</summary>
    public Material? Ground { get; set; }

    /// <summary>All in degrees: the width of a segment, where the first one lies, and how far a row travels before it is removed.</summary>
    public float segmentSize { get; set; } = 20;
    public float startDelta { get; set; } = 80;
    public float rangeToDestroyObject { get; set; } = 25;
    /// <summary>How far before him a new row lies.</summary>
    public float Ahead { get; set; }

    public List<SceneObject> Segments { get; } = [];
    /// <summary>The rows on the planet, the oldest first.</summary>
    public List<ObstaclesGroup> ObstacleGroups { get; } = [];
    /// <summary>How far it has turned, in degrees.</summary>
    public float currentRange { get; private set; }

    public void Init(int roadsCount)
    {
        Ground?.Set("roads", roadsCount);
        (currentRange, start) = (0, Cylinder.LocalTurn);
        for (var c = 0; 360 / segmentSize > c; c++)
        {
            var segment = SegmentInstance.Create(Cylinder);
            segment.LocalAngles = new(180, startDelta + 360 - c * segmentSize, 0);
            Segments.Add(segment);
        }
        Move(0);
    }

    /// <param name="speed">Degrees.</param>
    public void Move(float speed)
    {
        currentRange += speed;
        Cylinder.LocalTurn = start * Turns.Of(0, currentRange, 0);
        // What lies below the horizon costs nothing.
        foreach (var segment in Segments) segment.Active = segment.Forward.Y > 0.4f;
        ClearObstacles();
    }

    public void ClearObstacles()
    {
        if (ObstacleGroups is not [var first, ..] || first.Angle + rangeToDestroyObject >= currentRange) return;
        foreach (var thing in first.Obstacles) thing.Alive()?.Destroy();
        ObstacleGroups.RemoveAt(0);
    }

    /// <summary>Degrees until he gets there; below 0 it lies behind him.</summary>
    public float RangeTo(ObstaclesGroup row) => row.Angle + Ahead - currentRange;

    /// <summary>Makes a row in which one lane is free.</summary>
    /// <param name="rightPlace">The free lane.</param>
    /// <param name="min">The fewest obstacles.</param>
    /// <param name="max">One more than the most obstacles.</param>
    /// <param name="putPrize">A strawberry lies in the free lane.</param>
    /// <param name="index">Where the row goes on from; 0 for a whole one.</param>
    public void CreateObstacles(int rightPlace, int roadsCount, int min, int max, bool putPrize, int index)
    {
        var others = Enumerable.Range(0, roadsCount).Where(road => road != rightPlace).ToList();
        var blocked = new HashSet<int>();
        for (var left = World.Luck.Int(min, Math.Max(min + 1, max)); left > 0 && others.Count > 0; left--)
        {
            var road = World.Luck.Of(others);
            others.Remove(road);
            blocked.Add(road);
        }
        var row = new ObstaclesGroup(currentRange, putPrize ? rightPlace : -1, []);
        for (var road = index; road < roadsCount; road++)
        {
            var template = blocked.Contains(road) ? World.Luck.Of(ObstacleInstances) : road == rightPlace && putPrize ? World.Luck.Of(PrizesInstances) : EmptyPlace;
            var thing = template.Create(Cylinder);
            (thing.Position, thing.Turn) = (Vector3.Lerp(LeftSide.Position, RightSide.Position, road / (roadsCount - 1f)), LeftSide.Turn);
            row.Obstacles.Add(thing);
        }
        ObstacleGroups.Add(row);
    }
}
