namespace Places.Games.Arcade.RunnerGame;

/// <summary>How the run went.</summary>
public sealed class RunnerGameOutputParameters : GameOutputParametersBase
{
    public int prizesCollected, falls;
}
