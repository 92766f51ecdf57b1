namespace Places.House.Bathroom;

public enum BathroomGameState
{
    None, Prepare, PrepareShort, DuckAnounce, BubblesAnnounce, StandDirty, StandClean, CantPlay, Washing, BubblesPlaying, DuckPlaying, Ending, Ending2, Exit
}

/// <summary>What the child did during one visit.</summary>
public sealed class BathroomGameParameters : GameOutputParametersBase
{
    public int showerGamePlays;
    public int bubbleGamePlays;
    public int duckGamePlays;
    public float soapProgress;
    public float showerProgress;
    public float towelProgress;
}
