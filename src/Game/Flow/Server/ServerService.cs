namespace Game.Flow.Server;

/// <summary>Whether there is a server, and where.</summary>
public sealed class ServerService : ComponentService
{
    const int ProbePatience = 5;

    /// <summary>For testers: how many of a hundred answers count as failures.</summary>
    public int ServerStubErrorValue { get; set; }

    /// <summary>Where this build asks first; empty when it plays without a server. A bare host gets its slash, or the path would change its name.</summary>
    public static string Bootstrap => Configured is { Length: > 0 } address && !address.EndsWith('/') && WebAddress.Parse(address) is { AbsolutePath: "/" } ? address + "/" : Configured;

    static string Configured => BuildParams.Instance.ServerType switch
    {
        ServerType.Dev => CommonSettings.Instance.ServerUrlDev.Value,
        ServerType.Stage => CommonSettings.Instance.ServerUrlStage.Value,
        ServerType.Prod => CommonSettings.Instance.ServerUrlProd.Value,
        ServerType.Custom => CommonSettings.Instance.ServerUrlCustom.Value,
        _ => "",
    };

    /// <summary>There is a server to ask, be it reachable or not.</summary>
    public static bool HasAddress => IsServerBaseSet() || Bootstrap.Length > 0;

    /// <summary>The user has a server of his own; before that nothing is told of him.</summary>
    public static bool IsServerBaseSet() => UserSettings.Instance.ServerUrl.Value.Length > 0;

    /// <summary>A server on this very machine needs no network.</summary>
    public bool HasInternet() => !CommonSettings.Instance.ForceOffline.Value
        && (WebAddress.IsLoopback(IsServerBaseSet() ? UserSettings.Instance.ServerUrl.Value : Bootstrap) || WebCall.NetworkIsUp);

    public string ServerURL()
    {
        if (Bootstrap.Length == 0) Log.Error($"ServerURL empty url for {BuildParams.Instance.ServerType}");
        return Bootstrap;
    }

    public bool ServerStubError() => ServerStubErrorValue > 0 && World.Looks.Int(0, 100) < ServerStubErrorValue;

    /// <summary>Finds out whether the whole network is away or only our server.</summary>
    public void CheckPublicReachability(Action? onComplete, Action? onFail)
    {
        StartRoutine(Probe());

        IEnumerator<Wait> Probe()
        {
            var call = CommonSettings.Instance.ForceOffline.Value ? null : new WebCall(BuildParams.Instance.PublicAddress, ProbePatience);
            while (call is { Done: false }) yield return Wait.Frame;
            if (call is { Error: null }) onComplete?.Invoke();
            else onFail?.Invoke();
        }
    }

    /// <summary>Families and developers use different servers. When the kind changes, the saved user is forgotten, because the other server doesn't know him.</summary>
    public static void KillUserIfProdWasSwitched()
    {
        var (host, address) = (BuildParams.Instance.ProductionHost, UserSettings.Instance.ServerUrl.Value);
        if (host.Length == 0 || address.Length == 0) return;
        var isProd = BuildParams.Instance.ServerType == ServerType.Prod;
        if (address.Contains(host, StringComparison.OrdinalIgnoreCase) == isProd) return;
        Log.Error(isProd ? "User killed. User was not Prod, but build is Prod" : "User killed. User was Prod, but build is not Prod");
        UserManager.CleanUser();
    }
}
