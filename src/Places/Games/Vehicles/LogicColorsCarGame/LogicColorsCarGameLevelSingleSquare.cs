using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>One half of a towel. On the road it knows the squares before and behind it.</summary>
public sealed class LogicColorsCarGameLevelSingleSquare : Component
{
    public LogicColorsCarGameLevelElement? Parent { get; set; }
    public List<LogicColorsCarGameLevelSingleSquare> Neightbors { get; set; } = [];
    /// <summary>One on each side. Its middle lies in the middle of the next cell.</summary>
    public List<Collider> SidesColliders { get; set; } = [];
    public int ColorIndex { get; set; }
    public Color Color { get; set; }
    /// <summary>The cell on which it lies.</summary>
    public int x { get; set; }
    public int y { get; set; }
    /// <summary>True as soon as it belongs to the road.</summary>
    public bool Inited { get; private set; }

    public void Init() => Inited = true;

    /// <summary>Where the road leads on from here. Up and down name the other side, where its neighbour lies.</summary>
    public CarsGameDirection GetEndDirection()
    {
        if (Neightbors.Count > 1) return CarsGameDirection.None;
        var next = Neightbors[0];
        return next.x < x ? CarsGameDirection.Right : next.x > x ? CarsGameDirection.Left : next.y < y ? CarsGameDirection.Down : next.y > y ? CarsGameDirection.Up : CarsGameDirection.None;
    }
}
