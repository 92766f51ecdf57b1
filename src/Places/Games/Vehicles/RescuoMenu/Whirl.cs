namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>Turns slowly, or not at all, and fast for a while when it is touched.</summary>
public sealed class Whirl : Component, IPress
{
    const float Kick = 700, Fade = 1.6f;

    Speaker speaker = null!;
    float speed;

    /// <summary>Degrees per second while nobody touches it.</summary>
    public float Calm { get; set; }
    public Sound? Sound { get; set; }
    /// <summary>What moves along with it.</summary>
    public Action? Moves { get; set; }

    public override void OnWake()
    {
        (speaker, speed) = (Object.Add<Speaker>(), Calm);
        Object.Get<Image>()!.TakesTouches = true;
    }

    public void OnPress(Touch touch)
    {
        speed = Kick;
        speaker.PlayOnce(Sound);
        Moves?.Invoke();
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        speed = Calc.Lerp(speed, Calm, Fade * Clock.Delta);
        Object.LocalAngles -= new Vector3(0, 0, speed * Clock.Delta);
    }
}
