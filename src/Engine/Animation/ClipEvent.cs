namespace Engine.Animation;

/// <summary>Something that happens at a moment of a clip: the hand closes, a foot lands, a line is spoken. Text and number say more about it.</summary>
/// <param name="Once">A loop raises it only in its first round.</param>
public readonly record struct ClipEvent(string Name, string Text = "", float Number = 0, bool Once = false)
{
    public int Count => (int)MathF.Round(Number);
}

/// <summary>For a component beside an animator that wants to get the events of its clips.</summary>
public interface IClipEvents
{
    void OnClipEvent(ClipEvent happened);
}

/// <summary>How far the clips move the animator's object in one frame: metres along its own axes, and degrees around them.</summary>
public readonly record struct RootMove(Vector3 Way, Vector3 Angles, float Seconds);
