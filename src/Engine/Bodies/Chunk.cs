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

    readonly Jitter2.World _world;
    readonly RigidBody _native;
    readonly List<Piece> _pieces = [];
    Matrix4x4 _seen;
    Vector3 _middle, _from, _own, _ownSpin;
    (float Mass, Vector3? Center) _weighed;
    float _narrow;
    bool _reform = true, _carried, _lost;
    int _still;

    public Chunk(Jitter2.World world, SceneObject o, Body? body)
    {
        (_world, Object, Body) = (world, o, body);
        _native = world.CreateRigidBody();
        // Slow things should drift on, so only those that hardly move any more may fall asleep.
        _native.DeactivationThreshold = (0.1f, 0.05f);
        _native.DeactivationTime = TimeSpan.FromSeconds(0.5);
        (_native.Position, _native.Orientation) = Stance();
        if (!Dynamic) _native.MotionType = MotionType.Static;
    }

    public SceneObject Object { get; }
    public Body? Body { get; }
    public int Index;
    public bool Dynamic => Body is { Kind: BodyKind.Dynamic };
    public bool Asleep => !_native.IsActive;

    /// <summary>The speed before the last step, before a hit could slow it down.</summary>
    public Vector3 SpeedBefore { get; private set; }

    /// <summary>Exactly 0 when it sleeps: a die reads its side then.</summary>
    public Vector3 Velocity
    {
        get => !Dynamic ? _own : Asleep ? Vector3.Zero : _native.Velocity;
        set { if (Dynamic) _native.Velocity = value; else _own = value; }
    }

    /// <summary>Radians per second.</summary>
    public Vector3 Spin
    {
        get => !Dynamic ? _ownSpin : Asleep ? Vector3.Zero : _native.AngularVelocity;
        set { if (Dynamic) _native.AngularVelocity = value; else _ownSpin = value; }
    }

    public void Twist(Vector3 impulse)
    {
        Reform();
        _native.AngularVelocity += JVector.Transform(impulse, _native.Data.InverseInertiaWorld);
    }

    /// <summary>Takes over a new kind from its body and forgets the speed that it had as the old kind.</summary>
    public void Change()
    {
        _native.MotionType = Dynamic ? MotionType.Dynamic : MotionType.Kinematic;
        (_native.Velocity, _native.AngularVelocity) = (JVector.Zero, JVector.Zero);
        (_own, _ownSpin, _still) = (Vector3.Zero, Vector3.Zero, 0);
    }

    public void Wake() => _native.SetActivationState(true);

    public void Add(Piece piece)
    {
        _pieces.Add(piece);
        _native.AddShape(piece, MassInertiaUpdateMode.Preserve);
        DeepTouches.Know(piece);
        _reform = true;
    }

    public void Drop(Piece piece)
    {
        _pieces.Remove(piece);
        _native.RemoveShape(piece, MassInertiaUpdateMode.Preserve);
        DeepTouches.Forget(piece);
        _reform = true;
    }

    public void Remove() => _world.Remove(_native);

    // ---- before the step ----

    public void Follow(float seconds)
    {
        var matrix = Object.StillMatrix;
        var moved = matrix != _seen;
        if (moved && !float.IsFinite(matrix.M11 + matrix.M22 + matrix.M33 + matrix.M41 + matrix.M42 + matrix.M43))
        {
            // A dynamic body is put back to where it was.
            if (!_lost) Log.Error($"{Object.Path} has no place that a body can stand at: {Object.Position}");
            _lost = true;
            return;
        }
        _lost = false;
        Reform();
        if (Body is not null) TakeSettings(Body, seconds);
        if (Dynamic)
        {
            if (moved) Teleport();
            _from = _native.Position;
            SpeedBefore = Asleep ? Vector3.Zero : _native.Velocity;
            _native.EnableCcd = SpeedBefore.Length() * seconds > _narrow * 2;
        }
        else Carry(moved, seconds);
        _seen = matrix;
    }

    void TakeSettings(Body body, float seconds)
    {
        if (_native.AffectedByGravity != body.Gravity)
        {
            _native.AffectedByGravity = body.Gravity;
            Wake();
        }
        _native.Damping = (Calc.Clamp01(body.Drag * seconds), Calc.Clamp01(body.SpinDrag * seconds));
        _native.Friction = MathF.Max(0, body.Grip);
        _native.Restitution = Calc.Clamp01(body.Bounce);
        var turns = (MotionAxes)((int)(Axes.All & ~body.LockedTurns) << 3);
        // Locked single axes are corrected after each step, because the solver doesn't hold them reliably in corners.
        _native.AllowedMotion = turns | (body.LockedMoves == Axes.All ? 0 : MotionAxes.Linear);
    }

    /// <summary>Moves it to where the object is now and keeps its speed.</summary>
    void Teleport()
    {
        var (place, turn) = Stance();
        if ((place - _native.Position).LengthSquared() > 1e-10f) _native.Position = place;
        if (MathF.Abs(Quaternion.Dot(turn, _native.Orientation)) < 1 - 1e-7f) _native.Orientation = turn;
    }

    /// <summary>Gives a thing that the game moves the speed of this motion, so that it pushes others with it.</summary>
    void Carry(bool moved, float seconds)
    {
        var (place, turn) = Stance();
        Vector3 way = place - _native.Position;
        var jump = way.Length() > LongestStride;
        if (jump) Teleport();
        _carried = moved && !jump || _own != Vector3.Zero || _ownSpin != Vector3.Zero;
        if (!_carried)
        {
            SpeedBefore = Vector3.Zero;
            if (_native.MotionType == MotionType.Static) return;
            (_native.Velocity, _native.AngularVelocity) = (JVector.Zero, JVector.Zero);
            // While it rests it becomes static. Otherwise it would join all the things that lie on it into one group, and none of them could sleep.
            if (++_still > 10) _native.MotionType = MotionType.Static;
            return;
        }
        _still = 0;
        if (_native.MotionType != MotionType.Kinematic) _native.MotionType = MotionType.Kinematic;
        SpeedBefore = (jump ? Vector3.Zero : way / seconds) + _own;
        _native.Velocity = SpeedBefore;
        _native.AngularVelocity = (jump ? Vector3.Zero : SpinBetween(_native.Orientation, turn) / seconds) + _ownSpin;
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
                (_native.Data.Velocity, _native.Data.AngularVelocity) = (JVector.Zero, JVector.Zero);
                return;
            }
            HoldLocked(Body!.LockedMoves);
            var spin = _native.Data.AngularVelocity.Length();
            if (spin > FastestSpin) _native.Data.AngularVelocity *= FastestSpin / spin;
            if (_pieces.Count > 0 && _narrow > 0) Guard.Hold(_world, _native, _from, _narrow, Object.Layer);
        }
        else if (!_carried) return;
        else if (_own == Vector3.Zero && _ownSpin == Vector3.Zero)
        {
            // The solver stops close to the exact place; this puts it right there.
            (_native.Data.Position, _native.Data.Orientation) = Stance();
            return;
        }
        Object.Turn = _native.Orientation;
        Object.Position = (Vector3)_native.Position - Object.Turn.Apply(_middle);
        _seen = Object.StillMatrix;
    }

    void HoldLocked(Axes locked)
    {
        if (locked == Axes.None) return;
        ref var data = ref _native.Data;
        if ((locked & Axes.X) != 0) (data.Position.X, data.Velocity.X) = (_from.X, 0);
        if ((locked & Axes.Y) != 0) (data.Position.Y, data.Velocity.Y) = (_from.Y, 0);
        if ((locked & Axes.Z) != 0) (data.Position.Z, data.Velocity.Z) = (_from.Z, 0);
    }

    // ---- shape and weight ----

    (JVector Place, JQuaternion Turn) Stance()
    {
        var turn = Object.Turn;
        return (Object.Position + turn.Apply(_middle), turn);
    }

    /// <summary>Computes shape and weight anew after a collider was added, removed, resized or moved within the chunk.</summary>
    void Reform()
    {
        var home = Matrix4x4.CreateTranslation(-Object.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Object.Turn));
        foreach (var piece in _pieces) _reform |= piece.Changed(home);
        if (!_reform && (Body is null || _weighed == (Body.Mass, Body.MassCenter))) return;
        _reform = false;
        _weighed = (Body?.Mass ?? 1, Body?.MassCenter);
        _middle = Weight.Middle(_pieces, _weighed.Center * Object.WorldScale);
        foreach (var piece in _pieces) piece.Shape(_middle);
        Weight.Put(_native, _pieces, _weighed.Mass);
        _narrow = float.MaxValue;
        foreach (var piece in _pieces) _narrow = MathF.Min(_narrow, piece.Form.Narrow);
        (_native.Position, _native.Orientation) = Stance();
    }
}
