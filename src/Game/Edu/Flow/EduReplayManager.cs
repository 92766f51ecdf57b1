using System.Text.Json;

namespace Game.Edu.Flow;

/// <summary>
/// Plays a recorded exercise again, each event at its time. Testers do it from the panel "Start" (F1): choose an exercise, record it, play it, replay it.
/// </summary>
public sealed class EduReplayManager : ComponentService
{
    List<EduEventLog> logs = [];
    EduDragToCountReplayController? gameReplayController;
    double startTime;
    int nextLogIndex;
    bool active;

    public void InitReplay(EduDragToCountReplayController controller)
    {
        gameReplayController = controller;
        logs = ServiceLocator.Resolve<EduInjectionService>()?.EduGameplaySaver.LoadLogs() ?? [];
        if (logs.Count == 0)
        {
            Log.Error("EDLG log is empty");
            return;
        }
        (nextLogIndex, startTime, active) = (0, Clock.Now, true);
    }

    public override void OnFrame()
    {
        if (!active) return;
        // Loading may take longer than it did then.
        if (gameReplayController!.IsLoading) startTime += Clock.Delta;
        else if (logs[nextLogIndex].time <= Clock.Now - startTime)
        {
            ExecuteCurrentLog();
            if (++nextLogIndex == logs.Count) OnComplete();
        }
    }

    void OnComplete()
    {
        active = false;
        Log.Info("EDLG OnComplete");
    }

    public void ExecuteCurrentLog()
    {
        var (rules, now) = (gameReplayController!, logs[nextLogIndex]);
        Log.Info($"EDLG ExecuteCurrentLog {now.time} {now.type}");
        try
        {
            switch (now.type)
            {
                case EduEventType.InitData when now.data is Dictionary<string, object?> data && Json.Map<EduGameModel>(data.GetValueOrDefault("model")) is { } model: rules.InitData(model); break;
                case EduEventType.StartGame: rules.StartGame(); break;
                case EduEventType.ExitGame: rules.ExitGame(); break;
                case EduEventType.StartRound: rules.StartRound(Json.Map<int>(now.data)); break;
                case EduEventType.DragStart when FindEventByType(EduEventType.DragEnd) is { } drop && Thing(now) is { } start && Thing(drop) is { } end:
                    rules.OnDragStartReplayHandler(start, end, drop.time - now.time);
                    break;
                case EduEventType.DragEnd when Thing(now) is { } target: rules.OnDragEndHandler(target); break;
                case EduEventType.UpdateRoundProgress: rules.UpdateRoundProgress(Json.Map<int>(now.data)); break;
                case EduEventType.ItemsPanelMoveUp: ServiceLocator.Resolve<EduItemsPanelView>()?.MoveUp(); break;
                case EduEventType.ItemsPanelMoveDown: ServiceLocator.Resolve<EduItemsPanelView>()?.MoveDown(); break;
            }
        }
        catch (JsonException e) { Log.Warning($"An event of the recording can't be read and is left out: {e.Message}"); }
    }

    static EduGameElement? Thing(EduEventLog log) => log.data is null ? null : Json.Map<EduGameElement>(log.data);

    /// <summary>The next one of this kind. A thing that was taken out of the child's hand, such as food, has no drop of its own.</summary>
    public EduEventLog? FindEventByType(EduEventType type)
    {
        var found = logs.Skip(nextLogIndex + 1).FirstOrDefault(log => log.type == type);
        // After the last drop that is usual, so it is no error.
        if (found is null) Log.Warning($"cant find event {type}, index {nextLogIndex}");
        return found;
    }
}
