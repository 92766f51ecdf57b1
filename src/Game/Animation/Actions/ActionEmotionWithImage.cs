using Game.Characters.Faces;

namespace Game.Animation.Actions;

/// <summary>Shows a feeling on the face and a picture over the head. The picture stays as long as the feeling; "None" removes both.</summary>
public sealed class ActionEmotionWithImage(
    CharacterAnimationController character, EmotionTypeEnum emotion, Action? onComplete = null, Action? onCancel = null, float weight = 1, float time = 0)
    : ActionEmotion(character, emotion, onComplete, onCancel, weight, time)
{
    readonly EmotionImageEffect? emotionImage = character.Object.Get<CharacterPivot>()!.EmotionImage;
    float timeLeft = time;

    public override void Start()
    {
        emotionImage.Alive()?.SetEmotion(emotion);
        base.Start();
    }

    public override void Update()
    {
        base.Update();
        if (IsActive && timeLeft > 0 && (timeLeft -= Clock.Delta) <= 0) HideImage();
    }

    public override void Stop()
    {
        HideImage();
        base.Stop();
    }

    void HideImage() => emotionImage.Alive()?.SetEmotion(EmotionTypeEnum.None);
}
