/*
 * Runs two actions as one command: the end of the gesture starts the emotion, and the end of the
 * emotion completes the command, while a cancellation of either cancels it.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Makes a gesture, then shows a feeling.</summary>
public sealed class CharacterCommandGestureWithAfterEmotion : CharacterCommandBase
{
    readonly AnimatedEmotionTypeEnum emotion;
    readonly float emotionTime;
    readonly bool enableReplics;

    public CharacterCommandGestureWithAfterEmotion(
        CharacterBehaviorController behaviorController, GestureTypeEnum gestureType, AnimatedEmotionTypeEnum emotion, Action? onComplete = null, float emotionTime = 0,
        bool needDropItem = false, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.GestureWithAfterEmotion;
        // The repeat begins with the gesture again, even if he was interrupted during the emotion.
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandGestureWithAfterEmotion(behaviorController, gestureType, emotion, onComplete, emotionTime, needDropItem,
                enableReplics, needSave: false, id: GetId()));
        (this.emotion, this.emotionTime, this.enableReplics) = (emotion, emotionTime, enableReplics);
        // The fields must be set before this line, because OnGestureComplete reads them. No time
        // is passed here, since emotionTime belongs to the emotion.
        _ = new ActionGesture(animationController, gestureType, OnGestureComplete, OnActionCancel, needDropItem: needDropItem, enableReplics: enableReplics);
    }

    public void OnGestureComplete() => _ = new ActionAnimatedEmotion(animationController, emotion, OnActionComplete, OnActionCancel, emotionTime, enableReplics);
}
