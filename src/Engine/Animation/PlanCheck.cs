namespace Engine.Animation;

/// <summary>
/// Finds mistakes in a plan that would let a game wait for ever. A test needs one line for each:
/// <code>
/// Assert.Empty(Plan.Check());
/// Assert.Null(Plan.CheckEnd&lt;Landing&gt;("StartJumping", a => a.Set("JumpIndex", 2)));
/// </code>
/// </summary>
public static class PlanCheck
{
    /// <summary>Finds mistakes in the table, missing clips, states that can't be reached, and marked states that can't be left.</summary>
    public static IReadOnlyList<string> Check(this AnimatorPlan plan)
    {
        var problems = new List<string>(plan.Problems);
        foreach (var layer in plan.Layers)
        {
            // Without parameters, states can only be started by their names.
            var reached = Reach(layer, plan.Parameters.Count == 0 ? layer.States : [layer.States[0], .. layer.Enters.Select(w => w.Goal!)]);
            foreach (var state in layer.States)
            {
                var where = $"{plan.Name}: {layer.Name}, {state.Name}";
                if (!reached.Contains(state)) problems.Add($"{where} is never reached");
                foreach (var mark in state.Marks)
                    if (Reach(layer, [state]).All(s => s.Has(mark.GetType()))) problems.Add($"{where} never ends: no way leads out of {mark.GetType().Name}");
            }
        }
        return problems;
    }

    /// <summary>
    /// Checks from every state of the layer, with these parameters set, that the trigger leads into a state with the mark and that this state ends again.
    /// Returns what goes wrong, or null.
    /// </summary>
    public static string? CheckEnd<T>(this AnimatorPlan plan, string trigger, Action<Animator>? parameters = null) where T : StateMark
    {
        var layer = plan.Layers.FirstOrDefault(l => l.States.Exists(s => s.Has(typeof(T))));
        if (layer is null) return $"{plan.Name}: no state has the mark {typeof(T).Name}";
        if (plan.IndexOf(trigger) < 0) return $"{plan.Name}: {trigger} is no parameter";
        var asker = new Animator { Plan = plan };
        parameters?.Invoke(asker);
        foreach (var start in layer.States)
        {
            var values = asker.Values.ToArray();
            values[plan.IndexOf(trigger)] = 1;
            if (Walk<T>(layer, start, values, plan.IndexOf(trigger)) is { } trouble) return $"{plan.Name}: {trigger} from {start.Name}: {trouble}";
        }
        return null;
    }

    static string? Walk<T>(PlanLayer layer, PlanState state, float[] values, int trigger) where T : StateMark
    {
        var path = state.Name;
        var marked = false;
        // Only triggers change on the way, and each of them only once. So whoever needs more steps than this walks in a circle.
        for (var steps = 2 * layer.States.Count + values.Length; steps > 0; steps--)
        {
            if (values[trigger] == 0)
            {
                if (state.Has(typeof(T))) marked = true;
                else if (marked) return null;
            }
            if (Next(layer, state, values) is not { } way) return $"stays in {state.Name} for ever ({path})";
            way.When.Consume(values);
            state = way.Goal!;
            path += $", {state.Name}";
        }
        return marked ? $"{typeof(T).Name} never ends ({path})" : $"never comes to {typeof(T).Name} ({path})";
    }

    static Way? Next(PlanLayer layer, PlanState state, float[] values)
    {
        foreach (var way in state.Ways) if (way.After < 0 && way.When.HasTrigger && way.IsOpen(state, values)) return way;
        foreach (var way in layer.Enters) if (way.IsOpen(state, values)) return way;
        foreach (var way in state.Ways) if (way.After < 0 && way.IsOpen(state, values)) return way;
        if (state.Speed * (state.SpeedBy < 0 ? 1 : values[state.SpeedBy]) <= 0) return null;
        return state.Ways.Where(w => w.After >= 0 && w.IsOpen(state, values)).MinBy(w => w.After);
    }

    static HashSet<PlanState> Reach(PlanLayer layer, IEnumerable<PlanState> from)
    {
        var reached = new HashSet<PlanState>();
        var open = new Stack<PlanState>(from);
        while (open.TryPop(out var state))
            if (reached.Add(state)) foreach (var way in state.Ways) if (way.Goal is { } goal && layer.States.Contains(goal)) open.Push(goal);
        return reached;
    }
}
