namespace Engine.Graphs;

public static class GraphRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
