using Game.Characters.Faces;

namespace Game.Script.Tasks;

// Friends sit, sleep and stand about.

public sealed class CharacterTaskSitStart(SitDownTypeEnum sitDownType = SitDownTypeEnum.Left, bool immediate = false)
    : CharacterTaskWithTimeout(t => new CharacterCommandSitStart(t.Who, t.Done, sitDownType, immediate));

/// <summary>Jumps onto a seat.</summary>
public sealed class CharacterTaskSitStartWithJump(Thing to, float height = 0.3f)
    : CharacterTaskWithTimeout(t => new CharacterCommandSitStartWithJump(t.Who, to.At(t), t.Done, height));

public sealed class CharacterTaskSitEnd() : CharacterTaskWithTimeout(t => new CharacterCommandSitEnd(t.Who, t.Done));

public sealed class CharacterTaskSitRotateTo(Thing target) : CharacterTaskWithTimeout(t => new CharacterCommandSitRotateTo(t.Who, target.Face(t), t.Done));

public sealed class CharacterTaskSleep(SleepTypeEnum sleepType = SleepTypeEnum.Default) : CharacterTaskWithTimeout(t => new CharacterCommandSleep(t.Who, sleepType, t.Done));

public sealed class CharacterTaskSleepWakeUp() : CharacterTaskWithTimeout(t => new CharacterCommandSleepWakeUp(t.Who, SleepTypeEnum.Default, t.Done));

/// <summary>Stops what he is doing.</summary>
public sealed class CharacterTaskIdle(
    BaseIdleTypeEnum IdleType = BaseIdleTypeEnum.None, bool ResetGesture = false, bool ResetEmotion = false, bool ResetAnimatedEmotion = false, bool ResetSpeak = false)
    : CharacterTask(t =>
    {
        var body = t.Body;
        _ = new CharacterCommandIdle(t.Who, t.Done, IdleType);
        if (ResetGesture) _ = new ActionHandsIdle(body);
        if (ResetEmotion) _ = new ActionEmotion(body, EmotionTypeEnum.None);
        if (ResetAnimatedEmotion) _ = new ActionAnimatedEmotion(body, AnimatedEmotionTypeEnum.None, enableReplics: true);
        if (ResetSpeak) _ = new ActionSpeak(body, null);
    });

public sealed class CharacterTaskSetIdlePose(IdlePoseEnum IdlePose = IdlePoseEnum.None) : CharacterTaskAtOnce(t => new CharacterActionSetIdlePose(t.Body, IdlePose));
