namespace Places.Games.Vehicles.Shared.Town;

/// <summary>A tile of a town. x grows to the right and y away from the child.</summary>
public class CarsGameLevelElementBase : Component
{
    public int x { get; set; }
    public int y { get; set; }
}

/// <summary>A tile with a road. It knows the roads beside it.</summary>
public sealed class CarsGameLevelElementRoad : CarsGameLevelElementBase
{
    public CarsGameLevelElementRoad? left { get; private set; }
    public CarsGameLevelElementRoad? up { get; private set; }
    public CarsGameLevelElementRoad? right { get; private set; }
    public CarsGameLevelElementRoad? down { get; private set; }
    public List<CarsGameLevelElementRoad> neightbors { get; } = [];
    public Dictionary<CarsGameDirection, CarsGameLevelElementRoad> neightborsDict { get; } = [];
    public float roadSideStep { get; set; } = 0.2f;
    public bool IsFinish { get; set; }

    public void Init(CarsGameLevelElementRoad? left, CarsGameLevelElementRoad? up, CarsGameLevelElementRoad? right, CarsGameLevelElementRoad? down)
    {
        (this.left, this.up, this.right, this.down) = (left, up, right, down);
        neightbors.Clear();
        neightborsDict.Clear();
        foreach (var (direction, road) in new[] { (CarsGameDirection.Left, left), (CarsGameDirection.Up, up), (CarsGameDirection.Right, right), (CarsGameDirection.Down, down) })
        {
            if (road is null) continue;
            neightbors.Add(road);
            neightborsDict[direction] = road;
        }
    }

    /// <summary>A corner or a junction. A straight road and a dead end are none.</summary>
    public bool IsTurn() => neightbors.Count > 2 || neightbors.Count == 2 && (left is null != right is null);

    /// <summary>Follows the road to the next turn or to the goal. Where the road ends it stops, perhaps on this very tile.</summary>
    public CarsGameLevelElementRoad GetNextTurnElement(CarsGameDirection direction)
    {
        var road = this;
        while (road.neightborsDict.TryGetValue(direction, out var next))
        {
            road = next;
            if (road.IsTurn() || road.IsFinish) break;
        }
        return road;
    }
}
