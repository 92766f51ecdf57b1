namespace Places.Games.Arcade.EatMeGame;

/// <summary>How the picnic went.</summary>
public sealed class EatMeGameOutputParameters : GameOutputParametersBase
{
    public int userRightCount, userWrongCount, startDifficulty, endDifficulty;
    /// <summary>Seconds that the game lasts.</summary>
    public float timeout;
}
