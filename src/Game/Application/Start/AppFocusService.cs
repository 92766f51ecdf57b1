namespace Game.Application.Start;

/// <summary>While the app is put aside, nothing in it counts time.</summary>
public sealed class AppFocusService : ComponentService
{
    /// <summary>A menu or a friend's show had stopped the block's timers already, and they stay stopped afterwards.</summary>
    bool stoppedBefore;

    public override void OnAppPause(bool paused)
    {
        Log.Info($"APTMR OnApplicationPause {paused}");
        TimersService.Pause(paused);
        if (ServiceLocator.Resolve<DirectorTimersService>() is not { } timers) return;
        if (paused) stoppedBefore = timers.pauseOn;
        timers.pauseOn = paused || stoppedBefore;
    }
}
