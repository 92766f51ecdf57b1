using Game.Ui;

namespace Game.DevTools;

/// <summary>A tester's window: starts any state and stops it again.</summary>
public sealed class UICustomLoaderWindow : UIWindow
{
    public event Action<StateData>? OnRunScenario;
    public event Action? OnStopScenario;

    /// <summary>A state is being tried, so it can be stopped; else one can be chosen.</summary>
    public bool Running { get; private set; }

    /// <summary>What the tester wants to be told to the server in place of the true one.</summary>
    public string? Locale { get; set; }
    /// <summary>How dirty our friend comes into each new block.</summary>
    public int? DirtStage { get; set; }

    public string? GetLocaleDebug() => Locale;

    public void SetState(bool visible, bool running) => (Object.Active, Running) = (visible, !running);

    public void Run(string? stateName)
    {
        if (StateSettingsData.GetStateDataByName(stateName) is { } state) OnRunScenario?.Invoke(state);
        else Log.Warning("Scenario not found");
    }

    public void Stop() => OnStopScenario?.Invoke();
}
