using Engine.Graphs;

namespace Game.DevTools.Watching;

/// <summary>Tells of a graph which pieces run now, from the outermost to the task that it waits for: <c>"Idle" > InTurn > WaitStep</c></summary>
public static class WhereItStands
{
    public static string Of(GraphOwner? graph)
    {
        if (graph.Alive()?.Root is not { } piece) return "there is no graph";
        if (!graph!.Running) return "it has ended";
        List<string> way = [];
        for (var next = piece; next is not null; next = next.Children.FirstOrDefault(child => child.Running))
            if (next is not StateMachine) way.Add(next is GraphState { Name.Length: > 0 } state ? $"\"{state.Name}\"" : next.GetType().Name);
        return string.Join(" > ", way);
    }
}
