namespace Engine.Drawing;

/// <summary>
/// Anything that cameras see. Solid things are drawn first and hide each other by depth; the others follow from back to front:
/// by <see cref="Order"/>, then by distance, then in the order of the tree.
/// </summary>
public abstract class Visual : Component
{
    public int Order { get; set; }

    /// <summary>The box around it in its object's own space.</summary>
    public abstract Bounds LocalBounds { get; }
    public virtual Bounds Bounds => LocalBounds.Moved(Object.World);

    /// <summary>Asked for each picture, so that a thing that fades can change sides.</summary>
    internal virtual bool Solid => false;

    /// <summary>Called once for each camera that sees its layer; <see cref="Painter"/> tells the manners.</summary>
    internal abstract void Draw(Painter painter);

    internal bool Attached { get; private set; }
    /// <summary>Its drawing failed; it has another chance when it is switched on again.</summary>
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
