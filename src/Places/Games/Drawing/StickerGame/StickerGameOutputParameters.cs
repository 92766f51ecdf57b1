namespace Places.Games.Drawing.StickerGame;

public sealed class StickerGameOutputParameters : GameOutputParametersBase
{
    /// <summary>One for each picture that was begun.</summary>
    public StickerGameRoundOutputParameters[] rounds = [];
}

public sealed class StickerGameRoundOutputParameters : BaseGameRoundOutputParameters
{
    /// <summary>The number of the picture.</summary>
    public int pictureId;
    /// <summary>How many pieces it has.</summary>
    public int pieces;
    public int pictures;
    /// <summary>Pieces that were put into their places, and wrong ones that were tried.</summary>
    public int userRightCount, userWrongCount;
}
