/*
 * Plays an animated emotion from construction on, after saving a delegate that can start it again
 * with the same settings.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Shows a feeling with face and body.</summary>
public sealed class CharacterCommandAnimatedEmotion : CharacterCommandBase
{
    public CharacterCommandAnimatedEmotion(
        CharacterBehaviorController behaviorController, AnimatedEmotionTypeEnum emotion, Action? onComplete = null, float time = 0,
        bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.AnimatedEmotion;
        // A repeat must skip this: its new closure isn't equal to the saved one, so the duplicate
        // check in SaveAction wouldn't recognise it.
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandAnimatedEmotion(behaviorController, emotion, onComplete, time, enableReplics,
                needSave: false, id: GetId()));
        _ = new ActionAnimatedEmotion(animationController, emotion, OnActionComplete, OnActionCancel, time, enableReplics);
    }
}
