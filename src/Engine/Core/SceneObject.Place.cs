using Engine.Bodies;

namespace Engine.Core;

/// <summary>Where the object stands: local values relative to its parent, and world values that are computed from them.</summary>
public sealed partial class SceneObject
{
    Vector3 position, scale = Vector3.One;
    Vector3? angles = Vector3.Zero;
    Quaternion turn = Quaternion.Identity;
    Matrix4x4 matrix;
    bool stale = true;
    IPlacer? placer;
    List<Jolt>? jolts;

    /// <summary>
    /// A component that decides where its object stands, as interface rectangles do. It is asked once after each change of itself or of a parent.
    /// </summary>
    internal IPlacer? Placer
    {
        get => placer;
        set { placer = value; PlaceChanged(); }
    }

    public Vector3 LocalPosition
    {
        get { Settle(); return position; }
        set
        {
            if (placer is null) position = value;
            else placer.PutAt(value);
            PlaceChanged();
        }
    }

    public Quaternion LocalTurn
    {
        get { Settle(); return turn; }
        set { turn = Quaternion.Normalize(value); angles = null; PlaceChanged(); }
    }

    /// <summary>Degrees around z, then x, then y. Any values can be set; reading gives 0 to 360.</summary>
    public Vector3 LocalAngles
    {
        get => angles ??= Turns.AnglesOf(LocalTurn);
        set
        {
            angles = new(Round(value.X), Round(value.Y), Round(value.Z));
            turn = Turns.Of(value);
            PlaceChanged();
        }
    }

    static float Round(float degrees) => degrees is >= 0 and < 360 ? degrees : Calc.Repeat(degrees, 360) % 360;

    public Vector3 LocalScale
    {
        get { Settle(); return scale; }
        set { scale = value; PlaceChanged(); }
    }

    public Vector3 Position
    {
        get => Parent is null ? LocalPosition : jolts is { Count: > 0 } ? Parent.ToWorld(LocalPosition) : Matrix.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion Turn
    {
        get => Parent is null ? LocalTurn : Parent.Turn * LocalTurn;
        set => LocalTurn = Parent is null ? value : Quaternion.Inverse(Parent.Turn) * value;
    }

    public Vector3 Angles
    {
        get => Parent is null ? LocalAngles : Turns.AnglesOf(Turn);
        set { if (Parent is null) LocalAngles = value; else Turn = Turns.Of(value); }
    }

    public Vector3 WorldScale
    {
        get => Parent is null ? LocalScale : Parent.WorldScale * LocalScale;
        set
        {
            var above = Parent?.WorldScale ?? Vector3.One;
            LocalScale = new(Share(value.X, above.X), Share(value.Y, above.Y), Share(value.Z, above.Z));
            static float Share(float whole, float part) => part == 0 ? 0 : whole / part;
        }
    }

    public Vector3 Right => Turn.Apply(Vector3.UnitX);
    public Vector3 Up => Turn.Apply(Vector3.UnitY);
    public Vector3 Forward => Turn.Apply(Vector3.UnitZ);

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, Matrix);
    public Vector3 ToLocal(Vector3 world) => Matrix4x4.Invert(Matrix, out var back) ? Vector3.Transform(world, back) : Vector3.Zero;

    /// <summary>Turns it by these angles around its own axes.</summary>
    public void TurnBy(float x, float y, float z) => LocalTurn *= Turns.Of(x, y, z);

    public void LookAt(Vector3 point, Vector3? up = null) => Turn = Turns.Look(point - Position, up);

    /// <summary>From local to world, for row vectors: point * Matrix.</summary>
    public Matrix4x4 Matrix => World;

    /// <summary>The same as <see cref="Matrix"/> without a copy, because drawing reads thousands of them for each picture.</summary>
    internal ref readonly Matrix4x4 World
    {
        get
        {
            if (stale) Measure();
            return ref matrix;
        }
    }

    /// <summary>The same without the jolts of the object and its parents. Bodies use it, so that they don't tremble when only the picture should.</summary>
    internal Matrix4x4 StillMatrix
    {
        get
        {
            var shaken = false;
            for (var up = this; up is not null && !shaken; up = up.Parent) shaken = up.jolts is { Count: > 0 };
            if (!shaken) return Matrix;
            var still = Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalTurn);
            still.Translation = LocalPosition;
            return Parent is null ? still : still * Parent.StillMatrix;
        }
    }

    void Measure()
    {
        if (placer is not null)
        {
            var before = turn;
            (this.position, turn, scale) = placer.Place(this.position, turn, scale);
            if (turn != before) angles = null;
        }
        var (position, q, size) = (this.position, turn, scale);
        if (jolts is not null)
            foreach (var jolt in jolts)
            {
                position += jolt.Shift;
                size *= jolt.Stretch;
                if (jolt.Angles != Vector3.Zero) q *= Turns.Of(jolt.Angles);
            }
        var (x, y, z) = (q.X + q.X, q.Y + q.Y, q.Z + q.Z);
        var (xx, yy, zz) = (q.X * x, q.Y * y, q.Z * z);
        var (xy, xz, yz) = (q.X * y, q.X * z, q.Y * z);
        var (wx, wy, wz) = (q.W * x, q.W * y, q.W * z);
        if (Parent is null)
            matrix = new(
                (1 - yy - zz) * size.X, (xy + wz) * size.X, (xz - wy) * size.X, 0,
                (xy - wz) * size.Y, (1 - xx - zz) * size.Y, (yz + wx) * size.Y, 0,
                (xz + wy) * size.Z, (yz - wx) * size.Z, (1 - xx - yy) * size.Z, 0,
                position.X, position.Y, position.Z, 1);
        else
        {
            // The same result as a product of two matrices, at a third of the cost.
            ref readonly var above = ref Parent.World;
            var (x1, y1, z1) = (above.GetRow(0), above.GetRow(1), above.GetRow(2));
            var rows = System.Runtime.InteropServices.MemoryMarshal.CreateSpan(ref System.Runtime.CompilerServices.Unsafe.As<Matrix4x4, Vector4>(ref matrix), 4);
            rows[0] = (x1 * (1 - yy - zz) + y1 * (xy + wz) + z1 * (xz - wy)) * size.X;
            rows[1] = (x1 * (xy - wz) + y1 * (1 - xx - zz) + z1 * (yz + wx)) * size.Y;
            rows[2] = (x1 * (xz + wy) + y1 * (yz - wx) + z1 * (1 - xx - yy)) * size.Z;
            rows[3] = x1 * position.X + y1 * position.Y + z1 * position.Z + above.GetRow(3);
        }
        stale = false;
    }

    /// <summary>Updates the values that the placer decides.</summary>
    internal void Settle() { if (stale && placer is not null) Measure(); }

    internal void Join(Jolt jolt) => (jolts ??= []).Add(jolt);

    internal void Drop(Jolt jolt)
    {
        jolts!.Remove(jolt);
        PlaceChanged();
    }

    /// <summary>True while one of its colliders touches another. Moving it away then ends the touch at once.</summary>
    internal bool Touching;

    internal void PlaceChanged()
    {
        if (stale) return;
        GrowStale();
        if (Touches.Shaken.Count > 0) Touches.PartShaken();
    }

    void GrowStale()
    {
        if (stale) return;
        stale = true;
        if (Touching) Touches.Shaken.Add(this);
        foreach (var child in children) child.GrowStale();
    }
}

/// <summary>
/// Short shakes and stretches of a thing, kept apart from its own place, turn and scale. Code that reads or writes those isn't disturbed, several
/// jolts can happen at the same time, and after the last one the thing stands exactly where it should.
/// </summary>
sealed class Jolt
{
    SceneObject? on;

    /// <summary>Along the axes of the parent.</summary>
    public Vector3 Shift;
    public Vector3 Angles;
    /// <summary>A factor for each axis.</summary>
    public Vector3 Stretch = Vector3.One;

    /// <summary>Applies its values to this object.</summary>
    public void Show(SceneObject on)
    {
        if (!ReferenceEquals(on, this.on))
        {
            Leave();
            (this.on = on).Join(this);
        }
        on.PlaceChanged();
    }

    public void Leave()
    {
        on?.Drop(this);
        on = null;
    }
}

interface IPlacer
{
    /// <summary>Returns the local place, turn and scale; it gets those that were valid before.</summary>
    (Vector3 Position, Quaternion Turn, Vector3 Scale) Place(Vector3 position, Quaternion turn, Vector3 scale);
    /// <summary>Called when somebody has set the local position.</summary>
    void PutAt(Vector3 position);
}
