namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>How the building went.</summary>
public sealed class SkyscraperGameOutputParameters : GameOutputParametersBase
{
    /// <summary>How often a floor has landed. One that rocks may land twice.</summary>
    public int userRightCount;
}
