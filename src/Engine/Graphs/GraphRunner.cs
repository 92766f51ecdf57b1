namespace Engine.Graphs;

/// <summary>Runs all graphs that are switched on, once a frame.</summary>
static class GraphRunner
{
    internal static readonly Crew<GraphOwner> Live = new(static owner => owner.Tick());

    internal static void Run() => Live.Run();
    internal static void Clear() => Live.Clear();
}
