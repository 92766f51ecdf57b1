namespace Places.Games.Learning.NumbersGame;

/// <summary>Blocks give it by its number.</summary>
public enum NumbersGameMode { None, FixedNumber, NumbersLine, LimitedNumber, FixedLetter, FixedNumberFirstLaunch }

/// <summary>What a round asks for. It goes to the server with the names of its fields, so they stay.</summary>
public class NumbersGameBaseRound
{
    /// <summary>-1: one of the round's numbers is drawn.</summary>
    public int exactNumber = -1;
    /// <summary>How many balloons the wind brings.</summary>
    public int answersTotal = 18;
    public string? exactLetter;
}

/// <summary>All balloons with one number.</summary>
public sealed class NumbersGameFixedNumberRound : NumbersGameBaseRound
{
    public List<int> roundNumbers = [];
    /// <summary>So many of a hundred balloons carry what is asked for.</summary>
    public int rightRatio;
}

/// <summary>All balloons with one letter.</summary>
public sealed class NumbersGameFixedLetterRound : NumbersGameBaseRound
{
    public List<string> roundLetters = [];
    public int rightRatio;
}

/// <summary>All numbers in the order in which one counts.</summary>
public sealed class NumbersGameNumbersLineRound : NumbersGameBaseRound
{
    public List<int> roundNumbers = [];
}

/// <summary>Any balloons, but only so many.</summary>
public sealed class NumbersGameLimitedNumberRound : NumbersGameBaseRound
{
    public List<int>? roundNumbers;
}

public sealed class NumbersGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public int userRightCount, userWrongCount;
    /// <summary>One of the records above, written with all its fields.</summary>
    public object? config;
}

public sealed class NumbersGameOutputParameters : GameOutputParametersBase
{
    public int clicks, misClicks;
    public NumbersGameRoundOutputParameters[] rounds = [];
}
