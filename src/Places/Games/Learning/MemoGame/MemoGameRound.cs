namespace Places.Games.Learning.MemoGame;

public enum MemoGameModeEnum { Increasing, Static }

/// <summary>How many cards lie side by side and one below the other for a number of pairs.</summary>
public sealed record MemoGameLevelParams(int pairs, int cols, int rows);

public sealed record MemoGameRound
{
    public int pairs { get; set; }
    public int cols { get; set; }
    public int rows { get; set; }
}

public sealed class MemoGameOutputParameters : GameOutputParametersBase
{
    public MemoGameRoundOutputParameters[] rounds = [];
}

public sealed class MemoGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public int pairs;
    /// <summary>How often the child has opened a second card.</summary>
    public int triedPairs;
    public int userRightCount, userWrongCount;
}
