namespace Engine.Bodies;

/// <summary>Dynamic things fall and bounce, kinematic ones move as they are told and push others, static ones are walls and floors.</summary>
public enum BodyKind { Dynamic, Kinematic, Static }

[Flags]
public enum Axes { None = 0, X = 1, Y = 2, Z = 4, All = 7 }

/// <summary>
/// Turns its object, with all colliders on it and below it, into one thing with weight. Everything here can be changed at any time, also in callbacks.
/// Setting the object's place moves it there at once and keeps its speed.
/// </summary>
public class Body : Component
{
    Vector3 velocity, spin;

    internal Chunk? Chunk { get; private set; }

    public BodyKind Kind
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Chunk is null) return;
            // A thing that starts to fall while it already stands on the floor has to be told about the floor.
            Chunk.Change();
            DeepTouches.End(Chunk);
        }
    }

    public bool Gravity { get; set; } = true;
    public float Mass { get; set; } = 1;
    /// <summary>The centre of the weight, in the object's own space. Without a value it is the middle of the colliders.</summary>
    public Vector3? MassCenter { get; set; }
    /// <summary>How much of its speed the air takes away in a second, as a share.</summary>
    public float Drag { get; set; }
    public float SpinDrag { get; set; } = 0.3f;
    /// <summary>From 0 (sand) to 1 (a rubber ball). When two things touch, the higher value counts.</summary>
    public float Bounce { get; set; }
    /// <summary>How well it grips what it touches; 0 is ice. When two things touch, the higher value counts.</summary>
    public float Grip { get; set; } = 0.5f;
    /// <summary>Axes of the world along which only the game can move it.</summary>
    public Axes LockedMoves { get; set; }
    public Axes LockedTurns { get; set; }

    /// <summary>Units per second. Exactly 0 once it has come to rest. A kinematic body keeps moving with this speed.</summary>
    [NotCloned]
    public Vector3 Velocity
    {
        get => Chunk?.Velocity ?? velocity;
        set { if (!Sound(value)) return; if (Chunk is null) velocity = value; else Chunk.Velocity = value; }
    }

    /// <summary>Degrees per second around each axis of the world.</summary>
    [NotCloned]
    public Vector3 Spin
    {
        get => (Chunk?.Spin ?? spin) * Calc.ToDegrees;
        set { if (!Sound(value)) return; if (Chunk is null) spin = value * Calc.ToRadians; else Chunk.Spin = value * Calc.ToRadians; }
    }

    /// <summary>True when it lies still and will not move until something touches it.</summary>
    public bool Resting => Chunk is { Dynamic: true, Asleep: true };

    /// <summary>Pushes it for one step. For a lasting force call it in each OnStep.</summary>
    public void Push(Vector3 force)
    {
        if (Kind == BodyKind.Dynamic) Velocity += force * (Clock.StepTime / MathF.Max(Mass, 1e-3f));
    }

    /// <summary>Turns it with this torque for one step, around the axes of the world.</summary>
    public void Twist(Vector3 torque)
    {
        if (Kind != BodyKind.Dynamic || Chunk is null || !Sound(torque)) return;
        // How hard it is to turn depends on its colliders, and those may have been added just before this call.
        BodyWorld.Gather();
        Chunk.Twist(torque * Clock.StepTime);
    }

    /// <summary>Refuses values that are no numbers: a single one would spread from body to body and stop the whole simulation.</summary>
    bool Sound(Vector3 value)
    {
        if (float.IsFinite(value.X + value.Y + value.Z)) return true;
        Log.Error($"{this} can't move or turn by {value}");
        return false;
    }

    internal override void Attach()
    {
        Chunk = BodyWorld.Join(this);
        (Chunk.Velocity, Chunk.Spin) = (velocity, spin);
        (velocity, spin) = (Vector3.Zero, Vector3.Zero);
    }

    internal override void Detach()
    {
        DeepTouches.End(Chunk!);
        BodyWorld.Leave(this);
        Chunk = null;
    }
}
