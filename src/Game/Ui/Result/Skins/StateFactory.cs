namespace Game.Ui.Result.Skins;

/// <summary>The scripted shows of the window, for each of its two skins.</summary>
public sealed class StateFactory
{
    static readonly Dictionary<ResultWindowType, ResultWindowState> defaultSkinSet = new()
    {
        [ResultWindowType.GameFinish] = new FinishGameState(),
        [ResultWindowType.GameBonus] = new BonusState(),
        [ResultWindowType.GameResults] = new GameResultState(),
        [ResultWindowType.EduSkills] = new EduSkillsState(),
        [ResultWindowType.EduBonus] = new EduBonusState(),
        [ResultWindowType.DrawGameResults] = new DrawGameResultState(),
        [ResultWindowType.RewardBox] = new SimpleRewardState(),
        [ResultWindowType.Video] = new VideoRewardState(),
    };
    static readonly Dictionary<ResultWindowType, ResultWindowState> hardGameLoopSkinSet = new(defaultSkinSet)
    {
        [ResultWindowType.GameResults] = new GameResultsState_hardGameLoop(),
    };

    public ResultWindowSkin Skin { get; private set; }
    Dictionary<ResultWindowType, ResultWindowState> currentSkinSet = defaultSkinSet;

    public void SelectSkin(ResultWindowSkin skin)
    {
        Skin = skin;
        currentSkinSet = skin == ResultWindowSkin.HardGameLoop ? hardGameLoopSkinSet : defaultSkinSet;
    }

    public IEnumerator<Wait> Show(ResultWindowType nextStateType, GameResultWindowElementsStateController context)
    {
        if (currentSkinSet.GetValueOrDefault(nextStateType) is not { } state) yield break;
        Log.Info($"{Skin} / {state.GetType().Name}");
        yield return Wait.For(state.Show(context));
    }

    public IEnumerator<Wait> PrepareTo(ResultWindowType currentStateType, ResultWindowType nextStateType, GameResultWindowElementsStateController context)
    {
        if (currentSkinSet.GetValueOrDefault(currentStateType) is { } state) yield return Wait.For(state.PrepareTo(nextStateType, context));
    }
}
