namespace Places.Games.Learning.CubesGame;

public sealed class AdditionGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    /// <summary>The answer.</summary>
    public int number { get; set; }
    public int userWrongCount { get; set; }
}

public sealed class AdditionGameOutputParameters : GameOutputParametersBase
{
    public AdditionGameRoundOutputParameters[] rounds { get; set; } = [];
}
