/*
 * Checks the saved dirt stage at start and then every 30 seconds, and raises a global event when a
 * warning is due. A warning that is still pending blocks new ones, and is withdrawn once the stage
 * is back to 0.
 */
namespace Game.Characters.Dirt;

/// <summary>Asks games from time to time to let a dirty friend say that he wants a bath.</summary>
public sealed class DirtWarningManager : Component
{
    const float UpdateInterval = 30, DirtWarningInterval = 300, DirtHardWarningInterval = 300;

    GlobalEventsService? globalEventsService;
    double lastTimeWarningGenerated;

    public override void OnStart()
    {
        globalEventsService = ServiceLocator.Resolve<GlobalEventsService>();
        // Counting begins at start, so even a very dirty friend stays silent for the first 300
        // seconds.
        lastTimeWarningGenerated = Clock.Now;
        UpdateDirt();
        After(UpdateInterval, UpdateDirt, every: UpdateInterval);
    }

    void UpdateDirt()
    {
        if (globalEventsService is not { } events) return;
        var stage = UserSettings.Instance.DirtStage.Value;
        if (events.HasGlobalEvent(GlobalEventType.DirtWarning) || events.HasGlobalEvent(GlobalEventType.DirtHardWarning))
        {
            if (stage != 0) return;
            // He was washed before he could say it.
            events.RemoveEvent(GlobalEventType.DirtWarning);
            events.RemoveEvent(GlobalEventType.DirtHardWarning);
            return;
        }
        // Both kinds share this timer: after a warning at 300 seconds, neither kind can follow
        // before 600. Stages 1 and 2 raise nothing.
        var silent = Clock.Now - lastTimeWarningGenerated;
        if (stage == 3 && silent >= DirtWarningInterval) GenerateWarning(GlobalEventType.DirtWarning);
        else if (stage >= 4 && silent >= DirtHardWarningInterval) GenerateWarning(GlobalEventType.DirtHardWarning);
    }

    void GenerateWarning(GlobalEventType type)
    {
        lastTimeWarningGenerated = Clock.Now;
        Log.Info($"DRT DirtWarningManager GenerateWarning {type}");
        globalEventsService!.AddGlobalEvent(type);
    }
}
