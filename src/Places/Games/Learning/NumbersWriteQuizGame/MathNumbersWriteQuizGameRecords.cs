namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>How the game went.</summary>
public sealed class MathNumbersWriteQuizGameOutputParameters : GameOutputParametersBase
{
    public MathNumbersWriteQuizGameRoundOutputParameters[] rounds = [];
    public int userRightCount, userWrongCount;
}

public sealed class MathNumbersWriteQuizGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    /// <summary>The number that the child hears.</summary>
    public int answer;
}
