namespace Engine.Motions;

/// <summary>Makes a thing look alive: it breathes, and can also float up and down and rock. Each thing has its own rhythm.</summary>
public sealed class Breathing : Component
{
    readonly Jolt jolt = new();
    float beat = -1;

    /// <summary>Seconds for one breath.</summary>
    public float Seconds { get; set; } = 2.6f;
    /// <summary>How much taller and slimmer it gets, as a share of its size.</summary>
    public float Depth { get; set; } = 0.025f;
    /// <summary>How many units it moves up and down, as if on water.</summary>
    public float Float { get; set; }
    /// <summary>How many degrees it rocks to the left and right.</summary>
    public float Rock { get; set; }

    public override void OnLateFrame()
    {
        if (beat < 0) beat = World.Looks.Float(0, 100);
        beat += Clock.Delta / MathF.Max(0.1f, Seconds) * MathF.Tau;
        var breath = MathF.Sin(beat) * Depth;
        jolt.Stretch = new(1 - breath * 0.6f, 1 + breath, 1 - breath * 0.6f);
        jolt.Shift = new(0, MathF.Sin(beat * 0.5f) * Float, 0);
        jolt.Angles = new(0, 0, MathF.Sin(beat * 0.5f + 1) * Rock);
        jolt.Show(Object);
    }

    public override void OnDisabled() => jolt.Leave();
}
