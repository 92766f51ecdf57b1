namespace Places.Games.Arcade.ZoraraDadiGame;

/// <summary>How the climb went.</summary>
public sealed class ZoraraDadiGameOutputParameters : GameOutputParametersBase
{
    public int falls, collectedPrizes;
    /// <summary>How much of the way he has climbed, 0 to 1.</summary>
    public float passedPercent;
}
