namespace Places.Games.Learning.LettersGame;

public sealed class LettersGameOutputParameters : GameOutputParametersBase
{
    /// <summary>One for each letter, in the order of play.</summary>
    public LettersGameRoundOutputParameters[] rounds = [];
}

public sealed class LettersGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    /// <summary>Strokes that added paint, and one for each line that is done.</summary>
    public int userRightCount;
    public int userWrongCount;
    /// <summary>Whole seconds with the finger on this letter.</summary>
    public int usageTime;
    public int blinkingHints;
}
