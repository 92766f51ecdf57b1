namespace Places.Games.Drawing.DotToDotGame;

public enum Dot2DotIntroMode { Full, Short }

public sealed class DotToDotGameOutputParameters : GameOutputParametersBase
{
    public float passedLevelPart;
    public List<DotToDotGameRoundOutputParameters> rounds = [];
}

public sealed class DotToDotGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public int pictureId;
    /// <summary>From 0 to 1.</summary>
    public float passedLevelPart;
}
