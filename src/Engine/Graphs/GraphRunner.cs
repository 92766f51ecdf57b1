namespace Engine.Graphs;

static class GraphRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
