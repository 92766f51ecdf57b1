namespace Game.Flow.Server;

/// <summary>The way to the server. As long as no server is named, all is as without a network.</summary>
public sealed class ServerService : ComponentService
{
    /// <summary>The host of the families' own server; empty in builds that know none.</summary>
    public static string ProductionHost { get; set; } = "";

    public bool HasInternet() => false;

    /// <summary>Families and developers have servers of their own: a user whom the other kind knows is forgotten here.</summary>
    public static void KillUserIfProdWasSwitched()
    {
        var user = UserSettings.Instance;
        var address = user.ServerUrl.Value;
        if (ProductionHost.Length == 0 || address.Length == 0) return;
        var isProd = BuildParams.Instance.ServerType == ServerType.Prod;
        if (address.Contains(ProductionHost, StringComparison.OrdinalIgnoreCase) == isProd) return;
        Log.Error(isProd ? "User killed. User was not Prod, but build is Prod" : "User killed. User was Prod, but build is not Prod");
        user.AuthToken.RemoveValue();
        user.ServerUrl.RemoveValue();
    }
}
