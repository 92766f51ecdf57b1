/*
 * Shows a facial emotion through one of two actions, with or without an image, and ends when that
 * action calls back.
 */
using Game.Characters.Faces;

namespace Game.Characters.Commands.Gestures;

/// <summary>Shows a feeling with his face.</summary>
public sealed class CharacterCommandEmotion : CharacterCommandBase
{
    public CharacterCommandEmotion(
        CharacterBehaviorController behaviorController, EmotionTypeEnum emotion, Action? onComplete = null, float weight = 1, float time = 0,
        bool showEmotionImage = false, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Emotion;
        // Both actions get the same weight, time and handlers, so showEmotionImage decides nothing
        // but which of them runs.
        if (showEmotionImage) _ = new ActionEmotionWithImage(animationController, emotion, OnActionComplete, OnActionCancel, weight, time);
        else _ = new ActionEmotion(animationController, emotion, OnActionComplete, OnActionCancel, weight, time);
    }
}
