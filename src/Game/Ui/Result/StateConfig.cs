namespace Game.Ui.Result;

/// <summary>One element of a kind of window.</summary>
/// <param name="waitComplete">True: the next elements wait until this one has appeared or moved.</param>
/// <param name="startPosition">Where it is put, or moved to when it is there already. Null leaves it where it is.</param>
public sealed record ResultWindowElementState(ResultWindowElementType element, bool waitComplete = false, Vector2? startPosition = null)
{
    public bool updateStartPosition => startPosition is not null;
}

/// <summary>What a kind of window shows, in the order in which it comes.</summary>
public sealed class StateConfig(params ResultWindowElementState[] elems)
{
    public ResultWindowElementState[] elems { get; } = elems;
    /// <summary>The window goes on by itself after so many seconds; null waits for the child.</summary>
    public float? forceDelay { get; init; }
    public bool forceNextState => forceDelay is not null;
    /// <summary>A hand shows the button that leads on, and each touch starts both times anew, so that a child can go on popping balloons.</summary>
    public bool waitsForPlayers { get; init; }
}
