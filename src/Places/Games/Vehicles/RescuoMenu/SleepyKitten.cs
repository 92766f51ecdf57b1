namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>Sleeps until it is touched, looks around for a moment and sleeps on.</summary>
public sealed class SleepyKitten : Component, IPress
{
    const float AwakeFor = 2.2f;

    Speaker _speaker = null!;
    Image _look = null!;
    Delayed? _sleep;

    public override void OnWake()
    {
        (_speaker, _look) = (Object.Add<Speaker>(s => s.Pitch = 1.25f), Object.Get<Image>()!);
        _look.TakesTouches = true;
        Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.05f, 3.2f));
    }

    public void OnPress(Touch touch)
    {
        _look.Picture = Media.Find<Picture>(Pictures.KittenAwake);
        _speaker.PlayOnce(Media.Find<Sound>(World.Looks.Likely(0.5f) ? Sounds.Meow_1 : Sounds.Meow_2));
        Object.Punch(new Vector3(0.12f, 0.2f, 0), 0.6f);
        _sleep?.Cancel();
        _sleep = After(AwakeFor, () => _look.Picture = Media.Find<Picture>(Pictures.KittenAsleep));
    }

    public void OnRelease(Touch touch) { }
}
