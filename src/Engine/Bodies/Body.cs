namespace Engine.Bodies;

/// <summary>Static things never move, kinematic ones move as they are told and push others, dynamic ones fall and bounce.</summary>
public enum BodyKind { Dynamic, Kinematic, Static }

[Flags]
public enum Axes { None = 0, X = 1, Y = 2, Z = 4, All = 7 }

/// <summary>Makes its object, with all colliders on it and below it, one thing with weight.</summary>
public class Body : Component
{
    public BodyKind Kind { get; set; }
    public bool Gravity { get; set; } = true;
    public float Mass { get; set; } = 1;
    public Vector3 Velocity { get; set; }
    /// <summary>Degrees a second about each axis of the world.</summary>
    public Vector3 Spin { get; set; }
    public Axes LockedMoves { get; set; }
    public Axes LockedTurns { get; set; }
}
