using Game.Ui;

namespace Game.DevTools;

/// <summary>A tester's window: starts any state and stops it again.</summary>
public sealed class UICustomLoaderWindow : UIWindow
{
    public event Action<StateData>? OnRunScenario;
    public event Action? OnStopScenario;

    /// <summary>A state is being tried, so it can be stopped; else one can be chosen.</summary>
    public bool Running { get; private set; }

    public void SetState(bool visible, bool running) => (Object.Active, Running) = (visible, !running);

    public void Run(string? stateName)
    {
        if (StateSettingsData.GetStateDataByName(stateName) is { } state) OnRunScenario?.Invoke(state);
        else Log.Warning("Scenario not found");
    }

    public void Stop() => OnStopScenario?.Invoke();
}
