namespace Engine.Bodies;

/// <summary>Dynamic things fall and bounce, kinematic ones move as they are told and push others, static ones are walls and floors.</summary>
public enum BodyKind { Dynamic, Kinematic, Static }

[Flags]
public enum Axes { None = 0, X = 1, Y = 2, Z = 4, All = 7 }

/// <summary>
/// Makes its object, with all colliders on it and below it, one thing with weight. All of it can be changed at any time, in callbacks too.
/// Writing the object's place sets it there and keeps its speed.
/// </summary>
public class Body : Component
{
    Vector3 _velocity, _spin;

    internal Chunk? Chunk { get; private set; }

    public BodyKind Kind
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Chunk is null) return;
            // Who starts to fall while he stands on the floor wants to hear of the floor.
            Chunk.Change();
            DeepTouches.End(Chunk);
        }
    }

    public bool Gravity { get; set; } = true;
    public float Mass { get; set; } = 1;
    /// <summary>Where the weight sits, in the object's own space. By itself the middle of the colliders.</summary>
    public Vector3? MassCenter { get; set; }
    /// <summary>The share of its speed that the air takes each second.</summary>
    public float Drag { get; set; }
    public float SpinDrag { get; set; } = 0.3f;
    /// <summary>From 0, sand, to 1, a rubber ball. Of two that touch the livelier one counts.</summary>
    public float Bounce { get; set; }
    /// <summary>How well it holds on what it touches: 0 is ice. Of two that touch the rougher one counts.</summary>
    public float Grip { get; set; } = 0.5f;
    /// <summary>Directions of the world in which nothing can move it but the game.</summary>
    public Axes LockedMoves { get; set; }
    public Axes LockedTurns { get; set; }

    /// <summary>Units a second. Exactly 0 once it has come to rest. A kinematic one goes on by itself with it.</summary>
    [NotCloned]
    public Vector3 Velocity
    {
        get => Chunk?.Velocity ?? _velocity;
        set { if (!Sound(value)) return; if (Chunk is null) _velocity = value; else Chunk.Velocity = value; }
    }

    /// <summary>Degrees a second about each axis of the world.</summary>
    [NotCloned]
    public Vector3 Spin
    {
        get => (Chunk?.Spin ?? _spin) * Calc.ToDegrees;
        set { if (!Sound(value)) return; if (Chunk is null) _spin = value * Calc.ToRadians; else Chunk.Spin = value * Calc.ToRadians; }
    }

    /// <summary>It lies still, and will until something touches it.</summary>
    public bool Resting => Chunk is { Dynamic: true, Asleep: true };

    /// <summary>A force for the length of one step; call it in each OnStep for a lasting one.</summary>
    public void Push(Vector3 force)
    {
        if (Kind == BodyKind.Dynamic) Velocity += force * (Clock.StepTime / MathF.Max(Mass, 1e-3f));
    }

    /// <summary>A turning force for the length of one step, about the axes of the world.</summary>
    public void Twist(Vector3 torque)
    {
        if (Kind != BodyKind.Dynamic || Chunk is null || !Sound(torque)) return;
        // How hard it is to turn depends on colliders that may have come a line before.
        BodyWorld.Gather();
        Chunk.Twist(torque * Clock.StepTime);
    }

    /// <summary>A single speed that is no number would spread from body to body and end the whole simulation.</summary>
    bool Sound(Vector3 value)
    {
        if (float.IsFinite(value.X + value.Y + value.Z)) return true;
        Log.Error($"{this} can't move or turn by {value}");
        return false;
    }

    internal override void Attach()
    {
        Chunk = BodyWorld.Join(this);
        (Chunk.Velocity, Chunk.Spin) = (_velocity, _spin);
        (_velocity, _spin) = (Vector3.Zero, Vector3.Zero);
    }

    internal override void Detach()
    {
        DeepTouches.End(Chunk!);
        BodyWorld.Leave(this);
        Chunk = null;
    }
}
