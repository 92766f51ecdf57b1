using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>
/// One thing in the simulation that moves as a whole: a <see cref="Body"/> with all its colliders, or a single collider without a body.
/// Before each step it takes over how the game has moved its object; after the step it moves the object.
/// </summary>
sealed class Chunk
{
    /// <summary>A thing that is farther away than this after one step was put there and didn't move there, so it pushes nothing on the way.</summary>
    const float LongestStride = 1;

    /// <summary>Radians per second. Without a limit, things that are squeezed out of a corner spin like saws.</summary>
    const float FastestSpin = 30;

    readonly Jitter2.World world;
    readonly RigidBody native;
    readonly List<Piece> pieces = [];
    Matrix4x4 seen;
    Vector3 middle, from, own, ownSpin;
    (float Mass, Vector3? Center) weighed;
    float narrow;
    bool reform = true, carried, lost;
    int still;

    public Chunk(Jitter2.World world, SceneObject o, Body? body)
    {
        (this.world, Object, Body) = (world, o, body);
        native = world.CreateRigidBody();
        // Slow things should drift on, so only those that hardly move any more may fall asleep.
        native.DeactivationThreshold = (0.1f, 0.05f);
        native.DeactivationTime = TimeSpan.FromSeconds(0.5);
        (native.Position, native.Orientation) = Stance();
        if (!Dynamic) native.MotionType = MotionType.Static;
    }

    public SceneObject Object { get; }
    public Body? Body { get; }
    public int Index;
    public bool Dynamic => Body is { Kind: BodyKind.Dynamic };
    public bool Asleep => !native.IsActive;

    /// <summary>The speed before the last step, before a hit could slow it down.</summary>
    public Vector3 SpeedBefore { get; private set; }

    /// <summary>Exactly 0 when it sleeps: a die reads its side then.</summary>
    public Vector3 Velocity
    {
        get => !Dynamic ? own : Asleep ? Vector3.Zero : native.Velocity;
        set { if (Dynamic) native.Velocity = value; else own = value; }
    }

    /// <summary>Radians per second.</summary>
    public Vector3 Spin
    {
        get => !Dynamic ? ownSpin : Asleep ? Vector3.Zero : native.AngularVelocity;
        set { if (Dynamic) native.AngularVelocity = value; else ownSpin = value; }
    }

    public void Twist(Vector3 impulse)
    {
        Reform();
        native.AngularVelocity += JVector.Transform(impulse, native.Data.InverseInertiaWorld);
    }

    /// <summary>Takes over a new kind from its body and forgets the speed that it had as the old kind.</summary>
    public void Change()
    {
        native.MotionType = Dynamic ? MotionType.Dynamic : MotionType.Kinematic;
        (native.Velocity, native.AngularVelocity) = (JVector.Zero, JVector.Zero);
        (own, ownSpin, still) = (Vector3.Zero, Vector3.Zero, 0);
    }

    public void Wake() => native.SetActivationState(true);

    public void Add(Piece piece)
    {
        pieces.Add(piece);
        native.AddShape(piece, MassInertiaUpdateMode.Preserve);
        DeepTouches.Know(piece);
        reform = true;
    }

    public void Drop(Piece piece)
    {
        pieces.Remove(piece);
        native.RemoveShape(piece, MassInertiaUpdateMode.Preserve);
        DeepTouches.Forget(piece);
        reform = true;
    }

    public void Remove() => world.Remove(native);

    // ---- before the step ----

    public void Follow(float seconds)
    {
        var matrix = Object.StillMatrix;
        var moved = matrix != seen;
        if (moved && !float.IsFinite(matrix.M11 + matrix.M22 + matrix.M33 + matrix.M41 + matrix.M42 + matrix.M43))
        {
            // A dynamic body is put back to where it was.
            if (!lost) Log.Error($"{Object.Path} has no place that a body can stand at: {Object.Position}");
            lost = true;
            return;
        }
        lost = false;
        Reform();
        if (Body is not null) TakeSettings(Body, seconds);
        if (Dynamic)
        {
            if (moved) Teleport();
            from = native.Position;
            SpeedBefore = Asleep ? Vector3.Zero : native.Velocity;
            native.EnableCcd = SpeedBefore.Length() * seconds > narrow * 2;
        }
        else Carry(moved, seconds);
        seen = matrix;
    }

    void TakeSettings(Body body, float seconds)
    {
        if (native.AffectedByGravity != body.Gravity)
        {
            native.AffectedByGravity = body.Gravity;
            Wake();
        }
        native.Damping = (Calc.Clamp01(body.Drag * seconds), Calc.Clamp01(body.SpinDrag * seconds));
        native.Friction = MathF.Max(0, body.Grip);
        native.Restitution = Calc.Clamp01(body.Bounce);
        var turns = (MotionAxes)((int)(Axes.All & ~body.LockedTurns) << 3);
        // Locked single axes are corrected after each step, because the solver doesn't hold them reliably in corners.
        native.AllowedMotion = turns | (body.LockedMoves == Axes.All ? 0 : MotionAxes.Linear);
    }

    /// <summary>Moves it to where the object is now and keeps its speed.</summary>
    void Teleport()
    {
        var (place, turn) = Stance();
        if ((place - native.Position).LengthSquared() > 1e-10f) native.Position = place;
        if (MathF.Abs(Quaternion.Dot(turn, native.Orientation)) < 1 - 1e-7f) native.Orientation = turn;
    }

    /// <summary>Gives a thing that the game moves the speed of this motion, so that it pushes others with it.</summary>
    void Carry(bool moved, float seconds)
    {
        var (place, turn) = Stance();
        Vector3 way = place - native.Position;
        var jump = way.Length() > LongestStride;
        if (jump) Teleport();
        carried = moved && !jump || own != Vector3.Zero || ownSpin != Vector3.Zero;
        if (!carried)
        {
            SpeedBefore = Vector3.Zero;
            if (native.MotionType == MotionType.Static) return;
            (native.Velocity, native.AngularVelocity) = (JVector.Zero, JVector.Zero);
            // While it rests it becomes static. Otherwise it would join all the things that lie on it into one group, and none of them could sleep.
            if (++still > 10) native.MotionType = MotionType.Static;
            return;
        }
        still = 0;
        if (native.MotionType != MotionType.Kinematic) native.MotionType = MotionType.Kinematic;
        SpeedBefore = (jump ? Vector3.Zero : way / seconds) + own;
        native.Velocity = SpeedBefore;
        native.AngularVelocity = (jump ? Vector3.Zero : SpinBetween(native.Orientation, turn) / seconds) + ownSpin;
    }

    static Vector3 SpinBetween(Quaternion from, Quaternion to)
    {
        var way = to * Quaternion.Conjugate(from);
        if (way.W < 0) way = -way;
        var axis = new Vector3(way.X, way.Y, way.Z);
        var sine = axis.Length();
        return sine < 1e-6f ? Vector3.Zero : axis * (2 * MathF.Atan2(sine, way.W) / sine);
    }

    // ---- after the step ----

    public void Lead(float seconds)
    {
        if (Dynamic)
        {
            if (Asleep)
            {
                (native.Data.Velocity, native.Data.AngularVelocity) = (JVector.Zero, JVector.Zero);
                return;
            }
            HoldLocked(Body!.LockedMoves);
            var spin = native.Data.AngularVelocity.Length();
            if (spin > FastestSpin) native.Data.AngularVelocity *= FastestSpin / spin;
            if (pieces.Count > 0 && narrow > 0) Guard.Hold(world, native, from, narrow, Object.Layer);
        }
        else if (!carried) return;
        else if (own == Vector3.Zero && ownSpin == Vector3.Zero)
        {
            // The solver stops close to the exact place; this puts it right there.
            (native.Data.Position, native.Data.Orientation) = Stance();
            return;
        }
        Object.Turn = native.Orientation;
        Object.Position = (Vector3)native.Position - Object.Turn.Apply(middle);
        seen = Object.StillMatrix;
    }

    void HoldLocked(Axes locked)
    {
        if (locked == Axes.None) return;
        ref var data = ref native.Data;
        if ((locked & Axes.X) != 0) (data.Position.X, data.Velocity.X) = (from.X, 0);
        if ((locked & Axes.Y) != 0) (data.Position.Y, data.Velocity.Y) = (from.Y, 0);
        if ((locked & Axes.Z) != 0) (data.Position.Z, data.Velocity.Z) = (from.Z, 0);
    }

    // ---- shape and weight ----

    (JVector Place, JQuaternion Turn) Stance()
    {
        var turn = Object.Turn;
        return (Object.Position + turn.Apply(middle), turn);
    }

    /// <summary>Computes shape and weight anew after a collider was added, removed, resized or moved within the chunk.</summary>
    void Reform()
    {
        var home = Matrix4x4.CreateTranslation(-Object.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Object.Turn));
        foreach (var piece in pieces) reform |= piece.Changed(home);
        if (!reform && (Body is null || weighed == (Body.Mass, Body.MassCenter))) return;
        reform = false;
        weighed = (Body?.Mass ?? 1, Body?.MassCenter);
        middle = Weight.Middle(pieces, weighed.Center * Object.WorldScale);
        foreach (var piece in pieces) piece.Shape(middle);
        Weight.Put(native, pieces, weighed.Mass);
        narrow = float.MaxValue;
        foreach (var piece in pieces) narrow = MathF.Min(narrow, piece.Form.Narrow);
        (native.Position, native.Orientation) = Stance();
    }
}
