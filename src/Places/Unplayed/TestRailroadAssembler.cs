using Places.Games.Vehicles.Railroad;

namespace Places.Unplayed;

/// <summary>Joins pieces of track to a ring in the order of the list, wherever they lie. Ends that lie nearer to others join those when the scene starts.</summary>
public sealed class TestRailroadAssembler : Component
{
    public List<RailroadElementBase> Elements { get; set; } = [];

    public override void OnWake() => Assemble();

    [Inspected(Mode = ExecuteMode.Edit)] public void Assemble()
    {
        for (var i = 0; i < Elements.Count; i++)
        {
            var (end, next) = (Elements[i].Connectors[1], Elements[(i + 1) % Elements.Count].Connectors[0]);
            (end.Connected, next.Connected) = (next, end);
        }
    }
}
