/*
 * Plays a clip's sound on its speaker once time reaches At; a jump stops it and can restart it
 * partway. Sound is read anew at each start.
 */
namespace Engine.Timelines;

/// <summary>A sound in a <see cref="Timeline"/>. It can be replaced by its name before the timeline plays, for example by a line in another language.</summary>
public sealed class TimelineSound
{
    public required string Name { get; init; }
    public float At { get; init; }
    public Sound? Sound { get; set; }
    /// <summary>Who plays it.</summary>
    public required Speaker Speaker { get; init; }
}

sealed class SoundTrack(TimelineSound clip) : Track
{
    public TimelineSound Clip => clip;
    public override float Start => clip.At;
    /// <summary>
    /// The end time, not the duration: At 2 with a sound of length 3 gives 5.
    /// </summary>
    public override float Length => clip.At + (clip.Sound?.Length ?? 0);

    public override void Pass(float from, float to, bool first)
    {
        if (clip.At <= to && (clip.At > from || first && clip.At == from)) Begin(to - clip.At);
    }

    public override void Hold(bool on)
    {
        // Another clip may have given the speaker a different sound, which must not be paused
        // here.
        if (ReferenceEquals(clip.Speaker.Sound, clip.Sound)) clip.Speaker.Alive()?.Pause(on);
    }

    public override void Jump(float time, bool playing)
    {
        if (ReferenceEquals(clip.Speaker.Sound, clip.Sound)) clip.Speaker.Alive()?.Stop();
        // A jump exactly to At starts nothing here; Pass does that when "first" is set.
        if (playing && time > clip.At && time < Length) Begin(time - clip.At);
    }

    void Begin(float from)
    {
        if (clip.Speaker.Alive() is not { } speaker || clip.Sound is null) return;
        speaker.Sound = clip.Sound;
        speaker.Play();
        speaker.Position = from;
    }

    /// <summary>
    /// The copy gets its own clip, so replacing its Sound doesn't change this one.
    /// </summary>
    public override Track Copy(Func<object, object> inCopy) =>
        new SoundTrack(new() { Name = clip.Name, At = clip.At, Sound = clip.Sound, Speaker = (Speaker)inCopy(clip.Speaker) });
}
