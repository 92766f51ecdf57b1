namespace Places.Games.Learning.GeometryGame;

public enum GeometryGameMode
{
    /// <summary>The places lie from the smallest to the largest.</summary>
    Ranged,
    Random
}

/// <summary>A kind of figure, and the line that names it.</summary>
public sealed record GeometryGammeUnit(Template figure)
{
    public string replicId { get; set; } = "";
}

public sealed class GeometryGameOutputParameters : GameOutputParametersBase
{
    public int userWrongCount, userRightCount;
}
