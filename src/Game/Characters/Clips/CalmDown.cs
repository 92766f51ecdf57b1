using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Game.Characters.Clips;

/// <summary>Marks states that end the feeling of a clip, so that he doesn't look shocked by a fall when he stands again.</summary>
public sealed class CalmDown : StateMark
{
    public override void Entered(Animator by)
    {
        if (by.Object.Get<Face>() is { } face && !by.Object.All<Emoter>().Any(e => e.Shows)) face.Feel(Emotion.None);
    }
}
