using System.Net;
using System.Text;
using Engine.Content;

namespace Engine.Web;

/// <summary>
/// A request to a web server, sent as soon as it is created: <c>var call = new WebCall(address, 7); while (!call.Done) yield return Wait.Frame;</c>
/// With a body it is a POST of JSON, otherwise a GET. A request with headers of its own doesn't follow redirects.
/// </summary>
public sealed class WebCall
{
    const int MostHops = 5, MostBytes = 300_000_000;

    static readonly HttpClient Far = Client(proxy: true), Near = Client(proxy: false);

    readonly CancellationTokenSource stop = new();
    readonly Task work;
    byte[] bytes = [];

    /// <param name="timeout">Seconds within which the whole answer must arrive.</param>
    public WebCall(string address, float timeout, string? body = null, IReadOnlyDictionary<string, string>? headers = null)
    {
        stop.CancelAfter(TimeSpan.FromSeconds(timeout));
        work = Task.Run(() => Go(address, body, headers ?? new Dictionary<string, string>()));
    }

    /// <summary>Whether the device has any network at all.</summary>
    public static bool NetworkIsUp => System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Tests and the stage wait here for the answer, so that it takes the same number of frames on every machine.</summary>
    public bool Done
    {
        get
        {
            if (!Media.InBackground) work.Wait();
            return work.IsCompleted;
        }
    }

    /// <summary>How much of the answer has arrived, 0 to 1. When the server doesn't tell its length, this stays 0 until the end.</summary>
    public float Progress { get; private set; }
    /// <summary>Why it has failed. What the server has sent with the error can still be read.</summary>
    public string? Error { get; private set; }
    public byte[] Bytes => Done ? bytes : [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    public void Stop() => stop.Cancel();

    async Task Go(string address, string? body, IReadOnlyDictionary<string, string> headers)
    {
        try
        {
            for (var hop = 0; ; hop++)
            {
                using var answer = await Send(WebAddress.Secure(address), body, headers);
                if (body is null && headers.Count == 0 && hop < MostHops && (int)answer.StatusCode is >= 301 and <= 308 && answer.Headers.Location is { } next)
                {
                    address = new Uri(new Uri(address), next).AbsoluteUri;
                    continue;
                }
                await Read(answer);
                if (!answer.IsSuccessStatusCode) Error = $"HTTP {(int)answer.StatusCode} {answer.ReasonPhrase}";
                return;
            }
        }
        catch (OperationCanceledException) { Error = "Request timeout"; }
        catch (Exception e) when (e is HttpRequestException or IOException or UriFormatException or InvalidOperationException or FormatException) { Error = e.Message; }
    }

    Task<HttpResponseMessage> Send(string address, string? body, IReadOnlyDictionary<string, string> headers)
    {
        var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, address);
        if (body is not null) request.Content = new StringContent(body, Encoding.UTF8, "application/json");
        foreach (var (name, value) in headers) request.Headers.TryAddWithoutValidation(name, value);
        return (WebAddress.IsLoopback(address) ? Near : Far).SendAsync(request, HttpCompletionOption.ResponseHeadersRead, stop.Token);
    }

    async Task Read(HttpResponseMessage answer)
    {
        var length = answer.Content.Headers.ContentLength ?? 0;
        using var whole = new MemoryStream();
        await using var stream = await answer.Content.ReadAsStreamAsync(stop.Token);
        var part = new byte[81920];
        for (int read; (read = await stream.ReadAsync(part, stop.Token)) > 0;)
        {
            whole.Write(part, 0, read);
            if (whole.Length > MostBytes) throw new IOException("The answer is too long");
            if (length > 0) Progress = MathF.Min(1, whole.Length / (float)length);
        }
        (bytes, Progress) = (whole.ToArray(), 1);
    }

    /// <summary>Requests to this machine must not use a proxy, because a proxy couldn't reach it.</summary>
    static HttpClient Client(bool proxy) => new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false, UseCookies = false, UseProxy = proxy, AutomaticDecompression = DecompressionMethods.All, PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    }) { Timeout = Timeout.InfiniteTimeSpan };
}
