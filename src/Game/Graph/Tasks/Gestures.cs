using Game.Characters.Faces;

namespace Game.Graph.Tasks;

// What friends do with hands, belly and face while they stay where they are.

/// <param name="time">In seconds; 0 plays the whole clip.</param>
public sealed class CharacterTaskGesture(GestureTypeEnum gesture, float time = 0, bool enableReplics = true, bool needDropItem = true, float speedMultiplier = 1)
    : CharacterTaskWithTimeout(t => new CharacterCommandGesture(t.Who, gesture, t.Done, time, needDropItem, enableReplics, speedMultiplier));

/// <summary>Does something once with the whole body.</summary>
public sealed class CharacterTaskActionOnce(ActionOnceTypeEnum action, float time = 0, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandActionOnce(t.Who, action, t.Done, time, enableReplics));

/// <summary>Shows a feeling with his face.</summary>
public sealed class CharacterTaskEmotion(EmotionTypeEnum emotionType, float weight = 1, float time = 0, bool useEmotionImage = false)
    : CharacterTaskWithTimeout(t => new CharacterCommandEmotion(t.Who, emotionType, t.Done, weight, time, useEmotionImage));

/// <summary>Nods, laughs or winks.</summary>
public sealed class CharacterTaskAnimatedEmotion(AnimatedEmotionTypeEnum emotionType, float time = 0, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandAnimatedEmotion(t.Who, emotionType, t.Done, time, enableReplics));

/// <summary>His belly grows or shrinks.</summary>
/// <param name="endValue">From 0 (normal) to 100.</param>
public sealed class CharacterChangeBlendShape(float endValue, float changeTime)
    : CharacterTaskWithTimeout(t => new CharacterCommandChangeBlendShape(t.Who, endValue, changeTime, t.Done));

/// <summary>Looks at a thing, or into the face of another friend.</summary>
public sealed class CharacterTaskLookAt(Thing target, bool enableHead = true, bool enableEyes = true, bool enableEyelids = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandLookAt(t.Who, target.Face(t), t.Done, enableHead, enableEyes, enableEyelids));

/// <summary>A command for which there is no task of its own.</summary>
public sealed class CharacterTaskCommand(Func<CharacterBehaviorController, Action?, CharacterCommandBase> command)
    : CharacterTaskWithTimeout(t => command(t.Who, t.Done));
