/*
 * Swaps a lamp's picture and its beam together, and lets a spring swing it back to rest on each
 * frame. Waking and touching only give the spring speed, so pushes add up. Beam must be set before
 * OnWake, which switches the light off.
 */
namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>A lamp that swings when it is touched, and goes out and on again.</summary>
public sealed class HangingLamp : Component, IPress
{
    Speaker speaker = null!;
    Image lamp = null!;
    Spring swing;

    /// <summary>The light that falls out of it.</summary>
    public Image Beam { get; set; } = null!;
    public bool Lit { get; private set; }

    public override void OnWake()
    {
        (speaker, lamp) = (Object.Add<Speaker>(), Object.Get<Image>()!);
        Light(false);
    }

    /// <summary>Flickers like an old one, then stays on.</summary>
    public void Wake()
    {
        StartRoutine(Flicker());
        swing.Speed += 30;
    }

    /// <summary>
    /// The four pauses make an even number of switches, which ends where it began, so the light is
    /// put on explicitly after them. From dark it goes on, off, on, off in 0.4 seconds.
    /// </summary>
    IEnumerator<Wait> Flicker()
    {
        foreach (var pause in new[] { 0.07f, 0.12f, 0.05f, 0.16f })
        {
            Light(!Lit);
            yield return Wait.Seconds(pause);
        }
        Light(true);
        speaker.PlayOnce(Media.Find<Sound>(Sounds.SwitchOn), 0.5f);
    }

    public void OnPress(Touch touch)
    {
        // A touch during the flicker ends it; otherwise the routine would go on and overrule the
        // child's choice.
        StopRoutines();
        Light(!Lit);
        speaker.PlayOnce(Media.Find<Sound>(Lit ? Sounds.SwitchOn : Sounds.SwitchOff));
        // The side of the lamp's middle that is touched decides which way it swings.
        swing.Speed += touch.Position.X < lamp.Box.PointAt(0.5f, 0).X ? 160 : -160;
    }

    public void OnRelease(Touch touch) { }

    void Light(bool on)
    {
        Lit = on;
        lamp.Picture = Media.Find<Picture>(on ? Pictures.GarageLampLit : Pictures.GarageLamp);
        Beam.Enabled = on;
    }

    public override void OnFrame() => Object.LocalAngles = new(0, 0, swing.Next(0, Clock.Delta, swings: 0.8f, calm: 0.12f));
}
