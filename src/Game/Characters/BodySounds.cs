namespace Game.Characters;

/// <summary>Plays the soft sounds of feet and hands at the moments that clips mark: a step, a clap, or any other sound by its name.</summary>
public sealed class BodySounds : Component, IClipEvents
{
    static readonly string[] Steps = [Sounds.Step_1, Sounds.Step_2, Sounds.Step_3, Sounds.Step_4];

    Speaker speaker = null!;
    CharacterPivot? pivot;
    int step;

    /// <summary>Heavy ones tread lower.</summary>
    public float Pitch { get; set; } = 1;

    public override void OnWake() => (speaker, pivot) = (Object.Add<Speaker>(s => s.Pitch = Pitch), Object.GetAbove<CharacterPivot>());

    public void OnClipEvent(ClipEvent happened)
    {
        if (pivot is { SoundsEnabled: false }) return;
        var (sound, volume) = happened.Name switch
        {
            "Step" => (Steps[step++ % Steps.Length], 0.22f),
            "Landed" => (Sounds.Land, 0.3f),
            "Sound" => (happened.Text, happened.Number),
            "Clap" => (Sounds.Tap, 0.35f),
            _ => ("", 0)
        };
        if (volume > 0 && Media.TryFind<Sound>(sound, out var clip)) speaker.PlayOnce(clip, volume);
    }
}
