namespace Places.Games.Vehicles.Railroad;

/// <summary>One end of a piece of track. As soon as all ends are there, each one joins the nearest that is still free.</summary>
public sealed class RailroadElementConnector : Component
{
    static readonly List<RailroadElementConnector> connectors = [];
    static bool assembled;

    public RailroadElementBase Base { get; set; } = null!;
    /// <summary>The end of the neighbour. Without one the track is closed here.</summary>
    public RailroadElementConnector? Connected { get; set; }
    /// <summary>Who comes in here follows the track from its beginning.</summary>
    public bool DirectedForward { get; set; }

    public override void OnWake()
    {
        connectors.Add(this);
        assembled = false;
    }

    public override void OnStart()
    {
        if (assembled) return;
        Log.Info("assemble!!!");
        assembled = true;
        Assemble();
    }

    /// <summary>Another railroad doesn't join on to one that is gone.</summary>
    public override void OnDestroyed() => connectors.Remove(this);

    static void Assemble()
    {
        var free = connectors.ToList();
        while (free.Count > 0)
        {
            var end = free[0];
            free.RemoveAt(0);
            end.Connected = free.MinBy(other => Vector3.DistanceSquared(other.Object.Position, end.Object.Position));
            if (end.Connected is not { } found) continue;
            found.Connected = end;
            free.Remove(found);
        }
    }
}
