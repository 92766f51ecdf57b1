using Engine.Bodies;

namespace Engine.FlatBodies;

/// <summary>
/// Makes its object, with all flat shapes on it and below it, one thing with weight that lives in the plane of x and y. All of it can be changed
/// at any time, in callbacks too. Writing the object's place sets it there and keeps its speed; its depth belongs to the game alone.
/// </summary>
public class FlatBody : Component
{
    Vector2 _velocity;
    float _spin;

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

    /// <summary>Off: it stays where the game puts it and touches nobody, as if it had no body and no shapes. Its speed waits.</summary>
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
    /// <summary>What makes it fall in place of the world's gravity: a balloon rises.</summary>
    public Vector2? OwnGravity { get; set; }
    public float Mass { get; set; } = 1;
    /// <summary>Where the weight sits, in the object's own space. By itself the middle of the shapes.</summary>
    public Vector2? MassCenter { get; set; }
    /// <summary>The share of its speed that the air takes each second.</summary>
    public float Drag { get; set; }
    public float SpinDrag { get; set; } = 0.05f;
    /// <summary>From 0, sand, to 1, a rubber ball. Of two that touch the livelier one counts.</summary>
    public float Bounce { get; set; }
    /// <summary>How well it holds on what it touches. Both sides count: whoever is ice, 0, slips on everything.</summary>
    public float Grip { get; set; } = 0.5f;
    /// <summary>Directions of the world in which nothing can move it but the game.</summary>
    public Axes LockedMoves { get; set; }
    public bool LockedTurn { get; set; }

    /// <summary>Units a second. Exactly 0 once it has come to rest. A kinematic one goes on by itself with it.</summary>
    [NotCloned]
    public Vector2 Velocity
    {
        get => Chunk?.Velocity ?? _velocity;
        set { if (!Sound(value)) return; if (Chunk is null) _velocity = value; else Chunk.Velocity = value; }
    }

    /// <summary>Degrees a second, against the clock.</summary>
    [NotCloned]
    public float Spin
    {
        get => (Chunk?.Spin ?? _spin) * Calc.ToDegrees;
        set { if (!Sound(new(value))) return; if (Chunk is null) _spin = value * Calc.ToRadians; else Chunk.Spin = value * Calc.ToRadians; }
    }

    /// <summary>It lies still, and will until something touches it.</summary>
    public bool Resting => Chunk is { Dynamic: true, Asleep: true };

    /// <summary>A force for the length of one step; call it in each OnStep for a lasting one.</summary>
    public void Push(Vector2 force)
    {
        if (Kind == BodyKind.Dynamic) Velocity += force * (Clock.StepTime / MathF.Max(Mass, 1e-3f));
    }

    /// <summary>A turning force for the length of one step, against the clock.</summary>
    public void Twist(float torque)
    {
        if (Kind != BodyKind.Dynamic || Chunk is null || !Sound(new(torque))) return;
        // How hard it is to turn depends on shapes that may have come a line before.
        FlatWorld.Gather();
        Chunk.Twist(torque * Clock.StepTime);
    }

    /// <summary>A single speed that is no number would spread from body to body and end the whole simulation.</summary>
    bool Sound(Vector2 value)
    {
        if (float.IsFinite(value.X + value.Y)) return true;
        Log.Error($"{this} can't move or turn by {value}");
        return false;
    }

    internal override void Attach()
    {
        Chunk = FlatWorld.Join(this);
        (Chunk.Velocity, Chunk.Spin) = (_velocity, _spin);
        (_velocity, _spin) = (Vector2.Zero, 0);
    }

    internal override void Detach()
    {
        FlatTouches.End(Chunk!);
        FlatWorld.Leave(this);
        Chunk = null;
    }
}
