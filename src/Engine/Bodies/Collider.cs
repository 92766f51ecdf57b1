namespace Engine.Bodies;

/// <summary>
/// A shape that fingers, rays and bodies can touch. It always follows its object's place, turn and scale: it doesn't matter whether the game,
/// a tween or a parent moves the object. There are two kinds, <see cref="DeepShape"/>s in space and <see cref="FlatBodies.FlatShape"/>s
/// in the plane. Both report their touches in the same way, but they never touch each other. A <see cref="SkinShape"/> is only for fingers and rays.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>A trigger lets everything pass and only reports who enters and leaves. Rays hit it like any other collider.</summary>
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

    /// <summary>False hides it from fingers and rays. A friend stands and falls with one shape and is touched by another, his <see cref="SkinShape"/>.</summary>
    public bool Pickable { get; set; } = true;

    /// <summary>The box around it in the world, also while it is switched off.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>
    /// Finds where a ray enters, in the object's own space. The direction may have any length, and the distance is a multiple of it. A ray that starts inside misses.
    /// </summary>
    internal abstract bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal);

    /// <summary>The object of the body that this collider belongs to. It gets the reports of all touches too.</summary>
    internal abstract SceneObject? Carrier { get; }
    /// <summary>True when the simulation moves it and therefore knows what it hits.</summary>
    internal abstract bool Falls { get; }
    /// <summary>True while its body is switched off: then it touches nothing.</summary>
    internal virtual bool Away => false;
    internal abstract Vector3 SpeedBefore { get; }

    /// <summary>True for a collider on the interface, which is measured in pixels and never touches the things of the world.</summary>
    internal virtual bool OnInterface => false;

    // Its place at the last check. Two colliders that haven't moved since the check before needn't be compared again.
    internal Bounds Box;
    internal bool Moved;
    internal int LiveIndex;

    internal abstract void Look();
    /// <summary>Makes the next check treat it as moved.</summary>
    internal abstract void Forget();
    /// <summary>Whether another collider of the same kind overlaps it, or is at most this far away, at the places of the last check.</summary>
    internal abstract bool Near(Collider other, float gap);
    /// <summary>The box in which it can touch others now.</summary>
    internal virtual Bounds Reach => Bounds;

    internal override void Detach() => Touches.End(this);

    /// <summary>
    /// The box around all that the object shows, in its own space. When the object itself shows nothing, what is below it counts. Null when there is nothing.
    /// </summary>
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
