namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>
/// The land behind the road. It passes at half the truck's speed, and what has left the picture comes back on the other side. It moves on the spot, so it needs a
/// camera of its own.
/// </summary>
public sealed class Grumbo_backgroundMover : Component
{
    int counter;

    public SceneObject back { get; set; } = null!;
    /// <summary>Side by side, children of <see cref="back"/>.</summary>
    public List<SceneObject> parts { get; set; } = [];
    public FlatBody? car { get; set; }
    public float partSize { get; set; } = 70;

    public override void OnStep()
    {
        if (counter < (int)(-back.Position.X / partSize))
        {
            counter++;
            MovePart();
        }
        if (car.Alive() is { } truck) back.Position -= new Vector3(truck.Velocity.X * Clock.StepTime / 2, 0, 0);
    }

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.W)) MovePart();
    }

    void MovePart()
    {
        var part = parts[0];
        parts.RemoveAt(0);
        part.Position = new(partSize * parts.Count, 0, 0);
        parts.Add(part);
    }
}
