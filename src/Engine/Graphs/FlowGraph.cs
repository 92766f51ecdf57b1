namespace Engine.Graphs;

/// <summary>One node of a flow graph. It names its ports, receives a signal through one of them and sends it on through another.</summary>
public abstract class FlowNode
{
    internal readonly Dictionary<string, Action> Inputs = [];
    internal readonly Dictionary<string, FlowOut> Outputs = [];
    internal readonly Dictionary<string, Func<object?>> Values = [];

    public GraphOwner Owner { get; internal set; } = null!;

    /// <summary>Called once when the graph is created. Call the Add... functions here.</summary>
    public abstract void RegisterPorts();

    /// <summary>Called when the graph ends: what the node still waits for must send no signal any more.</summary>
    public virtual void OnStop() { }

    protected void AddFlowInput(string name, Action handler) => Inputs[name] = handler;
    protected FlowOut AddFlowOutput(string name) => Outputs[name] = new FlowOut();

    /// <summary>Returns a function that reads the connected value, or the default when nothing is connected.</summary>
    protected Func<T?> AddValueInput<T>(string name, T? otherwise = default) =>
        () => Values.TryGetValue(name, out var value) && value() is T found ? found : otherwise;
}

/// <summary>A port that sends the signal on. It can be called later, and as often as needed.</summary>
public sealed class FlowOut
{
    internal readonly List<Action> To = [];
    public void Call() { foreach (var next in To.ToArray()) next(); }
}

/// <summary>A graph in which signals run from node to node. It runs as long as its owner and does something when an event is sent to it.</summary>
public sealed class FlowGraph : GraphNode
{
    readonly List<FlowNode> nodes = [];
    readonly Dictionary<string, FlowOut> events = new(StringComparer.Ordinal);

    public T Add<T>(T node) where T : FlowNode
    {
        nodes.Add(node);
        node.RegisterPorts();
        return node;
    }

    public FlowGraph Connect(FlowNode from, string output, FlowNode to, string input)
    {
        from.Outputs[output].To.Add(to.Inputs[input]);
        return this;
    }

    public FlowGraph Feed(FlowNode to, string input, Func<object?> value)
    {
        to.Values[input] = value;
        return this;
    }

    /// <summary>Connects the event of this name to the input of a node.</summary>
    public FlowGraph When(string happens, FlowNode to, string input)
    {
        if (!events.TryGetValue(happens, out var start)) events[happens] = start = new FlowOut();
        start.To.Add(to.Inputs[input]);
        return this;
    }

    /// <summary>Sends an event. Nothing happens when no node waits for it, or while the graph doesn't run.</summary>
    public void Send(string happens)
    {
        if (Running && events.TryGetValue(happens, out var start)) Calls.Guard(Owner, start.Call);
    }

    protected override void OnJoined() { foreach (var node in nodes) node.Owner = Owner; }
    protected override void Begin() { }
    protected override void Ended(bool interrupted) { foreach (var node in nodes) node.OnStop(); }
}
