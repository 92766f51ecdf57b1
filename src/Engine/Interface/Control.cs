namespace Engine.Interface;

/// <summary>
/// The base of everything in the interface that a child can use. It reacts in the frame of the touch: it is squashed like soft rubber as long as a finger
/// holds it, and springs back. The <see cref="Image"/>s on and below its object decide how it looks; one of them must take touches.
/// </summary>
public abstract class Control : Component, IPress
{
    readonly Jolt jolt = new();
    Spring flat;
    int fingers;

    /// <summary>Raised for each press on any control, so that the game can play a common sound in one place.</summary>
    public static Signal<Control> Touched { get; set; } = new();

    /// <summary>When this is off, it only gives way a little to a finger and does nothing else.</summary>
    public bool Usable { get; set; } = true;

    /// <summary>How much a press squashes it; 0 for a stiff one.</summary>
    public float Softness { get; set; } = 0.1f;

    [NotCloned] public bool Held => fingers > 0;
    public Signal<Control> Pressed { get; set; } = new();
    public Signal<Control> Released { get; set; } = new();

    internal override void Join()
    {
        if (Object.Placer is not Box) Object.Add<Box>();
    }

    internal override void Detach()
    {
        (fingers, flat) = (0, default);
        jolt.Leave();
    }

    void IPress.OnPress(Touch touch)
    {
        fingers++;
        // Even the first picture after the touch must show it.
        flat.Value = MathF.Max(flat.Value, Goal / 2);
        Squash();
        if (!Usable) return;
        Touched.Send(this);
        Pressed.Send(this);
        Press(touch);
    }

    void IPress.OnRelease(Touch touch)
    {
        fingers = Math.Max(0, fingers - 1);
        if (!Usable) return;
        Released.Send(this);
        Release(touch);
    }

    private protected virtual void Press(Touch touch) { }
    private protected virtual void Release(Touch touch) { }

    float Goal => !Held ? 0 : Usable ? Softness : Softness * 0.3f;

    public override void OnFrame()
    {
        var goal = Goal;
        if (flat.Value == goal && flat.Speed == 0) return;
        flat.Next(goal, Clock.RealDelta, swings: 5, calm: 0.35f);
        if (MathF.Abs(flat.Value - goal) < 0.0005f && MathF.Abs(flat.Speed) < 0.01f) flat = new() { Value = goal };
        if (flat.Value == 0 && goal == 0 && flat.Speed == 0) jolt.Leave();
        else Squash();
    }

    void Squash()
    {
        jolt.Stretch = new(1 - flat.Value * 0.4f, 1 - flat.Value, 1);
        jolt.Show(Object);
    }
}
