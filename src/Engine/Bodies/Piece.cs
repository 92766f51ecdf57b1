using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>A solid collider as the simulation sees it: its shape, measured from the centre of its chunk's weight.</summary>
sealed class Piece(DeepShape collider) : RigidBodyShape
{
    Kernel kernel;
    Matrix4x4 place;

    public DeepShape Collider { get; } = collider;
    // A field and not a property: the simulation reads it a hundred thousand times in a step, and a property would copy it each time.
    Form form;
    public ref readonly Form Form => ref form;

    /// <summary>Checks whether its collider was resized or moved within the chunk. The matrix leads from the world into the chunk.</summary>
    public bool Changed(in Matrix4x4 home)
    {
        var (kernel, place) = (Collider.Kernel, Collider.Object.StillMatrix * home);
        if (kernel == this.kernel && Same(place, this.place)) return false;
        (this.kernel, this.place) = (kernel, place);
        form = new(kernel, place);
        return true;
    }

    public void Shape(Vector3 middle)
    {
        var place = this.place;
        place.Translation -= middle;
        form = new(kernel, place);
    }

    public override void SupportMap(in JVector direction, out JVector result) => result = form.Farthest(direction);
    public override void GetCenter(out JVector point) => point = form.Center;

    /// <summary>Whether two matrices are the same, apart from rounding errors.</summary>
    static bool Same(in Matrix4x4 a, in Matrix4x4 b)
    {
        var way = a - b;
        return MathF.Abs(way.M11) + MathF.Abs(way.M12) + MathF.Abs(way.M13) + MathF.Abs(way.M21) + MathF.Abs(way.M22) + MathF.Abs(way.M23)
            + MathF.Abs(way.M31) + MathF.Abs(way.M32) + MathF.Abs(way.M33) + MathF.Abs(way.M41) + MathF.Abs(way.M42) + MathF.Abs(way.M43) < 1e-3f;
    }
}
