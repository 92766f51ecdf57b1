namespace Places.Games.Drawing.PaintGame.Flows;

/// <summary>
/// A step that starts all of its <see cref="Outputs"/> when it is done, so several things can go on side by side. Between a <see cref="StartGroupFlow"/> and its
/// <see cref="EndGroupFlow"/>s they race:
/// <code>
/// var race = new StartGroupFlow();
/// race.AddOutput(new WaitInteractFlow(InteractType.Tap, bell, [new EndGroupFlow(race, [new CallbackFlow(Open)])]));
/// race.AddOutput(new WaitSecondsFlow(17, [new EndGroupFlow(race, [new CallbackFlow(GiveUp)])]));
/// race.OnStart();
/// </code>
/// An output may lead back to an earlier step: that is a loop, and it runs until <see cref="FlowUtility"/> stops it.
/// </summary>
public abstract class Flow(params Flow[] outputs)
{
    [Inspected] public bool Active { get; private set; }
    [Inspected] public Flow[] Outputs { get; private set; } = outputs;

    public void AddOutput(Flow flow) => Outputs = [.. Outputs, flow];

    public virtual void OnStart()
    {
        if (Active) throw new InvalidOperationException($"{GetType().Name} runs already");
        Active = true;
    }

    public virtual void OnComplete()
    {
        if (!Active) Log.Warning("Is not activated");
        Active = false;
        foreach (var next in Outputs) next.OnStart();
    }

    public virtual void OnCancel()
    {
        if (!Active) Log.Warning($"{GetType().Name} is cancelled, but doesn't run");
        Active = false;
    }
}

public static class FlowUtility
{
    /// <summary>Cancels whatever runs from this step on.</summary>
    public static void StopFlow(Flow flow) => Stop(flow, null, []);

    /// <summary>Cancels whatever runs in a group, but nothing that comes after its end.</summary>
    public static void StopGroupFlow(StartGroupFlow startGroup) => Stop(startGroup, startGroup, []);

    static void Stop(Flow flow, StartGroupFlow? group, HashSet<Flow> seen)
    {
        if (!seen.Add(flow) || group is not null && flow is EndGroupFlow end && end.StartGroup == group) return;
        if (flow.Active) flow.OnCancel();
        foreach (var next in flow.Outputs) Stop(next, group, seen);
    }
}
