using Game.Audio;

namespace Game.Graph.Tasks;

/// <summary>Base of tasks that say a line. The task ends at most one second after the line. When its state is left early, the line is cut off.</summary>
public abstract class SpeakingTask : FriendTask, ICancelableTask
{
    protected CharacterCommandSpeak? command { get; set; }

    protected override float GetTimeout() => BaseTimeout = (command?.ClipLength ?? 0) + 1;

    public void Cancel() => command?.Cancel();
}

/// <summary>Says one line.</summary>
public sealed class CharacterTaskSpeak : SpeakingTask
{
    public string? replyId { get; init; }
    /// <summary>A line that the game has put on the blackboard. Used when <see cref="replyId"/> is empty.</summary>
    public Param<string?> dynamicReplyId { get; init; } = new();
    public bool showSubtitles { get; init; }
    /// <summary>Whole seconds of silence after the line.</summary>
    public int delayAfter { get; init; }
    public float startTime { get; init; }
    public float endTime { get; init; }
    public int priority { get; init; }
    /// <summary>What he does meanwhile: <see cref="SpeakCommandParameters"/> as text.</summary>
    public string parameters { get; init; } = "";

    protected override void Do(CharacterBehaviorController who, Action? onComplete)
    {
        command = null;
        var id = string.IsNullOrEmpty(replyId) ? dynamicReplyId.Value : replyId;
        if (string.IsNullOrEmpty(id)) onComplete?.Invoke();
        else command = new(who, id, showSubtitles, Said, SpeakCommandParameters.Deserialize(parameters), startTime, endTime, priority);

        void Said()
        {
            if (onComplete is null) return;
            if (delayAfter == 0 || DebugSettings.Instance.FastSpeak.Value) onComplete();
            else Owner.After(delayAfter, onComplete);
        }
    }
}

/// <summary>Says any line of a group, such as "CorrectAction", as this friend would say it.</summary>
public sealed class CharacterTaskSpeakFromSoundBank : SpeakingTask
{
    public string soundBankReplyId { get; init; } = "";

    protected override void Do(CharacterBehaviorController who, Action? onComplete)
    {
        command = null;
        if (SoundBank.Instance.GetSoundNameById(who.CharacterName, soundBankReplyId) is { Length: > 0 } id) command = new(who, id, false, onComplete);
        else
        {
            Log.Error($"replic in sound bank not found: {soundBankReplyId} / {who.CharacterName}");
            onComplete?.Invoke();
        }
    }
}

/// <summary>Says the child's name.</summary>
public sealed class CharacterTaskSpeakName : FriendTask
{
    public Case userNameCase { get; init; } = Case.Im;
    /// <summary>True: he says nothing if the name is unknown.</summary>
    public bool ignoreNoName { get; init; }

    protected override float GetTimeout() => 3;
    protected override void Do(CharacterBehaviorController who, Action? onComplete) =>
        _ = new CharacterCommandUserNameReplic(who, userNameCase, onComplete, ignoreIfNoName: ignoreNoName);
}

/// <summary>Says a number.</summary>
public sealed class CharacterTaskSpeakNumber : FriendTask
{
    public Param<int> number { get; init; } = 0;

    protected override float GetTimeout() => 3;
    protected override void Do(CharacterBehaviorController who, Action? onComplete) => _ = new CharacterCommandNumberReplic(who, number.Value, onComplete);
}
