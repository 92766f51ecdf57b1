using Engine.Bodies;

namespace Engine.FlatBodies;

/// <summary>
/// Turns its object, with all flat shapes on it and below it, into one thing with weight that moves in the plane of x and y. Everything here can be changed
/// at any time, also in callbacks. Setting the object's place moves it there at once and keeps its speed. Only the game changes its depth.
/// </summary>
public class FlatBody : Component
{
    Vector2 velocity;
    float spin;

    internal FlatChunk? Chunk { get; private set; }

    public BodyKind Kind
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Chunk?.Change();
        }
    }

    /// <summary>While this is off, it stays where the game puts it and touches nothing, as if it had no body and no shapes. Its speed is kept for later.</summary>
    public bool Simulated
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Chunk?.Change();
        }
    } = true;

    public bool Gravity { get; set; } = true;
    public float Mass { get; set; } = 1;
    /// <summary>The centre of the weight, in the object's own space. Without a value it is the middle of the shapes.</summary>
    public Vector2? MassCenter { get; set; }
    /// <summary>How much of its speed the air takes away in a second, as a share.</summary>
    public float Drag { get; set; }
    public float SpinDrag { get; set; } = 0.05f;
    /// <summary>From 0 (sand) to 1 (a rubber ball). When two things touch, the higher value counts.</summary>
    public float Bounce { get; set; }
    /// <summary>How well it grips what it touches. Both sides count: a thing with 0, like ice, slips on everything.</summary>
    public float Grip { get; set; } = 0.5f;
    /// <summary>Axes of the world along which only the game can move it.</summary>
    public Axes LockedMoves { get; set; }
    public bool LockedTurn { get; set; }

    /// <summary>Units per second. Exactly 0 once it has come to rest. A kinematic body keeps moving with this speed.</summary>
    [NotCloned]
    public Vector2 Velocity
    {
        get => Chunk?.Velocity ?? velocity;
        set { if (!Sound(value)) return; if (Chunk is null) velocity = value; else Chunk.Velocity = value; }
    }

    /// <summary>Degrees per second, anticlockwise.</summary>
    [NotCloned]
    public float Spin
    {
        get => (Chunk?.Spin ?? spin) * Calc.ToDegrees;
        set { if (!Sound(new(value))) return; if (Chunk is null) spin = value * Calc.ToRadians; else Chunk.Spin = value * Calc.ToRadians; }
    }

    /// <summary>True when it lies still and will not move until something touches it.</summary>
    public bool Resting => Chunk is { Dynamic: true, Asleep: true };

    /// <summary>Pushes it for one step. For a lasting force call it in each OnStep.</summary>
    public void Push(Vector2 force)
    {
        if (Kind == BodyKind.Dynamic) Velocity += force * (Clock.StepTime / MathF.Max(Mass, 1e-3f));
    }

    /// <summary>Turns it with this torque for one step, anticlockwise.</summary>
    public void Twist(float torque)
    {
        if (Kind != BodyKind.Dynamic || Chunk is null || !Sound(new(torque))) return;
        // How hard it is to turn depends on its shapes, and those may have been added just before this call.
        FlatWorld.Gather();
        Chunk.Twist(torque * Clock.StepTime);
    }

    /// <summary>Refuses values that are no numbers: a single one would spread from body to body and stop the whole simulation.</summary>
    bool Sound(Vector2 value)
    {
        if (float.IsFinite(value.X + value.Y)) return true;
        Log.Error($"{this} can't move or turn by {value}");
        return false;
    }

    internal override void Attach()
    {
        Chunk = FlatWorld.Join(this);
        (Chunk.Velocity, Chunk.Spin) = (velocity, spin);
        (velocity, spin) = (Vector2.Zero, 0);
    }

    internal override void Detach()
    {
        FlatTouches.End(Chunk!);
        FlatWorld.Leave(this);
        Chunk = null;
    }
}
