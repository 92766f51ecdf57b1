namespace Places.Games.Puzzles.Match3DGame;

/// <summary>Whether the host greets the child or only says what to do.</summary>
public enum Match3DGameIntroMode { Full, Short }

public sealed class Match3DGameOutputParameters : GameOutputParametersBase
{
    /// <summary>Pairs that were found.</summary>
    public int score { get; set; }
    /// <summary>Things in the heap at the start.</summary>
    public int targetsCount { get; set; }
}
