namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>Sleeps until it is touched, looks around for a moment and sleeps on.</summary>
public sealed class SleepyKitten : Component, IPress
{
    const float AwakeFor = 2.2f;

    Speaker speaker = null!;
    Image look = null!;
    Delayed? sleep;

    public override void OnWake()
    {
        (speaker, look) = (Object.Add<Speaker>(s => s.Pitch = 1.25f), Object.Get<Image>()!);
        look.TakesTouches = true;
        Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.05f, 3.2f));
    }

    public void OnPress(Touch touch)
    {
        look.Picture = Media.Find<Picture>(Pictures.KittenAwake);
        speaker.PlayOnce(Media.Find<Sound>(World.Looks.Likely(0.5f) ? Sounds.Meow_1 : Sounds.Meow_2));
        Object.Punch(new Vector3(0.12f, 0.2f, 0), 0.6f);
        sleep?.Cancel();
        sleep = After(AwakeFor, () => look.Picture = Media.Find<Picture>(Pictures.KittenAsleep));
    }

    public void OnRelease(Touch touch) { }
}
