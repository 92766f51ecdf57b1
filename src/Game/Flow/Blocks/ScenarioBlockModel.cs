namespace Game.Flow.Blocks;

public sealed class ScenarioBlockModel
{
    public string? videoId;
    /// <summary>Videos by name: each has an "id" and may have a "timePosition".</summary>
    public Dictionary<string, object?>? video;
    public EnvironmentEnum environment;
    /// <summary>Used when the block itself has none.</summary>
    public ActionConfig? onMenuButton;
    public bool fromScenario;
}
