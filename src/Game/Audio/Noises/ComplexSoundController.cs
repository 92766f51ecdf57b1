namespace Game.Audio.Noises;

/// <summary>A sound with three parts, such as an engine: a start, a middle that repeats as long as needed, and an end.</summary>
public sealed class ComplexSoundController : Component
{
    Routine? startRoutine;

    public Speaker? startPart { get; set; }
    public Speaker? loopPart { get; set; }
    public Speaker? endPart { get; set; }

    public void Play(bool isPlaying)
    {
        // Stops an earlier start. Otherwise nobody would ever stop the loop that it leads to.
        startRoutine?.Stop();
        startPart.Alive()?.Stop();
        loopPart.Alive()?.Stop();
        startRoutine = isPlaying ? StartRoutine(Begin()) : null;
        if (!isPlaying) endPart.Alive()?.Play();
    }

    IEnumerator<Wait> Begin()
    {
        startPart.Alive()?.Play();
        yield return Wait.Seconds(startPart.Alive()?.Sound?.Length ?? 0);
        loopPart.Alive()?.Play();
    }
}
