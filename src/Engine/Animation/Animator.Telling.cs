namespace Engine.Animation;

/// <summary>What an animator tells the game, and the doors by which a test tells it in the clips' place.</summary>
public sealed partial class Animator
{
    /// <summary>As if the event had come along in a clip.</summary>
    public void Raise(ClipEvent happened)
    {
        foreach (var part in Object.All<IClipEvents>())
        {
            try { part.OnClipEvent(happened); }
            catch (Exception e) { Calls.Failed(part, e); }
        }
        Events.Send(happened);
    }

    public void Raise(string name, string text = "", float number = 0) => Raise(new ClipEvent(name, text, number));

    /// <summary>As if a state with this mark had been left. The state itself goes on, and its real end is not told a second time.</summary>
    public void RaiseLeft<T>() where T : StateMark, new()
    {
        foreach (var layer in _layers)
            if (layer.Close(typeof(T)) is { } mark) { Tell(mark, entered: false); return; }
        Tell(new T(), entered: false);
    }

    internal void Tell(StateMark mark, bool entered)
    {
        try
        {
            if (entered) mark.Entered(this);
            else mark.Left(this);
        }
        catch (Exception e) { Calls.Failed(this, e); }
    }
}
