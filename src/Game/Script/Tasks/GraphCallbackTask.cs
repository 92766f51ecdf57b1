namespace Game.Script.Tasks;

/// <summary>Reports to the sender of the command that it has been carried out.</summary>
public sealed class GraphCallbackTask : BaseTask
{
    /// <summary>An extra value for the answer.</summary>
    public string? param { get; init; }

    public override void OnExecute()
    {
        base.OnExecute();
        var who = Board.Has(CommandGraph.CallbackObject) ? Board.Get<SceneObject>(CommandGraph.CallbackObject).Alive() : null;
        if (who?.Get<IGraphCallback>() is not { } callback)
        {
            Log.Error(who is null ? $"{Agent.Path}: the blackboard variable {CommandGraph.CallbackObject} must be set" : $"{who.Path} must implement {nameof(IGraphCallback)}");
            EndAction(false);
            return;
        }
        // The answer often brings the next command, which stops this task.
        callback.OnCommandFinish(Board.Get<string>(CommandGraph.ExternalCommand) ?? "", param);
        EndAction();
    }
}

/// <summary>Leads to the row of one command. It reads the command only when the graph begins anew, as it does for each command.</summary>
public sealed class CheckExternalCommandTask : GraphCondition
{
    bool conditionResult;

    public string command { get; init; } = "";

    public override void OnEnable()
    {
        conditionResult = Board.Has(CommandGraph.ExternalCommand) && Board.Get<string>(CommandGraph.ExternalCommand) == command;
        if (conditionResult) Log.Info($"CheckExternalCommandTask OK, {command}");
    }

    public override bool OnCheck() => conditionResult;
}
