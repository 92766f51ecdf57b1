using Game.DevTools.Start;
using Game.Ui;

namespace Game.Flow.States;

/// <summary>Enters the state that a tester chose and comes back to the empty one.</summary>
[RuntimeService(Order = 11)]
public sealed class CustomLoaderService : IInitialisable
{
    StateService state = null!;
    UICustomLoaderWindow? customLoaderWindow;
    StateData? emptyData;

    public void Initialize()
    {
        state = ServiceLocator.Resolve<StateService>()!;
        emptyData = StateSettingsData.GetStateDataByName("Empty");
        customLoaderWindow = ServiceLocator.Resolve<UIService>()?.GetWindow<UICustomLoaderWindow>();
        if (customLoaderWindow is null) return;
        customLoaderWindow.OnRunScenario += OnRunScenario;
        customLoaderWindow.OnStopScenario += OnStopScenario;
        state.OnStateFailed += OnStateFailed;
    }

    public void Shutdown()
    {
        if (customLoaderWindow.Alive() is not { } window) return;
        window.OnRunScenario -= OnRunScenario;
        window.OnStopScenario -= OnStopScenario;
    }

    public void Begin() => Enter(emptyData, running: true);

    public void OnRunScenario(StateData data)
    {
        if (!state.IsTransition) Enter(data, running: false);
    }

    public void OnStopScenario()
    {
        if (!state.IsTransition) Enter(emptyData, running: true);
    }

    void Enter(StateData? data, bool running)
    {
        if (data is null)
        {
            Log.Error("CustomLoaderService, no state: Empty");
            return;
        }
        customLoaderWindow?.SetState(false, running);
        state.SetState(data, () => customLoaderWindow?.SetState(true, running));
    }

    /// <summary>Once blocks are played, the Director leads on.</summary>
    void OnStateFailed(StateData data)
    {
        if (ServiceLocator.Resolve<Director>()?.model is null && data != emptyData) OnStopScenario();
    }
}
