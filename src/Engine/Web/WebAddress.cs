namespace Engine.Web;

/// <summary>Decides which web addresses may be used, and how.</summary>
public static class WebAddress
{
    /// <summary>True for this machine itself, where nobody can listen in and no network is needed.</summary>
    public static bool IsLoopback(string? address) => Parse(address) is { IsLoopback: true };

    public static bool IsWeb(string? address) => Parse(address) is not null;

    /// <summary>Turns http into https, except for this machine itself.</summary>
    public static string Secure(string address) => Parse(address) is { IsLoopback: false } uri && uri.Scheme == Uri.UriSchemeHttp
        ? Uri.UriSchemeHttps + uri.AbsoluteUri[Uri.UriSchemeHttp.Length..]
        : address;

    /// <summary>The address, or null when the text isn't a web address.</summary>
    public static Uri? Parse(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) ? uri : null;
}
