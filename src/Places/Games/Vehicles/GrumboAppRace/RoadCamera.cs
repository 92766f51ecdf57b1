using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace;

/// <summary>Moves the race's main shot with a truck and looks ahead. The faster the truck drives, the more of the road is visible.</summary>
[Order(50)]
sealed class RoadCamera : Component
{
    Shot shot = null!;
    float rise, zoomSpeed, ahead, aheadSpeed;
    bool there;

    public CarController? Truck { get; set; }
    public float Height { get; set; } = 10.8f;

    public override void OnWake() => shot = Object.Get<Shot>()!;

    public override void OnLateFrame()
    {
        if (Truck.Alive() is not { } truck) return;
        var (place, speed) = (truck.Object.Position, truck.rb.Velocity);
        var delta = there ? Clock.Delta : 100;
        there = true;
        // During a jump the child wants to see where the truck will land.
        var flight = Picking.Ray(place.Flat() + new Vector2(3, 1), -Vector2.UnitY, out var hit, 30, Layers.Mask("Ground")) ? MathF.Max(0, hit.Distance - 2.5f) : 0;
        // Only the look ahead changes slowly. The truck itself stays steady in the picture.
        ahead = Calc.SmoothDamp(ahead, truck.finished ? 0 : 3.2f + speed.X * 0.13f, ref aheadSpeed, 0.8f, delta);
        var height = truck.finished ? Height * 0.94f : Height + MathF.Min(speed.Length() * 0.14f, 2.2f) + MathF.Min(flight * 0.3f, 1.8f);
        shot.FlatHeight = Calc.SmoothDamp(shot.FlatHeight ?? Height, height, ref zoomSpeed, 0.9f, delta);
        var y = Calc.SmoothDamp(Object.Position.Y, place.Y + 1.5f - MathF.Min(flight * 0.55f, 3.4f), ref rise, 0.3f, delta);
        Object.Position = new(place.X + ahead, y, Object.Position.Z);
    }
}
