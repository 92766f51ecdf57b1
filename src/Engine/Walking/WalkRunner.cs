namespace Engine.Walking;

/// <summary>Moves all walkers, after the graphs have said where to and before the animators show it.</summary>
static class WalkRunner
{
    public static readonly List<WalkFloor> Floors = [];
    public static readonly List<WalkObstacle> Obstacles = [];
    public static readonly Crew<Walker> Walkers = new(static walker => walker.Go(Clock.Delta));

    /// <summary>Rises whenever a way that was found may no longer be right.</summary>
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
