namespace Game.Play.Kit;

/// <summary>The record of a jigsaw.</summary>
public sealed class PuzzleGameOutputParameters : GameOutputParametersBase
{
    public int pictureId;
    /// <summary>How many pieces it had.</summary>
    public int pieces;
    /// <summary>How often a piece was pressed.</summary>
    public int touches;
}
