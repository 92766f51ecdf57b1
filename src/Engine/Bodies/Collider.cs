namespace Engine.Bodies;

/// <summary>
/// A shape that fingers, rays and bodies can touch. It stands where its object stands, with its turn and scale, at every moment:
/// moving the object by hand, by a tween or by its parent is enough. There are two kinds, <see cref="DeepShape"/>s in space and
/// <see cref="FlatBodies.FlatShape"/>s in the plane; they tell of their touches in the same way, but never touch each other.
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
    public abstract Bounds Bounds { get; }

    /// <summary>Where a ray enters, all in the object's own space; the direction may have any length, and the distance counts in it. A ray from inside misses.</summary>
    internal abstract bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal);

    /// <summary>The object of the body that it is a part of: it hears of all touches too.</summary>
    internal abstract SceneObject? Carrier { get; }
    /// <summary>The simulation moves it, and so knows what it hits.</summary>
    internal abstract bool Falls { get; }
    /// <summary>Its body takes no part: it touches nobody for now.</summary>
    internal virtual bool Away => false;
    internal abstract Vector3 SpeedBefore { get; }

    /// <summary>It stands among the boxes of an interface, in pixels, and never meets the things of the world.</summary>
    internal virtual bool OnInterface => false;

    // How it stood in the last look. Who has not moved since the one before needs no new look at whom it touches.
    internal Bounds Box;
    internal bool Moved;
    internal int LiveIndex;

    internal abstract void Look();
    /// <summary>Counts as moved in the next look.</summary>
    internal abstract void Forget();
    /// <summary>Whether another one of its kind overlaps it or is no farther away than this, as both stood in the last look.</summary>
    internal abstract bool Near(Collider other, float gap);
    /// <summary>The box in which it can touch others now.</summary>
    internal virtual Bounds Reach => Bounds;

    internal override void Detach() => Touches.End(this);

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
