namespace Engine.Interface;

/// <summary>
/// Anything in the interface that a child works with. It answers in the frame of the touch: it is squashed like soft rubber as long as a finger
/// holds it, and springs back. What it looks like is up to the <see cref="Image"/>s on and below its object, one of which must take touches.
/// </summary>
public abstract class Control : Component, IPress
{
    readonly Jolt _jolt = new();
    Spring _flat;
    int _fingers;

    /// <summary>Hears of each press on any control: the game's one place for a common sound.</summary>
    public static Signal<Control> Touched { get; set; } = new();

    /// <summary>Off: it gives way only a little to a finger and does nothing.</summary>
    public bool Usable { get; set; } = true;

    /// <summary>How far a press squashes it; 0 for what stands stiff.</summary>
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
        // The first picture after the touch must show it.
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
