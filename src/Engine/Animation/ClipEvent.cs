namespace Engine.Animation;

/// <summary>Something that happens at a moment of a clip: the hand closes, a foot lands, a line is to be spoken. Text and number are its argument.</summary>
public readonly record struct ClipEvent(string Name, string Text = "", float Number = 0)
{
    public int Count => (int)MathF.Round(Number);
}

/// <summary>A component beside an animator that hears the events of its clips.</summary>
public interface IClipEvents
{
    void OnClipEvent(ClipEvent happened);
}

/// <summary>How far the clips carry the animator's object in one frame: along its own axes, and degrees about them.</summary>
public readonly record struct RootMove(Vector3 Way, Vector3 Angles, float Seconds);
