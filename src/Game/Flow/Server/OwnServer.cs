namespace Game.Flow.Server;

/// <summary>Which addresses belong to our own server. Only there the child's identity and token go.</summary>
public static class OwnServer
{
    public const string Init = "init";

    /// <summary>The user's own address with all below it, and the one question that a new user asks elsewhere.</summary>
    public static bool Has(string address) => IsBelow(address, UserSettings.Instance.ServerUrl.Value)
        || ServerService.Bootstrap is { Length: > 0 } first && Same(WebAddress.Parse(address), WebAddress.Parse(WebAddress.Secure(first + Init)));

    /// <summary>Scheme, host and port are equal, and the path goes on only after a "/".</summary>
    static bool IsBelow(string address, string server)
    {
        if (WebAddress.Parse(address) is not { } asked || WebAddress.Parse(WebAddress.Secure(server)) is not { } own) return false;
        var path = own.AbsolutePath.TrimEnd('/');
        return SameHost(asked, own) && (asked.AbsolutePath == path || asked.AbsolutePath.StartsWith(path + "/", StringComparison.Ordinal));
    }

    static bool Same(Uri? a, Uri? b) => a is not null && b is not null && SameHost(a, b) && a.PathAndQuery == b.PathAndQuery;
    static bool SameHost(Uri a, Uri b) => a.Scheme == b.Scheme && a.Host == b.Host && a.Port == b.Port;
}
