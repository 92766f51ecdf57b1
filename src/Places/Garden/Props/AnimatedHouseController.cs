namespace Places.Garden.Props;

/// <summary>A house that lives. 0: it puts itself together from three parts, 1: it wakes up, 2: it hugs somebody.</summary>
public sealed class AnimatedHouseController : SpokenProp
{
    const float Pause = 0.3f;

    public Sound? AppearSound { get; set; }
    public Sound? ClickSound { get; set; }
    public Sound? HugSound { get; set; }

    public override void Init(float num)
    {
        if (num == 0) Appear();
        if (num == 1) Move("WakeUp", ClickSound);
        if (num == 2) Move("Hugs", HugSound);
    }

    void Appear()
    {
        Speak();
        parts[0].Active = true;
        After(Pause, () => parts[1].Active = true);
        After(Pause * 2, () => parts[2].Active = true);
        PlayEffect();
        Object.PlayOnce(AppearSound);
    }

    void Move(string trigger, Sound? sound)
    {
        Object.Get<Animator>()?.Fire(trigger);
        Object.PlayOnce(sound);
    }
}
