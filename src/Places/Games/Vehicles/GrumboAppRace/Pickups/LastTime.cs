namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>
/// Remembers when something has happened. It lapses by the clock and not by a routine, which would end with its scene and leave the next race waiting for ever.
/// </summary>
public sealed class LastTime
{
    double at = double.NegativeInfinity;

    public void Now() => at = Clock.Now;
    /// <summary>Whether it was less than so many seconds ago. The clock may have begun anew since then.</summary>
    public bool Within(float seconds) => Clock.Now >= at && Clock.Now < at + seconds;
}
