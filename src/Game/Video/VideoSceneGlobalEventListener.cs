using Game.Characters.Commands.Reactions;

namespace Game.Video;

/// <summary>Lets Zimble say the warnings that may come anywhere: that he gets tired, or that he is dirty.</summary>
public sealed class VideoSceneGlobalEventListener : Component
{
    const float UpdateInterval = 5;

    static readonly Dictionary<GlobalEventType, ComplexCommandType> Replies = new()
    {
        [GlobalEventType.SleepWarning] = ComplexCommandType.SleepWarning,
        [GlobalEventType.SleepWarningSoon] = ComplexCommandType.SleepWarningSoon,
        [GlobalEventType.DirtWarning] = ComplexCommandType.DirtWarning,
        [GlobalEventType.DirtHardWarning] = ComplexCommandType.DirtHardWarning,
    };

    DirectorTimersService? timers;

    /// <summary>Taken, but not said yet.</summary>
    public GlobalEvent? globalEvent { get; private set; }

    static GlobalEventsService? Events => ServiceLocator.Resolve<GlobalEventsService>();

    public override void OnStart()
    {
        timers = ServiceLocator.Resolve<DirectorTimersService>();
        timers?.OnTimerUsed += OnTimerUsed;
        After(UpdateInterval, Take, every: UpdateInterval);
    }

    public override void OnDestroyed() => timers?.OnTimerUsed -= OnTimerUsed;

    void Take()
    {
        if (globalEvent is not null || Events?.GetEventToExecute() is not { } next) return;
        if (!Replies.TryGetValue(next.type, out var reply))
        {
            // Nobody here can say it, and it must not keep back those behind it.
            Log.Error($"VideoSceneGlobalEventListener, wrong node name for: {next.type}");
            Events.EventExecuted(next);
            return;
        }
        globalEvent = next;
        timers?.AddExtraTimer(new()
        {
            type = TimeEventType.Engagement, names = ["sayReply"], pauseVideo = true, timerType = TimerType.Scene, sayReplyId = (int)reply, characterName = CharacterNamesEnum.Zimble
        });
    }

    void OnTimerUsed(TimeEventConfig used)
    {
        if (globalEvent is not { } held || used.name is null || !Replies.TryGetValue(held.type, out var reply) || used.sayReplyId != (int)reply) return;
        Events?.EventExecuted(held);
        globalEvent = null;
    }
}
