using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Game.Characters.Clips;

/// <summary>The face plays along with the body: clips say "Feel" with the name of an emotion, and "Mouth" with that of a mouth.</summary>
public sealed class FaceCues : Component, IClipEvents
{
    Face? _face;

    public override void OnWake() => _face = Object.Get<Face>();

    public void OnClipEvent(ClipEvent happened)
    {
        if (_face.Alive() is not { } face) return;
        // A feeling that a script asked for is not forgotten for a wave of the hand.
        if (happened.Name == "Feel" && !Object.All<Emoter>().Any(e => e.Shows) && Enum.TryParse<Emotion>(happened.Text, out var emotion))
            // Quickly, or a laugh looks sly on its way.
            face.Feel(emotion, seconds: emotion == Emotion.None ? 0.35f : 0.13f);
        if (happened.Name == "Mouth" && Enum.TryParse<MouthShape>(happened.Text, out var shape)) face.Say(shape);
    }
}
