namespace Places.Games.Vehicles.Shared.Saves;

public enum Grumbo_trackSkin { Candy, Lunapark }

/// <summary>Where the next race is driven.</summary>
public sealed class GrumboModel
{
    public Grumbo_trackSkin trackSkin;
}
