using Game.Characters.Faces;

namespace Game.Animation.Actions;

/// <summary>A feeling with a picture over the head.</summary>
public sealed class ActionEmotionWithImage(
    CharacterAnimationController character, EmotionTypeEnum emotion, Action? onComplete = null, Action? onCancel = null, float weight = 1, float time = 0)
    : ActionEmotion(character, emotion, onComplete, onCancel, weight, time)
{
    readonly EmotionImageEffect? emotionImage = character.Object.Get<CharacterPivot>()!.EmotionImage;

    public override void Start()
    {
        if (emotion != EmotionTypeEnum.None) emotionImage.Alive()?.SetEmotion(emotion);
        base.Start();
    }
}
