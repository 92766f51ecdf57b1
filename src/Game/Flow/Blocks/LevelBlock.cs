using Game.Flow.Models;
using Game.Video;

namespace Game.Flow.Blocks;

/// <summary>
/// One step of the child's way: the state to load, what runs in it, and where to go from there. The world is a sequence of these; they come as JSON
/// from files or from the server, the field names are the keys.
/// </summary>
public sealed class LevelBlock
{
    /// <summary>0 for none.</summary>
    public int id;
    public ModuleType moduleType;
    /// <summary>The state to load; for one of another block's additional blocks a scene beside the main one.</summary>
    public string? moduleName;

    public VideoBlockModel? videoModel;
    public GameBlockModel? gameModel;
    public ScenarioBlockModel? scenarioModel;
    public UnlockContentModel? unlockContentModel;
    public EduGameModel? eduGameModel;

    public LevelEnvironmentData? environment;
    /// <summary>What the back button does. Without it no button shows.</summary>
    public ActionConfig? onMenuButton;
    /// <summary>For the parents' area: "openOnStart", "disabled" (the whole number 1 says yes), "iconLabel", "displayMode".</summary>
    public Dictionary<string, object?>? parentParams;
    public CommonModel? commonModel;

    public ActionConfig? onFailure;
    public ActionConfig? onComplete;
    public ActionConfig? onEduGame;
    /// <summary>Played one after another when a game has ended.</summary>
    public List<ActionConfig>? endActions;
    /// <summary>Goes back to the server with the game's result.</summary>
    public Dictionary<string, object?>? resultPayload = [];
    public ExitData? exitDataFromPreviousBlock;
    /// <summary>Its data held lists of <see cref="Levels"/>.</summary>
    internal bool HasLevels { get; set; }
    /// <summary>The child has mastered this level.</summary>
    internal bool Passed { get; set; }

    /// <summary>All videos share one state.</summary>
    public string? GetModuleName() => moduleType == ModuleType.Video ? "Video" : moduleName;
}

public sealed class LevelEnvironmentData
{
    /// <summary>An <see cref="EnvironmentEnum"/>.</summary>
    public int level;
}

/// <summary>Several blocks to choose from.</summary>
public sealed class LevelConfig
{
    public List<LevelBlock>? blocks;

    /// <summary>Another one at each look.</summary>
    public LevelBlock? block => ActionConfig.AnyOf(blocks);
}
