/*
 * Runs the start of the race as one routine: Activate starts it, the light slides in, each lamp is
 * lit for a second, and OnRaceStart goes out once the last is off. With three lamps that is 1 + 3
 * = 4 seconds after Activate.
 */
namespace Places.Games.Vehicles.GrumboAppRace.Start;

/// <summary>The countdown: the traffic light comes, its lamps light up in turn, and off they go.</summary>
public sealed class Grumbo_startController : Component
{
    Speaker? mainSource;

    /// <summary>Switched on one at a time.</summary>
    public List<SceneObject> trafficLights { get; set; } = [];
    /// <summary>One for each light.</summary>
    public List<ParticleSource> trafficEffects { get; set; } = [];
    public SceneObject? traffic { get; set; }
    public SceneObject? targetPos { get; set; }
    public SceneObject? startPos { get; set; }
    public Sound? startTrafficClip { get; set; }
    public Sound? motorsClip { get; set; }
    public Sound? applauseClip { get; set; }

    public Signal OnRaceStart { get; set; } = new();

    public override void OnWake() => mainSource = Object.Get<Speaker>();

    public void Activate() => StartRoutine(CountdownRoutine());

    public IEnumerator<Wait> CountdownRoutine()
    {
        Slide(targetPos);
        yield return Wait.Seconds(1);
        Play(startTrafficClip);
        Play(motorsClip, 0.35f);
        for (var i = 0; i < trafficLights.Count; i++)
        {
            trafficLights[i].Active = true;
            // The two lists are matched by index; a lamp without an effect still takes its second.
            if (i < trafficEffects.Count) trafficEffects[i].Play();
            yield return Wait.Seconds(1);
            trafficLights[i].Active = false;
        }
        // Slide gives null when traffic is null, so the callback only runs with a light to hide.
        // The race starts without waiting for this slide.
        Slide(startPos)?.Then(() => traffic!.Active = false);
        Play(applauseClip, 0.5f);
        OnRaceStart.Send();
    }

    /// <summary>
    /// Only the height changes, so x and z of the target don't matter.
    /// </summary>
    Tween? Slide(SceneObject? to) => to is null ? null : traffic?.MoveY(to.Position.Y).Ease(Ease.BackOut);

    void Play(Sound? clip, float volume = 0.8f)
    {
        if (clip is not null) mainSource?.PlayOnce(clip, volume);
    }
}
