namespace Game.Core.Settings;

/// <summary>What is known of this build. Never stored.</summary>
public sealed class BuildParams : SettingsAsset<BuildParams>
{
    public int BuildNumber;
    public string AppVersion = "";
    public string BuildName = "";
    /// <summary>Which of our apps this is.</summary>
    public string ProductId = "com.wuzoland.trucks";
    public bool ProdBuild;
    /// <summary>Off, the developers' console and their progress lines come up.</summary>
    public bool ProdLogs;
    public bool ProdStats;
    public ServerType ServerType;
}

/// <summary>The full game; a build with another id is one of the small ones.</summary>
public static class MainProductId
{
    public const string ProductId = "com.wuzoland.world";
}

/// <summary>This build. The file of its first block is named after it.</summary>
public static class SatelliteProductId
{
    public static string ProductId => BuildParams.Instance.ProductId;
}
