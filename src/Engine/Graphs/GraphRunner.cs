namespace Engine.Graphs;

/// <summary>All graphs that are switched on, asked once a frame.</summary>
static class GraphRunner
{
    internal static readonly Crew<GraphOwner> Live = new(static owner => owner.Tick());

    internal static void Run() => Live.Run();
    internal static void Clear() => Live.Clear();
}
