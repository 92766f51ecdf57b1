namespace Places.Games.Puzzles.LabyrinthGame;

public enum LabirinthGameMode { NoPrizes, WithPrizes }

/// <summary>The size of a maze for screens that are wider than this, as width over height.</summary>
public sealed record LabyrinthGameDifficultySize(float screenResolutionCap, int width, int height);

public sealed record LabyrinthGameDifficulty(int difficulty, IReadOnlyList<LabyrinthGameDifficultySize> MapSizes);

public sealed class LabyrinthGameOutputParameters : GameOutputParametersBase
{
    public LabyrinthGameRoundOutputParameters[] rounds { get; set; } = [];
}

public sealed class LabyrinthGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public int steps { get; set; }
    public int prizesCollected { get; set; }
}
