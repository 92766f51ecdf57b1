namespace Game.Script.Tasks;

// What friends do with hands and belly while they stay where they are.

/// <param name="time">In seconds; 0 plays the whole clip.</param>
public sealed class CharacterTaskGesture(GestureTypeEnum gesture = GestureTypeEnum.None, float time = 0, bool enableReplics = true, bool needDropItem = true, float speedMultiplier = 1)
    : CharacterTaskWithTimeout(t => new CharacterCommandGesture(t.Who, gesture, t.Done, time, needDropItem, enableReplics, speedMultiplier));

/// <summary>Shows the child, to whom he is turned, where something is.</summary>
public sealed class CharacterTaskPointAt(Thing target) : CharacterTaskWithTimeout(t => new CharacterCommandGesture(
    t.Who, target.At(t).X < t.Who.Object.Position.X ? GestureTypeEnum.PointFingerRightFar : GestureTypeEnum.PointFingerLeftFar, t.Done));

public sealed class CharacterTaskGestureWithAfterEmotion(
    GestureTypeEnum gesture, AnimatedEmotionTypeEnum emotion, float emotionTime = 0, bool enableReplics = true, bool needDropItem = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandGestureWithAfterEmotion(t.Who, gesture, emotion, t.Done, emotionTime, needDropItem, enableReplics));

public sealed class CharacterTaskComplexGesture(ComplexGestureTypeEnum gesture, int gestureInnerIndex = 0, float time = 0, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandComplexGesture(t.Who, gesture, gestureInnerIndex, t.Done, time, enableReplics));

public sealed class CharacterTaskNoteStickGesture(NoteStickGestureTypeEnum gesture, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandNoteStickGesture(t.Who, gesture, t.Done, enableReplics));

/// <summary>Touches or pushes a thing.</summary>
public sealed class CharacterTargetedGestureTask(TargetedGestureTypeEnum gesture, float time = 0, Thing? ikTarget = null)
    : CharacterTaskWithTimeout(t => new CharacterCommandTargetedGesture(t.Who, gesture, t.Done, time: time, ikTarget: ikTarget.OrNull(t)));

/// <summary>The same, and his hands grow as long as it takes.</summary>
/// <param name="time">In seconds. Afterwards the script goes on, and his hands stay there until they get something else to do.</param>
public sealed class CharacterSpecialHandsGestureTask(TargetedGestureTypeEnum gesture, float time = 0, float handsLength = 3, Thing? ikTarget = null)
    : CharacterTaskWithTimeout(t => new CharacterCommandSpecialHandsGesture(t.Who, gesture, t.Done, time: time, handsLength: handsLength, ikTarget: ikTarget.OrNull(t)),
        timeout: time > 0 ? time : 20);

/// <summary>One arm reaches for a thing and follows it.</summary>
public sealed class CharacterTaskArmIK(Thing IKAim, bool left = false, float time = 0) : CharacterTaskWithTimeout(t => new ActionArmIK(t.Body, IKAim.Of(t), t.Done, left: left, time: time));

public sealed class CharacterTaskArmIKDouble(Thing IKAimRight, Thing IKAimLeft, float time = 0)
    : CharacterTaskWithTimeout(t => new ActionArmIKDouble(t.Body, IKAimRight.Of(t), IKAimLeft.Of(t), t.Done, time: time));

/// <summary>Does something once with the whole body.</summary>
public sealed class CharacterTaskActionOnce(ActionOnceTypeEnum action, float time = 0, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandActionOnce(t.Who, action, t.Done, time, enableReplics));

/// <summary>The script goes on at the moment of the kick.</summary>
public sealed class CharacterTaskKick() : CharacterTaskWithTimeout(t => new ActionKickBall(t.Body, KickBallStage.Complete, onKick: t.Done));

public sealed class CharacterTaskStopGesture() : CharacterTaskAtOnce(t => new ActionHandsIdle(t.Body));

public sealed class CharacterTaskTicklingStart(bool enableReplics = true) : CharacterTaskWithTimeout(t => new CharacterCommandTicklingStart(t.Who, t.Done, enableReplics));

/// <summary>His belly grows or shrinks.</summary>
/// <param name="endValue">From 0 (normal) to 100.</param>
public sealed class CharacterChangeBlendShape(float endValue, float changeTime)
    : CharacterTaskWithTimeout(t => new CharacterCommandChangeBlendShape(t.Who, endValue, changeTime, t.Done));

/// <summary>A command for which there is no task of its own.</summary>
public sealed class CharacterTaskCommand(Func<CharacterBehaviorController, Action?, CharacterCommandBase> command)
    : CharacterTaskWithTimeout(t => command(t.Who, t.Done));
