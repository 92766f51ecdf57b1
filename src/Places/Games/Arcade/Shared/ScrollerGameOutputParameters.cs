namespace Places.Games.Arcade.Shared;

/// <summary>How the run went.</summary>
public sealed class ScrollerGameOutputParameters : GameOutputParametersBase
{
    /// <summary>A single one, if the block has given the game its values. A game without rounds has none.</summary>
    public ScrollerGameRoundOutputParameters[]? rounds = [];
}

public sealed class ScrollerGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    /// <summary>During the run they count jumps and falls, after it prizes and the falls since the last help.</summary>
    public int userRightCount, userWrongCount;
    public int prizesCollected;
    /// <summary>The share of the way that he has run.</summary>
    public float percentPassed;
}
