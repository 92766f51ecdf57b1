namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>Drives by itself once the race has started. It never brakes; its top speed holds it back.</summary>
public sealed class Grumbo_botController : CarController
{
    protected override float Axis => 0;

    protected override void Moving()
    {
        if (gameStarted) Forward();
    }
}
