using Game.Audio;

namespace Game.Unplayed;

/// <summary>Repeats a sound, for a clock that ticks or a bird that sings now and then. 0 starts it, 1 stops it.</summary>
public sealed class PeriodicSoundEffect : Component, INodeActivated
{
    int index;
    bool started;

    /// <summary>Played one after the other.</summary>
    public List<Sound> Clips { get; set; } = [];
    /// <summary>Seconds between two sounds.</summary>
    public float timeout { get; set; } = 6;
    /// <summary>Seconds before the first sound.</summary>
    public float startTimeout { get; set; }

    public void Init(float num = 0)
    {
        // If it ran twice, it would tick twice as often.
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
            Object.PlayOnce(Clips[index]);
            index = (index + 1) % Clips.Count;
            yield return Wait.Seconds(timeout);
        }
    }
}
