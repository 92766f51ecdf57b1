namespace Engine.Graphs;

/// <summary>
/// The graph that most games use. A game puts the name of a command on the blackboard and restarts the owner. The command's steps run one after
/// the other, and at the end the game gets the name back, if "callBack" says so. When a step fails, such as a line without a voice, the next one follows.
/// <code>
/// new CommandGraph("externalCommand", (owner, command) => game.OnCommandFinish(command))
///     .On("StartGame", callBack: true, () => [new Speak("hello"), Act.Wait(0.5f)])
///     .On("Idle", callBack: false, () => [new LookAround()])
/// </code>
/// </summary>
public sealed class CommandGraph(string variable, Action<GraphOwner, string> finished)
{
    readonly Dictionary<string, (bool CallBack, Func<GraphNode[]> Steps)> _table = new(StringComparer.Ordinal);

    /// <summary>Defines what a command does. The steps are created anew for each owner.</summary>
    public CommandGraph On(string command, bool callBack, Func<GraphNode[]> steps)
    {
        _table[command] = (callBack, steps);
        return this;
    }

    public GraphPlan Plan => new(Make) { Name = "Commands" };

    GraphNode Make()
    {
        var machine = new StateMachine();
        var start = machine.State("start");
        foreach (var (command, (callBack, steps)) in _table)
        {
            GraphNode[] tasks = callBack ? [.. steps(), new Answer(finished, command)] : steps();
            start.To(machine.State(command, tasks), board => Asked(board) == command);
        }
        // An unknown command also ends with a call back, so that the game doesn't wait for ever.
        var unknown = machine.State("unknown", Act.Call(t => Log.Warning($"{t.Agent.Path}: no graph for the command \"{t.Board.Get<string>(variable)}\"")),
            new Answer(finished, null) { Variable = variable });
        start.To(unknown, board => Asked(board) is { Length: > 0 } name && !_table.ContainsKey(name));
        return machine;
    }

    string? Asked(Blackboard board) => board.Has(variable) ? board.Get<string>(variable) : null;

    /// <summary>
    /// Waits for the next tick before it calls the game. Otherwise a game that sends its next command from there could loop for ever within one frame.
    /// </summary>
    sealed class Answer(Action<GraphOwner, string> finished, string? command) : GraphTask
    {
        public string Variable { get; init; } = "";
        public override void OnExecute() { }
        public override void OnUpdate()
        {
            EndAction();
            finished(Owner, command ?? Board.Get<string>(Variable) ?? "");
        }
    }
}
