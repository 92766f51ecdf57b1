namespace Engine.Interface;

/// <summary>Cuts off everything below its object that is outside of the object's box. The box must not be turned.</summary>
public sealed class Crop : Enclosure
{
    internal override void Join()
    {
        if (Object.Placer is not Box) Object.Add<Box>();
    }

    internal override bool Lets(Vector3 screen) => ((Box)Object.Placer!).Contains(screen);

    internal override bool Open(Painter painter)
    {
        var box = (Box)Object.Placer!;
        var (a, b) = (painter.ToPicture(box.PointAt(0, 0)), painter.ToPicture(box.PointAt(1, 1)));
        var (low, high) = (Vector2.Min(a, b), Vector2.Max(a, b));
        if (high.X - low.X < 0.5f || high.Y - low.Y < 0.5f) return false;
        painter.Batch.Clip(new(low.X, low.Y, high.X - low.X, high.Y - low.Y));
        return true;
    }

    internal override void Close(Painter painter) => painter.Batch.Unclip();
}
