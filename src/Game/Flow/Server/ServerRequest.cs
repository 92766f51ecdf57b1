namespace Game.Flow.Server;

/// <summary>One attempt of a command: posts its JSON and hands on the answer's text, or why there is none.</summary>
public sealed class ServerRequest
{
    readonly string absUrl, logKey;
    readonly Action<string> onComplete, onFail;
    readonly WebCall? request;
    readonly Routine? routine;

    /// <param name="command">Only for the log; a repeated attempt has none.</param>
    public ServerRequest(string command, string absUrl, string? bodyJson, int timeout, Action<string> onComplete, Action<string> onFail, bool noAuth = false)
    {
        (this.absUrl, this.onComplete, this.onFail) = (WebAddress.Secure(absUrl), onComplete, onFail);
        logKey = command is "log" or "user/status" ? "SRVRLF" : "SRVRLG";
        if (ServerService?.HasInternet() != true)
        {
            Log.Error($"{logKey} ServerRequest: no internet");
            HasFailed = true;
            onFail("no internet");
            return;
        }
        if (!absUrl.Contains("/parallelDownload/")) Log.Info($"{logKey} SendRequest {Secrets.Mask(this.absUrl)}");
        var body = string.IsNullOrEmpty(bodyJson) ? "{}" : bodyJson;
        request = new(this.absUrl, timeout, body, Headers(noAuth));
        routine = ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(Send(body));
    }

    /// <summary>There was no network, and the failure was told at once.</summary>
    public bool HasFailed { get; }

    static ServerService? ServerService => ServiceLocator.Resolve<ServerService>();

    public void StopRequest()
    {
        routine?.Stop();
        request?.Stop();
    }

    Dictionary<string, string> Headers(bool noAuth)
    {
        var headers = new Dictionary<string, string>();
        if (!OwnServer.Has(absUrl)) return headers;
        if (!noAuth && UserManager.HasUserAuth()) headers["Authorization"] = $"Bearer {UserSettings.Instance.AuthToken.Value}";
        else Log.Info($"{logKey} ServerRequest no header");
        headers["Uid"] = UserManager.Uid();
        Log.Info($"ServerRequest header Uid {headers["Uid"]}");
        return headers;
    }

    IEnumerator<Wait> Send(string body)
    {
        var sendTime = Clock.RealNow;
        // However quick the answer: who asks has first to get hold of his command.
        do yield return Wait.Frame;
        while (!request!.Done);
        var (text, error) = (request.Text, request.Error);
        if (ServerService?.ServerStubError() == true) error = "simulalated error on client";
        Log.Info($"Request time : {DefaultConverter.ToString((float)(Clock.RealNow - sendTime))}");
        var (address, shown) = (Secrets.Mask(absUrl), Secrets.Mask(text));
        if (error is not null || text.Length == 0)
        {
            Log.Error($"{logKey} Request [{address}] error text : {shown}");
            Log.Error($"{logKey} Request error : {error}");
            onFail(error ?? "");
            yield break;
        }
        if (!absUrl.Contains("parallelDownload")) Log.Info($"{logKey} Response [{address}]: {shown}");
        if (CommonSettings.Instance.SaveServerResponses.Value) Save(address, body, shown);
        onComplete(text);
    }

    /// <summary>For developers: the whole exchange in a file beside the player's own things.</summary>
    static void Save(string address, string body, string answer)
    {
        var last = new string([.. address.Split('/')[^1].Select(c => char.IsAsciiLetterOrDigit(c) || c == '-' ? c : '_')]);
        FilesUtility.SaveTextFileToPersistentPath(
            $"Request:\nuserId: {DefaultConverter.ToString(UserSettings.Instance.id.Value)}\n\n{address}\n\n{Secrets.Mask(body)}\n\n\nResponse:\n{answer}",
            $"{FilesUtility.TimeString()}-{last}", ".txt");
    }
}
