namespace Engine.Interface;

/// <summary>
/// Something seen in a box of the interface; it brings the box along. Under a <see cref="Canvas"/> later siblings cover earlier ones.
/// Without a canvas it stands in the world, where its units are metres.
/// </summary>
public abstract class Element : Visual, ITinted
{
    /// <summary>The rectangle that it fills.</summary>
    public Box Box => (Box)Object.Placer!;

    public Color Tint { get; set; } = Color.White;

    /// <summary>Stops fingers, and hands what they do to the nearest object from here upwards that wants to hear it. Off: what lies behind is touched.</summary>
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
