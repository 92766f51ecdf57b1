namespace Engine.Drawing;

/// <summary>
/// Anything that cameras see. Solid things are drawn first and hide each other by depth; the others follow from back to front:
/// by <see cref="Order"/>, then by distance, then in the order of the tree.
/// </summary>
public abstract class Visual : Component
{
    internal static readonly List<Visual> Live = [];

    public int Order { get; set; }

    /// <summary>The box around it in its object's own space.</summary>
    public abstract Bounds LocalBounds { get; }
    public Bounds Bounds => LocalBounds.Moved(Object.Matrix);

    internal virtual bool Solid => false;
    internal abstract void Draw(Painter painter);

    internal int LiveIndex;
    internal override void Attach()
    {
        LiveIndex = Live.Count;
        Live.Add(this);
    }

    internal override void Detach()
    {
        // The last one takes the free place: thousands may come and go in a frame.
        var last = Live[^1];
        Live[LiveIndex] = last;
        last.LiveIndex = LiveIndex;
        Live.RemoveAt(Live.Count - 1);
    }
}
