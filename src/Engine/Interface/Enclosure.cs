namespace Engine.Interface;

/// <summary>Something that changes how all below its object is seen and touched.</summary>
public abstract class Enclosure : Component
{
    internal override void Attach() => Visuals.Came();
    internal override void Detach() => Visuals.Left();

    /// <summary>Whether a finger on this screen pixel reaches what is inside.</summary>
    internal virtual bool Lets(Vector3 screen) => true;

    /// <summary>False: nothing inside is to be drawn, and <see cref="Close"/> is not called.</summary>
    internal virtual bool Open(Painter painter) => true;
    internal virtual void Close(Painter painter) { }
}
