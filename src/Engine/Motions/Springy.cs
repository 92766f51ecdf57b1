namespace Engine.Motions;

/// <summary>Gets flatter under a finger and springs back when the finger is gone. Everything that can be touched should do at least this.</summary>
public sealed class Springy : Component, IPress
{
    readonly Jolt jolt = new();
    Spring spring;
    bool pressed;

    /// <summary>Played when it is pressed.</summary>
    public Sound? Sound { get; set; }
    /// <summary>How much flatter it gets; it gets wider by the same share.</summary>
    public float Give { get; set; } = 0.14f;

    public void OnPress(Touch touch)
    {
        pressed = true;
        Object.PlayOnce(Sound);
    }

    public void OnRelease(Touch touch) => pressed = false;

    /// <summary>Does the same without a finger; 1 is a firm press.</summary>
    public void Poke(float strength = 1) => spring.Speed += strength * 25;

    public override void OnLateFrame()
    {
        var flat = spring.Next(pressed ? 1 : 0, Clock.RealDelta, swings: pressed ? 5 : 3.2f, calm: pressed ? 0.6f : 0.2f) * Give;
        if (!pressed && MathF.Abs(flat) < 1e-4f && MathF.Abs(spring.Speed) < 0.01f)
        {
            jolt.Leave();
            return;
        }
        jolt.Stretch = new(1 + flat, 1 - flat, 1 + flat);
        jolt.Show(Object);
    }

    public override void OnDisabled()
    {
        (spring, pressed) = (default, false);
        jolt.Leave();
    }
}
