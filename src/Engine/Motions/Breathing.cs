namespace Engine.Motions;

/// <summary>Never quite still: breathes, and may float up and down and rock. Each thing has a rhythm of its own.</summary>
public sealed class Breathing : Component
{
    readonly Jolt _jolt = new();
    float _beat = -1;

    /// <summary>Seconds for one breath.</summary>
    public float Seconds { get; set; } = 2.6f;
    /// <summary>The share by which it grows taller and slimmer.</summary>
    public float Depth { get; set; } = 0.025f;
    /// <summary>Units up and down, as if on water.</summary>
    public float Float { get; set; }
    /// <summary>Degrees to the left and right.</summary>
    public float Rock { get; set; }

    public override void OnLateFrame()
    {
        if (_beat < 0) _beat = World.Looks.Float(0, 100);
        _beat += Clock.Delta / MathF.Max(0.1f, Seconds) * MathF.Tau;
        var breath = MathF.Sin(_beat) * Depth;
        _jolt.Stretch = new(1 - breath * 0.6f, 1 + breath, 1 - breath * 0.6f);
        _jolt.Shift = new(0, MathF.Sin(_beat * 0.5f) * Float, 0);
        _jolt.Angles = new(0, 0, MathF.Sin(_beat * 0.5f + 1) * Rock);
        _jolt.Show(Object);
    }

    public override void OnDisabled() => _jolt.Leave();
}
