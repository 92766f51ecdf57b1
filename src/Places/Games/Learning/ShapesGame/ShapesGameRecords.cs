namespace Places.Games.Learning.ShapesGame;

public sealed class ShapesGameOutputParameters : GameOutputParametersBase
{
    public ShapesGameRoundOutputParameters[] rounds = [];
}

public sealed class ShapesGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    public ShapesGameShapeOutputParameters[] shapes = [];
    public int userRightCount;
}

/// <summary>How the child got on with one thing.</summary>
public sealed class ShapesGameShapeOutputParameters
{
    public int id;
    /// <summary>How often it was taken.</summary>
    public int clicks;
    public int userWrongCount, userRightCount;
}
