namespace Places.Games.Vehicles.Railroad;

/// <summary>A piece of toy track. Its ends find the ends of its neighbours by themselves.</summary>
public class RailroadElementBase : Component
{
    Rail? path;

    /// <summary>The middle of its track from one end to the other, in the space of the piece.</summary>
    public IReadOnlyList<Vector3> Line { get; set; } = [];
    public List<RailroadElementConnector> Connectors { get; } = [];

    /// <summary>The track for a wheel that comes in from this end, in the space of the whole railroad.</summary>
    public virtual Rail GetPath(RailroadElementConnector? from) => path ??= Lay(Line);

    /// <summary>The end at which one leaves who has come in here.</summary>
    public virtual RailroadElementConnector? GetEndConnector(RailroadElementConnector? startConnector) =>
        Connectors.Find(end => end != (startConnector ?? Connectors[0]));

    /// <summary>The end that lies ahead.</summary>
    public virtual RailroadElementConnector? GetNextConnector(bool moveForward) => Connectors.Find(end => end.DirectedForward != moveForward);

    /// <summary>The wheels lie beside the pieces, so their track is measured there.</summary>
    protected Rail Lay(IReadOnlyList<Vector3> line) => Rail.Smooth([.. line.Select(point => Object.LocalPosition + Object.LocalTurn.Apply(point))]);
}
