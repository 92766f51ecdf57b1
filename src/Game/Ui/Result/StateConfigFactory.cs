using static Game.Ui.Result.ResultWindowElementType;

namespace Game.Ui.Result;

/// <summary>What each kind of window shows. Places are measured from the middle of a window that is 768 high and at least 1024 wide.</summary>
public sealed class StateConfigFactory
{
    /// <summary>A friend stands at the left, so everything else has its middle here.</summary>
    const float Middle = 140;

    readonly StateConfig noneConfig = new();

    readonly Dictionary<ResultWindowType, StateConfig> configs = new()
    {
        [ResultWindowType.GameFinish] = new(
            new(Background, true), new(WinSounds), new(BalloonFactory), new(ClappedZimble), new(VictoryLabel, false, new(Middle, 250)), new(StarsShadow), new(Stars, true, new(Middle, 10)))
        { forceDelay = 1 },
        [ResultWindowType.GameResults] = new(
            new(Background, true), new(BalloonFactory), new(ClappedZimble), new(VictoryLabel, false, new(Middle, 290)), new(StarsShadow), new(Stars, true, new(Middle, 90)),
            new(ResultBtns, true, new(Middle, -215)))
        { forceDelay = 20, waitsForPlayers = true },
        [ResultWindowType.GameBonus] = new(
            new(Background, true), new(BalloonFactory), new(ClappedZimble), new(BonusLabel, true, new(Middle, 290)), new(GameBonus), new(GetBtn, false, new(385, -280)), new(CloseBtn)),
        [ResultWindowType.EduSkills] = new(
            new(Background, true), new(BalloonFactory), new(ClappedZimble), new(EduSkills, true), new(GetBtn, false, new(Middle, -255)))
        { forceDelay = 10, waitsForPlayers = true },
        [ResultWindowType.EduBonus] = new(new(Background, true), new(BalloonFactory), new(ClappedZimble), new(BonusLabel, false, new(Middle, 290)), new(Gift, true)) { waitsForPlayers = true },
        [ResultWindowType.DrawGameResults] = new(
            new(Background, true), new(WinSounds), new(BalloonFactory), new(ClappedZimble), new(DrawGameScreen, true), new(ResultBtns, true, new(Middle, -265)))
        { forceDelay = 20, waitsForPlayers = true },
        [ResultWindowType.RewardBox] = new(new(Background, true), new(BalloonFactory), new(ClappedZimble), new(StarsShadow), new(Stars, true, new(Middle, 225)), new(SimpleReward, true)),
        [ResultWindowType.Video] = new(new(Background, true), new(ClappedZimble), new(VideoScreen, true), new(GetBtn, false, new(Middle, -285))),
        [ResultWindowType.GameResults_rescuo] = new(
            new(Background_satellite, true), new(WinSounds), new(GameResult, true), new(Stars_satellite, true, new(-115, 228)), new(RecommendationPanel),
            new(CloseBtn, false, new(-115, -285)))
        { forceDelay = 20, waitsForPlayers = true },
    };

    /// <summary>Kinds without a config show nothing.</summary>
    public StateConfig GetStateConfg(ResultWindowType kind) => configs.GetValueOrDefault(kind, noneConfig);
}
