using Game.Characters.Faces;

namespace Game.Characters.Playground;

/// <summary>A tap tickles: he gives way, squeaks, and is glad.</summary>
public sealed class TapGiggle : Component, IClick
{
    public override void OnWake() => Object.Find("Model")!.Add<Springy>();

    public void OnClicked(Touch touch)
    {
        var friend = Object.Get<CharacterAnimationController>()!;
        Object.Find("Model")!.Get<Springy>()!.Poke();
        Object.Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>(World.Looks.Of([Sounds.Squeak_1, Sounds.Squeak_2])));
        _ = new ActionEmotion(friend, EmotionTypeEnum.Joy, time: 2.5f);
        Conversation.Gesture(friend, GestureTypeEnum.TapReaction);
    }
}
