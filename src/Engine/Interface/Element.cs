namespace Engine.Interface;

/// <summary>
/// Something that is seen in a box of the interface; it adds the box itself. Below a <see cref="Canvas"/> later siblings cover earlier ones.
/// Without a canvas it is a part of the world, where its units are metres.
/// </summary>
public abstract class Element : Visual, ITinted
{
    /// <summary>The rectangle that it fills.</summary>
    public Box Box => (Box)Object.Placer!;

    public Color Tint { get; set; } = Color.White;

    /// <summary>
    /// Stops fingers and reports them to the nearest object that listens, this one or one above it. When it is off, fingers reach what lies behind.
    /// </summary>
    public bool TakesTouches { get; set; } = true;

    public override Bounds LocalBounds
    {
        get
        {
            var area = Box.Area;
            return new(area.Corner.Deep(), new(area.Right, area.Top, 0));
        }
    }

    internal override void Join()
    {
        if (Object.Placer is not Interface.Box) Object.Add<Box>();
    }
}
