using Engine.Graphs;
using Game.Script.Tasks;

namespace Game.DevTools.Watching;

/// <summary>Tells of a graph which pieces run now, from the outermost to the tasks that it waits for: <c>"Idle" > Together > (Speak + WaitStep)</c></summary>
public static class WhereItStands
{
    public static string Of(GraphOwner? graph)
    {
        if (graph.Alive()?.Root is not { } piece) return "the scene has none";
        if (!graph!.Running) return "it has ended";
        var way = Of(piece) is { Length: > 0 } found ? found : "between two states";
        return graph.Paused ? $"paused, {way}" : way;
    }

    static string Of(GraphNode piece)
    {
        List<string> inside = [.. piece.Children.Where(child => child.Running).Select(Of)];
        var rest = inside.Count > 1 ? $"({string.Join(" + ", inside)})" : string.Concat(inside);
        var name = piece switch { StateMachine => "", GraphState { Name.Length: > 0 } state => $"\"{state.Name}\"", VideoPauseHintTask pause => pause.Label, _ => piece.GetType().Name };
        return name.Length > 0 && rest.Length > 0 ? $"{name} > {rest}" : name + rest;
    }
}
