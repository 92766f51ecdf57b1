namespace Places.Games.Learning.ChoiceGame;

/// <summary>What a round shows: so many things, and so many of them of the kind that is sought.</summary>
public sealed class ChoiceGameRoundInfo
{
    public int itemsCount { get; init; } = 8;
    public string correctCategorie { get; init; } = "";
    public int correctNum { get; init; }
}

public sealed class ChoiceGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public int userRightCount { get; set; }
    public int userWrongCount { get; set; }
    public ChoiceGameRoundInfo config { get; set; } = new();
}

public sealed class ChoiceGameOutputParameters : GameOutputParametersBase
{
    public ChoiceGameRoundOutputParameters[] rounds { get; set; } = [];
}
