namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>The number of the variant that a part shows, as it is saved.</summary>
public sealed class RescuoDetail : Component
{
    public int detailIndex { get; set; }
    public int DetailIndex => detailIndex;
}
