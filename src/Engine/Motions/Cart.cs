namespace Engine.Motions;

/// <summary>
/// How a thing turns while it rides: not at all (Free), as a flat picture that moves towards its right
/// side (Flat), or in space with its front ahead (Ahead).
/// </summary>
public enum Facing { Free, Flat, Ahead }

/// <summary>
/// Moves its object along a <see cref="Rail"/>, whose points are in the space of the object's parent. A wagon follows another cart at a distance.
/// </summary>
public sealed class Cart : Component
{
    public Rail? Rail { get; set; }
    /// <summary>Where it is on the rail, measured from the rail's begin.</summary>
    public float Distance { get; set; }
    /// <summary>Units per second; a negative speed moves it back.</summary>
    public float Speed { get; set; }
    public Facing Facing { get; set; } = Facing.Flat;

    public Cart? Leader { get; set; }
    public float Gap { get; set; } = 1;

    public override void OnFrame()
    {
        if (Leader.Alive() is null) Distance += Speed * Clock.Delta;
    }

    public override void OnLateFrame()
    {
        if (Rail is null) return;
        if (Leader.Alive() is { } leader) Distance = leader.Distance - Gap;
        Place();
    }

    /// <summary>Brings the object to its distance at once. Otherwise that happens at the end of the frame.</summary>
    public void Place()
    {
        if (Rail is null) return;
        Object.LocalPosition = Rail.At(Distance);
        if (Facing != Facing.Free) Object.LocalTurn = TurnOn(Rail, Distance, Facing);
    }

    internal static Quaternion TurnOn(Rail rail, float distance, Facing facing)
    {
        var way = rail.DirectionAt(distance);
        return facing == Facing.Flat ? Turns.Of(0, 0, MathF.Atan2(way.Y, way.X) * Calc.ToDegrees) : Turns.Look(way);
    }
}
