namespace Engine.Interface;

/// <summary>Shows what is below its object only inside the shape of the <see cref="Image"/> beside it: a round window, a keyhole.</summary>
public sealed class Mask : Enclosure
{
    internal override bool Lets(Vector3 screen) => Object.Placer is not Box box || box.Contains(screen);

    internal override bool Open(Painter painter)
    {
        painter.Batch.BeginMask();
        Object.Get<Image>()?.Draw(painter);
        painter.Batch.UseMask();
        return true;
    }

    internal override void Close(Painter painter) => painter.Batch.EndMask();
}
