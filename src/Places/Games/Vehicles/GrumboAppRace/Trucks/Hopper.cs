/*
 * Honks at every touch, even in the air, but hops only from the ground and before the truck has
 * stopped for good.
 */
namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>A truck that is touched honks and hops on its springs.</summary>
sealed class Hopper : Component, IPress
{
    public CarController? Truck { get; set; }
    public Sound? Horn { get; set; }

    public void OnPress(Touch touch)
    {
        Honk(0.8f);
        if (Truck is not { isGrounded: true, carStopped: false }) return;
        // Wheels are pushed as well as the body, so they rise together.
        foreach (var body in Truck.Object.Parent!.AllBelow<FlatBody>()) body.Velocity += new Vector2(0, 5);
    }

    public void Honk(float volume) => Object.PlayOnce(Horn, volume);

    public void OnRelease(Touch touch) { }
}
