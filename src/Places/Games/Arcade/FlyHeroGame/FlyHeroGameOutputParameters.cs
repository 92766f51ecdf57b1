namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>How the flight went.</summary>
public sealed class FlyHeroGameOutputParameters : GameOutputParametersBase
{
    public int collectedPrizes, scores, mistakes;
    /// <summary>What he flew with: "jetpack", "rocket" or nothing.</summary>
    public string bonus = "";
}
