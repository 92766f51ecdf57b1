using Game.Script.Tasks;

namespace Game.Characters.PointsOfInterest;

/// <summary>The graph of a point: the steps of a visit one after the other, and how the visitors come to rest when it ends early.</summary>
public static class VisitPlan
{
    /// <param name="steps">Called for each graph that uses this plan.</param>
    /// <param name="calm">How a visitor comes to rest. Without it he stands up or just stops.</param>
    /// <param name="tidy">Puts the things in order that a visit leaves behind when it ends early.</param>
    public static GraphPlan Of(Func<GraphNode[]> steps, Action<CharacterAnimationController>? calm = null, Action? tidy = null) => new(() =>
    {
        var machine = new StateMachine();
        machine.State("start")
            .To(machine.State(POIController.Play, [.. steps(), new GraphCallbackTask()]), new CheckExternalCommandTask { command = POIController.Play })
            .To(machine.State(POIController.Cease, Act.Call(task => { task.Agent.Get<POIController>()!.CalmVisitors(calm); tidy?.Invoke(); })), new CheckExternalCommandTask { command = POIController.Cease });
        return machine;
    });
}
