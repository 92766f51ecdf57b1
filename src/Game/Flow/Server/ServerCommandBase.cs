using System.Text.Json;

namespace Game.Flow.Server;

/// <summary>
/// A question to the server; its constructor sends it. It tries as often as it was told and calls back once: <c>new ServerCommandUserToken(c => ..., null)</c>.
/// Keep it only to stop it. A new one builds its body, sends it in its constructor and takes what it wants from the answer in <see cref="ParseResponse"/>.
/// </summary>
public abstract class ServerCommandBase(
    Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout, int calls, float callDelay, int callBackId = 0, bool noAuth = false)
{
    readonly int calls = calls;
    int currentCalls = calls;
    string jsonStr = "";
    ServerRequest? request;
    Routine? waiting;

    /// <summary>For developers: commands of the own server stay silent.</summary>
    public static bool DebugDontSendRequest { get; set; }

    /// <summary>The data of a successful answer; null until there is one.</summary>
    public Dictionary<string, object?>? DataDict { get; private set; }
    /// <summary>May hold secrets; to be shown only through <see cref="Secrets.Mask"/>.</summary>
    public string? RawResponse { get; private set; }
    /// <summary>Why it failed; for a refusal with all that the server said, secrets hidden.</summary>
    public string? Error { get; private set; }
    /// <summary>A number by which the caller recognises this command.</summary>
    public int CallBackId { get; } = callBackId;
    public string Url { get; set; } = "";
    /// <summary>Who the user was when it was sent.</summary>
    internal string Token { get; private set; } = "";

    static CoroutineService? Coroutine => ServiceLocator.Resolve<CoroutineService>();
    string ShownUrl => Secrets.Mask(Url);

    /// <summary>False when the answer lacks what the command is about: then it counts as a failed attempt.</summary>
    public virtual bool ParseResponse() => false;

    protected void SendRequestCommand(string command, string bodyJson = "")
    {
        if (DebugDontSendRequest) return;
        Url = AbsoluteCommandURL(command);
        jsonStr = bodyJson;
        SendRequest(command);
    }

    /// <summary>Sends it to any address, also outside of our server.</summary>
    protected void SendRequest(string url, string bodyJson, string command = "")
    {
        (Url, jsonStr) = (url, bodyJson);
        SendRequest(command);
    }

    void SendRequest(string command = "")
    {
        (request, waiting, Token) = (null, null, UserSettings.Instance.AuthToken.Value);
        if (!WebAddress.IsWeb(Url))
        {
            Log.Info($"SRVRLG {command}: there is no server to ask");
            Later(Wait.Frame, AnswerOrFail);
            return;
        }
        var attempt = new ServerRequest(command, Url, jsonStr, timeout, OnComplete, OnFailRequest, noAuth);
        if (!attempt.HasFailed) request = attempt;
    }

    /// <summary>What the game itself knows of it, as a server would answer. Asked only when there is no server, or none that can be reached.</summary>
    protected virtual Dictionary<string, object?>? AnswerAlone() => null;

    void AnswerOrFail()
    {
        if (!AnsweredAlone()) Fail("no internet");
    }

    bool AnsweredAlone()
    {
        DataDict = AnswerAlone();
        if (DataDict is null || !ParseResponse()) return false;
        onComplete?.Invoke(this);
        return true;
    }

    /// <summary>It will not call back any more.</summary>
    public void StopRequest()
    {
        request?.StopRequest();
        waiting?.Stop();
        (request, waiting) = (null, null);
        SessionRenewal.Forget(this);
    }

    protected string AbsoluteCommandURL(string path) => AbsoluteCommandURLExternal(path);
    public static string AbsoluteCommandURLExternal(string path) => ServerService.IsServerBaseSet() ? $"{UserSettings.Instance.ServerUrl.Value}/v1/{path}" : "";

    void OnComplete(string answer)
    {
        if (CommonSettings.Instance.ForceServerOffline.Value)
        {
            OnFailRequest("Force error from settings");
            return;
        }
        RawResponse = answer;
        object? plain = null;
        try { plain = Json.Parse(answer); }
        catch (JsonException) { }
        if (SessionRenewal.Takes(this, plain)) return;

        if (plain is not Dictionary<string, object?> all) ParsingError("response is not a dict");
        else if (all.GetValueOrDefault("status") is not long status) ParsingError("no _status_");
        else if (status == 0) ParseServerError(all);
        else if (!all.TryGetValue("data", out var data)) ParsingError("no _data_");
        else if (data is not Dictionary<string, object?> dict) ParsingError("_data_ is not a dict");
        else
        {
            DataDict = dict;
            if (!ParseResponse()) ParsingError("ParseResponse failed");
            else onComplete?.Invoke(this);
        }
    }

    void ParsingError(string text)
    {
        Log.Error($"ServerCommand {ShownUrl} ParsingError [{text}]");
        ProcessError(text);
    }

    /// <summary>The server understood and said no: asking again would not help.</summary>
    void ParseServerError(Dictionary<string, object?> all)
    {
        var error = "CODESTATUS0" + Secrets.Mask(Json.Write(all));
        Log.Error($"ServerCommand {ShownUrl} Status=0 [{error}]");
        Fail(error);
    }

    void OnFailRequest(string error)
    {
        Log.Error($"ServerCommand {ShownUrl} onFailRequest Error: [{error}]");
        ProcessError(error);
    }

    /// <summary>This attempt has failed. Another one follows if any is left.</summary>
    internal void ProcessError(string error)
    {
        // No child waits for a second attempt when the game knows the answer.
        if (AnsweredAlone()) return;
        if (--currentCalls < 1)
        {
            Log.Error($"ServerCommand {ShownUrl} OnFail calls: {calls}");
            Fail(error);
        }
        else if (callDelay > 0) Later(Wait.RealSeconds(callDelay), () => SendRequest());
        else SendRequest();
    }

    internal void Fail(string error)
    {
        (currentCalls, Error) = (0, error);
        onFail?.Invoke(this);
    }

    void Later(Wait wait, Action then)
    {
        waiting = Coroutine?.CoroutineCallback(Waiting(), then);

        IEnumerator<Wait> Waiting()
        {
            yield return wait;
        }
    }
}
