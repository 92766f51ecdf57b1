namespace Engine.Bodies;

/// <summary>
/// A shape that fingers, rays and bodies can touch. It stands where its object stands, with its turn and scale, at every moment:
/// moving the object by hand, by a tween or by its parent is enough.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>Lets everything pass and only tells who comes and goes. Rays hit it like any other.</summary>
    public bool Trigger
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!On) return;
            Touches.End(this);
            BodyWorld.Regroup();
        }
    }

    /// <summary>The box around it in the world; right also while it is switched off.</summary>
    public Bounds Bounds => Kernel.Bounds.Moved(Object.Matrix);

    internal abstract Kernel Kernel { get; }

    /// <summary>Where a ray enters, all in the object's own space; the direction may have any length, and the distance counts in it. A ray from inside misses.</summary>
    internal abstract bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal);

    internal int LiveIndex;
    /// <summary>What it is a part of in the simulation: its body's chunk, or one of its own. Null before the next step, and for a trigger without a body.</summary>
    internal Chunk? Chunk;
    /// <summary>Its solid side in the simulation; a trigger has none.</summary>
    internal Piece? Piece;

    // How it stood after the last step: who has not moved needs no new look at whom it touches.
    internal bool Moved;
    internal Bounds Box;
    Matrix4x4 _matrix;
    Kernel _kernel;
    Form? _form;

    internal void Look()
    {
        var (matrix, kernel) = (Object.StillMatrix, Kernel);
        Moved = matrix != _matrix || kernel != _kernel;
        if (!Moved) return;
        (_matrix, _kernel, _form) = (matrix, kernel, null);
        Box = kernel.Bounds.Moved(matrix);
    }

    /// <summary>Counts as moved in the next look.</summary>
    internal void Forget() => _matrix = default;

    internal Form Form => _form ??= new(_kernel, _matrix);

    internal override void Attach() => BodyWorld.Join(this);

    internal override void Detach()
    {
        BodyWorld.Leave(this);
        Touches.End(this);
    }

    /// <summary>The box around all that the object shows, in its own space: its own visuals, or those below it when it has none. Null while there is nothing.</summary>
    private protected Bounds? VisualBounds()
    {
        Bounds? all = null;
        foreach (var part in Object.Parts) if (part is Visual { Gone: false } visual) Join(visual.LocalBounds);
        if (all is not null || !Matrix4x4.Invert(Object.Matrix, out var home)) return all;
        foreach (var visual in Object.AllBelow<Visual>(sleeping: true)) Join(visual.LocalBounds.Moved(visual.Object.Matrix * home));
        return all;

        void Join(Bounds more)
        {
            if (more.Size != Vector3.Zero) all = all?.With(more) ?? more;
        }
    }
}
