namespace Engine.Walking;

/// <summary>Moves all walkers. It runs after the graphs, which give them goals, and before the animators, which show the steps.</summary>
static class WalkRunner
{
    public static readonly List<WalkFloor> Floors = [];
    public static readonly List<WalkObstacle> Obstacles = [];
    public static readonly Crew<Walker> Walkers = new(static walker => walker.Go(Clock.Delta));

    /// <summary>Grows whenever something has changed that could make a route wrong.</summary>
    public static long Version { get; private set; }
    public static void Changed() => Version++;

    internal static void Run()
    {
        if (Clock.Delta <= 0) return;
        foreach (var thing in Obstacles)
        {
            if (thing.Object.StillMatrix == thing.Seen) continue;
            thing.Seen = thing.Object.StillMatrix;
            Changed();
        }
        Walkers.Run();
    }

    internal static void Clear()
    {
        Floors.Clear();
        Obstacles.Clear();
        Walkers.Clear();
        Version = 0;
    }
}
