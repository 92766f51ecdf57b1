namespace Places.Games.Learning.TableGame;

/// <summary>In the demonstrations the child only looks into the windows, in the quizzes he answers examples.</summary>
public enum MathTableGameMode { AdditionDemo, AdditionQuiz, SubtractionDemo, SubtractionQuiz }

/// <summary>How the game went.</summary>
public sealed class MathTableGameOutputParameters : GameOutputParametersBase
{
    /// <summary>The examples in the order in which they were asked; null in a demonstration.</summary>
    public MathTableGameRoundOutputParameters[]? rounds;
}

public sealed class MathTableGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public int num1, num2, answer, userWrongCount;
}
