using Game.Characters.Commands.Reactions;
using Game.Flow.Models;
using Game.Play;
using Game.Ui;
using Game.Ui.Menu;
using Game.Video;

namespace Game.Flow;

/// <summary>The friends go to bed when the day's play is over, and wake up again.</summary>
public partial class Director
{
    const string SleepState = "SleepAndWakeup";
    /// <summary>Seconds in which all stars after a game have come.</summary>
    const float Stars = 8;

    /// <summary>The next request for a block brings the sleep scene.</summary>
    [Inspected] public bool waitingNextSceneForSleep { get; private set; }
    [Inspected] public bool goingToSleepOnCurrentScene { get; private set; }
    [Inspected] public bool goingToSleepOnStartUp { get; private set; }
    [Inspected] public bool wakingUpOnCurrentScene { get; private set; }
    /// <summary>Somebody has told the child to the end that it is bedtime. If not, he hears it in bed.</summary>
    public bool SaidGoodNight { get; set; }

    public void GoSleepAtStart(DirectorModelType modelType)
    {
        Log.Info("DSL GoSleepAtStart");
        SwitchModel(modelType);
        goingToSleepOnStartUp = true;
        GoSleepForce();
    }

    /// <summary>
    /// A video's show says good night first, a game or story stops as soon as nobody is in the middle of a sentence, anything else may end by itself.
    /// Where a friend says good night, he leads to bed.
    /// </summary>
    public void GoSleep()
    {
        Log.Info($"Director: GoSleep,  goingToSleepOnCurrentScene {goingToSleepOnCurrentScene}");
        if (goingToSleepOnCurrentScene) return;
        switch (CurrentBlock?.moduleType)
        {
            case ModuleType.Sleep: break;
            // Behind the curtain nobody says good night.
            case ModuleType.Video when LoadingScreenService.IsVisible: GoSleepForce(); break;
            // An open menu closes at bedtime and leads to bed by itself.
            case ModuleType.Video when ServiceLocator.Resolve<MenuSceneController>() is not { IsActive: true }:
                if (ServiceLocator.Resolve<VideoSceneController>() is not { } video) break;
                goingToSleepOnCurrentScene = true;
                video.InterruptHeroWithAction(new() { type = ActionType.Transition, transitions = [new() { moduleType = ModuleType.Sleep, moduleName = SleepState }] },
                    ComplexCommandType.SleepWarningInstant);
                break;
            case ModuleType.Game or ModuleType.Scenario when Scenes.Find<Bedtime>() is null:
                waitingNextSceneForSleep = true;
                ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(GoSleepInPause());
                break;
            default: waitingNextSceneForSleep = true; break;
        }
    }

    /// <summary>Whoever has just finished his game sees his stars first. Meanwhile the block may end by itself, or somebody wakes them up.</summary>
    IEnumerator<Wait> GoSleepInPause()
    {
        yield return Bedtime.Soon(static () => !CharactersService.InMidSentence);
        if (GameIsOver)
        {
            yield return Wait.Seconds(Stars);
            yield return Bedtime.Soon(static () => !CharactersService.InMidSentence);
        }
        if (waitingNextSceneForSleep) GoSleepForce();
    }

    public void GoSleepForce()
    {
        waitingNextSceneForSleep = true;
        DoTransition(null, null, false);
    }

    /// <summary>
    /// The sleep scene then ends by itself with "wakeUp", also when they are only on their way from the films to it. A child who is still in his last game need not go to bed
    /// after it: nobody would wake the friends.
    /// </summary>
    public void WakeUp()
    {
        waitingNextSceneForSleep = false;
        if (CurrentBlock?.moduleType == ModuleType.Sleep || goingToSleepOnCurrentScene) wakingUpOnCurrentScene = true;
    }
}
