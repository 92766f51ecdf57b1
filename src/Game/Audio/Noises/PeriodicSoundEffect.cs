using Game.Graph;

namespace Game.Audio.Noises;

/// <summary>A clock that ticks, a bird that sings now and then: 0 starts it, 1 stops it.</summary>
public sealed class PeriodicSoundEffect : Component, INodeActivated
{
    int index;
    bool started;

    /// <summary>Heard in turn.</summary>
    public List<Sound> Clips { get; set; } = [];
    /// <summary>Seconds between two sounds.</summary>
    public float timeout { get; set; } = 6;
    /// <summary>Seconds before the very first.</summary>
    public float startTimeout { get; set; }

    public void Init(float num = 0)
    {
        // Started twice it would tick twice as often, and nobody could tell why.
        if (num is 0 or 1) StopRoutines();
        if (num == 0 && Clips.Count > 0) StartRoutine(Sound());
    }

    IEnumerator<Wait> Sound()
    {
        if (!started)
        {
            started = true;
            yield return Wait.Seconds(startTimeout);
        }
        while (true)
        {
            Object.Get<Speaker>()?.PlayOnce(Clips[index]);
            index = (index + 1) % Clips.Count;
            yield return Wait.Seconds(timeout);
        }
    }
}
