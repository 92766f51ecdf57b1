namespace Engine.Drawing;

/// <summary>
/// Anything that cameras show. Solid things are drawn first and hide each other by depth. The others follow from back to front:
/// by <see cref="Order"/>, then by distance, then in the order of the tree.
/// </summary>
public abstract class Visual : Component
{
    public int Order { get; set; }

    /// <summary>The box around it in its object's own space.</summary>
    public abstract Bounds LocalBounds { get; }
    public virtual Bounds Bounds => LocalBounds.Moved(Object.World);

    /// <summary>Asked again for each picture, because a thing that fades is no longer solid.</summary>
    internal virtual bool Solid => false;

    /// <summary>Called once for each camera that shows its layer. See <see cref="Painter"/> for the rules.</summary>
    internal abstract void Draw(Painter painter);

    internal bool Attached { get; private set; }
    /// <summary>True when its drawing has failed. It is tried again when it is switched on the next time.</summary>
    internal bool Broken;

    internal override void Attach()
    {
        Broken = false;
        Attached = true;
        Visuals.Came();
    }

    internal override void Detach()
    {
        Attached = false;
        Visuals.Left();
    }
}
