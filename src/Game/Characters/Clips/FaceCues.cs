using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Game.Characters.Clips;

/// <summary>Lets clips move the face: by the event "Feel" with the name of an emotion, and by "Mouth" with the name of a mouth shape.</summary>
public sealed class FaceCues : Component, IClipEvents
{
    /// <summary>Seconds after which a feeling ends by itself. Every clip sends its next event earlier.</summary>
    const float Longest = 5;

    Face? face;
    float left;

    bool Scripted => Object.All<Emoter>().Any(e => e.Shows);

    public override void OnWake() => face = Object.Get<Face>();

    /// <summary>An interrupted clip can't end its feeling, so the time does.</summary>
    public override void OnFrame()
    {
        if (left > 0 && (left -= Clock.Delta) <= 0 && !Scripted) face.Alive()?.Feel(Emotion.None);
    }

    public void OnClipEvent(ClipEvent happened)
    {
        if (this.face.Alive() is not { } face) return;
        // The feeling that a script shows is more important than that of a gesture.
        if (happened.Name == "Feel" && !Scripted && Enum.TryParse<Emotion>(happened.Text, out var emotion))
        {
            // A slow change to a laugh would look sly.
            face.Feel(emotion, seconds: emotion == Emotion.None ? 0.35f : 0.13f);
            left = emotion == Emotion.None ? 0 : Longest;
        }
        if (happened.Name == "Mouth" && Enum.TryParse<MouthShape>(happened.Text, out var shape)) face.Say(shape);
    }
}
