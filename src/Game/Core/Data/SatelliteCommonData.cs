namespace Game.Core.Data;

/// <summary>What the parents have said, and the car that was chosen last.</summary>
public sealed class SatelliteCommonData
{
    public bool wasRated;
    /// <summary>They gave more than three stars.</summary>
    public bool positiveRate;
    /// <summary>They have accepted how the game treats their data.</summary>
    public bool GDPRAccepted;
    public int currentContentId;
}
