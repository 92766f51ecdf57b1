namespace Engine.Walking;

/// <summary>Moves all walkers, after the graphs have said where to and before the animators show it.</summary>
static class WalkRunner
{
    public static readonly List<WalkFloor> Floors = [];
    public static readonly List<WalkObstacle> Obstacles = [];
    public static readonly List<Walker> Walkers = [];

    /// <summary>Rises whenever a way that was found may no longer be right.</summary>
    public static long Version { get; private set; }
    public static void Changed() => Version++;

    internal static void Run()
    {
        if (Walkers.Count == 0 || Clock.Delta <= 0) return;
        foreach (var thing in Obstacles)
        {
            if (thing.Object.StillMatrix == thing.Seen) continue;
            thing.Seen = thing.Object.StillMatrix;
            Changed();
        }
        // A walker may be switched off by what its step sets off.
        for (var i = Walkers.Count - 1; i >= 0; i--) if (i < Walkers.Count) Walkers[i].Go(Clock.Delta);
    }

    internal static void Clear()
    {
        Floors.Clear();
        Obstacles.Clear();
        Walkers.Clear();
        Version = 0;
    }
}
