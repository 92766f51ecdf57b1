/*
 * Schedules a state change and ends at once, so GoToScenario runs after the task is over and reads
 * both parameters only then.
 */
namespace Game.Script.Tasks;

/// <summary>Loads another state a second later. The current block stays.</summary>
public sealed class GoToScenarioTask : BaseTask
{
    public Param<string> scenario { get; init; } = "";
    public Param<string> param { get; init; } = "";

    public override void OnExecute()
    {
        base.OnExecute();
        ServiceLocator.Resolve<CoroutineService>()?.WaitSeconds(1, GoToScenario);
        EndAction();
    }

    public void GoToScenario()
    {
        // Set before SetState, so the mode is already in place when the state changes.
        if (scenario.Value == "Video") CommonSettings.Instance.VideoSceneMode.Value = param.Value;
        if (StateSettingsData.GetStateDataByName(scenario.Value) is { } data) ServiceLocator.Resolve<StateService>()?.SetState(data, null);
        else Log.Error($"GoToScenarioTask, no state: {scenario.Value}");
    }
}
