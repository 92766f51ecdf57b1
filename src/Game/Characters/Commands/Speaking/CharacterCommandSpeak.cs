using Game.Audio;
using Game.Characters.Faces;

namespace Game.Characters.Commands.Speaking;

/// <summary>
/// Says one line, with the gestures and feelings that belong to it. A child who interrupts it hears it again from the beginning.
/// </summary>
public sealed class CharacterCommandSpeak : CharacterCommandBase, IUpdatable, ICancellableCommand
{
    /// <summary>A gesture with a shorter time plays its whole clip instead.</summary>
    const float ShortestTime = 0.1f;

    readonly List<SpeakCommandSingleElement> elements;
    readonly ActionSpeak? speech;
    CharacterCommandSpeak? repetition;
    float timeFromStart;
    bool listens = true;

    /// <summary>Seconds of the whole line.</summary>
    public float ClipLength { get; }
    /// <summary>False when he has said the line, and also when something has cut it off.</summary>
    public bool Running => listens;

    /// <param name="startTime">The second of the clip at which the line begins.</param>
    /// <param name="endTime">The second of the clip at which the line ends; 0 means the end of the clip.</param>
    public CharacterCommandSpeak(
        CharacterBehaviorController behaviorController, string replyId, bool showSubtitles, Action? onComplete = null, SpeakCommandParameters? extraParameters = null,
        float startTime = 0, float endTime = 0, int priority = 0, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.Speak;
        elements = [.. extraParameters?.elements ?? []];
        UpdateService.Instance.Updater.AddUpdatable(this);
        var dialog = ServiceLocator.Resolve<DialogService>();
        if (showSubtitles) dialog?.ToggleSubtitles(true);
        if (ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(replyId, false) is not { } clip)
        {
            SpeakComplete();
            return;
        }
        ClipLength = clip.Length;
        dialog?.CharacterSpeak(behaviorController, behaviorController.Object.Name, replyId, ServiceLocator.Resolve<LocalizationService>()?.GetText(replyId) ?? "");
        speech = new ActionSpeak(animationController, clip, SpeakComplete, OnActionCancel, highPriority: true, startTime: startTime, endTime: endTime, priority: priority);
        // A line that isn't spoken, because a more important one is running, must not replace that one among the saved commands.
        if (needSave && HasVoice)
            SaveCurrentAction(() => repetition = new CharacterCommandSpeak(behaviorController, replyId, showSubtitles, onComplete, extraParameters, startTime, endTime, priority,
                needSave: false, GetId()), trunkAction: true);
    }

    bool HasVoice => animationController.GetActionInChannel(BodyChanelEnum.Head) == speech;

    /// <summary>The action then never starts, and so never reports its end.</summary>
    bool CutBeforeItBegan => speech is { IsActive: false } && !HasVoice;

    public void ComputeUpdate()
    {
        if (behaviorController.Alive() is null || CutBeforeItBegan) Leave();
        if (!listens) return;
        timeFromStart += Clock.Delta;
        // One element per frame, so that gestures with the same time still begin in their order.
        for (var i = 0; i < elements.Count; i++)
        {
            var element = elements[i];
            if (element.time * ClipLength >= timeFromStart) continue;
            elements.RemoveAt(i);
            var lasts = element.duration * ClipLength;
            Begin(element.type, element.subtype, lasts > ShortestTime ? lasts : 0);
            break;
        }
    }

    ActionBase? Begin(SpeakCommandElementType type, int subtype, float time) => type switch
    {
        SpeakCommandElementType.Gesture => new ActionGesture(animationController, (GestureTypeEnum)subtype, time: time),
        SpeakCommandElementType.TargetedGesture => new ActionTargetedGesture(animationController, (TargetedGestureTypeEnum)subtype, time: time),
        SpeakCommandElementType.Emotion => new ActionEmotion(animationController, (EmotionTypeEnum)subtype, time: time),
        SpeakCommandElementType.AnimatedEmotion => new ActionAnimatedEmotion(animationController, (AnimatedEmotionTypeEnum)subtype, time: time, enableReplics: true),
        SpeakCommandElementType.ActionOnce => new ActionOnce(animationController, (ActionOnceTypeEnum)subtype, time: time),
        _ => null
    };

    void SpeakComplete()
    {
        OnActionComplete();
        Leave();
    }

    public override void OnActionCancel()
    {
        base.OnActionCancel();
        Leave();
    }

    /// <summary>Also removes the saved line, so that he doesn't say it after the next interruption.</summary>
    public void Cancel()
    {
        speech?.Cancel();
        repetition?.Cancel();
        behaviorController.SavedState.SavedActions.RemoveAll(a => a.Id == GetId());
        Leave();
    }

    void Leave()
    {
        if (listens) UpdateService.Instance.Updater.RemoveUpdatable(this);
        listens = false;
    }
}
