namespace Places.Games.Vehicles.Railroad;

/// <summary>Points: from the common end the track leads into one of two branches. Its ends are the common one and those of the branches, in this order.</summary>
public sealed class RailroadElementSwitch : RailroadElementBase
{
    /// <summary>The branch in use, 0 or 1.</summary>
    public int mode { get; private set; }
    /// <summary>Both branches, each from the common end to its own, in the space of the piece.</summary>
    public IReadOnlyList<IReadOnlyList<Vector3>> Lines { get; set; } = [];
    public List<Rail> paths => field ??= [.. Lines.Select(Lay)];

    public void Switch(int newMode) => mode = newMode;

    public override Rail GetPath(RailroadElementConnector? from) => paths[from is null ? mode : Connectors.IndexOf(from) switch { 1 => 0, 2 => 1, _ => mode }];

    public override RailroadElementConnector? GetEndConnector(RailroadElementConnector? startConnector) => GetNextConnector(startConnector is null || startConnector == Connectors[0]);

    public override RailroadElementConnector? GetNextConnector(bool moveForward) => Connectors[!moveForward ? 0 : mode == 0 ? 1 : 2];
}
