using Game.Video;

namespace Game.Flow;

/// <summary>What others want to know of the current block and of the time spent in it.</summary>
public partial class Director
{
    public VideoBlockModel? GetCurrentVideoBlockModel() => CurrentBlock?.videoModel;
    public GameBlockModel? GetCurrentGameBlockModel() => CurrentBlock?.gameModel;
    public EduGameModel? GetCurrentEduGameModel() => CurrentBlock?.eduGameModel;
    public ScenarioBlockModel? GetCurrentScenarioBlockModel() => CurrentBlock?.scenarioModel;
    public UnlockContentModel? GetCurrentUnlockContentBlockModel() => CurrentBlock?.unlockContentModel;
    public Dictionary<string, object?>? GetCurrentGameBlockModelData() => CurrentBlock?.gameModel?.data;

    /// <summary>Whole seconds since the block ran; the id is -1 when there is none.</summary>
    public int GetSceneTime(out int blockId)
    {
        blockId = CurrentBlock?.id ?? -1;
        return (int)((float)Clock.Now - blockStartTime);
    }

    public void OnRewardVideoStart() => TimerMode = DirectorTimerMode.RewardVideo;
    public void OnRewardVideoStop() => SetTimerMode();
    public void OnParentEnter() => TimerMode = DirectorTimerMode.Parent;
    public void OnParentExit() => SetTimerMode();
}
