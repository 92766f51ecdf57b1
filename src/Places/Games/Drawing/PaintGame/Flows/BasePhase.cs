using Game.Script.Commands;

namespace Places.Games.Drawing.PaintGame.Flows;

/// <summary>A part of a game. It knows what it has started, so all of that can be stopped at once.</summary>
public abstract class BasePhase
{
    readonly HashSet<Flow> flows = [];
    readonly HashSet<ICommand> commands = [];

    /// <summary>A command that still runs begins anew.</summary>
    protected void StartCommand(ICommand command)
    {
        CommandUtility.StopCommand(command);
        commands.Add(command);
        command.Start();
    }

    protected void StartFlow(Flow flow)
    {
        FlowUtility.StopFlow(flow);
        flows.Add(flow);
        flow.OnStart();
    }

    protected void StopFlows()
    {
        foreach (var flow in flows) FlowUtility.StopFlow(flow);
        flows.Clear();
        foreach (var command in commands) CommandUtility.StopCommand(command);
        commands.Clear();
    }

    public virtual void Stop() => StopFlows();
}
