using nkast.Aether.Physics2D.Dynamics;
using NativeBody = nkast.Aether.Physics2D.Dynamics.Body;
using NativeWorld = nkast.Aether.Physics2D.Dynamics.World;

namespace Engine.FlatBodies;

/// <summary>
/// One thing in the simulation that moves as a whole: a <see cref="FlatBody"/> with all its shapes, or a single shape without a body.
/// Before each step it takes over how the game has moved its object; after the step it moves the object.
/// </summary>
sealed class FlatChunk
{
    /// <summary>A thing that is farther away than this after one step was put there and didn't move there, so it pushes nothing on the way.</summary>
    const float LongestStride = 1;
    /// <summary>The weight that stands for a thing that nothing can move.</summary>
    const float Unmovable = 1e9f;

    readonly NativeWorld world;
    readonly List<FlatPiece> pieces = [];
    Matrix4x4 seen;
    Quaternion turn;
    Vector2 from, own;
    float angle, ownSpin;
    (float, Vector2?, bool, bool) weighed;
    bool carried, lost;
    int still;

    public FlatChunk(NativeWorld world, SceneObject o, FlatBody? body)
    {
        (this.world, Object, Body) = (world, o, body);
        Native = new() { BodyType = Dynamic ? BodyType.Dynamic : BodyType.Static };
        world.Add(Native);
        SetPlace();
        Native.Enabled = Simulated;
    }

    public NativeBody Native { get; }
    public SceneObject Object { get; }
    public FlatBody? Body { get; }
    /// <summary>The number of its parents. A chunk below another one has to be moved after it.</summary>
    public int Depth;
    public bool Simulated => Body?.Simulated ?? true;
    public bool Dynamic => Body is { Kind: BodyKind.Dynamic };
    public bool Asleep => !Native.Awake;

    /// <summary>The speed before the last step, before a hit could slow it down.</summary>
    public Vector2 SpeedBefore { get; private set; }

    public Vector2 Velocity
    {
        get => Dynamic ? FlatForms.From(Native.LinearVelocity) : own;
        set { if (Dynamic) Native.LinearVelocity = FlatForms.To(value); else own = value; }
    }

    /// <summary>Radians per second.</summary>
    public float Spin
    {
        get => Dynamic ? Native.AngularVelocity : ownSpin;
        set { if (Dynamic) Native.AngularVelocity = value; else ownSpin = value; }
    }

    public void Twist(float impulse)
    {
        Reform();
        Native.ApplyAngularImpulse(impulse);
    }

    /// <summary>
    /// Takes over a new kind from its body and forgets the speed that it had as the old kind. What it still touches afterwards is reported as new.
    /// </summary>
    public void Change()
    {
        var kind = Dynamic ? BodyType.Dynamic : BodyType.Kinematic;
        if (Native.BodyType != kind && !(kind == BodyType.Kinematic && Native.BodyType == BodyType.Static))
        {
            Native.BodyType = kind;
            Velocity = Vector2.Zero;
            Spin = 0;
            own = Vector2.Zero;
            ownSpin = 0;
            weighed = default;
        }
        Native.Enabled = Simulated;
        Wake();
        FlatTouches.End(this);
    }

    public void Wake() => Native.Awake = true;

    public void Add(FlatPiece piece)
    {
        pieces.Add(piece);
        weighed = default;
    }

    public void Drop(FlatPiece piece)
    {
        pieces.Remove(piece);
        piece.Leave(Native);
        weighed = default;
    }

    public void Remove() => world.Remove(Native);

    // ---- before the step ----

    public void Follow(float seconds)
    {
        var matrix = Object.StillMatrix;
        var moved = matrix != seen;
        if (moved && !float.IsFinite(matrix.M11 + matrix.M12 + matrix.M21 + matrix.M22 + matrix.M41 + matrix.M42))
        {
            // A dynamic body is put back to where it was.
            if (!lost) Log.Error($"{Object.Path} has no place that a body can stand at: {Object.Position}");
            lost = true;
            Wake();
            return;
        }
        (seen, lost) = (matrix, false);
        if (!Simulated) return;
        if (Dynamic)
        {
            if (moved) SetPlace();
            Reform();
            TakeSettings(Body!);
            from = FlatForms.From(Native.Position);
            SpeedBefore = Velocity;
        }
        else
        {
            Carry(moved, seconds);
            Reform();
        }
    }

    void TakeSettings(FlatBody body)
    {
        if (Native.IgnoreGravity == body.Gravity)
        {
            Native.IgnoreGravity = !body.Gravity;
            Wake();
        }
        (Native.LinearDamping, Native.AngularDamping) = (body.Drag, body.SpinDrag);
    }

    /// <summary>Moves it to where the object is now and keeps its speed.</summary>
    void SetPlace()
    {
        var (place, turn) = (Object.Position.Flat(), Object.Turn);
        var angle = Native.Rotation;
        if (MathF.Abs(Quaternion.Dot(turn, this.turn)) < 1 - 1e-7f)
            // Only the part of its turn that lies in the plane counts. A figure that looks aside is turned in other ways too.
            (this.turn, this.angle, angle) = (turn, 2 * MathF.Atan2(turn.Z, turn.W), 2 * MathF.Atan2(turn.Z, turn.W));
        else if ((place - FlatForms.From(Native.Position)).LengthSquared() < 1e-10f) return;
        Native.SetTransform(FlatForms.To(place), angle);
        Wake();
    }

    /// <summary>Gives a thing that the game moves the speed of this motion, so that it pushes others with it.</summary>
    void Carry(bool moved, float seconds)
    {
        var (place, spin) = (Object.Position.Flat(), 0f);
        var way = place - FlatForms.From(Native.Position);
        var jump = way.Length() > LongestStride;
        if (jump) SetPlace();
        else if (moved)
        {
            var turn = Object.Turn;
            spin = MathF.IEEERemainder(2 * MathF.Atan2(turn.Z, turn.W) - Native.Rotation, MathF.Tau);
        }
        carried = moved && !jump && (way != Vector2.Zero || spin != 0) || own != Vector2.Zero || ownSpin != 0;
        if (!carried)
        {
            SpeedBefore = Vector2.Zero;
            if (Native.BodyType == BodyType.Static) return;
            (Native.LinearVelocity, Native.AngularVelocity) = (default, 0);
            // While it rests it becomes static. Otherwise it would join all the things that lie on it into one group, and none of them could sleep.
            if (++still > 10) Native.BodyType = BodyType.Static;
            return;
        }
        still = 0;
        if (Native.BodyType != BodyType.Kinematic) Native.BodyType = BodyType.Kinematic;
        SpeedBefore = (jump ? Vector2.Zero : way / seconds) + own;
        Native.LinearVelocity = FlatForms.To(SpeedBefore);
        Native.AngularVelocity = spin / seconds + ownSpin;
    }

    // ---- after the step ----

    public void Lead()
    {
        if (!Simulated || (Dynamic ? Asleep && Depth == 0 : !carried)) return;
        if (Dynamic) HoldLocked(Body!.LockedMoves);
        // The solver stops close to the place to which the game has moved it; this puts it right there.
        else if (own == Vector2.Zero && ownSpin == 0)
        {
            this.turn = default;
            SetPlace();
            return;
        }
        var turned = Native.Rotation - angle;
        var turn = turned == 0 ? this.turn : new Quaternion(0, 0, MathF.Sin(turned / 2), MathF.Cos(turned / 2)) * this.turn;
        if (Object.Turn != turn) Object.Turn = turn;
        var place = FlatForms.From(Native.Position).Deep(Object.Position.Z);
        if (Object.Position != place) Object.Position = place;
        seen = Object.StillMatrix;
    }

    void HoldLocked(Axes locked)
    {
        if ((locked & (Axes.X | Axes.Y)) == 0) return;
        var (place, speed) = (FlatForms.From(Native.Position), Velocity);
        if ((locked & Axes.X) != 0) (place.X, speed.X) = (from.X, 0);
        if ((locked & Axes.Y) != 0) (place.Y, speed.Y) = (from.Y, 0);
        if (place != FlatForms.From(Native.Position)) Native.Position = FlatForms.To(place);
        if (speed != Velocity) Velocity = speed;
    }

    // ---- shape and weight ----

    /// <summary>Computes shape and weight anew after a shape was added, removed, resized or moved within the chunk.</summary>
    void Reform()
    {
        var home = Matrix3x2.CreateTranslation(-FlatForms.From(Native.Position)) * Matrix3x2.CreateRotation(-Native.Rotation);
        var reformed = false;
        foreach (var piece in pieces) reformed |= piece.Follow(Native, home, Body);
        if (reformed) weighed = default;
        if (Dynamic) Weigh(Body!);
    }

    void Weigh(FlatBody body)
    {
        var held = (body.LockedMoves & (Axes.X | Axes.Y)) == (Axes.X | Axes.Y);
        var weighed = (body.Mass, body.MassCenter, body.LockedTurn, held);
        if (this.weighed == weighed) return;
        this.weighed = weighed;
        Native.FixedRotation = false;
        Native.ResetMassData();
        var mass = MathF.Max(body.Mass, 1e-3f);
        var center = FlatForms.From(Native.LocalCenter);
        var inertia = (Native.Inertia - Native.Mass * center.LengthSquared()) * mass / Native.Mass;
        // A thing without shapes, or one that was shrunk to nothing, must still react to a torque.
        if (!(inertia > mass * 1e-4f)) inertia = mass / 6;
        if (body.MassCenter is { } chosen)
            center = Vector2.Transform(Vector2.Transform(chosen, FlatForms.Plan(Object.StillMatrix)) - FlatForms.From(Native.Position), Matrix3x2.CreateRotation(-Native.Rotation));
        (Native.Mass, Native.LocalCenter) = (mass, FlatForms.To(center));
        Native.Inertia = inertia + mass * center.LengthSquared();
        if (held) Native.Mass = Unmovable;
        if (body.LockedTurn) Lock(Native.Mass);
    }

    void Lock(float mass)
    {
        var center = Native.LocalCenter;
        Native.FixedRotation = true;
        (Native.Mass, Native.LocalCenter) = (mass, center);
    }
}
