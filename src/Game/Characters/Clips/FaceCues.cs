using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Game.Characters.Clips;

/// <summary>The face plays along with the body: clips say "Feel" with the name of an emotion, and "Mouth" with that of a mouth.</summary>
public sealed class FaceCues : Component, IClipEvents
{
    /// <summary>Seconds; every clip has another word to say before.</summary>
    const float Longest = 5;

    Face? _face;
    float _left;

    bool Scripted => Object.All<Emoter>().Any(e => e.Shows);

    public override void OnWake() => _face = Object.Get<Face>();

    /// <summary>A clip that was cut off can't say any more that its feeling is over.</summary>
    public override void OnFrame()
    {
        if (_left > 0 && (_left -= Clock.Delta) <= 0 && !Scripted) _face.Alive()?.Feel(Emotion.None);
    }

    public void OnClipEvent(ClipEvent happened)
    {
        if (_face.Alive() is not { } face) return;
        // A feeling that a script asked for is not forgotten for a wave of the hand.
        if (happened.Name == "Feel" && !Scripted && Enum.TryParse<Emotion>(happened.Text, out var emotion))
        {
            // Quickly, or a laugh looks sly on its way.
            face.Feel(emotion, seconds: emotion == Emotion.None ? 0.35f : 0.13f);
            _left = emotion == Emotion.None ? 0 : Longest;
        }
        if (happened.Name == "Mouth" && Enum.TryParse<MouthShape>(happened.Text, out var shape)) face.Say(shape);
    }
}
