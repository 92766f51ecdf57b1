using Places.Games.Vehicles.GrumboAppRace.Pickups;
using Places.Games.Vehicles.GrumboAppRace.Road;

namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>The truck's feeler, a trigger around it: tells when it drives through the finish or takes something that changes the race.</summary>
public sealed class Grumbo_obstacleDetector : Component
{
    public Signal OnRaceFinish { get; set; } = new();
    public Signal OnGetMagnet { get; set; } = new();
    public Signal OnGetForce { get; set; } = new();

    public bool isPlayerCar { get; set; }
    public bool IsPlayerCar => isPlayerCar;

    public override void OnTriggerStart(Collider other)
    {
        if (!Enabled) return;
        if (other.Object.Get<Grumbo_finishTrigger>() is not null)
        {
            Enabled = false;
            OnRaceFinish.Send();
        }
        else if (other.Object.Get<Grumbo_magnet>() is not null) OnGetMagnet.Send();
        else if (other.Object.Get<Grumbo_force>() is not null) OnGetForce.Send();
    }
}
