namespace Engine.Bodies;

/// <summary>A box. Without a size it fits around what its object shows, as soon as there is something.</summary>
public class BoxShape : DeepShape
{
    Vector3? center, size;
    Bounds? fit;

    public Vector3 Center
    {
        get => center ?? (size is null ? Fit.Center : Vector3.Zero);
        set => center = value;
    }

    /// <summary>Set 0 to fit it again to what the object shows.</summary>
    public Vector3 Size
    {
        get => size ?? Fit.Size;
        set => (size, fit) = (value == Vector3.Zero ? null : value, null);
    }

    Bounds Fit => (fit ??= VisualBounds()) ?? default;

    internal override Kernel Kernel => new(Center, Size / 2);

    internal override bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal)
    {
        var box = Kernel.Bounds;
        float near = float.MinValue, far = float.MaxValue;
        var side = 0;
        for (var axis = 0; axis < 3; axis++)
        {
            if (direction[axis] == 0)
            {
                if (start[axis] < box.Min[axis] || start[axis] > box.Max[axis]) far = float.MinValue;
                continue;
            }
            var a = (box.Min[axis] - start[axis]) / direction[axis];
            var b = (box.Max[axis] - start[axis]) / direction[axis];
            if (MathF.Min(a, b) > near) (near, side) = (MathF.Min(a, b), axis);
            far = MathF.Min(far, MathF.Max(a, b));
        }
        normal = Vector3.Zero;
        normal[side] = direction[side] > 0 ? -1 : 1;
        distance = near;
        return near > 0 && near <= far;
    }
}
