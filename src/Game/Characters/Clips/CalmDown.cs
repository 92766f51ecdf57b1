using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Game.Characters.Clips;

/// <summary>Marks states in which a face has got over what happened: a fall is forgotten when he stands again.</summary>
public sealed class CalmDown : StateMark
{
    public override void Entered(Animator by)
    {
        if (by.Object.Get<Face>() is { } face && !by.Object.All<Emoter>().Any(e => e.Shows)) face.Feel(Emotion.None);
    }
}
