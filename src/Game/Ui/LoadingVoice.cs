using Game.Audio;

namespace Game.Ui;

/// <summary>Beside the loading window: as long as it shows that the network is away, the music is silent and a friend asks the child to call somebody.</summary>
public sealed class LoadingVoice : Component
{
    const float First = 5, Every = 30;

    bool hushed, speaks;

    /// <summary>From the first seconds of waiting on, also while he is silent.</summary>
    public bool Calls { get; private set; }

    static AudioService? Audio => ServiceLocator.Resolve<AudioService>();

    public void Hush() => Music(hushed = true);

    /// <summary>In real time, because the game stands still meanwhile.</summary>
    /// <param name="lines">The first is always said, and then one of the others.</param>
    public void Call(IReadOnlyList<string> lines)
    {
        StopRoutines();
        Calls = true;
        StartRoutine(Calling(lines));
    }

    IEnumerator<Wait> Calling(IReadOnlyList<string> lines)
    {
        yield return Wait.RealSeconds(First);
        while (true)
        {
            speaks = true;
            Audio?.PlayVoice(lines[0], _ => Audio?.PlayVoice(lines[World.Looks.Int(1, lines.Count)], _ => speaks = false));
            yield return Wait.RealSeconds(Every);
        }
    }

    public void Stop()
    {
        StopRoutines();
        if (speaks) Audio?.StopVoice();
        speaks = Calls = false;
        if (hushed) Music(hushed = false);
    }

    static void Music(bool silent) => ServiceLocator.Resolve<MusicService>()?.Pause = silent;

    public override void OnDisabled() => Stop();
}
