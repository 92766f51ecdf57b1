namespace Engine.Animation;

/// <summary>A motion of some length, written once and played by many.</summary>
public sealed class Clip(string name, float length, bool loop = false)
{
    readonly List<(float At, ClipEvent Event)> _events = [];

    public string Name { get; } = name;
    /// <summary>Seconds at speed 1.</summary>
    public float Length { get; } = length;
    public bool Loop { get; } = loop;
    /// <summary>By time, given as a share of the length.</summary>
    public IReadOnlyList<(float At, ClipEvent Event)> Events => _events;

    /// <summary>Happens this many seconds after the clip's begin, once in each pass.</summary>
    public Clip Event(float seconds, string name, string text = "", float number = 0)
    {
        var at = Calc.Clamp01(seconds / MathF.Max(Length, 1e-6f));
        var place = _events.FindIndex(e => e.At > at);
        _events.Insert(place < 0 ? _events.Count : place, (at, new(name, text, number)));
        return this;
    }

    public override string ToString() => Name;
}
