using Game.Characters.Faces;

namespace Game.Script.Tasks;

// What friends show and where they look.

/// <summary>Shows a feeling with his face.</summary>
/// <param name="time">In seconds; 0 is until the next one.</param>
public sealed class CharacterTaskEmotion(EmotionTypeEnum emotionType = EmotionTypeEnum.None, float weight = 1, float time = 0, bool useEmotionImage = false)
    : CharacterTaskWithTimeout(t => new CharacterCommandEmotion(t.Who, emotionType, t.Done, weight, time, useEmotionImage));

/// <summary>Nods, laughs or winks.</summary>
public sealed class CharacterTaskAnimatedEmotion(AnimatedEmotionTypeEnum emotionType, float time = 0, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandAnimatedEmotion(t.Who, emotionType, t.Done, time, enableReplics));

/// <summary>The feeling comes and goes while the script goes on.</summary>
public sealed class CharacterTaskChangingEmotion(EmotionTypeEnum emotionType = EmotionTypeEnum.None, float weight = 1, float time = 0, float period = 2)
    : CharacterTaskAtOnce(t => new ActionChangingEmotion(t.Body, emotionType, weight: weight, time: time, period: period));

public sealed class CharacterTaskCry(CryStateEnum cryState, bool enableReplics = true) : CharacterTaskWithTimeout(t => new ActionCry(t.Body, t.Done, null, cryState, enableReplics));

/// <param name="value">How much he weeps: 0 is not at all.</param>
public sealed class CharacterTaskTears(float value = 1, float time = 1) : CharacterTaskWithTimeout(t => new ActionTears(t.Body, t.Done, null, value, time));

/// <summary>Looks at a thing, or into the face of another friend.</summary>
public sealed class CharacterTaskLookAt(Thing target, bool enableHead = true, bool enableEyes = true, bool enableEyelids = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandLookAt(t.Who, target.Face(t), t.Done, enableHead, enableEyes, enableEyelids));

// Peeks.

public sealed class CharacterTaskLookFromBox(Thing box, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandLookFromBox(t.Who, box.Of(t), t.Done, enableReplics));

/// <summary>Peeks in from an edge of the screen.</summary>
public sealed class CharacterTaskLookOutOfScreen(Thing? Camera = null, bool enableReplics = true, bool shortVersion = false, float extraYAngle = 0)
    : CharacterTaskWithTimeout(t => new CharacterCommandLookOutOfScreen(t.Who, t.Done, enableReplics, Camera.OrNull(t), shortVersion, extraYAngle));

public sealed class CharacterTaskLookOutOfScreenSecondStage(bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandLookOutOfScreenSecondStage(t.Who, t.Done, enableReplics));

public sealed class CharacterTaskLookOutOfScreenSpecifiedPoint(
    Thing lookOutPoint, Characters.Walls.FrustumSide side = Characters.Walls.FrustumSide.None, bool shortVersion = false, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new ActionLookOutOfScreen(t.Body, side, lookOutPoint.At(t), t.Done, enableReplics: enableReplics, shortVersion: shortVersion));

public sealed class CharacterTaskLookOutOfScreenHide() : CharacterTaskWithTimeout(t => new ActionHideOutOfScreen(t.Body, t.Done));

// What appears over his head, or around him. The script goes on at once.

public sealed class CharacterTaskPlayEffect(EffectName effectName = EffectName.None)
    : CharacterTaskAtOnce(t => t.Who.Object.Get<CharacterEffectsPlayer>()?.PlayEffect(effectName));

/// <param name="time">In seconds; 0 is until it is hidden.</param>
public sealed class CharacterTaskShowImageBubble(Thing targetPad, float time = 0, bool show = true)
    : CharacterTaskAtOnce(t => new CharacterCommandShowImageBubble(t.Who, targetPad.Of(t), show, time));

public sealed class CharacterTaskShowNumberBubble(
    Param<int> number, Thing? targetRight = null, Thing? targetLeft = null, bool rightSide = false, float time = 0, bool show = true)
    : CharacterTaskAtOnce(t => new CharacterCommandShowNumbersBubble(t.Who, targetRight.OrNull(t), targetLeft.OrNull(t), rightSide, show, number.Value(t), time));
