using Game.Input.Pads;

namespace Game.Script.Tasks;

// Scripts and their surroundings: other scenes, other graphs, pads, clocks and counters.

/// <summary>Shows another scene of this state. That switches this one off, and with it its script, which begins anew when the child comes back.</summary>
public sealed class OpenMultiSceneTask(string SceneName, string? param = null) : WaitableTask
{
    protected override void OnExecuteCommand(Action? onComplete)
    {
        var scenes = ServiceLocator.Resolve<MultiSceneService>();
        scenes?.ChangeScene(SceneName, param);
        // An unknown scene takes nobody's place.
        if (scenes?.Has(SceneName) != true) onComplete?.Invoke();
    }
}

/// <summary>Back to the main scene of this state.</summary>
public sealed class CloseModalMultiSceneTask() : TaskAtOnce(_ => ServiceLocator.Resolve<MultiSceneService>()?.CloseModalScene(), waits: false);

/// <summary>Sends a command to a second graph, as games do.</summary>
public sealed class TaskLaunchSecondaryFSM(Thing target, string command) : TaskAtOnce(t =>
{
    if (target.OrNull(t) is not { } other || other.Get<GraphOwner>() is not { } graph || other.Get<Blackboard>() is not { } board) return;
    board.Set(CommandGraph.ExternalCommand, command);
    graph.Restart();
});

public sealed class TaskStopSecondaryFSM(Thing target) : TaskAtOnce(t => target.OrNull(t)?.Get<GraphOwner>()?.End());

public sealed class SendStatisticsTask(StatEvent statEvent, string param) : TaskAtOnce(_ => Statistics.SendEvent(statEvent, "param", param), waits: false);

/// <summary>Ends lines and hints that go on beside the script.</summary>
public sealed class StopParagraphTask() : TaskAtOnce(_ => ServiceLocator.Resolve<ParagraphsService>()?.StopCommands(), waits: false);

public sealed class IncrementVariableFloat(Param<float> Variable, Param<float> Increment) : TaskAtOnce(t => Variable.Set(t, Variable.Value(t) + Increment.Value(t)), waits: false);

/// <summary>0 is the morning, 1 the day, 2 the evening and the night.</summary>
public sealed class TaskGetDayTimeInt(Param<int> daytimeValue)
    : TaskAtOnce(t => daytimeValue.Set(t, App.WallClock().Hour switch { >= 4 and <= 10 => 0, >= 11 and <= 17 => 1, _ => 2 }));

/// <summary>Shows or hides pads, and waits until they have come or gone.</summary>
/// <param name="padIndex">-1 is all of them.</param>
public sealed class EnablePadGroupTask(
    Thing padGroup, int padIndex = -1, bool enable = true, PadGroupAnimationType animationType = PadGroupAnimationType.Simultaneously, bool showPushEffect = false) : WaitableTask
{
    PadGroupController? pads;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        pads = padGroup.OrNull(this)?.Get<PadGroupController>();
        if (pads is null)
        {
            Log.Error("padGroupController == null");
            onComplete?.Invoke();
            return;
        }
        Uses(pads.Object, awake: true);
        if (enable) pads.OnShowEffectComplete += Over;
        else pads.OnHideEffectComplete += Over;
        pads.SetShowPushEffect(showPushEffect);
        if (padIndex >= 0 && enable) pads.ShowByIndex(padIndex);
        else if (padIndex >= 0) pads.HideByIndex(padIndex);
        else if (enable) pads.ShowAll(animationType);
        else pads.HideAll(animationType);
        // Where there is no pad, none reports that it has come.
        if (pads?.padControllers.Length <= Math.Max(padIndex, 0)) onComplete?.Invoke();
    }

    void Over(int index) => Done?.Invoke();

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        if (pads.Alive() is null) return;
        pads!.OnShowEffectComplete -= Over;
        pads.OnHideEffectComplete -= Over;
        pads = null;
    }
}
