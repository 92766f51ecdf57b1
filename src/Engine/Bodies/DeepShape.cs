using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine.Bodies;

/// <summary>A collider in space.</summary>
public abstract class DeepShape : Collider
{
    public override Bounds Bounds => Kernel.Bounds.Moved(Object.Matrix);

    internal abstract Kernel Kernel { get; }

    /// <summary>
    /// The chunk that moves it in the simulation: the one of its body, or one of its own. Null until the next step, and for a trigger without a body.
    /// </summary>
    internal Chunk? Chunk;
    /// <summary>Its solid shape in the simulation; a trigger has none.</summary>
    internal Piece? Piece;

    internal override SceneObject? Carrier => Chunk?.Body?.Object;
    internal override bool Falls => Chunk is { Dynamic: true };
    internal override Vector3 SpeedBefore => Chunk?.SpeedBefore ?? default;

    Matrix4x4 matrix;
    Kernel kernel;
    Form? form;

    internal override void Look()
    {
        var (matrix, kernel) = (Object.StillMatrix, Kernel);
        Moved = matrix != this.matrix || kernel != this.kernel;
        if (!Moved) return;
        (this.matrix, this.kernel, form) = (matrix, kernel, null);
        Box = kernel.Bounds.Moved(matrix);
    }

    internal override void Forget() => matrix = default;

    Form Form => form ??= new(kernel, matrix);

    internal override bool Near(Collider other, float gap)
    {
        Form one = Form, two = ((DeepShape)other).Form;
        if (NarrowPhase.Overlap(one, two, JQuaternion.Identity, JVector.Zero)) return true;
        return gap > 0 && NarrowPhase.Distance(one, two, JQuaternion.Identity, JVector.Zero, out _, out _, out _, out var distance) && distance <= gap;
    }

    internal override void Attach() => BodyWorld.Join(this);

    internal override void Detach()
    {
        BodyWorld.Leave(this);
        base.Detach();
    }
}
