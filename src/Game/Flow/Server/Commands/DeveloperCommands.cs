/*
 * Commands that fetch what a tester or a tapped message needs: actions, start blocks, and the
 * variants of games. Each constructor sends its request at once, and ParseResponse later picks its
 * part out of DataDict. It returns false when that part is missing or has the wrong shape, so read
 * the result properties only after a success.
 */
namespace Game.Flow.Server.Commands;

/// <summary>Behaves as if a message had been tapped.</summary>
public sealed class ServerCommandExternalLink : ServerCommandBase
{
    public ServerCommandExternalLink(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, string? pushId, string? pushGroup,
        int timeout = 7, int calls = 3, float callDelay = 3, int callBackId = 0, bool noAuth = false) : base(onComplete, onFail, timeout, calls, callDelay, callBackId, noAuth) =>
        SendRequestCommand("push", Json.Write(new Dictionary<string, object?> { ["pushId"] = pushId, ["pushGroup"] = pushGroup }));

    /// <summary>
    /// Only the key has to be there; its value may even be null.
    /// </summary>
    public override bool ParseResponse() => DataDict!.ContainsKey("actions");
}

/// <summary>The blocks from which a tester may begin.</summary>
public sealed class ServerCommandBlockList : ServerCommandBase
{
    public Dictionary<string, object?>? blockList { get; private set; }

    public ServerCommandBlockList(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3)
        : base(onComplete, onFail, timeout, calls, callDelay) => SendRequestCommand("blocklist");

    public override bool ParseResponse()
    {
        // A missing key and a value of another type both give null, which fails below just as an
        // empty list of blocks does.
        blockList = DataDict!.GetValueOrDefault("baseBlocks") as Dictionary<string, object?>;
        return blockList is { Count: > 0 };
    }
}

/// <summary>
/// One game with its variants: each key in configs leads to a list of numeric ids.
/// </summary>
public sealed class ShortGameConfig
{
    public string gameName = "";
    public Dictionary<string, List<int>> configs = [];
}

/// <summary>Which variants of a game the server has; without a name, those of all games.</summary>
public sealed class ServerCommandGameConfigsList : ServerCommandBase
{
    public List<ShortGameConfig>? configsList { get; private set; }

    /// <summary>
    /// Without a name the body is empty text, not an object with a null name.
    /// </summary>
    public ServerCommandGameConfigsList(string? gameName, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3)
        : base(onComplete, onFail, timeout, calls, callDelay) =>
        SendRequestCommand("dev/config/shortList", gameName is null ? "" : Json.Write(new Dictionary<string, object?> { ["gameName"] = gameName }));

    public override bool ParseResponse()
    {
        // On this way out configsList stays null.
        if (DataDict!.GetValueOrDefault("configs") is not Dictionary<string, object?> { Count: > 0 } games) return false;
        // For example {"memo": {"easy": [3, 4]}} gives one entry with gameName "memo" and
        // configs["easy"] holding 3 and 4. A game that is no object gets empty configs, and a
        // variant that is no list gets an empty list, so one odd entry doesn't fail the whole
        // answer.
        configsList = [.. games.Select(game => new ShortGameConfig
        {
            gameName = game.Key,
            configs = (game.Value as Dictionary<string, object?> ?? []).ToDictionary(c => c.Key, c => (c.Value as List<object?> ?? []).ConvertAll(id => DefaultConverter.ParseInt(id?.ToString()))),
        })];
        return true;
    }
}

public sealed class ServerCommandGameConfigsData : ServerCommandBase
{
    public string? ConfigJson { get; private set; }

    public ServerCommandGameConfigsData(string? gameName, int gameId, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3)
        : base(onComplete, onFail, timeout, calls, callDelay) =>
        SendRequestCommand("dev/game/config", Json.Write(new Dictionary<string, object?> { ["gameName"] = gameName, ["id"] = gameId }));

    public override bool ParseResponse()
    {
        // Logged before the checks, so that a refused answer can be read in the log too.
        Log.Info(Secrets.Mask(Json.Write(DataDict)));
        // The values lie two levels deep, in config.config. Each check that fails logs its own
        // message and ends in the false below.
        if (DataDict!.GetValueOrDefault("config") is not Dictionary<string, object?> config) Log.Error("ServerCommandGameConfigsData, cant find config");
        else if (!config.TryGetValue("config", out var inner)) Log.Error("ServerCommandGameConfigsData, cant find config.config");
        else if (inner is not Dictionary<string, object?> { Count: > 0 }) Log.Error("ServerCommandGameConfigsData, config.config is wrong");
        else
        {
            // The inner object gets a new wrapping: {"config": {"config": {"a": 1}}} becomes
            // {"data": {"a": 1}}.
            ConfigJson = Json.Write(new Dictionary<string, object?> { ["data"] = inner });
            return true;
        }
        return false;
    }
}
