using System.Text.Json.Serialization;

namespace Game.Flow.Blocks;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum ResultWindowType
{
    None, GameFinish, GameBonus, ConfirmWindow, GameResults, EduSkills, EduBonus, DrawGameResults, RewardBox, Video, GameResults_rescuo, GameResults_puzzleApp,
}

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum ResultWindowSkin { None, Default, HardGameLoop, EduGame }

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum ModuleContentType { Game, Scenario }

/// <summary>The window that shows a game's result, and what its buttons do.</summary>
public sealed class EndGameWindow
{
    public ResultWindowType name;
    public Dictionary<string, float>? skillScores;
    public string? bonus;
    public string? videoId;
    public string? rewardId;
    public ModuleContentType rewardType;
    public ResultWindowSkin skin;

    public ActionConfig? onBonusGet;
    public ActionConfig? onMenu;
    public ActionConfig? onAgree;
    public ActionConfig? onDisagree;
    public ActionConfig? onRestart;
    public ActionConfig? onNextLevel;
    /// <summary>A tap on a recommended thing that is open to the child, or still locked.</summary>
    public ActionConfig? onClickAvailable;
    public ActionConfig? onClickBlocked;
}
