namespace Engine.Graphs;

/// <summary>A piece of a flow graph: it names its ports, receives a signal through one and sends it on through another.</summary>
public abstract class FlowNode
{
    internal readonly Dictionary<string, Action> Inputs = [];
    internal readonly Dictionary<string, FlowOut> Outputs = [];
    internal readonly Dictionary<string, Func<object?>> Values = [];

    public GraphOwner Owner { get; internal set; } = null!;

    /// <summary>Once, when the graph is made: call the Add... functions here.</summary>
    public abstract void RegisterPorts();

    protected void AddFlowInput(string name, Action handler) => Inputs[name] = handler;
    protected FlowOut AddFlowOutput(string name) => Outputs[name] = new FlowOut();

    /// <summary>Read at the moment of the call: what is connected, or the default.</summary>
    protected Func<T?> AddValueInput<T>(string name, T? otherwise = default) =>
        () => Values.TryGetValue(name, out var value) && value() is T found ? found : otherwise;
}

/// <summary>A way out; may be called later, and as often as needed.</summary>
public sealed class FlowOut
{
    internal readonly List<Action> To = [];
    public void Call() { foreach (var next in To.ToArray()) next(); }
}

/// <summary>Signals that run from node to node. It lasts as long as its owner and begins when an event is sent to it.</summary>
public sealed class FlowGraph : GraphNode
{
    readonly List<FlowNode> _nodes = [];
    readonly Dictionary<string, FlowOut> _events = new(StringComparer.Ordinal);

    public T Add<T>(T node) where T : FlowNode
    {
        _nodes.Add(node);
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

    /// <summary>The event of this name starts here.</summary>
    public FlowGraph When(string happens, FlowNode to, string input)
    {
        if (!_events.TryGetValue(happens, out var start)) _events[happens] = start = new FlowOut();
        start.To.Add(to.Inputs[input]);
        return this;
    }

    /// <summary>Nothing happens for an event that nobody waits for, nor while the graph does not run.</summary>
    public void Send(string happens)
    {
        if (Running && _events.TryGetValue(happens, out var start)) Calls.Guard(Owner, start.Call);
    }

    protected override void OnJoined() { foreach (var node in _nodes) node.Owner = Owner; }
    protected override void Begin() { }
}
