namespace Engine.Animation;

/// <summary>What an animator reports to the game. A test can raise the same reports by hand, without playing a clip.</summary>
public sealed partial class Animator
{
    /// <summary>Reports the event as if a clip had raised it.</summary>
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

    /// <summary>Reports that a state with this mark was left. The state itself goes on, and its real end is not reported a second time.</summary>
    public void RaiseLeft<T>() where T : StateMark, new()
    {
        foreach (var layer in layers)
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
