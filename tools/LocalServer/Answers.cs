using System.Text.Json.Nodes;
using Game.Video;

namespace LocalServer;

/// <summary>Creates the answer to each command.</summary>
sealed class Answers(GameServer server, Blocks blocks, Package package, FilmShelf shelf)
{
    const int SessionExpired = 400107, UserUnknown = 400102, PathUnknown = 404;
    const string Api = "api/v1/", Files = "files/";
    static readonly string[] Playable = ["sessionTimeLimit", "unavailableTime", "unavailableTimeLimit", "baseBlockId", "locale", "name", "gender", "email", "birthday"];

    Users Users => server.Users;

    public byte[]? File(string path) => path == Files + package.Name ? package.Zip : null;

    public static JsonObject Refuse(int code, string message) => new() { ["status"] = 0, ["code"] = code, ["message"] = message };

    public JsonObject To(Question question)
    {
        if (question.Path == "init") return Say(new() { ["config"] = new JsonObject { ["url"] = $"{server.Address}api" } });
        if (!question.Path.StartsWith(Api, StringComparison.Ordinal)) return Refuse(PathUnknown, "unknown path");
        var (path, body) = (question.Path[Api.Length..], question.Body);
        if (path == "session") return Session(question);
        if (Users.ByToken(question.Token) is not { } user) return Refuse(SessionExpired, "the session has expired");
        return path switch
        {
            "user" or "user/status" => Say(Update(user, body)),
            "user/token" => Say(new() { ["token"] = user.Id * 7919 % 1000000 }),
            "user/delete" => Delete(user),
            "transition" => Say(Next(user, body)),
            "block/result" => Say(new() { ["block"] = blocks.Ends(body["fromBlockId"]?.GetValue<int>() ?? 0), ["user"] = user.Record.DeepClone() }),
            "parallelDownload/next" => Say(After(Text(body, "moduleName"))),
            "videos" => Say(FilmShelf.Answer(shelf.Related(Text(body, "relatedVideoId"), Count(body)))),
            "videos/search" => Say(FilmShelf.Answer(shelf.Search(Text(body, "search") ?? "", Count(body)))),
            "characters" => Say(new() { ["characters"] = body["characters"]?.DeepClone() }),
            "blocklist" => Say(new() { ["baseBlocks"] = new JsonObject(blocks.All.Select(b => KeyValuePair.Create<string, JsonNode?>($"{b.Block["id"]}", b.Name))) }),
            "push" => Say(new() { ["actions"] = new JsonArray() }),
            "dev/config/shortList" => Say(new() { ["configs"] = Configs(Text(body, "gameName") is { } game ? [game] : blocks.States) }),
            "dev/game/config" => Say(new() { ["config"] = new JsonObject { ["config"] = new JsonObject { ["id"] = body["id"]?.DeepClone() } } }),
            "log" or "error" or "videos/stats" or "gameLog" or "updateDevice" or "device/parent" or "characters/zimble/dirt" or "characters/zimble/clean" => Say([]),
            _ => Refuse(PathUnknown, $"unknown command {path}"),
        };
    }

    /// <summary>Each game has one configuration, in two versions.</summary>
    static JsonObject Configs(string[] games) => new(games.Select(game => KeyValuePair.Create<string, JsonNode?>(game, new JsonObject { ["default"] = new JsonArray("1", "2") })));

    static JsonObject Say(JsonObject data) => new() { ["status"] = 1, ["data"] = data };
    static string? Text(JsonObject body, string key) => body[key] is JsonValue value && value.TryGetValue<string>(out var text) ? text : null;

    /// <summary>A client with a token must be known. One without a token is recognised by its device, or gets a new account.</summary>
    JsonObject Session(Question question)
    {
        var uid = question.Uid ?? Text(question.Body["device"] as JsonObject ?? [], "uid") ?? Guid.NewGuid().ToString();
        var user = Users.ByToken(question.Token) ?? Users.ByUid(uid);
        if (question.Token is not null && user?.Token != question.Token) return user is null ? Refuse(UserUnknown, "nobody knows this user") : Refuse(SessionExpired, "the session has expired");
        user ??= Users.Register(uid);
        user.Token ??= Guid.NewGuid().ToString("N");
        user.ProductId = Text(question.Body, "productId") ?? user.ProductId;
        user.Record["locale"] = Text(question.Body["device"] as JsonObject ?? [], "locale")?.StartsWith("ru", StringComparison.Ordinal) == true ? "ru" : "en";
        var answer = new JsonObject { ["user"] = user.Record.DeepClone(), ["token"] = user.Token };
        if (server.Notification is { } page) answer["notification"] = new JsonObject { ["html"] = page };
        if (server.OffersPackage) answer["resources"] = new JsonObject { ["htmlZipPath"] = $"{server.Address}{Files}{package.Name}" };
        return Say(answer);
    }

    static JsonObject Update(Account user, JsonObject body)
    {
        foreach (var (key, value) in body)
            if (Playable.Contains(key)) user.Record[key] = value?.DeepClone();
            else if (key.EndsWith("DeltaTime", StringComparison.Ordinal)) user.PlayTimes[key] = user.PlayTimes.GetValueOrDefault(key) + value!.GetValue<double>();
        return new() { ["user"] = user.Record.DeepClone() };
    }

    JsonObject Delete(Account user)
    {
        Users.Forget(user);
        return Say([]);
    }

    JsonObject Next(Account user, JsonObject body) => new()
    {
        ["block"] = blocks.Choose(Text(body, "toModuleName"), body["toBlockId"]?.GetValue<int>() ?? 0, server.FirstBlock ?? $"{user.ProductId}.main"), ["user"] = user.Record.DeepClone(),
    };

    /// <summary>The state that follows the given one; nothing after the last.</summary>
    JsonObject After(string? state)
    {
        var states = blocks.States;
        var next = Array.IndexOf(states, state) + 1;
        return next < states.Length ? new() { ["block"] = new JsonObject { ["moduleType"] = "Game", ["moduleName"] = states[next] } } : [];
    }

    static int Count(JsonObject body) => body["count"]?.GetValue<int>() ?? 20;
}
