namespace Places.Games.Vehicles.LogicColorsCarGame;

public sealed class LogicColorsCarGameOutputParameters : GameOutputParametersBase
{
    /// <summary>The towels that the child has laid.</summary>
    public int solvedParts;
}
