namespace Engine.Interface;

/// <summary>
/// The base of everything in the interface that a child can use. It reacts in the frame of the touch: it is squashed like soft rubber as long as a finger
/// holds it, and springs back. The <see cref="Image"/>s on and below its object decide how it looks; one of them must take touches.
/// </summary>
public abstract class Control : Component, IPress
{
    readonly Jolt _jolt = new();
    Spring _flat;
    int _fingers;

    /// <summary>Raised for each press on any control, so that the game can play a common sound in one place.</summary>
    public static Signal<Control> Touched { get; set; } = new();

    /// <summary>When this is off, it only gives way a little to a finger and does nothing else.</summary>
    public bool Usable { get; set; } = true;

    /// <summary>How much a press squashes it; 0 for a stiff one.</summary>
    public float Softness { get; set; } = 0.1f;

    [NotCloned] public bool Held => _fingers > 0;
    public Signal<Control> Pressed { get; set; } = new();
    public Signal<Control> Released { get; set; } = new();

    internal override void Join()
    {
        if (Object.Placer is not Box) Object.Add<Box>();
    }

    internal override void Detach()
    {
        (_fingers, _flat) = (0, default);
        _jolt.Leave();
    }

    void IPress.OnPress(Touch touch)
    {
        _fingers++;
        // Even the first picture after the touch must show it.
        _flat.Value = MathF.Max(_flat.Value, Goal / 2);
        Squash();
        if (!Usable) return;
        Touched.Send(this);
        Pressed.Send(this);
        Press(touch);
    }

    void IPress.OnRelease(Touch touch)
    {
        _fingers = Math.Max(0, _fingers - 1);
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
        if (_flat.Value == goal && _flat.Speed == 0) return;
        _flat.Next(goal, Clock.RealDelta, swings: 5, calm: 0.35f);
        if (MathF.Abs(_flat.Value - goal) < 0.0005f && MathF.Abs(_flat.Speed) < 0.01f) _flat = new() { Value = goal };
        if (_flat.Value == 0 && goal == 0 && _flat.Speed == 0) _jolt.Leave();
        else Squash();
    }

    void Squash()
    {
        _jolt.Stretch = new(1 - _flat.Value * 0.4f, 1 - _flat.Value, 1);
        _jolt.Show(Object);
    }
}
