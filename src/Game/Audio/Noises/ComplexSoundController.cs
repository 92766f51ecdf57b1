namespace Game.Audio.Noises;

/// <summary>A sound of three parts, such as an engine: it starts, goes on for as long as it must, and ends.</summary>
public sealed class ComplexSoundController : Component
{
    Routine? startRoutine;

    public Speaker? startPart { get; set; }
    public Speaker? loopPart { get; set; }
    public Speaker? endPart { get; set; }

    public void Play(bool isPlaying)
    {
        // A second start takes the place of the first: nobody would ever stop that one's loop.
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
