namespace Engine.Graphs;

/// <summary>All graphs that are switched on, asked once a frame in the order in which they came.</summary>
static class GraphRunner
{
    internal static readonly List<GraphOwner> Live = [];

    internal static void Run()
    {
        // Owners may come and go meanwhile; who comes now has his turn in the next frame.
        for (int i = 0, count = Live.Count; i < count && i < Live.Count; i++)
        {
            var owner = Live[i];
            Calls.Guard(owner, static o => ((GraphOwner)o).Tick());
            if (i < Live.Count && !ReferenceEquals(Live[i], owner)) { i--; count--; }
        }
    }

    internal static void Clear() => Live.Clear();
}
