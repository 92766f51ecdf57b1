namespace Game.Application.Reports;

/// <summary>Tells at which moment of a block the app is put aside or taken up again.</summary>
public sealed class UserExitTimeStatisticService : ComponentService
{
    Director? director;

    public int currentTime { get; private set; }
    public int blockId { get; private set; } = -1;

    public override void OnAppPause(bool paused)
    {
        director ??= ServiceLocator.Resolve<Director>();
        if (director is null) return;
        currentTime = director.GetSceneTime(out var id);
        blockId = id;
        Statistics.SendEvent(StatEvent.UserLeave, new()
        {
            ["eventName"] = paused ? "applicationPaused" : "applicationUnpaused", ["platform"] = Machine.Platform, ["blockId"] = blockId, ["time"] = currentTime,
        });
    }
}
