namespace Game.Core.Settings;

/// <summary>What is known of this build. Never stored.</summary>
public sealed class BuildParams : SettingsAsset<BuildParams>
{
    public int BuildNumber;
    public string AppVersion = "";
    public string BuildName = "";
    /// <summary>Which of our apps this is.</summary>
    public string ProductId = "com.wuzoland.trucks";
    /// <summary>The full game. A build that names itself here too is the full game: its server chooses what is played.</summary>
    public string MainProductId = "com.wuzoland.world";
    /// <summary>The page about the full game to which the small ones lead parents. Without an address it is the one that comes with the game.</summary>
    public string MainProductPage = "";
    public bool ProdBuild;
    /// <summary>Off for developers; ask <see cref="DeveloperMode"/>.</summary>
    public bool ProdLogs;
    /// <summary>The edges of the screen on which to tap, one after the other, to see the console all the same: "Left Top ..." An empty text switches that off.</summary>
    public string ConsoleTaps = "";
    public bool ProdStats;
    public ServerType ServerType;
    /// <summary>The host of the families' own server; empty in builds that know none.</summary>
    public string ProductionHost = "";
    /// <summary>A server that is always up. When it doesn't answer, the whole network is away.</summary>
    public string PublicAddress = "https://example.com/";
    /// <summary>For the analytics service, if there is one.</summary>
    public string AnalyticsKey = "";
}

/// <summary>The full game; a build with another id is one of the small ones.</summary>
public static class MainProductId
{
    public static string ProductId => BuildParams.Instance.MainProductId;
}

/// <summary>This build. The file of its first block is named after it.</summary>
public static class SatelliteProductId
{
    public static string ProductId => BuildParams.Instance.ProductId;

    /// <summary>Its blocks come with it, and it plays without a server.</summary>
    public static bool IsSmallApp => ProductId != MainProductId.ProductId;
}
