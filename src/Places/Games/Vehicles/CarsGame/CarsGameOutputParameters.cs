namespace Places.Games.Vehicles.CarsGame;

/// <summary>How the postman got on.</summary>
public sealed class CarsGameOutputParameters : GameOutputParametersBase
{
    /// <summary>Drives that didn't end at the door.</summary>
    public int userWrongCount;
    public CarsGameRoundOutputParameters[] rounds = [];
}

public sealed class CarsGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    /// <summary>How many cards, counted from the first, lay as they should.</summary>
    public int userRightCount;
}
