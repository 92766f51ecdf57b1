namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>A driver whose truck flies is thrown up from his seat, and lands in it a little later than the truck.</summary>
sealed class JoyOfFlight : Component
{
    /// <summary>Shorter hops don't count.</summary>
    const float Takeoff = 0.15f;

    float flown;

    public CarController Truck { get; set; } = null!;
    public SceneObject Head { get; set; } = null!;
    public Sound? Sound { get; set; }

    public override void OnFrame()
    {
        var before = flown;
        flown = Truck.isGrounded ? 0 : flown + Clock.Delta;
        if (before >= Takeoff || flown < Takeoff) return;
        Head.PunchMove(new Vector3(0, 0.45f, 0), 1.1f);
        Object.PlayOnce(Sound, 0.5f);
    }
}
