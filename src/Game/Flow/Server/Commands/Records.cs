/*
 * Reports an event or an error to the server, together with a block's id. The constructors build
 * the body and send it at once, and any answer will do. An event has no callbacks and a calls
 * value of 1, while an error has 3 unless the caller says otherwise.
 */
namespace Game.Flow.Server.Commands;

/// <summary>An event for the server's own statistics; nobody waits for it.</summary>
public sealed class ServerCommandLog : ServerCommandBase
{
    public ServerCommandLog(StatEvent eventType, Dictionary<string, object?>? logParams = null) : this(eventType.ToString(), logParams) { }

    public ServerCommandLog(string eventTypeString, Dictionary<string, object?>? logParams = null) : base(null, null, 7, 1, 0) =>
        SendRequestCommand("log", Json.Write(new Dictionary<string, object?> { ["event"] = eventTypeString, ["blockId"] = Director.CurrentBlockId, ["log"] = logParams }));

    public override bool ParseResponse() => true;
}

/// <summary>Something went wrong that the makers should know of.</summary>
public sealed class ServerCommandError : ServerCommandBase
{
    public ServerCommandError(ErrorType errorType, object? error, int currentBlockId = -1, Action<ServerCommandBase>? onComplete = null, Action<ServerCommandBase>? onFail = null,
        int timeout = 7, int calls = 3, float callDelay = 3) : base(onComplete, onFail, timeout, calls, callDelay)
    {
        var body = new Dictionary<string, object?> { ["type"] = errorType.ToString() };
        // A dictionary or a string goes as it is, anything else, such as an exception, as its
        // text. For null the key is left out.
        if (error is not null) body["error"] = error is Dictionary<string, object?> or string ? error : error.ToString();
        // The default of -1 means that no block was given, and the server gets 0 for it.
        body["blockId"] = currentBlockId == -1 ? 0 : currentBlockId;
        SendRequestCommand("error", Json.Write(body));
    }

    public override bool ParseResponse() => true;
}
