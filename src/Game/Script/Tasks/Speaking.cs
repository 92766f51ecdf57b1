using System.Globalization;
using Game.Audio;
using Game.Audio.Listening;
using Game.Characters.Commands.Reactions;
using Game.Script.Commands;

namespace Game.Script.Tasks;

// Friends speak, and their voices are switched.

/// <summary>What becomes of a line when the script goes on before it is over, or comes to it again.</summary>
public enum LineManner
{
    /// <summary>It is cut off.</summary>
    CutOff,
    /// <summary>It is heard to its end, and the other friends wait for that.</summary>
    ToTheEnd,
    /// <summary>The same, and it is left out while the child still has it in his ear.</summary>
    Remark
}

/// <summary>A step in which a friend speaks. The others may finish before it.</summary>
public interface ISpokenStep;

/// <summary>One in which he says something that he may say again.</summary>
public interface ISpokenLine : ISpokenStep
{
    /// <summary>Whether the child still has it in his ear.</summary>
    bool JustSaid { get; }
    LineManner Manner { get; set; }
}

/// <summary>Base of tasks that say a line. The task ends at most one second after the line.</summary>
public abstract class SpeakingTask : CharacterTaskWithTimeout, ICancelableTask, ISpokenStep
{
    protected CharacterCommandSpeak? command { get; set; }

    public LineManner Manner { get; set; }

    protected override float GetTimeout() => BaseTimeout = (command?.ClipLength ?? 0) + 1;

    public void Cancel()
    {
        if (Manner == LineManner.CutOff) command?.Cancel();
    }
}

/// <summary>Says one line.</summary>
/// <param name="dynamicReplyId">A line that is chosen while the script runs. Used when <paramref name="replyId"/> is empty.</param>
/// <param name="delayAfter">Whole seconds of silence after the line.</param>
/// <param name="parameters">What he does meanwhile: <see cref="SpeakCommandParameters"/> as text.</param>
public sealed class CharacterTaskSpeak(
    string? replyId = null, Param<string?>? dynamicReplyId = null, bool showSubtitles = false, int delayAfter = 0, float startTime = 0, float endTime = 0, int priority = 0,
    string parameters = "") : SpeakingTask, ISpokenLine
{
    /// <summary>Seconds from his last word to an answer. Most English clips end with such a silence, Russian ones with their last word.</summary>
    const float Breath = 0.2f;

    public string? ReplyId => replyId;
    public string Parameters => parameters;

    string? Line => string.IsNullOrEmpty(replyId) ? dynamicReplyId?.Value(this) : replyId;
    public bool JustSaid => Line is { Length: > 0 } line && GetCharacterTransform().Alive()?.Get<CharacterAnimationController>()?.HasJustSaid(line) == true;

    protected override float GetTimeout() => BaseTimeout = base.GetTimeout() + delayAfter;

    static float TakeBreath(string line) =>
        ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line, false) is { } clip ? MathF.Max(0, Breath - (clip.Length - clip.FadedAt())) : 0;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        command = null;
        if (Line is not { Length: > 0 } line || Manner == LineManner.Remark && JustSaid) onComplete?.Invoke();
        else command = new(Who, line, showSubtitles, Said, SpeakCommandParameters.Deserialize(parameters), startTime, endTime, priority);

        void Said()
        {
            if (onComplete is null) return;
            var silence = delayAfter + (command is null ? 0 : TakeBreath(line));
            if (silence == 0 || DebugSettings.Instance.FastSpeak.Value) onComplete();
            else Owner.After(silence, onComplete);
        }
    }
}

/// <summary>Says any line of a group, such as "CorrectAction", as this friend would say it, and never the same twice in a row unless there is only one.</summary>
public sealed class CharacterTaskSpeakFromSoundBank(string soundBankReplyId) : SpeakingTask
{
    string? id;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        command = null;
        id = SoundBank.Instance.GetSoundNameById(Who.CharacterName, soundBankReplyId, but: id);
        if (id is { Length: > 0 }) command = new(Who, id, false, onComplete);
        else
        {
            Log.Error($"replic in sound bank not found: {soundBankReplyId} / {Who.CharacterName}");
            onComplete?.Invoke();
        }
    }
}

/// <summary>Says the child's name.</summary>
/// <param name="ignoreNoName">True: he says nothing if the name is unknown.</param>
public sealed class CharacterTaskSpeakName(Case userNameCase = Case.Im, bool ignoreNoName = false)
    : CharacterTaskWithTimeout(t => new CharacterCommandUserNameReplic(t.Who, userNameCase, t.Done, ignoreIfNoName: ignoreNoName), 3), ISpokenStep;

/// <param name="number">A number, or a text that holds one.</param>
public sealed class CharacterTaskSpeakNumber(Param<object?> number)
    : CharacterTaskWithTimeout(t => new CharacterCommandNumberReplic(t.Who, Convert.ToInt32(number.Value(t), CultureInfo.InvariantCulture), t.Done), 3), ISpokenStep;

public sealed class CharacterTaskSpeakEmotion(EmotionReplicEnum Emotion = EmotionReplicEnum.None)
    : CharacterTaskWithTimeout(t => new CharacterCommandEmotionReplic(t.Who, Emotion, t.Done)), ISpokenStep;

/// <summary>Says one of the standard things that friends say in games.</summary>
/// <param name="CommandTypeInt">Used instead of <paramref name="CommandType"/> when it isn't 0.</param>
public sealed class CharacterTaskComplexGameCommand(ComplexCommandType CommandType = default, Param<int>? CommandTypeInt = null) : CharacterTaskWithTimeout, ISpokenLine
{
    /// <summary>In seconds. A friend knows three or four lines of a kind, so each of them comes three times in a minute at most.</summary>
    const float Rest = 7;

    double said = double.MinValue;

    public LineManner Manner { get; set; } = LineManner.ToTheEnd;
    public bool JustSaid => Clock.Now - said < Rest;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        var type = CommandTypeInt?.Value(this) is { } number and not 0 ? (ComplexCommandType)number : CommandType;
        Log.Info($"CharacterTaskComplexGameCommand {type}");
        if (GetClassByCommandType(type) is not { } kind || Manner == LineManner.Remark && JustSaid)
        {
            onComplete?.Invoke();
            return;
        }
        said = Clock.Now;
        // Some constructors have a third parameter: what follows when somebody cuts him off.
        Activator.CreateInstance(kind, [Who, onComplete, .. kind.GetConstructors()[0].GetParameters().Length > 2 ? new object?[] { onComplete } : []]);
    }

    public static Type? GetClassByCommandType(ComplexCommandType commandType) =>
        typeof(CharacterComplexCommandBase).Assembly.GetType($"{typeof(CharacterComplexCommandBase).Namespace}.CharacterComplexCommand{commandType}");
}

// Lines that go on while the script does, if "waiting" is off; otherwise it stands still for 20 seconds. They end with its state, or with a StopParagraphTask.

/// <summary>One line of each group, in their order.</summary>
/// <param name="delay">Seconds of silence before each line.</param>
public sealed class OrderedSpeakTask(float delay, IReadOnlyList<IReadOnlyList<string>> ids, int priority = 0)
    : CharacterTaskWithTimeout(t => ParagraphsService.Run(new OrderedSpeakCommand(delay, t.characterTransform.Get<CharacterBehaviorController>(t).Object, ids, priority))), ICancelableTask
{
    public void Cancel() { }
}

/// <summary>Any of the lines from time to time.</summary>
public sealed class RandomSpeakTask(float delay, IReadOnlyList<string> ids, int priority = 0)
    : CharacterTaskWithTimeout(t => ParagraphsService.Run(new RandomSpeakCommand(delay, t.characterTransform.Get<CharacterBehaviorController>(t).Object, ids, priority))), ICancelableTask
{
    public void Cancel() { }
}

/// <summary>Any of the lines at each touch.</summary>
public sealed class WaitInteractSpeakTask(InteractType interact, IReadOnlyList<string> ids)
    : CharacterTask(t => ParagraphsService.Run(new WaitInteractSpeakCommand(interact, t.characterTransform.Get<InteractableObject>(t).Object, ids))), ICancelableTask
{
    public void Cancel() { }
}

/// <summary>Waits until the child has said a word, or for a minute.</summary>
public sealed class CharacterTaskListenSpeech(string Word) : CharacterTaskWithTimeout(timeout: 60)
{
    SpeechRecognizerService? ear;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        // Only parents are asked whether the app may listen, never a playing child.
        ear = ServiceLocator.Resolve<SpeechRecognizerService>() is { State: SpeechRecognizerState.Authorized } allowed ? allowed : null;
        ear?.OnPartialSpeechResult += Hear;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        // The recogniser listens only for some seconds at a time.
        if (Running && ear.Alive() is { IsRecording: false } deaf) deaf.StartRecording();
    }

    void Hear(string result)
    {
        Log.Info(result);
        if (result.Split(' ').Any(word => word.Equals(Word, StringComparison.OrdinalIgnoreCase))) Done?.Invoke();
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        if (ear.Alive() is { } open)
        {
            open.OnPartialSpeechResult -= Hear;
            open.StopRecording();
        }
        ear = null;
    }
}

// Switches of his voice.

/// <summary>Whether his lips move while he speaks.</summary>
public sealed class CharacterTaskEnableMouthSync(bool enable = true) : CharacterTaskAtOnce(t => t.Pivot.MouthEnabled = enable);

/// <summary>Whether his lips go on moving after a line.</summary>
public sealed class CharacterTaskHoldMouthSync(bool hold = true) : CharacterTaskAtOnce(t => t.Pivot.HoldingMouth = hold);

/// <summary>Whether his clips and effects are heard.</summary>
public sealed class CharacterTaskEnableSounds(bool enable = true) : CharacterTaskAtOnce(t => t.Pivot.SoundsEnabled = enable);
