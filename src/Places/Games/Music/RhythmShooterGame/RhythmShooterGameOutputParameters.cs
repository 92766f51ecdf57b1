namespace Places.Games.Music.RhythmShooterGame;

public sealed class RhythmShooterGameOutputParameters : GameOutputParametersBase
{
    /// <summary>Mice that have got cheese.</summary>
    public int userRightCount { get; set; }
    public int piecesLeft { get; set; }
}
