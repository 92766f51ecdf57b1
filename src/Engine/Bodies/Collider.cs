namespace Engine.Bodies;

/// <summary>
/// A shape that fingers, rays and bodies can touch. It stands where its object stands, with its turn and scale, at every moment:
/// moving the object by hand, by a tween or by its parent is enough.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>Lets everything pass and only tells who comes and goes. Rays hit it like any other.</summary>
    public bool Trigger { get; set; }

    /// <summary>The box around it in the world; right also while it is switched off.</summary>
    public Bounds Bounds => LocalBounds.Moved(Object.Matrix);

    /// <summary>The box around it in its object's own space.</summary>
    internal abstract Bounds LocalBounds { get; }

    /// <summary>Where a ray enters, all in the object's own space; the direction may have any length, and the distance counts in it. A ray from inside misses.</summary>
    internal abstract bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal);

    internal int LiveIndex;
    internal override void Attach()
    {
        LiveIndex = BodyWorld.Colliders.Count;
        BodyWorld.Colliders.Add(this);
    }

    internal override void Detach()
    {
        var last = BodyWorld.Colliders[^1];
        BodyWorld.Colliders[LiveIndex] = last;
        last.LiveIndex = LiveIndex;
        BodyWorld.Colliders.RemoveAt(BodyWorld.Colliders.Count - 1);
    }

    /// <summary>The box around all that the object shows, in its own space: its own visuals, or those below it when it has none. Null while there is nothing.</summary>
    private protected Bounds? VisualBounds()
    {
        Bounds? all = null;
        foreach (var visual in Object.All<Visual>()) Join(visual.LocalBounds);
        if (all is not null || !Matrix4x4.Invert(Object.Matrix, out var home)) return all;
        foreach (var visual in Object.AllBelow<Visual>(sleeping: true)) Join(visual.LocalBounds.Moved(visual.Object.Matrix * home));
        return all;

        void Join(Bounds more)
        {
            if (more.Size != Vector3.Zero) all = all?.With(more) ?? more;
        }
    }
}
