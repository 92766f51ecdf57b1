namespace Engine.Interface;

/// <summary>Changes how everything below its object is seen and touched.</summary>
public abstract class Enclosure : Component
{
    internal override void Attach() => Visuals.Came();
    internal override void Detach() => Visuals.Left();

    /// <summary>Whether a finger on this screen pixel reaches what is inside.</summary>
    internal virtual bool Lets(Vector3 screen) => true;

    /// <summary>Called before what is inside is drawn. When it returns false, nothing inside is drawn and <see cref="Close"/> isn't called.</summary>
    internal virtual bool Open(Painter painter) => true;
    internal virtual void Close(Painter painter) { }
}
