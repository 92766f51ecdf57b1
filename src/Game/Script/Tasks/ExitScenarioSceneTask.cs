namespace Game.Script.Tasks;

/// <summary>Ends the block a second later, with what the scene has collected. If another block runs by then, or is already coming, that one goes on.</summary>
public sealed class ExitScenarioSceneTask(bool success = false, string? param = null) : TaskAtOnce(_ =>
{
    if (ServiceLocator.Resolve<Director>() is { Leaving: true }) return;
    var asked = Director.CurrentBlock;
    ServiceLocator.Resolve<CoroutineService>()?.WaitSeconds(1, () => ScenarioExit.Leave(asked, success, param));
}, waits: false);

/// <summary>The same, after an invitation to our other game if it is time for one.</summary>
public sealed class ExitScenarioSceneWithCallToActionTask(bool success = false, string? param = null) : TaskAtOnce(_ =>
{
    if (ServiceLocator.Resolve<Director>() is { Leaving: true }) return;
    var asked = Director.CurrentBlock;
    void Leave() => ScenarioExit.Leave(asked, success, param);
    if (ServiceLocator.Resolve<CallToActionService>() is { } invitation) invitation.Init(Leave);
    else Leave();
}, waits: false);

static class ScenarioExit
{
    public static void Leave(LevelBlock? asked, bool success, string? param)
    {
        if (Director.CurrentBlock != asked) return;
        ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(
            new() { success = success, data = (ServiceLocator.Resolve<ISceneController>() as ScenarioSceneController)?.GetSavedData(), param = param });
    }
}
