/*
 * Sends a request to an address that the caller chooses, and counts any answer as parsed. The
 * constructor with a dictionary writes it as JSON and hands it to the one with text, which
 * ServerCommandCustomStr uses directly. The request leaves while the command is being constructed.
 */
namespace Game.Flow.Server.Commands;

/// <summary>Anything that a page or a block wants to ask. The caller reads the answer's data himself. An external address learns nothing of the user.</summary>
public class ServerCommandCustom : ServerCommandBase
{
    /// <summary>
    /// Null parameters stay null here and don't become the JSON word "null", so the body goes out
    /// empty.
    /// </summary>
    public ServerCommandCustom(string url, bool external, Dictionary<string, object?>? requestParams, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail,
        int callBackId = 0, int timeout = 7, int calls = 1, float callDelay = 0) : this(url, external, requestParams is null ? null : Json.Write(requestParams), onComplete, onFail, callBackId, timeout, calls, callDelay) { }

    /// <summary>
    /// An external url is used as it stands, any other is completed by AbsoluteCommandURL. The last
    /// argument is in both cases the url as the caller wrote it.
    /// </summary>
    private protected ServerCommandCustom(string url, bool external, string? body, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail,
        int callBackId, int timeout, int calls, float callDelay) : base(onComplete, onFail, timeout, calls, callDelay, callBackId) =>
        SendRequest(external ? url : AbsoluteCommandURL(url), body ?? "", url);

    public override bool ParseResponse() => true;
}

/// <summary>The same with JSON that is written already.</summary>
public sealed class ServerCommandCustomStr(string url, bool external, string? requestParamsStr, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail,
    int callBackId = 0, int timeout = 7, int calls = 1, float callDelay = 0) : ServerCommandCustom(url, external, requestParamsStr, onComplete, onFail, callBackId, timeout, calls, callDelay);

public sealed class ServerCommandGameLog(string url, bool external, Dictionary<string, object?>? requestParams, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail,
    int callBackId = 0, int timeout = 7, int calls = 1, float callDelay = 0) : ServerCommandCustom(url, external, requestParams, onComplete, onFail, callBackId, timeout, calls, callDelay);
