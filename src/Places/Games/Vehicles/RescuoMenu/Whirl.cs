namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>Turns slowly, or not at all, and fast for a while when it is touched.</summary>
public sealed class Whirl : Component, IPress
{
    const float Kick = 700, Fade = 1.6f;

    Speaker _speaker = null!;
    float _speed;

    /// <summary>Degrees per second while nobody touches it.</summary>
    public float Calm { get; set; }
    public Sound? Sound { get; set; }
    /// <summary>What moves along with it.</summary>
    public Action? Moves { get; set; }

    public override void OnWake()
    {
        (_speaker, _speed) = (Object.Add<Speaker>(), Calm);
        Object.Get<Image>()!.TakesTouches = true;
    }

    public void OnPress(Touch touch)
    {
        _speed = Kick;
        _speaker.PlayOnce(Sound);
        Moves?.Invoke();
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        _speed = Calc.Lerp(_speed, Calm, Fade * Clock.Delta);
        Object.LocalAngles -= new Vector3(0, 0, _speed * Clock.Delta);
    }
}
