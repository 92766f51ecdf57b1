namespace Engine.Web;

/// <summary>What may be spoken with whom.</summary>
public static class WebAddress
{
    /// <summary>This very machine: there nobody listens on the way, and no network is needed.</summary>
    public static bool IsLoopback(string? address) => Parse(address) is { IsLoopback: true };

    public static bool IsWeb(string? address) => Parse(address) is not null;

    /// <summary>Plain http is spoken only with this machine; for everybody else it becomes https.</summary>
    public static string Secure(string address) => Parse(address) is { IsLoopback: false } uri && uri.Scheme == Uri.UriSchemeHttp
        ? Uri.UriSchemeHttps + uri.AbsoluteUri[Uri.UriSchemeHttp.Length..]
        : address;

    /// <summary>Null for what is no address of the web.</summary>
    public static Uri? Parse(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) ? uri : null;
}
