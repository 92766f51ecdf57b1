namespace Places.Games.Puzzles.BarleyBreakPuzzleGame;

/// <summary>A cell of the picture.</summary>
public sealed class BarleyBreakPuzzlePlace
{
    /// <summary>Its middle.</summary>
    public Vector3 position;
    /// <summary>The tile that is here now.</summary>
    public BarleyBreakPuzzleElement? element;
    /// <summary>Left, right, below and above, as far as there are any.</summary>
    public List<BarleyBreakPuzzlePlace> newightbors = [];

    public bool IsEmpty() => element is null;
}

/// <summary>A tile, where it is, and where it belongs.</summary>
public sealed class BarleyBreakPuzzleElement : Component
{
    public BarleyBreakPuzzlePlace place { get; set; } = null!;
    public BarleyBreakPuzzlePlace rightPlace { get; set; } = null!;
}

public sealed class BarleyBreakPuzzleGameOutputParameters : GameOutputParametersBase
{
    public int size, mix;
    /// <summary>How often the child has slid a tile.</summary>
    public int turns;
}
