using Game.Characters.Looks;

namespace Game.Characters.Faces;

/// <summary>While it is on, the mouth speaks along with the friend's voice: by the sounds of the line where they are known, else by its loudness.</summary>
public sealed class LipSync : Component
{
    Face? face;
    string? clip;
    MouthRow? row;

    /// <summary>Whose clip it follows.</summary>
    public Speaker? Voice { get; set; }

    public override void OnWake() => face = Object.Get<Face>();

    public override void OnFrame()
    {
        if (Voice.Alive() is not { Playing: true, Sound: { } sound } voice)
        {
            face?.Say(MouthShape.Rest);
            return;
        }
        if (clip != sound.Name) (clip, row) = (sound.Name, MouthRow.Of(sound.Name));
        var loud = voice.Loudness;
        // Vowels of a whisper are smaller than those of a shout.
        if (row is not null) face?.Say(row.At(voice.Position), 0.6f + 0.5f * loud);
        else face?.Say(loud < 0.1f ? MouthShape.M : voice.Position % 0.4f < 0.2f ? MouthShape.A : MouthShape.O, 0.4f + loud);
    }

    public override void OnDisabled() => face.Alive()?.Say(MouthShape.Rest);
}
