namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>What the buttons on the screen tell a truck.</summary>
public sealed class CarInput : Component
{
    public CarController? carController { get; set; }

    public void Gas() => carController?.Acceleration();
    public void Brake() => carController?.Brake();
    public void ReleaseGasBrake() => carController?.GasBrakeRelease();
}
