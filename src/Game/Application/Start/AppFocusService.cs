namespace Game.Application.Start;

/// <summary>While the app is put aside, nothing in it counts time.</summary>
public sealed class AppFocusService : ComponentService
{
    public override void OnAppPause(bool paused)
    {
        Log.Info($"APTMR OnApplicationPause {paused}");
        TimersService.Pause(paused);
        if (ServiceLocator.Resolve<DirectorTimersService>() is { } timers) timers.pauseOn = paused;
    }
}
